namespace Zelk;

/// <summary>Does the owner talk with another character now?</summary>
public sealed class HasCommunicationNode : StateNode
{
    public override void Start() => Done(OwnerComponent is CharacterComponent character && character.HasCommunication());
}

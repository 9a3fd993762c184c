namespace Zelk;

/// <summary>Tells something to the character with whom the owner talks, or looks for one.</summary>
public sealed class SendCommunicationCommandNode : StateNode
{
    GameEvents.CommunicationEventType command;

    public override void Start() => Done(OwnerComponent is CharacterComponent character && character.SendCommunicatioCommand(command));

    protected override void Keys(NodeKeys keys) => keys.Choice("command", ref command);
}

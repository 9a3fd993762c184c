namespace Zelk;

/// <summary>Asks whether somebody only stands about.</summary>
public sealed class CharacterInIdleNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && who.InIdleState);
}

namespace Zelk;

public sealed class CharacterInIdleNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && who.InIdleState);
}

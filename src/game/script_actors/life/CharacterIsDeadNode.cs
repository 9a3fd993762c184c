namespace Zelk;

public sealed class CharacterIsDeadNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && who.IsDead);
}

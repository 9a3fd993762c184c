namespace Zelk;

public sealed class CharacterHasHurtNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && who.HasHurt);
}

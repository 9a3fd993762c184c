namespace Zelk;

public sealed class CharacterIsFemaleNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && !who.IsMale);
}

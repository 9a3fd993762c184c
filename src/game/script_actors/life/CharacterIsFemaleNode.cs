namespace Zelk;

/// <summary>Asks whether somebody is a woman, or a female.</summary>
public sealed class CharacterIsFemaleNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && !who.IsMale);
}

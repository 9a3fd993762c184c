namespace Zelk;

/// <summary>Asks whether somebody has lost hit points.</summary>
public sealed class CharacterHasHurtNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && who.HasHurt);
}

namespace Zelk;

/// <summary>Asks whether somebody is dead.</summary>
public sealed class CharacterIsDeadNode : FindObjectNode
{
    public override void Start() => Done(TryGetCharacter(out var who) && who.IsDead);
}

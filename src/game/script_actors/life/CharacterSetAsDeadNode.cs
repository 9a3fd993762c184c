namespace Zelk;

/// <summary>Somebody has been dead for long: nobody sees or hears them die.</summary>
public sealed class CharacterSetAsDeadNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Kill(CharacterComponent.KillMode.SetAsDead);
    }
}

namespace Zelk;

/// <summary>Somebody is as good as new.</summary>
public sealed class CharacterHealNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Character.RestoreHealth();
    }
}

namespace Zelk;

/// <summary>Somebody is sober, sees again and fears nothing.</summary>
public sealed class CharacterClearEffectsNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.Character.ClearAnyEffects();
    }
}

namespace Zelk;

/// <summary>Shows on somebody's body what they wear and hold by now.</summary>
public sealed class CharacterInvalidateAllSlotsNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.InvalidateAllSlots(true);
    }
}

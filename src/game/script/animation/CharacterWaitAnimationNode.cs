namespace Zelk;

/// <summary>Keeps somebody from doing anything else until the present movement is over.</summary>
public sealed class CharacterWaitAnimationNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.WaitAnimation();
    }
}

namespace Zelk;

/// <summary>Gives somebody the usual movements back.</summary>
public sealed class AnimatorSetDefaultAnimTreeNode : FindObjectNode
{
    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.ResetAnimationOverrides();
    }
}

namespace Zelk.Engine;

/// <summary>Other clips for a controller's own: how one figure, or one kind of weapon, moves differently.</summary>
public sealed class AnimationOverrides : DataAsset
{
    public AnimationController? Controller { get; set; }

    /// <summary>By the name of the controller's clip; none means the original.</summary>
    public Dictionary<string, AnimationClip?> Clips { get; set; } = [];

    public AnimationClip? this[string clip]
    {
        get => Clips.GetValueOrDefault(clip);
        set
        {
            if (value == null)
                Clips.Remove(clip);
            else
                Clips[clip] = value;
        }
    }

    internal AnimationClip? Replace(AnimationClip? clip) => clip != null && this[clip.Name] is { } other ? other : clip;
}

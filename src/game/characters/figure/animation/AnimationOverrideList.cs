namespace Zelk;

/// <summary>Clips that take the place of a figure's own.</summary>
public sealed class AnimationOverrideList : DataAsset
{
    public AnimationOverride[] animations = [];

    public sealed class AnimationOverride
    {
        /// <summary>The clip to replace.</summary>
        public string name = "";

        public AnimationClip? animation;
    }
}

public sealed class AnimationOverrideListRef : RefResource<AnimationOverrideList>;

/*
 * Lets scripts swap single animation clips of one character and take the swaps back. TakeOwnClips
 * must come first, since SetOverrideAnimations writes into the animator's override set and gives
 * up if there is none. The list remembers which names were swapped, for ResetAnimationOverrides.
 */
using AnimationOverride = Zelk.AnimationOverrideList.AnimationOverride;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Clips that scripts put in the place of others; they outlast a change of weapons.</summary>
    readonly List<AnimationOverride> _overridedAnimations = [];

    /// <summary>Other clips for this character must not reach those who share its movements.</summary>
    void TakeOwnClips()
    {
        if (_animation == null || _animation.Controller == null)
            return;
        var shared = _animation.Overrides;
        // The clip table is copied, so later writes reach this character alone. Without a shared
        // set, only humans get an empty one.
        if (shared != null)
            _animation.Overrides = new AnimationOverrides { Name = shared.Name, Controller = _animation.Controller, Clips = new(shared.Clips) };
        else if (IsHuman)
            _animation.Overrides = new AnimationOverrides { Controller = _animation.Controller };
    }

    public void SetOverrideAnimations(IReadOnlyList<AnimationOverride> list)
    {
        var own = _animation == null ? null : _animation.Overrides;
        if (own == null)
            return;
        for (var i = 0; i < list.Count; i++)
        {
            var clip = list[i];
            // One entry per name is enough for the reset; a second swap of the same name still
            // replaces the clip below.
            if (!_overridedAnimations.Exists(x => x.name == clip.name))
                _overridedAnimations.Add(clip);
            own[clip.name] = clip.animation;
        }
    }

    public void ResetAnimationOverrides()
    {
        var own = _animation == null ? null : _animation.Overrides;
        if (own != null)
            foreach (var clip in _overridedAnimations)
                own[clip.name] = null;
        _overridedAnimations.Clear();
    }
}

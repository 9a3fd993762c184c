namespace Zelk;

public sealed partial class CharacterComponent
{
    public void OnAnimationControllerLoaded(AnimationOverrides? controller) => UpdateAnimatorOverrideController(controller);

    /// <summary>
    /// Takes over another set of clips. The character keeps a set of its own, so that what scripts replace in it reaches
    /// nobody else and outlasts a change of weapons.
    /// </summary>
    public void UpdateAnimatorOverrideController(AnimationOverrides? controller)
    {
        if (_animation == null || controller == null)
            return;
        var own = _animation.Overrides;
        if (own == null || _animation.Controller == null)
        {
            own = new AnimationOverrides { Controller = controller.Controller == null ? _animation.Controller : controller.Controller };
            _animation.Overrides = own;
            SetupAnimatorTriggers();
        }
        // What the new set does not name plays as the figure's own.
        own.Clips.Clear();
        ApplyOverrides(own, controller.Clips);
        SetOverrideAnimations(_overridedAnimations);
    }

    /// <summary>Clips belong together by their names.</summary>
    public static void ApplyOverrides(AnimationOverrides aol, IEnumerable<KeyValuePair<string, AnimationClip?>> list)
    {
        foreach (var (name, clip) in list)
            aol[name] = clip;
    }
}

namespace Zelk;

/// <summary>Gives the animator beside it a set of clips that is loaded only when it is needed. For add-ons with many figures.</summary>
public sealed class AnimatorProxy : Component
{
    public AnimationOverrideSetRef animatorController = new();

    /// <summary>Also in the place of what the animator has.</summary>
    public bool forceOverride;

    [NonSerialized]
    Animator? _animator;

    public void OnAnimationControllerLoaded(AnimationOverrides? controller)
    {
        if (_animator == null || controller == null || (!forceOverride && HasSameBase(controller)))
            return;
        if (Get<CharacterAnimEvent>().Exists(out var relay))
            relay.UpdateAnimatorOverrideController(controller);
        else
            _animator.Overrides = controller;
    }

    protected override void OnEnable()
    {
        _animator = Get<Animator>();
        if (_animator != null && (_animator.Controller == null || forceOverride))
            animatorController.GetAsync(OnAnimationControllerLoaded);
    }

    bool HasSameBase(AnimationOverrides controller) =>
        _animator!.Overrides.Exists(out var now) && now.Controller != null && controller.Controller != null && now.Controller.Name == controller.Controller.Name;
}

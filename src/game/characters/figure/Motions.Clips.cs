using AnimationOverride = Zelk.AnimationOverrideList.AnimationOverride;

namespace Zelk;

/// <summary>
/// The clips that are played. The character keeps a set of its own, so that what scripts replace in it reaches nobody else
/// and outlasts a change of weapons.
/// </summary>
sealed partial class Motions
{
    public const int MeleeAnimType = 3;
    const int MachineGunAnimType = 9;

    /// <summary>Clips that scripts put in the place of others.</summary>
    readonly List<AnimationOverride> _overridedAnimations = [];

    /// <summary>Machine guns share the movements of rifles but for their own clips.</summary>
    public static int AnimTypeToWeaponType(int animType) => animType == MachineGunAnimType ? 2 : animType;

    /// <summary>Moves the way one does with what is in the hands.</summary>
    public void TellWeapon(int animType)
    {
        if (_animation == null || !_animation.IsActive)
            return;
        var shield = owner.Character.HasShield;
        if (_hasAnimParamWeaponType)
            _animation.SetInt("WeaponType", AnimTypeToWeaponType(animType));
        if (_hasAnimParamShield)
            _animation.SetBool("HasShield", shield);
        var body = owner.Character.creatureProto;
        if (body == null)
            return;
        var clips = animType switch
        {
            1 => Choose(body.PistolAnimatorController, body.PistolAndShieldAnimatorController),
            2 or 8 => body.RifleAnimatorController,
            MeleeAnimType => Choose(body.MeleeAnimatorController, body.MeleeAndShieldAnimatorController),
            MachineGunAnimType => body.MachineGunAnimatorController,
            _ => Choose(body.UnarmedAnimatorController, body.UnarmedAndSheildAnimatorController),
        };
        if (clips.IsValid())
            TakeClips(clips.Get());

        AnimationOverrideSetRef Choose(AnimationOverrideSetRef free, AnimationOverrideSetRef shielded) =>
            shield && shielded.IsValid() ? shielded : free;
    }

    /// <summary>Takes over another set of clips.</summary>
    public void TakeClips(AnimationOverrides? controller)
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
        CharacterComponent.ApplyOverrides(own, controller.Clips);
        Replace(_overridedAnimations);
    }

    public void Replace(IReadOnlyList<AnimationOverride> list)
    {
        var own = _animation == null ? null : _animation.Overrides;
        if (own == null)
            return;
        for (var i = 0; i < list.Count; i++)
        {
            var clip = list[i];
            if (!_overridedAnimations.Exists(x => x.name == clip.name))
                _overridedAnimations.Add(clip);
            own[clip.name] = clip.animation;
        }
    }

    public void ResetReplaced()
    {
        var own = _animation == null ? null : _animation.Overrides;
        if (own != null)
            foreach (var clip in _overridedAnimations)
                own[clip.name] = null;
        _overridedAnimations.Clear();
    }

    /// <summary>Other clips for this character must not reach those who share its movements.</summary>
    void TakeOwnClips()
    {
        if (_animation == null || _animation.Controller == null)
            return;
        var shared = _animation.Overrides;
        if (shared != null)
            _animation.Overrides = new AnimationOverrides { Name = shared.Name, Controller = _animation.Controller, Clips = new(shared.Clips) };
        else if (owner.IsHuman)
            _animation.Overrides = new AnimationOverrides { Controller = _animation.Controller };
    }
}

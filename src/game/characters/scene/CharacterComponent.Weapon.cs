namespace Zelk;

public sealed partial class CharacterComponent
{
    const int MeleeAnimType = 3;
    const int MachineGunAnimType = 9;

    /// <summary>The bones and places of the body.</summary>
    [NonSerialized]
    CharacterSkeleton? _skeleton;

    /// <summary>On the model of the weapon in hand.</summary>
    [NonSerialized]
    WeaponLink? _weapon;

    /// <summary>
    /// Shows what the hands hold, and moves the way one does with it. While it is drawn the animation puts the shield in
    /// its place, too.
    /// </summary>
    public void InvalidateWeapon(bool playAnim, Action? onWeaponLoaded)
    {
        if (_skeleton == null)
            return;
        _weapon = null;
        var animType = _skeleton.WeaponLink == null ? 0 : ShowInHand(_skeleton.WeaponLink);
        if (_animation != null && _animation.IsActive)
            TellWeapon(animType);
        UpdateWeaponVisual();
        InvalidateShotMode(false);
        if (!playAnim)
            InvalidateShield(InvalidateShieldMode.Auto);
        onWeaponLoaded?.Invoke();
    }

    /// <summary>Machine guns share the movements of rifles but for their own clips.</summary>
    public static int AnimTypeToWeaponType(int animType) => animType == MachineGunAnimType ? 2 : animType;

    /// <summary>Whether it is loaded can be seen.</summary>
    void UpdateWeaponVisual()
    {
        if (_weapon != null && Character.Weapon is { } weapon)
            _weapon.UpdateVisual(weapon.Ammo.Count == 0);
    }

    /// <summary>Gives the set of movements for what is held.</summary>
    int ShowInHand(SceneObject hand)
    {
        hand.DestroyChildren();
        var animType = 0;
        if (Character.WeaponProto is var proto && proto != null && proto.Template is var template && template != null)
        {
            _weapon = Attach(template, hand).GetInChildren<WeaponLink>(inactiveToo: true);
            animType = proto.GetWeaponAnimType();
        }
        if (Character.MainItem[Character.MainItemIndex]?.Prototype is FishingRodProto rod && rod != null && rod.Template is var model && model != null)
        {
            Attach(model, hand);
            animType = MeleeAnimType;
        }
        return animType;
    }

    void TellWeapon(int animType)
    {
        var shield = Character.HasShield;
        if (_hasAnimParamWeaponType)
            _animation!.SetInt("WeaponType", AnimTypeToWeaponType(animType));
        if (_hasAnimParamShield)
            _animation!.SetBool("HasShield", shield);
        var body = Character.creatureProto;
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
            OnAnimationControllerLoaded(clips.Get());

        AnimationOverrideSetRef Choose(AnimationOverrideSetRef free, AnimationOverrideSetRef shielded) =>
            shield && shielded.IsValid() ? shielded : free;
    }
}

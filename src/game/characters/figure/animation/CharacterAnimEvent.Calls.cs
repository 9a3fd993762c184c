/*
 * Each public method is an entry that clips and states call by name, and hands the call to the
 * character that OnEnable found among the parents. Apart from the empty Hit they go through Tell,
 * which does nothing while no character is known. AnimReady does more: it also destroys the made
 * things collected in _dynamicObjects.
 */
using static Zelk.CharacterComponent;

namespace Zelk;

// The names that clips and states use. Without a character they say nothing to anybody.
public sealed partial class CharacterAnimEvent
{
    public void PlaySound(string sound) => Tell(x => x.OnAnimPlaySound(sound));

    public void AnimSound(string name, bool loop) => Tell(x => x.PlayAnimSound(name, loop));

    public void StopLoopSound() => Tell(static x => x.StopLoopSound());

    public void Step(AimStepMode mode) => Tell(x => x.OnAnimStep(mode));

    public void PreAttack() => Tell(static x => x.OnAnimPreAttack());

    public void Attack() => Tell(static x => x.OnAnimAttack());

    /// <summary>Only marks the moment; the blow itself is <see cref="Attack"/>.</summary>
    public void Hit()
    {
    }

    public void Shot() => Tell(static x => x.OnAnimShot());

    public void AttackDir(int direction) => Tell(x => x.OnAnimChangeAttackDir(direction));

    public void Use() => Tell(static x => x.OnUse());

    public void Reload() => Tell(static x => x.OnAnimReload());

    public void SwitchWeapon() => Tell(static x => x.OnSwitchWeapon());

    public void ShowWeapon() => Tell(static x => x.InvalidateWeapon(true, null));

    public void HideWeapon() => Tell(static x => x.HideWeapon());

    public void InvalidateShield(InvalidateShieldMode mode) => Tell(x => x.InvalidateShield(mode));

    /// <summary>
    /// AnimatorProxy comes here, when this component stands beside it, instead of setting the
    /// animator's overrides itself.
    /// </summary>
    public void UpdateAnimatorOverrideController(AnimationOverrides? controller) => Tell(x => x.UpdateAnimatorOverrideController(controller));

    public void Headshot(int part) => Tell(static x => x.OnBloodGore(true));

    public void Ragdoll() => Tell(static x => x.ApplyRagdoll());

    public void Dead() => Tell(static x => x.OnAnimDead());

    public void HeadLookState(bool value) => Tell(x => x.HeadLookState(value));

    public void PreventRotation(bool value) => Tell(x => x.PreventRotation(value));

    public void SetRorateCurves(Curve? curve90, Curve? curve180) => Tell(x => x.SetRotationCurves(curve90, curve180));

    /// <summary>
    /// Only 1 turns selection on; 0, 2 or -1 turn it off. The loop flag of AnimSound differs: there
    /// any number but 0 counts as yes.
    /// </summary>
    public void EnableSelection(int value) => Tell(x => x.EnableSelection(value == 1));

    /// <summary>The movement is over, and the character may do something else.</summary>
    public void AnimReady()
    {
        Tell(static x => x.AnimReady());
        // Runs after the character has been told, and also when there is no character to tell.
        ClearDynamicObject();
    }

    /// <summary>Clips carry one text and one number.</summary>
    void AnimSound(ClipEvent e) => AnimSound(e.Text, e.Int != 0);

    void Tell(Action<CharacterComponent> what)
    {
        // Asked at each call, because the field is empty until OnEnable has run and stays so when
        // no parent is a character.
        if (_characterComponent != null)
            what(_characterComponent);
    }
}

/*
 * Passes calls about movement on to the Motions object of the character, which holds the animator
 * and the state of what plays. Little is decided here: InIdleState also asks whether the character
 * has spawned, SetAnimSpeed makes two calls in order, and ApplyOverrides writes clips into a set
 * that the caller hands over.
 */
using System.Numerics;
using AnimationOverride = Zelk.AnimationOverrideList.AnimationOverride;

namespace Zelk;

/// <summary>The doors to movements of the figure.</summary>
public sealed partial class CharacterComponent
{
    public delegate void UseCallabck();

    /// <summary>
    /// Has no setter, so it can be assigned only while the component is constructed.
    /// </summary>
    internal Motions Motions { get; }

    /// <summary>
    /// May be null; ToSleep and Wakeup check it before they force a state.
    /// </summary>
    public Animator? Animation => Motions.Animator;

    public bool InWaitAnimation => Motions.IsBusy;

    public bool IsIdle => Motions.IsIdle;

    /// <summary>Stands about and may be asked to do something; false until it has its place in the level.</summary>
    public bool InIdleState => _spawn && Motions.Stands;

    public float GetSpeedMultiplier => Motions.Haste;

    public void SetAnimTrigger(string name) => Motions.Trigger(name);

    public void ResetAnimTrigger(string name) => Motions.ResetTrigger(name);

    public void PlayAnim(string state) => Motions.Play(state);

    public void PlayCrossAnim(string anim, float fade) => Motions.CrossFade(anim, fade);

    /// <summary>How fast all of its movements are.</summary>
    public void SetAnimSpeed(float speed)
    {
        // UpdateAnimatorSpeed is handed no value, so the new speed has to be stored first.
        Motions.Speed = speed;
        Motions.UpdateAnimatorSpeed();
    }

    /// <summary>A movement plays that nothing may cut short.</summary>
    public void WaitAnimation() => Motions.Occupy();

    public void AnimReady() => Motions.Ready();

    public void UseAnim(UseCallabck callback, string triggerName) => Motions.Use(callback, triggerName);

    /// <summary>
    /// Does the same as UseAnim with "Fishing" as its trigger.
    /// </summary>
    public void FishAnim(UseCallabck callback) => Motions.Use(callback, "Fishing");

    public void OnUse() => Motions.OnUse();

    public void EnableRandomIdle(bool value) => Motions.EnableRandomIdle(value);

    public void SetAttackDirection(Vector3 from, int swapAttack) => Motions.SetAttackDirection(from, swapAttack);

    public void SetupAnimatorTriggers() => Motions.SetupAnimatorTriggers();

    public bool HasAnimatorParameter(string name) => Motions.HasAnimatorParameter(name);

    public void SetOverrideAnimations(IReadOnlyList<AnimationOverride> list) => Motions.Replace(list);

    public void ResetAnimationOverrides() => Motions.ResetReplaced();

    /// <summary>
    /// Leads to the same TakeClips as UpdateAnimatorOverrideController, so a change to one door
    /// alone makes them differ.
    /// </summary>
    public void OnAnimationControllerLoaded(AnimationOverrides? controller) => Motions.TakeClips(controller);

    public void UpdateAnimatorOverrideController(AnimationOverrides? controller) => Motions.TakeClips(controller);

    /// <summary>
    /// In a static method Motions means the type and not the property of that name, so no character
    /// is needed.
    /// </summary>
    public static int AnimTypeToWeaponType(int animType) => Motions.AnimTypeToWeaponType(animType);

    /// <summary>Clips belong together by their names.</summary>
    public static void ApplyOverrides(AnimationOverrides aol, IEnumerable<KeyValuePair<string, AnimationClip?>> list)
    {
        // Pairs are assigned in order, so of two with one name the later is written last. A null
        // clip is assigned as well, not skipped.
        foreach (var (name, clip) in list)
            aol[name] = clip;
    }
}

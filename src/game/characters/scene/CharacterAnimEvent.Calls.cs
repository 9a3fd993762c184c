/*
 * Hands the moments that animation clips mark on to the character, which does the actual work. The
 * character is looked up among the parents when the component is enabled, and without one these
 * calls pass nothing on. Sounds, steps, death, head and rotation control go through here, and they
 * keep no state of their own.
 */
namespace Zelk;

public sealed partial class CharacterAnimEvent
{
    public void PlaySound(string sound)
    {
        if (_characterComponent != null)
            _characterComponent.OnAnimPlaySound(sound);
    }

    public void AnimSound(string name, bool loop)
    {
        // The flag picks the audio source: a looped sound gets a separate one, so StopLoopSound
        // can end it while other sounds of the character play on.
        if (_characterComponent != null)
            _characterComponent.PlayAnimSound(name, loop);
    }

    public void StopLoopSound()
    {
        if (_characterComponent != null)
            _characterComponent.StopLoopSound();
    }

    public void Step(CharacterComponent.AimStepMode mode)
    {
        // The mode travels along because blended walk and run clips both report steps, and the
        // character drops those that don't fit its wanted speed.
        if (_characterComponent != null)
            _characterComponent.OnAnimStep(mode);
    }

    /// <summary>Only marks the moment; the blow itself is <see cref="Attack"/>.</summary>
    public void Hit()
    {
    }

    public void Dead()
    {
        if (_characterComponent != null)
            _characterComponent.OnAnimDead();
    }

    public void Headshot(int part)
    {
        if (_characterComponent != null)
            _characterComponent.OnBloodGore(true);
    }

    public void Ragdoll()
    {
        if (_characterComponent != null)
            _characterComponent.ApplyRagdoll();
    }

    /// <summary>The movement is over, and the character may do something else.</summary>
    public void AnimReady()
    {
        if (_characterComponent != null)
            _characterComponent.AnimReady();
        // Stands outside the check, so it runs even when there is no character.
        ClearDynamicObject();
    }

    public void HeadLookState(bool value)
    {
        if (_characterComponent != null)
            _characterComponent.HeadLookState(value);
    }

    public void PreventRotation(bool value)
    {
        if (_characterComponent != null)
            _characterComponent.PreventRotation(value);
    }

    public void EnableSelection(int value)
    {
        // Here the switch is a number: 1 turns selection on, while 0, 2 or any other value turns
        // it off.
        if (_characterComponent != null)
            _characterComponent.EnableSelection(value == 1);
    }

    public void SetRorateCurves(Curve? curve90, Curve? curve180)
    {
        if (_characterComponent != null)
            _characterComponent.SetRotationCurves(curve90, curve180);
    }

    public void UpdateAnimatorOverrideController(AnimationOverrides? controller)
    {
        if (_characterComponent != null)
            _characterComponent.UpdateAnimatorOverrideController(controller);
    }

    public void Use()
    {
        if (_characterComponent != null)
            _characterComponent.OnUse();
    }

    /// <summary>Clips carry one text and one number.</summary>
    void AnimSound(ClipEvent e) => AnimSound(e.Text, e.Int != 0);
}

/*
 * Ends the sleep held in _sleep, through the Wakeup trigger or by jumping to the end of FromBed;
 * either way the _SLEEPING key goes too.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    [NonSerialized]
    SleepMode _sleep;

    /// <summary>Gets up; forced, it stands at once.</summary>
    public void Wakeup(bool force)
    {
        if (_sleep == SleepMode.None)
            return;
        if (!force)
            SetAnimTrigger("Wakeup");
        else if (_animation != null)
        {
            // A trigger left set could still start its transition after the jump.
            _animation.ResetTrigger("ToBed");
            _animation.ResetTrigger("ToBed2");
            _animation.ResetTrigger("Wakeup");
            SceneObject.Rotation = _destinationOrientation;
            _animation.Play("FromBed", normalizedTime: 1);
        }
        Character.RemoveKey("_SLEEPING");
        _sleep = SleepMode.None;
    }
}

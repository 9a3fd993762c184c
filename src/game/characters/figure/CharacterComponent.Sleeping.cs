using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const string SleepingKey = "_SLEEPING";

    /// <summary>What the key says of a bed on the other side.</summary>
    const string Mirrored = "2";

    [NonSerialized]
    SleepMode _sleep;

    /// <summary>In bed, or on the way there.</summary>
    public bool InSleepState => _sleep != SleepMode.None;

    /// <summary>Lies in bed and notices nothing.</summary>
    public bool InSleep => Motions.State is "Bed" or "Bed2";

    public bool InSleepTransition => Motions.State is "FromBed" or "ToBed" or "FromBed2" or "ToBed2";

    /// <summary>Goes to the bed beside it, or lies there at once; mirrored, the bed is on the other side.</summary>
    public void ToSleep(Quaternion dir, bool force, bool mirror)
    {
        var wanted = force ? SleepMode.Force : SleepMode.Regular;
        if (_sleep == wanted || _sleep == SleepMode.Force)
            return;
        // The whole body lies along the bed, however little it has to turn.
        Turning.Goal = dir;
        Turning.Force();
        var side = mirror ? "2" : "";
        if (!force)
            Motions.Trigger("ToBed" + side);
        else if (Animation.Exists(out var animator))
        {
            animator.ResetTrigger("ToBed" + side);
            animator.ResetTrigger("Wakeup");
            SceneObject.Rotation = dir;
            animator.Play("Bed" + side, normalizedTime: 1);
        }
        Character.AddKeyValue(SleepingKey, mirror ? Mirrored : "1");
        _sleep = wanted;
    }

    /// <summary>Whoever slept when the level was left or saved lies there still.</summary>
    void SleepOn()
    {
        if (Character.HasKey(SleepingKey))
            ToSleep(SceneObject.Rotation, true, Character.GetValue(SleepingKey) == Mirrored);
    }

    /// <summary>Gets up; forced, it stands at once.</summary>
    public void Wakeup(bool force)
    {
        if (_sleep == SleepMode.None)
            return;
        if (!force)
            Motions.Trigger("Wakeup");
        else if (Animation.Exists(out var animator))
        {
            animator.ResetTrigger("ToBed");
            animator.ResetTrigger("ToBed2");
            animator.ResetTrigger("Wakeup");
            SceneObject.Rotation = Turning.Goal;
            animator.Play("FromBed", normalizedTime: 1);
        }
        Character.RemoveKey(SleepingKey);
        _sleep = SleepMode.None;
    }
}

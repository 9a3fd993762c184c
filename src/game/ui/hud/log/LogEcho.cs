/*
 * Compares the log's count with the one last seen in every step and shows the newest line for six
 * seconds when they differ. Enabling takes over the current count, so earlier messages are not
 * repeated.
 */
namespace Zelk;

/// <summary>Repeats new messages on a screen that covers those of the play screen.</summary>
public sealed class LogEcho : Component
{
    const float Seconds = 6;

    Label _text = null!;

    [NonSerialized]
    int _heard;

    [NonSerialized]
    double _until;

    static GameLog Log => Game.World.HUD.Log;

    protected override void OnEnable() => (_heard, _text.Enabled) = (Log.Written, false);

    protected override void OnStep()
    {
        if (_heard == Log.Written)
        {
            if (_text.Enabled && Time.RealNow > _until)
                _text.Enabled = false;
            return;
        }
        (_heard, _until) = (Log.Written, Time.RealNow + Seconds);
        (_text.Text, _text.Enabled) = (Log.Lines[^1], true);
    }
}

/*
 * Counts touches that are short and stay in place, and goes straight to Ended when the last of
 * Taps is lifted.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>One or several short touches at one place.</summary>
public sealed class TapGesture : Gesture
{
    const float Slack = 20;
    const double Longest = 0.35;

    int done;
    bool touching;
    /// <summary>
    /// When the finger came down while touching, otherwise when it was last lifted. Longest limits
    /// both.
    /// </summary>
    double since;
    Vector2 start;

    public int Taps { get; set; } = 1;

    private protected override bool IsTrying => touching || done > 0;

    private protected override void Restart() => (done, touching) = (0, false);

    private protected override void Read(IReadOnlyList<TouchPoint> touches)
    {
        // Taken before since is set anew. With two Taps and the first lifted at 1.0, a frame later
        // than 1.35 without a touch fails the gesture.
        var waited = Time.RealNow - since;
        if (touches.Count > 0)
        {
            if (!touching)
                (touching, since, start) = (true, Time.RealNow, touches[0].Position);
            else if (waited > Longest || touches.Count > 1 || Vector2.Distance(start, touches[0].Position) > Slack)
                Become(GestureState.Failed);
            return;
        }
        if (touching)
        {
            (touching, since) = (false, Time.RealNow);
            Focus = start;
            if (++done >= Taps)
                Become(GestureState.Ended);
        }
        else if (done > 0 && waited > Longest)
            Become(GestureState.Failed);
    }
}

namespace Zelk;

/// <summary>Writes down how many pictures there were in the last half second.</summary>
public sealed class FrameRateText : Component
{
    const double Span = 0.5;

    [NonSerialized]
    double since;

    [NonSerialized]
    int frames;

    protected override void OnStep()
    {
        frames++;
        var passed = Time.RealNow - since;
        if (passed < Span)
            return;
        Get<Label>()!.Text = $"{frames / passed:0} FPS";
        (since, frames) = (Time.RealNow, 0);
    }
}

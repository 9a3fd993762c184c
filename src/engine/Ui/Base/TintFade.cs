namespace Zelk.Engine;

/// <summary>A colour on its way to another, in real time and without work in between.</summary>
sealed class TintFade
{
    Color from = Color.White;
    Color to = Color.White;
    double start;
    float seconds;

    public Color Now => seconds <= 0 ? to : Color.Lerp(from, to, (float)(Time.RealNow - start) / seconds);

    public void Start(Color target, float duration)
    {
        if (to == target && duration > 0)
            return;
        from = Now;
        to = target;
        seconds = duration;
        start = duration > 0 ? Time.RealNow : 0;
    }
}

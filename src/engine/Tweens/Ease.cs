/*
 * Turns a tween's elapsed share, 0 to 1, into the share of the way its value has gone; At picks
 * the curve, and Bounce works out the one made of arcs.
 */
namespace Zelk.Engine;

public enum Ease
{
    /// <summary>
    /// The zero value, so a tween without With uses it; At reaches it through the default arm.
    /// </summary>
    OutQuad,
    Linear,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    OutBounce,
}

static class Easing
{
    public static float At(Ease ease, float t)
    {
        var rest = 1 - t;
        return ease switch
        {
            Ease.Linear => t,
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - (rest * rest * rest),
            Ease.InOutCubic => t < 0.5f ? 4 * t * t * t : 1 - (4 * rest * rest * rest),
            Ease.InQuart => t * t * t * t,
            Ease.OutQuart => 1 - (rest * rest * rest * rest),
            Ease.OutBounce => Bounce(t),
            _ => 1 - (rest * rest),
        };
    }

    /// <summary>Four arcs of a ball that comes to rest.</summary>
    static float Bounce(float t)
    {
        const float Steep = 7.5625f;
        const float Part = 2.75f;
        // At t = 0.5 the second arc applies: 0.5 - 1.5 / 2.75 is about -0.045, which gives 0.016 +
        // 0.75 = 0.766.
        var (middle, floor) = t switch
        {
            < 1 / Part => (0f, 0f),
            < 2 / Part => (1.5f, 0.75f),
            < 2.5f / Part => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= middle / Part;
        return (Steep * t * t) + floor;
    }
}

/*
 * Dulls the light, fog and grading that Light has just set for the hour, which is why Cover must
 * come after them. It multiplies what it finds, so it relies on fresh values each frame.
 */
namespace Zelk;

public sealed partial class Weather
{
    /// <summary>What rain and fog do to the air and the colours of the hour.</summary>
    void Cover(Surroundings around)
    {
        if (!_hasRain && !_hasFog)
            return;
        var grey = _hasRain ? 0.4f : 0.35f;
        around.SkyLight = Fade(around.SkyLight, grey);
        around.SideLight = Fade(around.SideLight, grey);
        around.FogColor = Fade(around.FogColor, grey);
        var grade = around.Grade;
        if (_hasRain)
        {
            (around.FogDensity, around.FogStart) = (MathF.Max(around.FogDensity, 0.008f), 24);
            around.Grade = grade with { Saturation = grade.Saturation * 0.88f, Exposure = grade.Exposure * 0.84f, Contrast = grade.Contrast + 0.12f };
        }
        else
        {
            (around.FogDensity, around.FogStart, around.FogTop) = (0.03f, 14, 2);
            around.Grade = grade with { Saturation = grade.Saturation * 0.9f };
        }
    }

    /// <summary>
    /// Pulls each channel toward the plain average and keeps alpha. With share 0.4, (0.9, 0.6, 0.3)
    /// has grey 0.6 and becomes (0.78, 0.6, 0.42).
    /// </summary>
    static Color Fade(Color color, float share)
    {
        var grey = (color.R + color.G + color.B) / 3;
        return Color.Lerp(color, new Color(grey, grey, grey, color.A), share);
    }
}

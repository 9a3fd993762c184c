using System.Numerics;

namespace Zelk;

/// <summary>The light of each hour of the day.</summary>
public sealed class WeatherSettings : DataAsset
{
    const int Hours = 24;
    const int Hour = 3600;

    public LightSettings[] LightHours = [.. Enumerable.Range(0, Hours).Select(static _ => new LightSettings())];

    /// <summary>Each hour runs into the next, and the last into the first.</summary>
    public LightSettings GetMixSettings(int secondsOfDay)
    {
        var hour = secondsOfDay / Hour;
        return LightSettings.Mix(LightHours[hour], LightHours[(hour + 1) % Hours], secondsOfDay % Hour / (float)Hour);
    }

    protected override IEnumerable<string> FindFaults()
    {
        if (LightHours.Length != Hours)
            yield return $"lightHours needs {Hours} entries, one an hour, and has {LightHours.Length}";
    }

    public record struct LightSettings
    {
        public LightSettings()
        {
        }

        /// <summary>The sun's angles in degrees.</summary>
        public Vector3 dir;

        public Color color = Color.White;
        public float intensity = 1;

        /// <summary>How thick the air of the sky is; 1 is usual.</summary>
        public float atmosphere = 1;

        /// <summary>The sky, and with the intensity the light that comes from all of it.</summary>
        public Color skyColor = Color.White;

        public Color groundColor = Color.White;

        internal static LightSettings Mix(in LightSettings a, in LightSettings b, float share) => new()
        {
            dir = Vector3.Lerp(a.dir, b.dir, share),
            color = Color.Lerp(a.color, b.color, share),
            intensity = Maths.Lerp(a.intensity, b.intensity, share),
            atmosphere = Maths.Lerp(a.atmosphere, b.atmosphere, share),
            skyColor = Color.Lerp(a.skyColor, b.skyColor, share),
            groundColor = Color.Lerp(a.groundColor, b.groundColor, share),
        };
    }
}

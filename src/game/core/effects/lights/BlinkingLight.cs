namespace Zelk;

/// <summary>Lets the lamp beside it burn like a fire or stutter like an old tube.</summary>
public sealed class BlinkingLight : Component
{
    public flickerinLightStyles flickeringLightStyle;
    public campfireMethods campfireMethod;
    public campfireIntesityStyles campfireIntesityStyle = campfireIntesityStyles.Random;
    public campfireRangeStyles campfireRangeStyle = campfireRangeStyles.Random;
    public float CampfireIntensityBaseValue = 0.5f;
    public float CampfireIntensityFlickerValue = 0.1f;
    public float CampfireRangeBaseValue = 10;
    public float CampfireRangeFlickerValue = 2;

    /// <summary>Where the waves are, in degrees, and how far they go on in a frame.</summary>
    public float CampfireSineCycleIntensity;
    public float CampfireSineCycleRange;
    public float CampfireSineCycleIntensitySpeed = 5;
    public float CampfireSineCycleRangeSpeed = 5;

    public float FluorescentFlickerMin = 0.4f;
    public float FluorescentFlickerMax = 0.5f;

    /// <summary>The share of frames in full light.</summary>
    public float FluorescentFlicerPercent = 0.95f;

    /// <summary>Kept for lamps that name a sound; tubes make none.</summary>
    public bool FluorescentFlickerPlaySound;
    public AudioClip? FluorescentFlickerAudioClip;

    [NonSerialized]
    Light? mLight;

    public enum flickerinLightStyles
    {
        CampFire,
        Fluorescent,
    }

    public enum campfireMethods
    {
        Intensity,
        Range,
        Both,
    }

    public enum campfireIntesityStyles
    {
        Sine,
        Random,
    }

    public enum campfireRangeStyles
    {
        Sine,
        Random,
    }

    protected override void OnStart() => mLight = Get<Light>();

    protected override void OnStep()
    {
        if (mLight == null)
            return;
        if (flickeringLightStyle == flickerinLightStyles.Fluorescent)
        {
            mLight.Intensity = Rand.ForShow.Value > FluorescentFlicerPercent ? FluorescentFlickerMin : FluorescentFlickerMax;
            return;
        }
        if (campfireMethod != campfireMethods.Range)
            mLight.Intensity = CampfireIntensityBaseValue + (CampfireIntensityFlickerValue * (campfireIntesityStyle == campfireIntesityStyles.Random
                ? Rand.ForShow.Value
                : Wave(ref CampfireSineCycleIntensity, CampfireSineCycleIntensitySpeed)));
        if (campfireMethod != campfireMethods.Intensity)
            mLight.Range = CampfireRangeBaseValue + (CampfireRangeFlickerValue * (campfireRangeStyle == campfireRangeStyles.Random
                ? Rand.ForShow.Value
                : Wave(ref CampfireSineCycleRange, CampfireSineCycleRangeSpeed)));
    }

    /// <summary>Goes on by a frame; from 0 to 1.</summary>
    static float Wave(ref float degrees, float speed)
    {
        degrees = degrees + speed > 360 ? 0 : degrees + speed;
        return 0.5f + (MathF.Sin(degrees * MathF.PI / 180) / 2);
    }
}

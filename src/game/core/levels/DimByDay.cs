namespace Zelk;

/// <summary>Turns a lamp down while the sun outshines it; what little is left still warms the ground.</summary>
public sealed class DimByDay : Component
{
    const float ByDay = 0.12f;
    const float Noon = 12.5f;

    /// <summary>Hours from noon until lamps begin to count, and until they carry the picture.</summary>
    const float Bright = 5;
    const float Fading = 2;

    [NonSerialized]
    Light? lamp;

    [NonSerialized]
    Flicker? flame;

    [NonSerialized]
    float full;

    /// <summary>0 while the sun outshines lamps, 1 when they carry the picture.</summary>
    public static float DarkAt(float hour) => Maths.Clamp01((MathF.Abs(hour - Noon) - Bright) / Fading);

    protected override void OnStart()
    {
        (lamp, flame) = (Get<Light>(), Get<Flicker>());
        full = lamp == null ? 0 : lamp.Intensity;
    }

    protected override void OnStep()
    {
        if (lamp == null)
            return;
        var strength = full * Maths.Lerp(ByDay, 1, DarkAt(Game.World.worldTime.SecondsDay / 3600f));
        if (flame == null)
            lamp.Intensity = strength;
        else
            flame.Full = strength;
    }
}

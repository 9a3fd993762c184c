namespace Zelk;

/// <summary>Lights the lamp beside it only by day or only at night. No level has one yet: it waits for authors.</summary>
public sealed class DayLight : Component
{
    public Type LightType;

    [NonSerialized]
    Light? _light;

    public enum Type
    {
        Both,
        Day,
        Night,
    }

    protected override void OnStart() => _light = Get<Light>();

    protected override void OnStep()
    {
        if (LightType != Type.Both && _light != null)
            _light.Enabled = Game.World.Weather.IsDay == (LightType == Type.Day);
    }
}

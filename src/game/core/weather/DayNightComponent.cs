/*
 * Matches the weather's day flag against the chosen type in each step, but switches the direct
 * children only on the first step and when the answer changes.
 */
namespace Zelk;

/// <summary>Shows what lies below its object only by day or only at night.</summary>
public sealed class DayNightComponent : Component
{
    public Type LightType;

    [NonSerialized]
    bool _initted;

    [NonSerialized]
    bool _active;

    public enum Type
    {
        Both,
        Day,
        Night,
    }

    protected override void OnStep()
    {
        if (LightType == Type.Both)
            return;
        // Indoors IsDay is false, so Night children show there at any hour.
        var active = Game.World.Weather.IsDay == (LightType == Type.Day);
        if (_initted && _active == active)
            return;
        (_initted, _active) = (true, active);
        foreach (var child in SceneObject.Children.ToArray())
            child.SetActive(active);
    }
}

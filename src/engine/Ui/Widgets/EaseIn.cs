using System.Numerics;

namespace Zelk.Engine;

/// <summary>Lets a window appear softly whenever it is switched on. It can be used from its first frame.</summary>
public sealed class EaseIn : Component
{
    /// <summary>Seconds of real time, so that it works in a paused game.</summary>
    public float Seconds { get; set; } = 0.15f;

    /// <summary>The size it begins with.</summary>
    public float From { get; set; } = 0.97f;

    protected internal override void OnEnable()
    {
        var group = SceneObject.GetOrAdd<UiGroup>();
        group.Alpha = 0;
        group.AlphaTo(1, Seconds);
        SceneObject.LocalScale = new Vector3(From, From, 1);
        SceneObject.ScaleTo(Vector3.One, Seconds);
    }
}

namespace Zelk;

/// <summary>The needle of a dial.</summary>
public sealed class ProgressArrow : Component
{
    float _startAngle;
    float _finishAngle;

    /// <summary>From 0 to 1; beyond that the needle leaves the scale.</summary>
    public float Progress
    {
        set => SceneObject.LocalEuler = SceneObject.LocalEuler with { Z = _startAngle + ((_finishAngle - _startAngle) * value) };
    }
}

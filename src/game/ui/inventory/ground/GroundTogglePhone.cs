namespace Zelk;

/// <summary>On a small screen both lists share the room by halves.</summary>
public sealed class GroundTogglePhone : GroundToggle
{
    [NonSerialized]
    float _rise;

    public GroundTogglePhone() => _heightCoeff = 0.5f;

    protected override float Rise => _rise;

    protected override bool Slides => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        _rise = _defaultSize.Y * _heightCoeff;
    }
}

using System.Numerics;

namespace Zelk;

/// <summary>A stick on a touch screen. It is not drawn yet, so nobody pushes it.</summary>
public class Joystick : Component
{
    public EventList OnActivate { get; } = new();

    public EventList OnDeactivate { get; } = new();

    public EventList<Vector2> OnChange { get; } = new();

    [field: NonSerialized]
    public Vector2 Direction { get; private set; }

    [field: NonSerialized]
    public new bool IsActive { get; private set; }

    public bool HaveActivity => Direction != Vector2.Zero;

    public void SetActivated(bool flag)
    {
        if (!flag)
            Reset();
        if (IsActive == flag)
            return;
        IsActive = flag;
        (flag ? OnActivate : OnDeactivate).Raise();
    }

    public void DeactivateJoystick() => SetActivated(false);

    public void Reset() => Direction = Vector2.Zero;
}

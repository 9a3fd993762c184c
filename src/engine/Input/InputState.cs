using System.Numerics;
using System.Text;

namespace Zelk.Engine;

/// <summary>What all devices report in one frame. A device or a script fills it.</summary>
public sealed class InputState
{
    readonly bool[] keys = new bool[Enum.GetValues<KeyCode>().Length];

    /// <summary>In screen pixels from the lower left.</summary>
    public Vector2 Pointer { get; set; }

    /// <summary>Notches since the last frame; y up is away from the player.</summary>
    public Vector2 Wheel { get; set; }

    /// <summary>Fingers on a touch screen. The left mouse button is added by the source.</summary>
    public List<TouchPoint> Fingers { get; } = [];

    /// <summary>Keys as they were pressed and repeated, for text fields.</summary>
    public List<KeyCode> Strokes { get; } = [];

    public StringBuilder Typed { get; } = new();

    /// <summary>Off while the device knows that none is connected.</summary>
    public bool HasGamepad { get; set; } = true;

    internal float[] Sticks { get; } = new float[Enum.GetValues<InputAxis>().Length];

    public bool this[KeyCode key]
    {
        get => keys[(int)key];
        set => keys[(int)key] = value && key != KeyCode.None;
    }

    public void SetStick(InputAxis axis, float value) => Sticks[(int)axis] = value;

    internal void CopyKeysTo(InputState other) => keys.CopyTo(other.keys, 0);

    /// <summary>What holds for one frame only.</summary>
    internal void BeginFrame()
    {
        Wheel = Vector2.Zero;
        Strokes.Clear();
        Typed.Clear();
        Fingers.Clear();
    }

    internal void ReleaseAll() => Array.Clear(keys);
}

using System.Numerics;

namespace Zelk.Engine;

/// <summary>The running application's input.</summary>
public static class Input
{
    public static Vector2 Pointer => Source.Pointer;

    public static Vector2 PointerStep => Source.PointerStep;

    /// <inheritdoc cref="InputSource.CallsPointer"/>
    public static bool CallsPointer => Source.CallsPointer;

    public static Vector2 Wheel => Source.Wheel;

    /// <summary>False once a finger took the pointer's place, until the mouse moves again.</summary>
    public static bool Hovers => Source.Hovers;

    public static IReadOnlyList<TouchPoint> Touches => Source.Touches;

    /// <summary>False once the gamepad was unplugged.</summary>
    public static bool HasGamepad => Source.HasGamepad;

    /// <inheritdoc cref="InputSource.ConfirmsByPad"/>
    public static bool ConfirmsByPad => Source.ConfirmsByPad;

    public static bool MultiTouch
    {
        get => Source.MultiTouch;
        set => Source.MultiTouch = value;
    }

    internal static InputSource Source => App.Current.Get<InputSource>();

    public static bool Held(KeyCode key) => Source.Held(key);

    /// <summary>True in the one frame in which the key went down, for every caller.</summary>
    public static bool Down(KeyCode key) => Source.Down(key);

    public static bool Up(KeyCode key) => Source.Up(key);

    /// <summary>By stored name; a name that no key has answers false.</summary>
    public static bool Held(string key) => TryParse(key, out var code) && Held(code);

    public static bool Down(string key) => TryParse(key, out var code) && Down(code);

    public static bool Up(string key) => TryParse(key, out var code) && Up(code);

    public static float Axis(InputAxis axis) => Source.Axis(axis);

    public static float Axis(string name) => Enum.TryParse<InputAxis>(name, out var axis) ? Axis(axis) : 0;

    /// <summary>The key of a stored name; fails loudly, for those who must say so.</summary>
    public static KeyCode Parse(string name) =>
        TryParse(name, out var key) ? key : throw new FormatException($"'{name}' is not the name of a key.");

    public static bool TryParse(string name, out KeyCode key) =>
        Enum.TryParse(name, out key) && Enum.IsDefined(key) && !char.IsAsciiDigit(name[0]) && name[0] != '-';
}

using System.Numerics;

namespace Zelk;

/// <summary>The buttons and sticks of one kind of gamepad, and what the screens tell about them.</summary>
public sealed partial class GamepadLayout : DataAsset
{
    public Template? helpIcon;
    public Template? helpText;

    /// <summary>A picture for each <see cref="ConsoleButton"/>.</summary>
    public Texture?[] spriteImage = [];

    /// <summary>What texts call the first four.</summary>
    public string[] buttonNames = [];

    /// <summary>A key for each gamepad action, without its first, which is none.</summary>
    public KeyCode[] actionKeyCode = [];

    /// <summary>For each axis its name in the engine, what it reports and what the game wants to hear.</summary>
    public string[] axisName = [];

    public Vector2[] axisRangeIn = [];
    public Vector2[] axisRangeOut = [];

    public HelpBind[] helpBinds = [];

    readonly Dictionary<ConsoleButton, Sprite> pictures = [];

    public HelpBind GetBind(HelpType type) => Array.Find(helpBinds, x => x.type == type) ?? helpBinds[0];

    public Sprite? PictureOf(ConsoleButton button)
    {
        if (!pictures.TryGetValue(button, out var picture) && spriteImage[(int)button].Exists(out var texture))
            pictures[button] = picture = new Sprite(texture);
        return picture;
    }

    internal KeyCode KeyOf(InputManager.GamepadAction button) => (int)button <= actionKeyCode.Length ? actionKeyCode[(int)button - 1] : KeyCode.None;

    internal float Map(InputManager.GamepadAxis axis, float value)
    {
        var (from, to) = (axisRangeIn[(int)axis], axisRangeOut[(int)axis]);
        return to.X + ((value - from.X) / (from.Y - from.X) * (to.Y - to.X));
    }

    protected override IEnumerable<string> FindFaults()
    {
        const int Axes = (int)InputManager.GamepadAxis.MAX;
        if (axisName.Length != Axes || axisRangeIn.Length != Axes || axisRangeOut.Length != Axes)
            yield return $"axisName, axisRangeIn and axisRangeOut need {Axes} entries each, one an axis.";
        if (Array.Exists(axisRangeIn, x => x.X == x.Y))
            yield return "axisRangeIn has a range without width.";
        if (helpBinds.Length == 0)
            yield return "helpBinds needs an entry, which stands in for those that are missing.";
    }
}

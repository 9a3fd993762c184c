/*
 * Handlers for the words that read or change settings of the device, each called by the console
 * with the typed line. Null means that the order was carried out with nothing to say; a text is a
 * usage hint, a current value or a confirmation. The console shows a text without a line break in
 * red. Handlers that read with GetIntValue or GetFloatValue throw on a word that is no number,
 * which the console catches and logs, while those that use Number answer with their usage.
 */
using System.Globalization;

namespace Zelk;

/// <summary>What the console tunes: the cost of the picture, input, sound and camera.</summary>
static class DeviceCommands
{
    static Game Game => Game.World;

    public static string? InputType(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return InputManager.InputType.ToString();
        Game.SetInputType((InputType)command.GetIntValue(0));
        return null;
    }

    public static string? FrameRate(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Usage: FPS 100";
        DrawingLimits.FrameRate = command.GetIntValue(0);
        return null;
    }

    public static string? CameraDistance(ConsoleCommand command)
    {
        // The typed number is turned round: 0 gives 10, 3 gives 7, and 5 or more gives 5. Without
        // an argument it counts as 0.
        Game.cameraControl!.SetMultiplier(10 - Math.Clamp(command.GetIntValue(0), 0, 5));
        return null;
    }

    public static string? MusicOff(ConsoleCommand command)
    {
        if (Game.HUD.AudioMixer.Exists(out var mixer))
            mixer.Set("MusicVolume", AudioMixer.Silence);
        return null;
    }

    public static string? JoysticksAccel(ConsoleCommand command)
    {
        var (move, camera) = (Game.HUD.MoveJoystick, Game.HUD.CameraJoystick);
        if (command.args.Length != 1)
            return Text($"Usage: set_joysticks_accel [seconds.0] \n\r Current value - {move.Accel}");
        // Both sticks get the same value, though the usage text shows only that of the movement
        // stick.
        move.Accel = camera.Accel = command.GetFloatValue(0);
        return null;
    }

    /// <summary>
    /// The bounds keep the cast within the three values that the usage text lists; 3 changes
    /// nothing and brings up the usage.
    /// </summary>
    public static string? Shadows(ConsoleCommand command) =>
        Number(command, x => DrawingLimits.Shadows = (ShadowQuality)x, 0, 2) ? null : "Usage: (0 - Disable|1 - HardOnly |2- All)";

    public static string? ShaderDetail(ConsoleCommand command) => Number(command, x => DrawingLimits.ShaderDetail = x) ? null : "Usage: gLOD <0-999>";

    public static string? TextureLimit(ConsoleCommand command) =>
        Number(command, x => DrawingLimits.DroppedMipLevels = x) ? null : "Usage: set_texture_limit <0-32>";

    public static string? Quality(ConsoleCommand command) =>
        Number(command, x => SettingQualityMobile.SetSettings(x, false, true, SettingQualityMobile.InitKind.Normal), 0, 5) ? null : "Usage: set_quality <0-5>";

    public static string? Tier(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "gTier <1-3>";
        DrawingLimits.Tier = command.GetIntValue(0);
        return null;
    }

    public static string? ShadowDistance(ConsoleCommand command)
    {
        if (command.args.Length != 1)
            return Text($"Usage: (val)\n Cur value = {DrawingLimits.ShadowDistance}");
        // A word that is no number leaves the distance as it was, and no answer tells of it.
        if (float.TryParse(command.args[0], CultureInfo.InvariantCulture, out var distance))
            DrawingLimits.ShadowDistance = distance;
        return null;
    }

    public static string? InterfaceStyle(ConsoleCommand command)
    {
        if (command.args.Length != 1)
            return "Usage: UI_Style <pad|phone|default>";
        var style = command.args[0].ToLowerInvariant();
        // The place in this array is the number handed on: "default" is 0, "phone" 1 and "pad" 2.
        // Reordering the names would load another interface.
        var value = Array.IndexOf(["default", "phone", "pad"], style);
        if (value < 0)
            return "Wrong value: UI_Style must be pad, phone or default!";
        Game.LoadHUDWithValue(value);
        return "UI_Style " + style;
    }

    public static string? ClearCache(ConsoleCommand command)
    {
        Machine.ClearDownloads();
        return null;
    }

    public static string? Stats(ConsoleCommand command) => Text(
        $"Max System: {Machine.Memory} Graphics: {Machine.GraphicsMemory} Current: {Machine.MemoryInUse / 1000000}\ngLoD: {DrawingLimits.ShaderDetail} Mip: {DrawingLimits.DroppedMipLevels}\nTier: Tier{DrawingLimits.Tier} Quality: {Screen.Quality}");

    /// <summary>
    /// Numbers are written with a decimal point whatever the system's language, just as the
    /// arguments are read.
    /// </summary>
    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>Takes the one argument; false when it is none that will do.</summary>
    static bool Number(ConsoleCommand command, Action<int> take, int least = int.MinValue, int most = int.MaxValue)
    {
        // Both bounds are allowed values. The action runs only when all the checks pass, so a
        // false result means that nothing was changed.
        if (command.args.Length != 1 || !int.TryParse(command.args[0], CultureInfo.InvariantCulture, out var value) || value < least || value > most)
            return false;
        take(value);
        return true;
    }
}

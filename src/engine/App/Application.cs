using System.Globalization;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>What the program knows of itself and of the machine.</summary>
public static class Application
{
    public static string Version { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "0.0.0";

    /// <summary>The arguments the program was started with; tests set their own.</summary>
    public static IReadOnlyList<string> CommandLine { get; set; } = [.. Environment.GetCommandLineArgs().Skip(1)];

    /// <summary>Two letters, such as "en" or "ru".</summary>
    public static string Language { get; set; } = CultureInfo.InstalledUICulture.TwoLetterISOLanguageName is { Length: 2 } found and not "iv" ? found : "en";

    public static string Locale => CultureInfo.InstalledUICulture.Name;

    public static DateTime Today => DateTime.Now;

    public static bool Focused => App.Current.Host.Focused;

    /// <summary>Off lets the whole game stand still while another window has the focus.</summary>
    public static bool RunsInBackground
    {
        get => App.Current.Host.RunsInBackground;
        set => App.Current.Host.RunsInBackground = value;
    }

    public static bool IsDebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    public static void Quit() => App.Current.Quit();
}

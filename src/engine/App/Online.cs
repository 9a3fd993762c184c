namespace Zelk.Engine;

/// <summary>Where settings from a server came from.</summary>
public enum SettingsOrigin
{
    Defaults = 0,
    Cache = 1,
    Server = 2,
}

/// <summary>
/// Counting of players, social networks, a shop's referrer, settings from a server: nothing leaves this machine.
/// Events go to the log, and every question has its answer inside the call.
/// </summary>
public static class Online
{
    /// <summary>There is a social network: never, except in tests.</summary>
    public static bool IsInitialized { get; set; }

    /// <summary>Who sent the player to the shop; empty for nobody. Tests send some.</summary>
    public static string Referrer { get; set; } = "";

    /// <summary>The answer tells whether there is a service.</summary>
    public static void Initialize(Action<bool> done) => done(IsInitialized);

    public static void SignIn(Action<bool> done) => done(false);

    public static void SendEvent(string name, IReadOnlyDictionary<string, object>? values = null) =>
        Log.Detail(values is null ? name : $"{name}: {string.Join(", ", values.Select(x => $"{x.Key} = {x.Value}"))}");

    public static void FindReferrer(Action<string> done) => done(Referrer);

    /// <summary>The address through which the program was opened, who gave it, and where it leads; empty for none.</summary>
    public static void FindLink(Action<string, string, string> done) => done("", "", "");

    public static void FetchSettings(Action<SettingsOrigin> done) => done(SettingsOrigin.Defaults);
}

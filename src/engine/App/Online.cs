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
    public static bool IsInitialized => false;

    /// <summary>The answer tells whether there is a service: there is none.</summary>
    public static void Initialize(Action<bool> done) => done(false);

    public static void SignIn(Action<bool> done) => done(false);

    public static void SendEvent(string name, IReadOnlyDictionary<string, object>? values = null) =>
        Log.Info(values is null ? name : $"{name}: {string.Join(", ", values.Select(x => $"{x.Key} = {x.Value}"))}");

    /// <summary>Who sent the player to the shop; empty for nobody.</summary>
    public static void FindReferrer(Action<string> done) => done("");

    public static void FetchSettings(Action<SettingsOrigin> done) => done(SettingsOrigin.Defaults);
}

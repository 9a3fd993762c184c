using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zelk;

/// <summary>The libraries that the player has switched on. They are loaded with the next start.</summary>
public sealed class GameMods
{
    public const string PREFS_MODS_KEY = "_MODS";

    static readonly JsonSerializerOptions Form = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Whole paths, in the order in which they were switched on.</summary>
    public string[] dlls { get; set; } = [];

    public static GameMods Lookup()
    {
        try
        {
            var stored = Preferences.GetText(PREFS_MODS_KEY);
            return (stored.Length == 0 ? null : JsonSerializer.Deserialize<GameMods>(stored)) is { dlls: not null } found ? found : new GameMods();
        }
        catch (JsonException e)
        {
            Log.Error($"The list of add-ons can't be read: {e.Message}");
            return new GameMods();
        }
    }

    /// <summary>At once, and not with the other settings when the game ends.</summary>
    public void Save()
    {
        Preferences.Set(PREFS_MODS_KEY, JsonSerializer.Serialize(this, Form));
        Preferences.Flush();
    }

    public bool Contains(string dll) => dlls.Contains(dll);

    public void Active(string path) => dlls = [.. dlls, path];

    public void Unactive(string path)
    {
        var place = Array.IndexOf(dlls, path);
        if (place >= 0)
            dlls = [.. dlls[..place], .. dlls[(place + 1)..]];
    }
}

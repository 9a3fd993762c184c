/*
 * Keeps settings as text in a dictionary that OnBegin fills from a JSON file, Set and Delete
 * alter, and Flush writes back as a whole. Numbers pass through the same text in the invariant
 * culture, so that a file reads alike under any locale. The changed flag ties the edits to Flush:
 * loading leaves it false, and a run without edits writes nothing.
 */
using System.Globalization;
using System.Text.Json;

namespace Zelk.Engine;

/// <summary>Small settings by name, held in memory and written to the player's folder.</summary>
public sealed class PreferenceStore : Service
{
    const string FileName = "preferences.json";

    static readonly JsonSerializerOptions Form = new() { WriteIndented = true };

    readonly Dictionary<string, string> values = [];
    bool changed;

    public bool Has(string key) => values.ContainsKey(key);

    public string Get(string key, string otherwise = "") => values.GetValueOrDefault(key, otherwise);

    /// <summary>
    /// Text that is no whole number, such as "1.5", or one beyond the range of int gives otherwise,
    /// just as a missing key does.
    /// </summary>
    public int Get(string key, int otherwise) =>
        values.TryGetValue(key, out var text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    /// <summary>
    /// NaN and infinity do parse, so IsFinite is what turns them into otherwise.
    /// </summary>
    public float Get(string key, float otherwise) =>
        values.TryGetValue(key, out var text) && float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : otherwise;

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out var old) && old == value)
            return;
        values[key] = value;
        changed = true;
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    /// <summary>
    /// The |= keeps an earlier unsaved change in mind when the key was not there.
    /// </summary>
    public void Delete(string key) => changed |= values.Remove(key);

    /// <summary>Writes what changed. Happens by itself when the application ends.</summary>
    public void Flush()
    {
        if (!changed)
            return;
        // A failed write leaves changed true, so the next Flush tries again.
        changed = !Files.WriteText(FileName, JsonSerializer.Serialize(values, Form));
    }

    public override void Dispose() => Flush();

    protected override void OnBegin()
    {
        if (Files.ReadText(FileName) is not { } text)
            return;
        try
        {
            // Who edits the file by hand may leave a value empty.
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string?>>(text) ?? [])
                if (value is not null)
                    values[key] = value;
        }
        catch (JsonException)
        {
            // Deserialize throws before the loop starts, so values holds nothing from a damaged
            // file.
            Log.Error("The stored preferences are damaged; the usual ones are used.");
            PutAside();
        }
    }

    /// <summary>For whoever can mend the file by hand. The game starts without that too.</summary>
    static void PutAside()
    {
        try
        {
            // Without this move the next Flush would write over the damaged file. An earlier
            // .damaged file is replaced.
            Files.Replace(FileName, FileName + ".damaged");
            Log.Info($"The old file is now {FileName}.damaged.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FileName} could not be renamed: {e.Message}");
        }
    }
}

using JSon;

namespace Zelk;

/// <summary>What one level keeps: the scripts it has read, and which factions are present.</summary>
public static class CacheGameData
{
    static readonly Dictionary<string, JNode?> cachedJSon = [];
    static readonly HashSet<int> activeFractions = [];

    /// <summary>A new graph of the script at a path, entered at its beginning; it is read once in a level.</summary>
    public static StateNode? LoadSequenceFromPath(string path) => Report(path, () =>
    {
        if (!cachedJSon.TryGetValue(path, out var root))
        {
            var script = ResourceManager.Load<TextAsset>(path, ResourceManager.EXT_SCRIPT);
            root = script == null || script.Text.Length == 0 ? null : JParser.Parse(script.Text);
            cachedJSon[path] = root;
        }
        return StateNode.LoadSequence(root, "", path);
    });

    /// <summary>A new graph of a script that somebody already holds.</summary>
    public static StateNode? LoadSequence(string text, string name) => Report(name, () => StateNode.LoadSequenceFromString(text, name));

    public static void AddActiveFraction(int fraction) => activeFractions.Add(fraction);

    public static HashSet<int> GetActiveFractions() => activeFractions;

    /// <summary>For a new level, where at first only the player's faction is.</summary>
    public static void Reset()
    {
        activeFractions.Clear();
        activeFractions.Add(0);
        cachedJSon.Clear();
    }

    /// <summary>A script that can't be read is none, and the game goes on without it.</summary>
    static StateNode? Report(string path, Func<StateNode?> load)
    {
        try
        {
            return load();
        }
        catch (Exception e)
        {
            Log.Error($"The script '{path}' can't be read: {e.Message}");
            return null;
        }
    }
}

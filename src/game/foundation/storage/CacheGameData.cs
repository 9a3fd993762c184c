using JSon;

namespace Zelk;

/// <summary>What one level keeps: the scripts it has read, and which factions are present.</summary>
public static class CacheGameData
{
    static readonly Dictionary<string, JNode?> cachedJSon = [];
    static readonly HashSet<int> activeFractions = [];

    /// <summary>A new graph of the script at a path, entered at its beginning; it is read once in a level.</summary>
    public static StateNode? LoadSequenceFromPath(string path)
    {
        if (!cachedJSon.TryGetValue(path, out var root))
        {
            var script = ResourceManager.Load<TextAsset>(path, ResourceManager.EXT_SCRIPT);
            root = script == null || script.Text.Length == 0 ? null : JParser.Parse(script.Text);
            cachedJSon[path] = root;
        }
        return StateNode.LoadSequence(root, "");
    }

    public static void AddActiveFraction(int fraction) => activeFractions.Add(fraction);

    public static HashSet<int> GetActiveFractions() => activeFractions;

    /// <summary>For a new level, where at first only the player's faction is.</summary>
    public static void Reset()
    {
        activeFractions.Clear();
        activeFractions.Add(0);
        cachedJSon.Clear();
    }
}

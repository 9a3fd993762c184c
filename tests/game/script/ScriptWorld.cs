/*
 * Gives tests a running world and a short notation for scripts. Play turns the notation into JSON
 * through Text, loads it and starts it on the owner or another entity; Run lets frames pass.
 * Results gather in two places: Steps, a static list that nodes write to and each new ScriptWorld
 * replaces, and Errors, filled by the log handler between construction and Dispose.
 */
using System.Globalization;
using JSon;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>A world that runs scripts, written as "name: Class child child, key value; ..." with the entry first.</summary>
public sealed class ScriptWorld : IDisposable
{
    readonly TestWorld world = new();

    public ScriptWorld()
    {
        Log.Written += Remember;
        Owner = TestWorld.Character("Owner");
        Run();
        // Comes after the first frame, so a test starts with an empty list.
        Steps = [];
    }

    public CharacterComponent Owner { get; }

    public CharacterComponent Player => world.Player;

    public TestWorld World => world;

    /// <summary>What the steps of the class <see cref="Note"/> wrote, in their order.</summary>
    public static List<string> Steps { get; private set; } = [];

    public List<string> Errors { get; } = [];

    /// <summary>
    /// Splits at semicolons and commas, so no value can hold either. "a: Note b, text x" becomes
    /// state a with class Note, child [b] and text x.
    /// </summary>
    public static string Text(string script)
    {
        var states = new JObject();
        var entry = "";
        foreach (var line in script.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = line.Split(',', StringSplitOptions.TrimEntries);
            var (id, words) = (parts[0].Split(':')[0], parts[0].Split(':')[1].Split(' ', StringSplitOptions.RemoveEmptyEntries));
            entry = entry.Length == 0 ? id : entry;
            var state = new JObject();
            state["class"] = words[0];
            if (words.Length > 1)
                state["child"] = new JArray();
            foreach (var child in words.Skip(1))
                state["child"].Add(child);
            foreach (var field in parts.Skip(1))
                state[field.Split(' ')[0]] = Value(field.Split(' ', 2)[1]);
            states[id] = state;
        }
        var graph = new JObject();
        graph["entry"] = entry;
        graph["states"] = states;
        return graph.ToString();
    }

    /// <summary>"3 x Item Rope" is a thing, and "[A B]" a list.</summary>
    static JNode Value(string text)
    {
        var words = text.Trim('[', ']').Split(' ');
        if (text.StartsWith('['))
        {
            var list = new JArray();
            // A word with a slash, such as Item/Rope, becomes a thing with count 1.
            foreach (var word in words)
                list.Add(word.Contains('/') ? Thing(1, word.Split('/')) : new JData(word));
            return list;
        }
        // Takes exactly four words with x as the second: "3 x Item Rope" gives class Item, proto
        // Rope and count 3. Anything else stays plain text.
        return words is [var count, "x", _, _] ? Thing(int.Parse(count, CultureInfo.InvariantCulture), words[2..]) : new JData(text);
    }

    static JObject Thing(int count, string[] name)
    {
        var thing = new JObject();
        (thing["class"], thing["proto"], thing["count"]) = (name[0], name[1], new JData(count));
        return thing;
    }

    public void Play(string script, EntityComponent? owner = null) =>
        Game.World.PlayState(CacheGameData.LoadSequence(Text(script), "test"), (owner == null ? Owner : owner).SceneObject, false);

    public void Run(int frames = 1) => world.Test.App.RunFrames(frames);

    public void Dispose()
    {
        // Without this, the handler would go on collecting the messages of later worlds.
        Log.Written -= Remember;
        world.Dispose();
    }

    void Remember(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Warning)
            Errors.Add(entry.Message);
    }
}

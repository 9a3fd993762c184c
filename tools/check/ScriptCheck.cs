/*
 * Loads the steps of a script through the game's own classes and compares what these read with
 * what was written. Run takes the content in two forms: the DataFile, whose nodes know their
 * lines, and the game's JNode, from which the steps are made. Read walks the states, ReadStep
 * makes one and looks at its keys, and ReportUnreached follows the children from the entry. An
 * instance serves one file, and NameCheck is given the same list of problems.
 */
using JSon;
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>Makes each step of a script the way the game does, and names those that could not do what their author meant.</summary>
sealed class ScriptCheck
{
    readonly DataFile file;
    readonly List<DataProblem> problems;
    readonly NameCheck names;

    ScriptCheck(DataFile file, AssetStore assets)
    {
        this.file = file;
        problems = [];
        names = new NameCheck(file, assets, problems);
    }

    /// <summary>Looks at scripts, and at lists of people and things.</summary>
    public static List<DataProblem> Run(DataFile file, byte[] content, AssetStore assets)
    {
        var check = new ScriptCheck(file, assets);
        if (file.Root["states"] is { Kind: DataKind.Record } states)
            check.Read(states, JParser.Parse(new TextAsset(content).Text)!["states"]);
        // Entries of a list at the root are reported under their name, or under an empty one if
        // they have none.
        foreach (var record in file.Root.Items)
            check.ReadValue(record["name"]?.Text ?? "", record);
        return check.problems;
    }

    void Read(DataNode states, JNode records)
    {
        // The two parsers must agree on the states, since each state is compared below with the
        // record of the same id.
        if (records.Count != states.Fields.Count)
            Report(states, "states", "the game sees other states here; there may be a comment, which scripts can't have");
        foreach (var (id, state) in states.Fields)
        {
            ReadStep(id, state, records[id]);
            foreach (var child in state["child"]?.Items ?? [])
                if (!Has(states, child.Text))
                    Report(child, id, $"there is no state '{child.Text}'");
        }
        // Without a valid entry there is no place to start from, so unreached states are not
        // looked for.
        var entry = file.Root["entry"];
        if (entry is null || !Has(states, entry.Text))
            Report(entry ?? file.Root, "entry", "names no state");
        else
            ReportUnreached(states, entry.Text);
    }

    void ReadStep(string id, DataNode state, JNode record)
    {
        var name = state["class"]?.Text ?? "";
        if (ClassCreator.TypeGetType(name) is not { } type || !type.IsSubclassOf(typeof(StateNode)))
        {
            Report(state, id, $"there is no kind of step called '{name}'");
            return;
        }
        // The watcher has to stand between record and step before loading, because Asked and
        // Unread fill up only while the step reads its keys.
        var watched = new WatchedRecord(record);
        try
        {
            StateNode.Load(watched);
        }
        catch (Exception e)
        {
            // A step that failed may have asked for only some of its keys, so the rest would
            // wrongly look unknown; its fields are not checked.
            Report(state, id, e.Message);
            return;
        }
        if (type == typeof(ActiveObjectNode) && state["active"] is null)
            Report(state, id, "without 'active' it hides its object; say which is meant");
        if (type == typeof(PlayStateNode) && state["relativeName"] is null)
            names.FindScript(state["script"]?.Text ?? "", state, id);
        foreach (var (key, value) in state.Fields)
        {
            // Unread comes first, because a misread key was asked for too and would pass the
            // second test. 'child' is exempt there, as Read follows it.
            if (watched.Unread.Contains(key))
                Report(value, id, $"'{key}' is no number: '{value.Text}'");
            else if (key != "child" && !watched.Asked.Contains(key))
                Report(value, id, $"a {name} has no '{key}'");
            ReadValue(id, value);
        }
    }

    void ReadValue(string id, DataNode value)
    {
        // A key that comes back in small letters counts as not found: '#Quests.Rats' returned as
        // 'quests.rats' is reported. Texts with '$' are passed over.
        if (value.Kind == DataKind.Text && value.Text.StartsWith('#') && !value.Text.Contains('$') && Localization.Translate(value.Text) == value.Text[1..].ToLowerInvariant())
            Report(value, id, $"there is no text '{value.Text}'");
        names.ReadEntity(id, value);
        foreach (var item in value.Items)
            ReadValue(id, item);
        foreach (var (_, inner) in value.Fields)
            ReadValue(id, inner);
    }

    void ReportUnreached(DataNode states, string entry)
    {
        // Only ids new to the set are pushed, so loops come to an end. If the entry leads to a, a
        // to b, and c to a, then c alone is reported.
        var reached = new HashSet<string> { entry };
        var next = new Stack<string>(reached);
        while (next.TryPop(out var id))
            foreach (var child in states.Fields.Find(x => x.Key == id).Value?["child"]?.Items ?? [])
                if (reached.Add(child.Text))
                    next.Push(child.Text);
        foreach (var (id, state) in states.Fields)
            if (!reached.Contains(id))
                Report(state, id, "nothing leads here");
    }

    void Report(DataNode at, string field, string message) => problems.Add(new DataProblem(file.Name, at.Line, field, message));

    static bool Has(DataNode states, string id) => states.Fields.Exists(x => x.Key == id);
}

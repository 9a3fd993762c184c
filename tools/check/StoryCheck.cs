/*
 * Follows talks, quests, notes and goods across the whole content. Read takes one file at a time
 * and reports at once what a script shows by itself, such as a talk without an end. What depends
 * on other files goes into the collections of asked and written notes, wanted and had things, or
 * to QuestCheck and OwnerCheck. Finish compares these, so it belongs after the last Read, and only
 * once, since it adds to the same list. Scripts go through ReadStep, other JSON through
 * CollectGoods, and the remaining files through Collect.
 */
using System.Text.RegularExpressions;
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>
/// Reads all scripts, people and things as one story: every talk can be left, every quest has an end, somebody writes each
/// note that is asked for, what a quest wants can be had, and what there is belongs to somebody.
/// </summary>
sealed partial class StoryCheck
{
    static readonly string[] Answers = ["DialogAnswerNode", "DialogContinueNode"];

    /// <summary>Where an answer may lead: to the next words, out of the talk, or to a screen that takes over.</summary>
    static readonly string[] Replies = ["DialogPhraseNode", "DialogEndNode", "PlayStateNode", "PlayDialogNode", "ShowVideoScenarioNode"];

    static readonly string[] Wishes = ["InventoryHasItemNode", "HandItemNode", "CharacterConsumableApplyNode", "PlayerTakeItemEventNode"];

    /// <summary>They take things away, so that nobody has them from there.</summary>
    static readonly string[] Takers = ["InventoryRemoveItemNode", "InventoryRemoveOwnerItemNode", "OnTakeItemEventNode"];

    readonly List<DataProblem> problems = [];
    readonly QuestCheck quests = new();
    readonly OwnerCheck owners = new();
    /// <summary>
    /// The first place that asks is kept, so a note sought in ten scripts is reported once.
    /// </summary>
    readonly Dictionary<string, DataProblem> askedNotes = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, DataProblem> wanted = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>By scripts, and by what else names a note, such as an encounter.</summary>
    readonly HashSet<string> written = new(StringComparer.OrdinalIgnoreCase);

    readonly HashSet<string> had = new(StringComparer.OrdinalIgnoreCase);

    public void Read(DataFile file)
    {
        if (file.Name.StartsWith("Texts/", StringComparison.Ordinal))
            return;
        owners.Read(file);
        if (!file.Name.EndsWith(".json", StringComparison.Ordinal))
        {
            quests.ReadAsset(file);
            Collect(file, file.Root);
            return;
        }
        if (file.Root["states"] is not { Kind: DataKind.Record } states)
        {
            CollectGoods(file.Root);
            return;
        }
        // Children are followed by id. If an id comes twice, the later state replaces the earlier
        // one here.
        var steps = new Dictionary<string, DataNode>();
        foreach (var (id, state) in states.Fields)
            steps[id] = state;
        foreach (var (id, state) in steps)
            ReadStep(file, id, state, steps);
    }

    public List<DataProblem> Finish()
    {
        problems.AddRange(quests.Finish());
        problems.AddRange(owners.Finish());
        problems.AddRange(askedNotes.Where(x => !written.Contains(x.Key)).Select(x => x.Value with { Message = $"nothing writes the note '{x.Key}'" }));
        problems.AddRange(wanted.Where(x => !had.Contains(x.Key)).Select(x => x.Value with { Message = $"nobody has '{x.Key}', and it lies nowhere" }));
        return problems;
    }

    void ReadStep(DataFile file, string id, DataNode state, Dictionary<string, DataNode> steps)
    {
        var kind = KindOf(state);
        var place = new DataProblem(file.Name, state.Line, id, "");
        // Children that name no state are dropped, or the lookup would throw; ScriptCheck reports
        // those.
        quests.ReadStep(state, place, ChildrenOf(state).Where(steps.ContainsKey).Select(x => steps[x]));
        switch (kind)
        {
            case "NotebookAddNoteNode":
                written.Add(state["note_key"]?.Text ?? "");
                break;
            case "NotebookHasNoteNode":
                askedNotes.TryAdd(state["note_key"]?.Text ?? "", place);
                break;
            // One child that surely comes to an answer is enough; the others may hang on
            // questions. The empty set says that no step has been passed yet.
            case "DialogPhraseNode" when !ChildrenOf(state).Exists(x => Always(x, Answers, steps, [])):
                problems.Add(place with { Message = "may leave the player without an answer" });
                break;
            case "DialogAnswerNode" or "DialogContinueNode" when !ChildrenOf(state).Exists(x => Always(x, Replies, steps, [])):
                problems.Add(place with { Message = "may lead nowhere, and the window stays open" });
                break;
        }
        // The cases above look only as far as the next words or answer. This follows the whole
        // talk, since phrases and answers may lead round in a circle.
        if (kind == "DialogPhraseNode" && !Reaches(id, "DialogEndNode", steps))
            problems.Add(place with { Message = "from here nothing ends the talk" });
        // The proto of a wish must not be collected, or the wish would fulfil itself. A wish
        // without one falls through and is searched like other steps.
        if (Wishes.Contains(kind) && state["item"]?["proto"] is { } proto)
            wanted.TryAdd(proto.Text, place);
        else if (!Takers.Contains(kind))
            CollectGoods(state);
    }

    /// <summary>Whatever the questions on the way answer, a step of one of these kinds follows.</summary>
    static bool Always(string id, string[] kinds, Dictionary<string, DataNode> steps, HashSet<string> before)
    {
        if (!steps.TryGetValue(id, out var step))
            return false;
        var kind = KindOf(step);
        if (kinds.Contains(kind))
            return true;
        // Back at a step of the same path, without having met one of the kinds: this is a circle,
        // and the path fails.
        if (before.Contains(id))
            return false;
        // Each path has its own copy, so two branches may meet in one step. With a common set the
        // second branch would be taken for a circle.
        HashSet<string> now = [.. before, id];
        var next = ChildrenOf(step);
        // The name of a step tells in how many ways it can turn out: 'InventoryHasItemNode'
        // matches the pattern and has 2, 'DialogPhraseNode' has none. A question with a single
        // child fails, as 1 is less than 2 and the other outcome would lead nowhere. A step that
        // asks nothing needs just one good child.
        var outcomes = kind == "QuestStatusNode" ? 3 : Question().IsMatch(kind) ? 2 : 0;
        return outcomes == 0
            ? next.Exists(x => Always(x, kinds, steps, now))
            : next.Count >= outcomes && next.TrueForAll(x => Always(x, kinds, steps, now));
    }

    static bool Reaches(string from, string kind, Dictionary<string, DataNode> steps)
    {
        var seen = new HashSet<string> { from };
        var next = new Stack<string>(seen);
        while (next.TryPop(out var id))
        {
            if (!steps.TryGetValue(id, out var step))
                continue;
            // Another script or talk that takes over counts as reached, since the walk can't
            // follow it there. Unlike in Always, one possible way is enough.
            if (KindOf(step) == kind || KindOf(step) is "PlayStateNode" or "PlayDialogNode")
                return true;
            foreach (var child in ChildrenOf(step))
                if (seen.Add(child))
                    next.Push(child);
        }
        return false;
    }

    void Collect(DataFile file, DataNode node)
    {
        // Any text of an asset may be the name of a note, so it counts as written. Those in
        // templates do not.
        if (node.Kind == DataKind.Text && !file.Name.EndsWith(".template", StringComparison.Ordinal))
            written.Add(node.Text);
        // These hold paths, and goods are known by the last part: 'Items/Rope' adds 'Rope'.
        // Without a slash the whole text is added, since -1 + 1 is 0.
        foreach (var made in (string[])["result", "waste"])
            if (node[made] is { Kind: DataKind.Text } path)
                had.Add(path.Text[(path.Text.LastIndexOf('/') + 1)..]);
        foreach (var item in node.Items)
            Collect(file, item);
        // Asked notes must not go on to Collect, which would put them among the written ones and
        // so answer the question with itself. A 'trigger' that is no text is searched like other
        // fields.
        foreach (var (key, value) in node.Fields)
            if (key == "trigger" && value.Kind == DataKind.Text)
                // The clips of a film and whom one meets on the road ask for notes.
                askedNotes.TryAdd(value.Text, new DataProblem(file.Name, value.Line, key, ""));
            else if (key == "unless")
                foreach (var note in value.Items)
                    askedNotes.TryAdd(note.Text, new DataProblem(file.Name, note.Line, key, ""));
            else
                Collect(file, value);
    }

    void CollectGoods(DataNode node)
    {
        // A proto counts at any depth, so things in lists within a step are found too.
        if (node["proto"] is { } proto)
            had.Add(proto.Text);
        foreach (var item in node.Items)
            CollectGoods(item);
        foreach (var (_, value) in node.Fields)
            CollectGoods(value);
    }

    internal static string KindOf(DataNode state) => state["class"]?.Text ?? "";

    static List<string> ChildrenOf(DataNode state) => [.. (state["child"]?.Items ?? []).Select(x => x.Text)];

    /// <summary>Such steps go on with the first for yes and with the second for no.</summary>
    [GeneratedRegex("(^|[a-z])(Has|Is|Are|Exists|Compare)[A-Z]|ExistsNode|DayNight|Dice|CheckNode|IsOpen")]
    private static partial Regex Question();
}

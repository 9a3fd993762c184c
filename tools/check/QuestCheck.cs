/*
 * Gathers what scripts do to quests and who holds which talk, then judges them together. ReadAsset
 * and ReadStep only fill the dictionaries, and Finish compares them. It must be enumerated after
 * the last file is read, since a quest may end in a later script than the one that begins it. The
 * keys of the dictionaries ignore case.
 */
using Zelk.Engine;

namespace Zelk.Check;

/// <summary>Every quest that somebody begins has a text and an end, whoever dies meanwhile.</summary>
sealed class QuestCheck
{
    const string People = "Entities/Character/";

    readonly Dictionary<string, DataProblem> begun = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Those that are still running after the step that begins them. The others only tell how something came out.</summary>
    readonly Dictionary<string, DataProblem> running = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The scripts that end each.</summary>
    readonly Dictionary<string, HashSet<string>> ends = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Who holds which talk.</summary>
    readonly Dictionary<string, string> speakers = new(StringComparer.OrdinalIgnoreCase);

    public void ReadAsset(DataFile file)
    {
        // The suffix turns the talk into the name of its script, which Finish looks up. The first
        // holder of a talk is kept.
        if (file.Name.StartsWith(People, StringComparison.Ordinal) && file.Root["dialog"] is { } talk)
            speakers.TryAdd(talk.Text + ".json", Path.GetFileNameWithoutExtension(file.Name));
    }

    public void ReadStep(DataNode step, DataProblem place, IEnumerable<DataNode> next)
    {
        if (!IsAboutQuest(step, out var key))
            return;
        if (!Ends(step))
        {
            // Only the first place is kept, so a quest begun in five places is not reported five
            // times.
            begun.TryAdd(key, place);
            // Only the direct followers are looked at: an end right after the beginning keeps the
            // quest out of running, while an end two steps on does not.
            if (!next.Any(x => Ends(x) && IsAboutQuest(x, out var other) && other.Equals(key, StringComparison.OrdinalIgnoreCase)))
                running.TryAdd(key, place);
            return;
        }
        if (!ends.TryGetValue(key, out var scripts))
            ends[key] = scripts = [];
        scripts.Add(place.File);
    }

    public IEnumerable<DataProblem> Finish()
    {
        foreach (var (key, place) in begun)
        {
            if (!ends.ContainsKey(key))
                yield return place with { Message = $"the quest '{key}' has no end: nothing finishes or resets it" };
            if (!Localization.HasKey("quests." + key))
                yield return place with { Message = $"there is no text 'quests.{key}'" };
        }
        // One ending script that nobody holds is enough to silence the warning. With ends in two
        // scripts, held by Boris and Anna, it says 'if Anna and Boris die'.
        foreach (var (key, place) in running)
            if (ends.TryGetValue(key, out var scripts) && scripts.All(speakers.ContainsKey))
                yield return place with { Message = $"if {string.Join(" and ", scripts.Select(x => speakers[x]).Order())} {(scripts.Count == 1 ? "dies" : "die")}, nothing ends '{key}'" };
    }

    static bool Ends(DataNode step) => StoryCheck.KindOf(step) is "QuestDoneNode" or "QuestResetNode";

    static bool IsAboutQuest(DataNode step, out string key)
    {
        key = step["quest_key"]?.Text ?? "";
        return Ends(step) || StoryCheck.KindOf(step) == "QuestBeginNode";
    }
}

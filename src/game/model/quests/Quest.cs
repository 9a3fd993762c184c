/*
 * Follows quests from absent through active to done in one dictionary, where a missing key means
 * absent. StartQuest and TryCompleteQuest move a quest on and tell the HUD and the analytics,
 * ResetQuest takes it out again, and Serialize and Deserialize carry the dictionary to and from a
 * save.
 */
using JSon;

namespace Zelk;

/// <summary>Which quests run and which are done. The letter case of their keys makes no difference.</summary>
public sealed class Quest
{
    public enum Status
    {
        /// <summary>
        /// The answer for a key that is not in the dictionary; Deserialize drops entries that hold
        /// it. Saves store these numbers, so changing them would change the meaning of old saves.
        /// </summary>
        Absent = -1,
        Active,
        Done,
    }

    public ObservableDictionary<string, Status> Quests { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Splits a quest's text "[Group] What to do" for the journal; false when it names no group.</summary>
    public static bool SeparateGroup(string key, ref string group, out string description)
    {
        description = Localization.Localize("quests." + key);
        var open = description.IndexOf('[');
        var close = description.IndexOf(']');
        // "[Town] Find water" has its brackets at 0 and 5, which gives the group "Town" and the
        // description " Find water", space included. Without brackets both are -1: group keeps the
        // caller's value and description the whole text.
        if (close - 1 < 0 || close - 1 <= open + 1)
            return false;
        group = description[(open + 1)..close];
        description = description[(close + 1)..];
        return true;
    }

    public bool IsValidQuestKey(string key) => !string.IsNullOrEmpty(key);

    public Status GetStatus(string key) => IsValidQuestKey(key) && Quests.TryGetValue(key, out var status) ? status : Status.Absent;

    public void StartQuest(string key)
    {
        // A done quest is still in the dictionary, so it cannot start again until ResetQuest has
        // removed it.
        if (!IsValidQuestKey(key) || Quests.ContainsKey(key))
            return;
        Report("quest_started", key);
        Quests[key] = Status.Active;
        Game.World.HUD.NotifyQuestUpdate(key);
        Game.World.TutorialController.HandleEvent(TutorialEvent.QuestAdded);
    }

    public bool TryCompleteQuest(string key)
    {
        if (GetStatus(key) != Status.Active)
            return false;
        Quests[key] = Status.Done;
        Game.World.HUD.NotifyQuestUpdate(key);
        Report("quest_finished", key);
        Game.World.analytics.CustomEvent("Quest", key, "Done");
        Game.World.CircleSavesController.Save();
        return true;
    }

    public void ResetQuest(string key)
    {
        if (IsValidQuestKey(key))
            Quests.Remove(key);
    }

    public int GetDoneCount() => Quests.Values.Count(x => x == Status.Done);

    public int GetActiveCount() => Quests.Values.Count(x => x == Status.Active);

    public void Serialize(JNode node)
    {
        foreach (var (key, status) in Quests)
            node.Add(key, new JData((int)status));
    }

    public void Deserialize(JNode? node)
    {
        Quests.Clear();
        if (node is not JObject quests)
            return;
        // Other numbers, such as 5 or -1, are passed over and leave their quest absent.
        foreach (var (key, status) in quests)
            if ((Status)status.AsInt is Status.Active or Status.Done)
                Quests[key.ToUpperInvariant()] = (Status)status.AsInt;
    }

    static void Report(string name, string key) =>
        Game.World.SendAnalyticEvent(name, new Dictionary<string, object> { ["quest_id"] = key }, true, true, true);
}

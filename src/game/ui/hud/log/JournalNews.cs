namespace Zelk;

/// <summary>Tells what has come into the journal and what is done, once the player can hear it.</summary>
sealed class JournalNews
{
    /// <summary>Keys of quests. One that is begun and done at once is only done.</summary>
    readonly List<string> changed = [];

    public bool IsEmpty => changed.Count == 0;

    public void Add(string quest)
    {
        if (!changed.Contains(quest, StringComparer.OrdinalIgnoreCase))
            changed.Add(quest);
    }

    public void Clear() => changed.Clear();

    public void Tell(PlayerHUD hud)
    {
        foreach (var news in changed.Select(Describe).Where(x => x.Key.Length > 0).Distinct())
            Game.World.Msg(false, news.Key, news.Group);
        changed.Clear();
        hud.PlayUISound(hud.m_Sounds.questUpdated);
    }

    static (string Key, string Group) Describe(string quest)
    {
        var group = GroupOf(quest);
        return (Game.World.quest.GetStatus(quest) switch
        {
            Quest.Status.Active => "notification.quest.update",
            Quest.Status.Done when group.Length > 0 && GoesOn(group) => "notification.quest.step",
            Quest.Status.Done => "notification.quest.done",
            _ => "",
        }, group);
    }

    /// <summary>Another line of it is still open.</summary>
    static bool GoesOn(string group) => Game.World.quest.Quests.Any(x => x.Value == Quest.Status.Active && GroupOf(x.Key) == group);

    static string GroupOf(string quest)
    {
        var group = "";
        Quest.SeparateGroup(quest, ref group, out _);
        return group;
    }
}

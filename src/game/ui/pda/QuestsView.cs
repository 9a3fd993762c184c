/*
 * Mirrors the world's quest collection as headed groups while the component is enabled. OnEnable
 * subscribes to the collection and replays its entries through HandleQuestAdded, which splits a
 * key into group name and description and puts a pooled view under the active or the complete
 * group. Groups are made on first use and given back once empty; ShowGroups switches which side is
 * seen. The two dictionaries share one container and one sorted list of headers, so these must
 * change together. OnDisable unsubscribes and returns the views to their pools.
 */
using Zelk.Common;

namespace Zelk;

/// <summary>The journal by groups, of which a quest's text names the one it belongs to. It follows what happens while it is read.</summary>
public sealed class QuestsView : Component
{
    readonly Dictionary<string, QuestGroupView> _activeGroups = [];
    readonly Dictionary<string, QuestGroupView> _completeGroups = [];
    readonly Dictionary<string, QuestView> _quests = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The headers that are shown, active and done.</summary>
    readonly List<string> _sortedGroups = [];

    SceneObject _container = null!;
    Template _groupTemplate = null!;
    Template _questTemplate = null!;

    /// <summary>Fills the page while there is no quest on it.</summary>
    SceneObject? _nothing;

    [NonSerialized]
    ObjectPool<QuestGroupView>? _groupPool;

    [NonSerialized]
    ObjectPool<QuestView>? _questPool;

    [NonSerialized]
    string _language = "";

    [NonSerialized]
    bool _showsActive = true;

    /// <summary>
    /// Serves new quests and changes of status alike: a known key keeps its view, which is moved to
    /// the group of the new status. The pools must exist, so OnEnable has to have run.
    /// </summary>
    public void HandleQuestAdded(string key, Quest.Status status)
    {
        if (status == Quest.Status.Absent)
        {
            HandleQuestRemoved(key);
            return;
        }
        if (!_quests.TryGetValue(key, out var quest))
        {
            _quests[key] = quest = _questPool!.Get()!;
            quest.SceneObject.SetActive(true);
        }
        var name = "";
        if (!Quest.SeparateGroup(key, ref name, out var description))
        {
            // A key without a group stays in _quests, hidden, so that a later removal still finds
            // the view and returns it.
            quest.SceneObject.SetActive(false);
            return;
        }
        var active = status == Quest.Status.Active;
        var (groups, others) = active ? (_activeGroups, _completeGroups) : (_completeGroups, _activeGroups);
        if (!groups.TryGetValue(name, out var group))
            groups[name] = group = AddGroup(name, active);
        group.AddQuest(quest);
        quest.SetText(description.TrimStart());
        // Comes after AddQuest: until the view has changed parents, the group it leaves would
        // still count it and not be empty.
        RemoveIfEmpty(others, name);
        ShowWhetherEmpty();
    }

    public void HandleQuestRemoved(string key)
    {
        if (_quests.Remove(key, out var quest))
            Release(quest);
        var name = "";
        if (!Quest.SeparateGroup(key, ref name, out _))
            return;
        // The former status is not known here, so both sides are tried; Release has by now taken
        // the view out of its group.
        RemoveIfEmpty(_activeGroups, name);
        RemoveIfEmpty(_completeGroups, name);
        ShowWhetherEmpty();
    }

    /// <summary>Shows what is to be done, or what is done.</summary>
    public void ShowGroups(bool active)
    {
        _showsActive = active;
        foreach (var group in _activeGroups.Values)
            group.SceneObject.SetActive(active);
        foreach (var group in _completeGroups.Values)
            group.SceneObject.SetActive(!active);
        ShowWhetherEmpty();
    }

    public void Cleanup()
    {
        _sortedGroups.Clear();
        // Quests leave before the groups do, so a group goes into the pool without children that
        // would show up under its next header.
        foreach (var quest in _quests.Values)
            Release(quest);
        _quests.Clear();
        foreach (var groups in new[] { _activeGroups, _completeGroups })
        {
            foreach (var group in groups.Values)
                Release(group);
            groups.Clear();
        }
    }

    public void DeleteQuestGroupFromSorting(QuestGroupView group) => _sortedGroups.Remove(group.GetHeader());

    protected override void OnEnable()
    {
        _groupPool ??= new ObjectPool<QuestGroupView>(() => _groupTemplate.Instantiate(_container).Get<QuestGroupView>());
        _questPool ??= new ObjectPool<QuestView>(() => _questTemplate.Instantiate(SceneObject).Get<QuestView>());
        if (_language.Length > 0 && _language != Localization.Language)
            Cleanup();
        _language = Localization.Language;
        var quests = Game.World.quest.Quests;
        quests.ItemAdded += HandleQuestAdded;
        quests.ItemRemoved += HandleQuestRemoved;
        foreach (var (key, status) in quests)
            HandleQuestAdded(key, status);
        ShowWhetherEmpty();
    }

    protected override void OnDisable()
    {
        var quests = Game.World.quest.Quests;
        quests.ItemAdded -= HandleQuestAdded;
        quests.ItemRemoved -= HandleQuestRemoved;
        Cleanup();
    }

    void ShowWhetherEmpty()
    {
        if (_nothing != null)
            _nothing.SetActive((_showsActive ? _activeGroups : _completeGroups).Count == 0);
    }

    QuestGroupView AddGroup(string name, bool active)
    {
        var group = _groupPool!.Get()!;
        group.SceneObject.SetActive(active == _showsActive);
        group.SetHeader(name);
        group.SceneObject.SetParent(_container, keepWorld: false);
        var header = group.GetHeader();
        _sortedGroups.Add(header);
        _sortedGroups.Sort(StringComparer.CurrentCulture);
        // With A and C listed, B sorts to index 1 and its group goes between them. Active and
        // complete headers count alike, and the index is capped at the last child.
        group.SceneObject.SiblingIndex = Math.Min(_sortedGroups.IndexOf(header), _container.Children.Count - 1);
        return group;
    }

    void RemoveIfEmpty(Dictionary<string, QuestGroupView> groups, string name)
    {
        if (!groups.TryGetValue(name, out var group) || !group.IsEmpty())
            return;
        groups.Remove(name);
        DeleteQuestGroupFromSorting(group);
        // Idle groups stay in the container, so this one goes to the end, where it does not shift
        // the positions taken from the sorted list.
        group.SceneObject.SiblingIndex = _container.Children.Count - 1;
        Release(group);
    }

    void Release(QuestGroupView group)
    {
        group.SceneObject.SetActive(false);
        _groupPool!.Release(group);
    }

    void Release(QuestView quest)
    {
        quest.SceneObject.SetActive(false);
        quest.SceneObject.SetParent(SceneObject, keepWorld: false);
        _questPool!.Release(quest);
    }
}

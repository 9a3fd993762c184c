using Zelk.Utils;

namespace Zelk;

/// <summary>A bar with a tab for every party member, built anew each time it is shown.</summary>
public abstract class TeammateTabsBaseHUD : Component
{
    public Template itemTab = null!;

    /// <summary>Another member was chosen.</summary>
    public EventList tabAction = new();

    public TeammateTabDropEvent tabActionItemDrop = new();

    protected float _teammateButtonSize;
    ObjectsDisablerEnabler? _sortDisabler;

    /// <summary>On a phone it has a tab for the player even when nobody else is there.</summary>
    public bool isBarter;

    [NonSerialized]
    int litIndex;

    /// <summary>The party that has tabs, the player first.</summary>
    readonly List<CharacterComponent> members = [];

    /// <summary>Reused: the party is looked at in every frame.</summary>
    readonly List<CharacterComponent> mates = [];

    /// <summary>By the number of the character's object.</summary>
    protected readonly Dictionary<int, TeammateTabHUD> _teammatesHuds = [];

    /// <summary>The tabs tell how much each member carries.</summary>
    public void UpdateTeammatesHuds()
    {
        UpdateWeight(Game.World.PlayerCharacter);
        foreach (var teammate in Game.World.GetAllTeamMates())
            UpdateWeight(teammate);
    }

    /// <summary>Another title for the next time the bar is shown.</summary>
    public virtual void SetTitle(string title)
    {
    }

    /// <summary>Who walks alone needs none.</summary>
    protected bool HasTabs(List<CharacterComponent> teammates) => teammates.Count > 0 || (isBarter && DeviceMetrics.IsDevicePhone);

    protected virtual bool IsEnabled() => true;

    protected virtual void OnEnabled(List<CharacterComponent> teammates)
    {
    }

    protected virtual void OnTeammate(CharacterComponent teammate)
    {
    }

    void UpdateWeight(CharacterComponent? member)
    {
        if (member != null && _teammatesHuds.TryGetValue(member.SceneObject.Id, out var tab))
            tab.UpdateWeight(member);
    }

    protected override void OnEnable() => Build();

    void Build()
    {
        members.Clear();
        var player = Game.World == null ? null : Game.World.PlayerCharacter;
        if (player == null)
            return;
        for (var i = SceneObject.Children.Count - 1; i >= 0; i--)
            SceneObject.Children[i].DestroyNow();
        _teammatesHuds.Clear();
        var teammates = Game.World!.GetAllTeamMates();
        members.Add(player);
        members.AddRange(teammates);
        if (!IsEnabled())
            return;
        OnEnabled(teammates);
        if (!HasTabs(teammates))
            return;
        AddTab(player, 0);
        for (var i = 0; i < teammates.Count; i++)
        {
            OnTeammate(teammates[i]);
            AddTab(teammates[i], i + 1);
        }
        Light(CharacterSelectorHUD.GetCharacterIndex());
    }

    /// <summary>Keys and scripts choose members too.</summary>
    protected override void OnStep()
    {
        if (members.Count > 0 && HasChanged())
            FollowParty();
        if (CharacterSelectorHUD.GetCharacterIndex() is var index && index != litIndex)
            Light(index);
    }

    bool HasChanged()
    {
        Game.World.GetTeamMatesInOrder(mates);
        if (mates.Count != members.Count - 1)
            return true;
        for (var i = 0; i < mates.Count; i++)
            if (mates[i] != members[i + 1])
                return true;
        return false;
    }

    /// <summary>Somebody died or left: the numbers of the others mean somebody else now.</summary>
    void FollowParty()
    {
        var chosen = litIndex < members.Count ? members[litIndex] : null;
        CharacterSelectorHUD.SetCharacter(chosen);
        Build();
        if (CharacterSelectorHUD.GetCurrent() != chosen)
            tabAction.Raise();
    }

    protected override void OnDestroy() => _teammatesHuds.Clear();

    void AddTab(CharacterComponent member, int index)
    {
        var tab = itemTab.Instantiate(SceneObject).Get<TeammateTabHUD>()!;
        tab.Init(member, index, member.GetShortName(), tabAction, tabActionItemDrop, _sortDisabler);
        _teammatesHuds[member.SceneObject.Id] = tab;
    }

    void Light(int index)
    {
        litIndex = index;
        foreach (var tab in _teammatesHuds.Values)
            tab.IsOn = tab.index == index;
    }
}

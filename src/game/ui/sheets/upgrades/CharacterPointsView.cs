/*
 * Shows the free stat, skill and perk points, and raises an event that says whether all are spent.
 * OnEnable subscribes to the storage's character and binds the present one. Bind then subscribes
 * to the three point counts, and a change in one makes Setup read all of them again. OnDisable
 * drops both levels of subscription.
 */
namespace Zelk;

/// <summary>What can still be spent on the shown character.</summary>
public sealed class CharacterPointsView : Component
{
    readonly List<IDisposable> _pointsSubscriptions = [];

    CharacterComponetStorage _storage = null!;
    LocText _primaryPoints = null!;
    LocText _secondaryPoints = null!;
    LocText? _perkPoints;

    /// <summary>Hears whether everything is spent.</summary>
    EventList<bool> _onPointsChanged = new();

    [NonSerialized]
    IDisposable? _characterSubscription;

    public void Setup()
    {
        var character = _storage.CharacterComponent.Value;
        if (character == null || character.Character.GetProtoStats() is not { } stats)
            return;
        var (primary, skills, perks) = (stats.FreeStatPointsObservable.Value, stats.FreeSkillPointsObservable.Value, Game.World.freePerkPoints.Value);
        _primaryPoints.SetTextValues(primary);
        _secondaryPoints.SetTextValues(skills);
        if (_perkPoints != null)
            _perkPoints.SetTextValues(perks);
        // With 0 stat, 3 skill and 0 perk points this raises false. Perk points count even if
        // there is no label for them.
        _onPointsChanged.Raise(primary <= 0 && skills <= 0 && perks <= 0);
    }

    protected override void OnEnable()
    {
        _characterSubscription = _storage.CharacterComponent.Subscribe(Bind);
        Bind(_storage.CharacterComponent.Value);
    }

    protected override void OnDisable()
    {
        _characterSubscription?.Dispose();
        Unbind();
    }

    void Bind(CharacterComponent? character)
    {
        // The old character's counts must be let go before the new one's are followed, or they
        // would go on triggering Setup. This also happens when the new character is null.
        Unbind();
        if (character == null || character.Character.GetProtoStats() is not { } stats)
            return;
        _pointsSubscriptions.Add(stats.FreeStatPointsObservable.Subscribe(_ => Setup()));
        _pointsSubscriptions.Add(stats.FreeSkillPointsObservable.Subscribe(_ => Setup()));
        _pointsSubscriptions.Add(Game.World.freePerkPoints.Subscribe(_ => Setup()));
        Setup();
    }

    void Unbind()
    {
        foreach (var subscription in _pointsSubscriptions)
            subscription.Dispose();
        _pointsSubscriptions.Clear();
    }
}

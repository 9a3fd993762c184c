/*
 * Lets the player move points between the free pool and one statistic. OnEnable follows the
 * storage's character; Bind remembers it in shown, draws the row and subscribes to the free points
 * and the value. Inc and Dec check the limits, then Spend changes the pool and has
 * PdaUpgradeChanges change the statistic and remember it. That record is what Dec may take back,
 * until Apply clears it.
 */
using static Zelk.CharacterProtoStats;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>A statistic or skill to spend points on. What was spent can be taken back until the page makes it final.</summary>
public sealed partial class CharacterUpgradeableStatView : Component, IExplained
{
    const int MostPrimary = 11;
    const int MostSkill = 199;

    PdaUpgradeChanges? _changes;
    CharacterComponetStorage? _storage;
    CharacterStatModel _model = null!;
    Button _incButton = null!;
    Button _decButton = null!;

    [NonSerialized]
    public Skill skillType;

    [NonSerialized]
    IDisposable? _characterSubscription;

    [NonSerialized]
    IDisposable? _pointsSubscription;

    [NonSerialized]
    IDisposable? _statSubscription;

    /// <summary>
    /// Null until Bind gets a character. Stats, Setup and Spend need it set, so callers check it
    /// first.
    /// </summary>
    [NonSerialized]
    CharacterComponent? shown;

    Stat Stat => _model.GetStatId;

    CharacterProtoStats Stats => shown!.Character.GetProtoStats()!;

    public int GetMaxValue => _model.IsPrimary ? MostPrimary : MostSkill;

    /// <summary>
    /// The limit applies to the character's own value, not to the final one with modifiers. A
    /// primary value of 10 can still go to 11, and there it stops.
    /// </summary>
    public bool CanInc => shown != null && GetPointsObservable().Value > 0 && Stats.GetValueObservable(Stat).Value < GetMaxValue;

    /// <summary>There is something to spend or to take back, here or in another row of the kind.</summary>
    public bool CanChange => shown != null
        && (GetPointsObservable().Value > 0 || (_model.IsPrimary ? _changes!.AnyPrimary(shown) : _changes!.AnySkill(shown)));

    public Points GetPointsObservable() => Stats.GetFreePoints(Stat);

    public static bool IsAvailableStat(Skill skill, bool human, bool teammate) => SkillValueHUD.IsAvailableStat(skill, human, teammate);

    public void Inc()
    {
        if (CanInc)
            Spend(1);
    }

    public void Dec()
    {
        // Without this check a row could sink below the value it had when changes were last
        // applied.
        if (shown != null && _changes!.GetValue(shown, Stat) > 0)
            Spend(-1);
    }

    protected override void OnCreate()
    {
        // Rows are made one by one, and know neither the screen's character nor its changes.
        if (_storage == null)
            _storage = SceneObject.GetInParents<CharacterComponetStorage>()!;
        if (_changes == null)
            _changes = SceneObject.GetInParents<PdaUpgradeChanges>()!;
        // The model may get its statistic before or after this point: the event covers the later
        // case, the direct call the earlier one.
        _model.OnStatChanged += SetTexts;
        SetTexts(Stat);
    }

    protected override void OnEnable()
    {
        _characterSubscription = _storage!.CharacterComponent.Subscribe(Bind);
        Bind(_storage.CharacterComponent.Value);
    }

    protected override void OnDisable()
    {
        _characterSubscription?.Dispose();
        Unbind();
    }

    void SetTexts(Stat stat)
    {
        SetCaptions(stat);
        // An inactive row needs only its captions now, because OnEnable binds it with the current
        // statistic.
        if (IsActive)
            Bind(_storage!.CharacterComponent.Value);
    }

    void Bind(CharacterComponent? character)
    {
        Unbind();
        shown = character;
        if (character == null)
            return;
        Setup();
        // Which pool this is depends on the statistic, so a new statistic needs a new binding just
        // as a new character does.
        _pointsSubscription = GetPointsObservable().Subscribe(_ => Setup());
        _statSubscription = character.Character.Stats.GetValue(Stat).Subscribe(_ => Setup());
    }

    void Unbind()
    {
        _pointsSubscription?.Dispose();
        _statSubscription?.Dispose();
        (_pointsSubscription, _statSubscription) = (null, null);
    }

    void Spend(int points)
    {
        // Spending 1 takes 1 from the pool and adds 1 to both record and statistic; -1 does the
        // reverse.
        GetPointsObservable().Inc(-points);
        _changes!.ModifyValue(shown!, Stat, points);
        // The change of the pool can already have redrawn the row through its subscription, before
        // the record was updated. This last call draws it with both done.
        Setup();
    }
}

/*
 * Describes the perk held in the PerkModel and lets the followed character learn it. A change of
 * the model, of the perk or its parent, or of the free points leads to Setup, which fills the
 * panel or puts the general info in its place. Learn asks the same CanLearn that decides whether
 * the button is seen, then gives the bonus, adds the perk and pays for it.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>Tells about the chosen specialisation, and teaches it. There is no way back.</summary>
public sealed class PerkInfoView : CharacterFollower
{
    PerkModel _model = null!;

    /// <summary>Seen while nothing is chosen.</summary>
    SceneObject _mainInfo = null!;

    SceneObject _infoPanel = null!;
    LocText _title = null!;
    LocText _description = null!;
    LocText _status = null!;
    SceneObject _learnButton = null!;
    AudioClip? _soundBuy;

    [NonSerialized]
    IDisposable? selection;

    public static void ApplySpecPerk(CharacterComponent character, Perk perk) => SpecBonus.Apply(character.Character, perk);

    public static void CompensatePerks(CharacterComponent character) => SpecBonus.Compensate(character.Character);

    public void Learn()
    {
        var character = Followed;
        if (character == null || FindSpec() is not { } spec || !CanLearn(character, spec))
            return;
        var stats = character.Character.GetProtoStats()!;
        ApplySpecPerk(character, spec.perk);
        stats.PerksObservable.Add(spec.perk);
        // The price is the present level, so it is taken before the level rises: 5 points at level
        // 2 become 3 points at level 3.
        stats.FreeSpecPointsObservable.Inc(-stats.SpecLevelObservable.Value);
        stats.SpecLevelObservable.Inc(1);
        Game.World.HUD.PlayUISound(_soundBuy);
        // The level isn't watched, so the redraw that the spent points set off still reckoned with
        // the old price. This one shows the new state.
        Setup(character);
    }

    public void CloseInfo() => _model.Perk.Set(Perk.None);

    public SpecTreeView.SpecItem? FindSpec() =>
        Followed.Exists(out var character) ? PerksTreeView.GetSpecByPerk(PerksTreeView.TreeOf(character), _model.Perk.Value) : null;

    public void Setup(CharacterComponent cc)
    {
        var chosen = _model.Perk.Value != Perk.None;
        if (chosen)
        {
            // A perk that isn't in this character's tree leaves both panels as they are.
            if (FindSpec() is not { } spec)
                return;
            var name = spec.perk.ToString().ToLowerInvariant();
            _title.SetKeyValues(name);
            // For a companion whom the perk wouldn't help, one common text takes the place of its
            // description.
            _description.SetKeyValues(SpecBonus.Helps(cc, spec.perk) ? name : "teammate");
            ShowStatus(cc, spec);
        }
        _infoPanel.SetActive(chosen);
        _mainInfo.SetActive(!chosen);
    }

    protected override void OnEnable()
    {
        selection = _model.Perk.Subscribe(_ =>
        {
            if (Followed.Exists(out var character))
                Setup(character);
        });
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        selection?.Dispose();
    }

    protected override void Show(CharacterComponent character)
    {
        if (character.Character.GetProtoStats() is not { } stats)
            return;
        WatchPerks(character, perk =>
        {
            // The parent matters too, since learning it can open the chosen perk.
            if (FindSpec() is { } spec && (perk == spec.perk || perk == spec.parentPerk))
                Setup(character);
        });
        Watch(stats.FreeSpecPointsObservable, Setup);
        Setup(character);
        // Has to run before something is learned here. It pays for the perks already there and
        // sets a marker, so those that Learn adds later don't get their bonus twice.
        CompensatePerks(character);
    }

    static bool HasParent(CharacterComponent character, SpecTreeView.SpecItem spec) => spec.parentPerk == Perk.None || character.HasPerk(spec.parentPerk);

    static bool HasPoints(CharacterComponent character) =>
        character.Character.GetProtoStats()! is var stats && stats.FreeSpecPointsObservable.Value >= stats.SpecLevelObservable.Value;

    static bool CanLearn(CharacterComponent character, SpecTreeView.SpecItem spec) =>
        HasParent(character, spec) && HasPoints(character) && !character.HasPerk(spec.perk);

    void ShowStatus(CharacterComponent character, SpecTreeView.SpecItem spec)
    {
        var learnable = CanLearn(character, spec);
        var blocked = !HasParent(character, spec);
        _status.SetTextValues(blocked ? Localization.Localize("perks." + spec.parentPerk.ToString().ToLowerInvariant()) : "");
        // The order of the questions counts: a learned perk is active whatever else holds, and
        // not_enough is left for when the parent is there and only points are lacking.
        _status.SetKeyValues(character.HasPerk(spec.perk) ? "active" : learnable ? "open" : blocked ? "block" : "not_enough");
        _learnButton.SetActive(learnable);
    }
}

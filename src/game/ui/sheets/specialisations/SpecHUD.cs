/*
 * Lets the current character take a perk of the tree or give it back, and settles when that
 * becomes final. Init ties the slot to the character, and OnClickSpec then changes the perks,
 * points and level in its stats. The bonus waits until the slot is disabled: OnDisable gives it
 * for a perk that was bought here and sets _aware, after which clicks do nothing. Invalidate reads
 * the perks back into _active and _activeParent, which the clicks and the status rely on.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>One specialisation in the tree.</summary>
public sealed partial class SpecHUD : Component
{
    Selectable _button = null!;
    Label? _test;

    AudioClip? _soundBuy;
    AudioClip? _soundSell;
    AudioClip? _soundBlock;

    [NonSerialized]
    Perk _perkType;

    [NonSerialized]
    Perk _parentPerkType;

    [NonSerialized]
    bool _active;

    [NonSerialized]
    bool _activeParent = true;

    /// <summary>Learned for good.</summary>
    [NonSerialized]
    bool _aware;

    [NonSerialized]
    StatInfoHUD _info = null!;

    [NonSerialized]
    SpecTreeView _treeView = null!;

    /// <summary>The tree may close because somebody else is shown, and what was learned stays with the learner.</summary>
    [NonSerialized]
    CharacterComponent learner = null!;

    CharacterProtoStats Stats => learner.Character.GetProtoStats()!;

    public void Init(StatInfoHUD info, SpecTreeView tree, SpecTreeView.SpecItem item, SpecTreeView.SpecItem? parent)
    {
        (_info, _treeView, _perkType) = (info, tree, item.perk);
        learner = CharacterSelectorHUD.GetCurrent();
        SceneObject.Name = _perkType.ToString();
        if (_test != null)
            _test.Text = SceneObject.Name;
        _image.Sprite = item.icon;
        SceneObject.LocalPosition = GetSlotPosition(item);
        if (parent is not null)
            _parentPerkType = parent.perk;
        Connect(GetSlotPosition(item) - GetSlotPosition(parent));
        // What the character had before the slot was made is final, so it can't be sold here and
        // gets no bonus in OnDisable.
        _aware = learner.HasPerk(_perkType);
        Invalidate();
    }

    public void OnClickSpec()
    {
        if (_aware)
            return;
        var (points, level) = (Stats.FreeSpecPointsObservable, Stats.SpecLevelObservable);
        if (!_activeParent)
        {
            Play(_soundBlock);
        }
        else if (_active)
        {
            // Selling this would leave a learned perk without its parent, so the later one has to
            // be given back first.
            if (HasHookup())
                return;
            Stats.PerksObservable.Remove(_perkType);
            // The level falls first, so that the refund is the price of the latest purchase. After
            // buying at 2 and at 3 the level is 4; two sales give back 3 and then 2, the same 5
            // points.
            level.Inc(-1);
            points.Inc(level.Value);
            Finish(_soundSell);
        }
        else if (points.Value < level.Value)
        {
            Play(_soundBlock);
        }
        else
        {
            Stats.PerksObservable.Add(_perkType);
            // Pays the present level before raising it, which is the order that selling turns
            // round.
            points.Inc(-level.Value);
            level.Inc(1);
            Finish(_soundBuy);
        }
    }

    /// <summary>Something that was learned builds on this.</summary>
    public bool HasHookup()
    {
        foreach (var item in _treeView.specs)
            if (item.parentPerk == _perkType && learner.HasPerk(item.perk))
                return true;
        return false;
    }

    public void ApplySpecPerk(Perk perk)
    {
        SpecBonus.Apply(learner.Character, perk);
        _aware = true;
    }

    public void ShowInfo()
    {
        var key = "perks." + _perkType;
        // A companion whom the perk wouldn't help gets the refusing hint in place of the plain
        // one.
        var about = SpecBonus.Helps(learner, _perkType) ? StatHint.Describe(key) : StatHint.Refuse(key, Localization.Localize("perks.teammate_info"));
        _info.ShowAt(SceneObject, $"{about}\n\n{Game.Format(Localization.Localize("spec.status"), Status())}");
    }

    public void HideInfo() => _info.HideAt(SceneObject);

    protected override void OnStep() => Invalidate();

    protected override void OnDisable()
    {
        // A perk that was bought and sold again is no longer active and gives nothing.
        // ApplySpecPerk sets _aware, so being disabled a second time doesn't give the bonus again.
        if (_active && !_aware)
            ApplySpecPerk(_perkType);
    }

    string Status()
    {
        // A missing parent comes first and is named in the text. Points are asked last, so a
        // learned perk stays active however few are left.
        if (!_activeParent)
            return Game.Format(Localization.Localize("spec.status_block"), Localization.Localize("perks." + _parentPerkType));
        return Localization.Localize(
            _active ? "spec.status_active"
            : Stats.FreeSpecPointsObservable.Value < Stats.SpecLevelObservable.Value ? "spec.status_not_enough"
            : "spec.status_open");
    }

    void Finish(AudioClip? sound)
    {
        Invalidate();
        ShowInfo();
        Play(sound);
    }

    static void Play(AudioClip? sound) => Game.World.HUD.PlayUISound(sound);
}

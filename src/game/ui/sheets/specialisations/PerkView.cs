/*
 * Places one perk of the tree and shows whether it is learned, within reach or closed.
 * PerksTreeView gives it the model once and a spec at each rebuild; until there is a spec, Setup
 * does nothing. Selecting it writes its perk to the model, and a change of the perk or its parent
 * draws it again.
 */
using System.Numerics;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>One place of the tree. Its toggle makes it the one that the page tells about.</summary>
public sealed class PerkView : CharacterFollower
{
    Picture _icon = null!;
    Animator? _animator;

    /// <summary>Seen once it is learned.</summary>
    SceneObject? _learned;

    /// <summary>Lies over what can't be learned yet.</summary>
    SceneObject? _closed;

    SceneObject? _selection;

    [NonSerialized]
    PerkModel _perkModel = null!;

    [NonSerialized]
    SpecTreeView.SpecItem? _spec;

    public void SetModel(PerkModel model) => _perkModel = model;

    public void SetSpec(SpecTreeView.SpecItem spec)
    {
        _spec = spec;
        SceneObject.Name = spec.perk.ToString();
        if (Followed.Exists(out var character))
            Setup(character);
    }

    public void SetIcon(Sprite? sprite) => _icon.Sprite = sprite;

    public void SetSelected(bool selected)
    {
        SetActive(_selection, selected);
        // Deselecting empties the model only while it still holds this perk. If B is selected
        // before A hears that it no longer is, A finds B in the model and leaves it there.
        if (_spec is not null && (selected || _perkModel.Perk.Value == _spec.perk))
            _perkModel.Perk.Set(selected ? _spec.perk : Perk.None);
    }

    public void Setup(CharacterComponent cc)
    {
        if (_spec is null)
            return;
        Get<RectNode>()!.AnchoredPosition = new Vector2(_spec.x, _spec.y) * PerksTreeView.SlotSize;
        var learned = cc.HasPerk(_spec.perk);
        // A learned perk counts as available even if its parent isn't learned.
        var available = learned || _spec.parentPerk == Perk.None || cc.HasPerk(_spec.parentPerk);
        SetActive(_learned, learned);
        SetActive(_closed, !available);
        if (_animator == null)
            return;
        _animator.SetBool("learned", learned);
        _animator.SetBool("available", available);
    }

    protected override void Show(CharacterComponent character)
    {
        WatchPerks(character, perk =>
        {
            if (_spec is not null && (perk == _spec.perk || perk == _spec.parentPerk))
                Setup(character);
        });
        Setup(character);
    }

    static void SetActive(SceneObject? shown, bool active)
    {
        if (shown != null)
            shown.SetActive(active);
    }
}

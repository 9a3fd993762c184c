/*
 * Opens and closes the form of the tree and fills it with a SpecHUD for each spec of the current
 * character. Being enabled leads to Invalidate, which clears the old slots before it makes new
 * ones. Close clears them too, and each slot gives the bonus of its purchase in OnDisable.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>The tree of specialisations. What is learned here can be taken back until the tree closes.</summary>
public sealed class SpecTreeHUD : Component
{
    SceneObject _specForm = null!;

    /// <summary>Comes back when the tree closes.</summary>
    SceneObject? _menuForm;

    Template _specPrefab = null!;
    StatInfoHUD _info = null!;
    AudioClip? _soundOpen;
    AudioClip? _soundClose;

    public bool IsOpen => _specForm.Active;

    public void Open() => _specForm.SetActive(true);

    public void Close()
    {
        Game.World.HUD.PlayUISound(_soundClose);
        _info.Hide();
        Clear();
        _specForm.SetActive(false);
        if (_menuForm != null)
            _menuForm.SetActive(true);
    }

    public void Invalidate()
    {
        Clear();
        var tree = GetTreeView();
        if (tree == null)
            return;
        // Has to come before the first purchase. It pays for the perks that the character has by
        // now and sets a marker, so a perk bought later gets its bonus from its slot alone.
        SpecBonus.Compensate(CharacterSelectorHUD.GetCurrent().Character);
        foreach (var item in tree.specs)
            _specPrefab.Instantiate(SceneObject).Get<SpecHUD>()!.Init(_info, tree, item, GetSpecItem(item.parentPerk));
    }

    /// <summary>None for those who have nothing to learn.</summary>
    public SpecTreeView? GetTreeView()
    {
        var proto = CharacterSelectorHUD.GetCurrent().Character.CharProto;
        return proto == null || !proto.SpecTreeView.IsValid() ? null : proto.SpecTreeView.Get();
    }

    public SpecTreeView.SpecItem? GetSpecItem(Perk perk)
    {
        var tree = GetTreeView();
        return perk == Perk.None || tree == null ? null : Array.Find(tree.specs, x => x.perk == perk);
    }

    protected override void OnEnable()
    {
        Invalidate();
        Game.World.HUD.PlayUISound(_soundOpen);
    }

    void Clear()
    {
        // Goes from the end, so that a child that leaves the list doesn't shift those still to
        // come.
        for (var i = SceneObject.Children.Count - 1; i >= 0; i--)
            SceneObject.Children[i].DestroyNow();
    }
}

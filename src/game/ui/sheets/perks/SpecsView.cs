/*
 * Lists those perks of the followed character that stand in a fixed table, one pooled row for
 * each. Showing a character, or a perk change that WatchPerks reports, rebuilds the whole list:
 * Clear hands the old rows back, then List takes out and fills as many as it needs. Showing nobody
 * and being disabled both end in Clear as well.
 */
using Zelk.Common;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>All traits that somebody has.</summary>
public sealed class SpecsView : CharacterFollower
{
    /// <summary>
    /// A perk that isn't in here gets no row, and the order here is the order of the rows.
    /// </summary>
    static readonly Perk[] _availablePerks =
    [
        Perk.BlackBelt, Perk.MorphineDoctor, Perk.Cannibal, Perk.HobbyEngineer, Perk.SexAppeal, Perk.Glutton, Perk.ChildProdigy, Perk.Shifty, Perk.Goon, Perk.Pathfinder,
        Perk.Entomologist, Perk.RogueSlang, Perk.Possessed, Perk.Rojo, Perk.Chaos, Perk.Hero, Perk.Special_Stalker, Perk.Special_Ranger, Perk.AnimalFriend, Perk.Technophobe,
        Perk.LoneWolf, Perk.Diplomat, Perk.FrequentShooter, Perk.Ascetic, Perk.MinionFortune, Perk.Dealer, Perk.Leader, Perk.Jaeger, Perk.Goreyka, Perk.SP_Tattoo_Starts,
        Perk.SP_Tattoo_Mother, Perk.SP_Tattoo_ZELK, Perk.SP_Tattoo_KingOfСhukhans, Perk.SP_Tattoo_Lyarva, Perk.SP_Tattoo_Wings, Perk.SP_Atomic_Tripper, Perk.SP_Sophisticated_Curses, Perk.KMS, Perk.MS, Perk.CloseCombat,
    ];

    readonly List<SpecView> _specs = [];

    Template _template = null!;

    [NonSerialized]
    ObjectPool<SpecView>? _specPool;

    public static List<Perk> GetSpecPerks(SpecTreeView tree) => [.. tree.specs.Select(x => x.perk)];

    protected override void Show(CharacterComponent character)
    {
        WatchPerks(character, _ => List(character));
        List(character);
    }

    protected override void ShowNobody() => Clear();

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    void List(CharacterComponent character)
    {
        Clear();
        _specPool ??= new ObjectPool<SpecView>(() => _template.Instantiate(SceneObject).Get<SpecView>()!);
        foreach (var perk in _availablePerks)
        {
            if (!character.HasPerk(perk))
                continue;
            var view = _specPool.Get()!;
            view.SceneObject.SetActive(true);
            view.Setup(perk);
            // A row from the pool still has its old place among the children. Moving it to the end
            // keeps the rows in the order of the table.
            view.SceneObject.SiblingIndex = SceneObject.Children.Count - 1;
            _specs.Add(view);
        }
    }

    void Clear()
    {
        foreach (var view in _specs)
        {
            view.SceneObject.SetActive(false);
            // The pool exists by now, since _specs is only filled after List has made it.
            _specPool!.Release(view);
        }
        _specs.Clear();
    }
}

/*
 * Draws the specialisation tree of the followed character as slots joined by lines. Setup hides
 * what was there, then shows a PerkView for each spec and a line to its parent if the tree has
 * one. Slots stay in _views and are used again when their perk comes up in the next tree, while
 * lines go back to a pool.
 */
using System.Numerics;
using Zelk.Common;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>The tree of specialisations on a page for fingers. What is touched there is told beside it.</summary>
public sealed class PerksTreeView : CharacterFollower
{
    /// <summary>Units between two places.</summary>
    public const float SlotSize = 110;

    /// <summary>
    /// Keyed by perk, so a perk can have only one place in a tree.
    /// </summary>
    readonly Dictionary<Perk, PerkView> _views = [];
    readonly List<RectNode> _connections = [];

    RectNode _container = null!;
    Template _template = null!;
    PerkModel _perkModel = null!;
    Template _connectionTemplate = null!;
    RectNode _connectionContainer = null!;
    EventList _onTreeChanged = new();

    [NonSerialized]
    ObjectPool<RectNode>? _connectionPool;

    public static SpecTreeView.SpecItem? GetSpecByPerk(SpecTreeView? tree, Perk parentPerk) =>
        tree == null ? null : Array.Find(tree.specs, x => x.perk == parentPerk);

    /// <summary>None for those who have nothing to learn.</summary>
    public static SpecTreeView? TreeOf(CharacterComponent character)
    {
        var proto = character.Character.CharProto;
        return proto == null || !proto.SpecTreeView.IsValid() ? null : proto.SpecTreeView.Get();
    }

    public void Setup(CharacterComponent cc)
    {
        // Comes before the question for a tree, so that nothing of the last character stays in
        // sight when this one has none.
        Clenup();
        var tree = TreeOf(cc);
        if (tree == null)
            return;
        _container.SceneObject.SetActive(tree.specs.Length > 0);
        foreach (var spec in tree.specs)
        {
            if (!_views.TryGetValue(spec.perk, out var view))
                _views[spec.perk] = view = MakeView(spec);
            view.SetSpec(spec);
            view.SceneObject.SetActive(true);
            // A spec whose parent isn't found in the tree is a root and gets no line.
            if (GetSpecByPerk(tree, spec.parentPerk) is { } parent)
                Connect(spec, parent);
        }
        _onTreeChanged.Raise();
    }

    public void Clenup()
    {
        foreach (var view in _views.Values)
            view.SceneObject.SetActive(false);
        foreach (var connection in _connections)
        {
            connection.SceneObject.SetActive(false);
            // The pool exists by now, since only Connect adds lines, after making it.
            _connectionPool!.Release(connection);
        }
        _connections.Clear();
    }

    public RectNode ConnectionFactory() => _connectionTemplate.Instantiate(_connectionContainer.SceneObject).Get<RectNode>()!;

    protected override void Show(CharacterComponent character) => Setup(character);

    protected override void ShowNobody() => Clenup();

    PerkView MakeView(SpecTreeView.SpecItem spec)
    {
        var view = _template.Instantiate(_container.SceneObject).Get<PerkView>()!;
        // The model has to be there before the toggle can report a selection, since SetSelected
        // reads it.
        view.SetModel(_perkModel);
        view.SetIcon(spec.icon);
        if (view.Get<Toggle>().Exists(out var toggle))
            toggle.Group = _container.SceneObject.Get<ToggleGroup>();
        return view;
    }

    void Connect(SpecTreeView.SpecItem spec, SpecTreeView.SpecItem parent)
    {
        _connectionPool ??= new ObjectPool<RectNode>(ConnectionFactory);
        // The way leads from the spec to its parent, in units. A spec at (0, 0) with its parent at
        // (3, 4) gives (330, 440), so the line is 550 long and turned about 53 degrees from the X
        // axis.
        var (line, way) = (_connectionPool.Get()!, new Vector2(parent.x - spec.x, parent.y - spec.y) * SlotSize);
        _connections.Add(line);
        line.SceneObject.SetActive(true);
        line.Size = line.Size with { X = way.Length() };
        line.AnchoredPosition = new Vector2(spec.x, spec.y) * SlotSize;
        line.SceneObject.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
    }
}

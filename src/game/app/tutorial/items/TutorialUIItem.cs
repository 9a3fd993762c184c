/*
 * Lends a live control to the tutorial overlay and puts it back afterwards. Setup records parent,
 * sibling index, scale and anchoring, measures the control inside the overlay's container, and
 * then hangs it into the element, with which it moves from then on. Restore undoes this from the
 * recorded values, so each Setup needs its Restore before the next one overwrites them.
 */
using System.Numerics;

namespace Zelk;

/// <summary>A control that the tutorial can point out: it moves onto the overlay itself, and back.</summary>
public sealed class TutorialUIItem : Component, ITutorialItem
{
    const float LeastAlpha = 0.1f;

    RectNode _rt = null!;
    string _elementId = "";
    bool _regular = true;
    int _priority = 1;

    /// <summary>The lesson that leaves it out, to be short. It is explained from then on.</summary>
    string _after = "";

    [NonSerialized]
    Vector4 _rect;

    [NonSerialized]
    Vector3 _upscale = Vector3.One;

    [NonSerialized]
    SceneObject? _parent;

    [NonSerialized]
    int _sublingIndex;

    [NonSerialized]
    Vector3 _scale;

    [NonSerialized]
    RectPlace place;

    public new string Id => _elementId;

    public bool IsRegular => _regular;

    public bool HasContent => true;

    public int Priority => _priority;

    public Vector4 GetRect() => _rect;

    public SceneObject? GetTransform() => null;

    public bool CheckVisibility()
    {
        // Only a group on the control itself is looked at; without one, just IsShown decides.
        var group = _rt.SceneObject.Get<UiGroup>();
        return (group == null || group.Alpha >= LeastAlpha) && TutorialHelpers.IsShown(_rt.SceneObject);
    }

    public void Setup(RectNode container, TutorialElement elem)
    {
        var control = _rt.SceneObject;
        (_parent, _sublingIndex, _scale, place) = (control.Parent, control.SiblingIndex, control.LocalScale, new RectPlace(_rt));
        var size = _rt.Size;
        // The scale relative to the control's canvas: a world scale of 0.5 under a canvas scale of
        // 0.5 gives 1. It replaces the local scale once the old parents no longer contribute
        // theirs.
        _upscale = Canvas.Of(control).Exists(out var canvas) ? control.WorldScale / new Vector3(canvas.Scale) : Vector3.One;
        // First under the container, so that LocalPosition below is measured from there.
        MoveUnder(container.SceneObject, size);
        var shown = size * new Vector2(_upscale.X, _upscale.Y);
        // The pivot need not be the middle. With pivot (0, 0), size 200 by 100, scale 1 and local
        // position (10, 20), the middle is (110, 70).
        var middle = ((new Vector2(0.5f) - _rt.Pivot) * shown) + new Vector2(control.LocalPosition.X, control.LocalPosition.Y);
        _rect = new Vector4(middle, shown.X, shown.Y);
        elem.Setup(this);
        elem.SetSprite(null);
        // Only after elem.Setup has placed the element, since the control keeps its screen
        // position while changing parents.
        MoveUnder(elem.Container.SceneObject, size);
    }

    public void Restore()
    {
        // Null means that the control is at home, so a repeated call changes nothing.
        if (_parent == null)
            return;
        var control = _rt.SceneObject;
        // The parent comes first, because the sibling index and the anchors only have meaning
        // relative to it.
        control.SetParent(_parent);
        control.SiblingIndex = _sublingIndex;
        control.LocalScale = _scale;
        place.Restore(_rt);
        _parent = null;
    }

    protected override void OnCreate()
    {
        if (_rt == null)
            _rt = SceneObject.GetOrAdd<RectNode>();
    }

    protected override void OnEnable() => TutorialHelpers.Register(this, _after);

    protected override void OnDisable() => TutorialHelpers.Unregister(this);

    /// <summary>Keeps its place and size on the screen, also where it was stretched between its parent's edges.</summary>
    void MoveUnder(SceneObject parent, Vector2 size)
    {
        _rt.SceneObject.SetParent(parent);
        _rt.SceneObject.LocalScale = _upscale;
        // Read after the change of parent and written back last, because new anchors and a new
        // size can shift the control.
        var at = _rt.SceneObject.Position;
        (_rt.AnchorMin, _rt.AnchorMax) = (new Vector2(0.5f), new Vector2(0.5f));
        _rt.Size = size;
        _rt.SceneObject.Position = at;
    }

    /// <summary>How a rectangle holds on to its parent.</summary>
    readonly struct RectPlace(RectNode of)
    {
        readonly Vector2 min = of.AnchorMin;
        readonly Vector2 max = of.AnchorMax;
        readonly Vector2 position = of.AnchoredPosition;
        readonly Vector2 size = of.SizeDelta;

        public void Restore(RectNode to) => (to.AnchorMin, to.AnchorMax, to.AnchoredPosition, to.SizeDelta) = (min, max, position, size);
    }
}

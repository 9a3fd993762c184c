/*
 * Passes each request on to the target but keeps its own id and a priority of 1. When Alive turns
 * the target down, the proxy counts as invisible and without content, and Setup and Restore do
 * nothing.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Shows what another item shows, with a text of its own.</summary>
public sealed class TutorialItemProxy(string id, ITutorialItem? target) : ITutorialItem
{
    readonly ITutorialItem? _target = target;
    readonly string _id = id;

    public string Id => _id;

    public bool IsRegular => Alive(_target) && _target.IsRegular;

    public bool HasContent => Alive(_target) && _target.HasContent;

    public int Priority => 1;

    public Vector4 GetRect() => Alive(_target) ? _target.GetRect() : Vector4.Zero;

    public SceneObject? GetTransform() => Alive(_target) ? _target.GetTransform() : null;

    public bool CheckVisibility() => Alive(_target) && _target.CheckVisibility();

    public void Setup(RectNode container, TutorialElement elem)
    {
        if (!Alive(_target))
            return;
        _target.Setup(container, elem);
        // Has to follow the target's Setup, which gives the element the target's own id.
        elem.SetId(_id);
    }

    public void Restore()
    {
        if (Alive(_target))
            _target.Restore();
    }
}

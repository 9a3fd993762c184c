using System.Numerics;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>A part of the interface that a step picks out itself, such as the cell of a certain thing.</summary>
public sealed class TutorialCustomUIRectItem(string id, RectNode rect) : ITutorialItem
{
    readonly RectNode _rt = rect;
    readonly string _elementId = id;
    Vector4 _rect;

    public string Id => _elementId;

    public bool IsRegular => false;

    public bool HasContent => true;

    public int Priority => 1;

    public Vector4 GetRect() => _rect;

    public SceneObject? GetTransform() => null;

    /// <summary>A cell may be gone by the time it is its turn.</summary>
    public bool CheckVisibility() => _rt != null && TutorialHelpers.IsShown(_rt.SceneObject);

    public void Setup(RectNode container, TutorialElement elem)
    {
        var part = _rt.ToScreenUV();
        _rect = container.ScreenUVToRect(part);
        elem.ShowPart(this, part);
    }

    public void Restore()
    {
    }
}

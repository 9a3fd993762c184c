using System.Numerics;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>A part of the interface that the tutorial shows as a picture, such as a panel with controls of its own.</summary>
public sealed class TutorialUIRectItem : Component, ITutorialItem
{
    RectNode _rt = null!;
    string _elementId = "";
    bool _regular;
    int _priority = 1;

    [NonSerialized]
    Vector4 _rect;

    public new string Id => _elementId;

    public bool IsRegular => _regular;

    public bool HasContent => true;

    public int Priority => _priority;

    public Vector4 GetRect() => _rect;

    public SceneObject? GetTransform() => null;

    public bool CheckVisibility() => TutorialHelpers.IsShown(_rt.SceneObject);

    public void Setup(RectNode container, TutorialElement elem)
    {
        var part = _rt.ToScreenUV();
        _rect = container.ScreenUVToRect(part);
        elem.ShowPart(this, part);
    }

    public void Restore()
    {
    }

    protected override void OnCreate()
    {
        if (_rt == null)
            _rt = SceneObject.GetOrAdd<RectNode>();
    }

    protected override void OnEnable() => TutorialHelpers.Register(this);

    protected override void OnDisable() => TutorialHelpers.Unregister(this);
}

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

    /// <summary>The lesson that leaves it out, to be short. It is explained from then on.</summary>
    string _after = "";

    [NonSerialized]
    Vector4 _rect;

    [NonSerialized]
    float alphaBefore;

    public new string Id => _elementId;

    public bool IsRegular => _regular;

    public bool HasContent => true;

    public int Priority => _priority;

    public Vector4 GetRect() => _rect;

    public SceneObject? GetTransform() => null;

    public bool CheckVisibility() => TutorialHelpers.IsShown(_rt.SceneObject);

    /// <summary>What has faded since its lesson was due comes back while its picture is taken, or the frame would be empty.</summary>
    public void Appear()
    {
        if (SceneObject.Get<UiGroup>().Exists(out var group))
            (alphaBefore, group.Alpha) = (group.Alpha, 1);
    }

    public void Vanish()
    {
        if (SceneObject.Get<UiGroup>().Exists(out var group))
            group.Alpha = alphaBefore;
    }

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

    protected override void OnEnable() => TutorialHelpers.Register(this, _after);

    protected override void OnDisable() => TutorialHelpers.Unregister(this);
}

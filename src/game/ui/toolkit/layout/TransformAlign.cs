using System.Numerics;

namespace Zelk;

/// <summary>Takes its place beside another element whenever it appears. For windows of add-ons.</summary>
public sealed class TransformAlign : Component
{
    RectNode _target = null!;
    Vector2 _shift;

    public RectNode Target => _target;

    public void Refresh() => Get<RectNode>()!.AnchoredPosition = _target.AnchoredPosition + _shift;

    protected override void OnEnable() => Refresh();
}

namespace Zelk.Engine;

/// <summary>Makes its rectangle as large as its contents ask for: lists that grow, bubbles around a text.</summary>
public sealed class ContentFit : Component
{
    public bool Width { get; set; }

    public bool Height { get; set; } = true;

    internal bool Fits(int axis) => axis == 0 ? Width : Height;

    protected internal override void Attached() => SceneObject.GetOrAdd<RectNode>();

    protected internal override void OnEnable() => RectNode.Of(SceneObject)?.MarkLayout();
}

namespace Zelk.Engine;

/// <summary>Neither draws nor hits what lies outside the object's rectangle, for everything below it.</summary>
public sealed class Clip : Component
{
    protected internal override void Attached() => SceneObject.GetOrAdd<RectNode>();
}

namespace Zelk.Engine.Drawing;

/// <summary>
/// What lasts from frame to frame: shadows of things that stand still, and surfaces of the right size. The window
/// and the targets have one each, so that a portrait beside the scene does not make both anew in every frame.
/// </summary>
sealed class ViewCache(InstanceBuffer instances, BoneBuffer bones)
{
    public ShadowMap Shadows { get; } = new(instances, bones);

    public LampShadow LampShadow { get; } = new(instances, bones);

    public LightSurface Light { get; } = new();

    public LateLight LateLight { get; } = new();

    public StillShapes Still { get; } = new();
}

namespace Zelk;

/// <summary>Shows all that the camera sees through a material, while it is enabled.</summary>
public sealed class PostProcess : CameraEffect
{
    public Material? material;

    protected override void OnImage(RenderTarget source, RenderTarget? target) => Graphics.Copy(source, target, material);
}

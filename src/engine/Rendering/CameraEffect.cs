namespace Zelk.Engine;

/// <summary>
/// Works on the finished picture of the camera on the same object while it is enabled: copy <c>source</c> into
/// <c>target</c> (the window when none), through a material if you like. Without a window the picture is a plain one.
/// </summary>
public abstract class CameraEffect : Component
{
    protected internal abstract void OnImage(RenderTarget source, RenderTarget? target);
}

using System.Numerics;

namespace Zelk;

public static class CanvasHelper
{
    /// <summary>Where a place of the world lies on a canvas, from the canvas's middle.</summary>
    public static Vector2 WorldToCanvas(Canvas canvas, Vector3 position, Camera? camera = null)
    {
        camera = camera == null ? Camera.Main : camera;
        if (camera == null)
            return Vector2.Zero;
        var seen = camera.WorldToViewport(position);
        return (new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * canvas.Size;
    }
}

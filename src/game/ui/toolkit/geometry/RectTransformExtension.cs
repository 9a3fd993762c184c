using System.Numerics;

namespace Zelk.UI.Utils;

public static class RectTransformExtension
{
    /// <summary>A part of the screen (0 to 1) on a rectangle that covers it: the part's middle from the rectangle's, and its size.</summary>
    public static Vector4 ScreenUVToRect(this RectNode rect, Vector4 uv)
    {
        var (size, part) = (rect.Size, new Vector2(uv.Z, uv.W));
        var middle = (new Vector2(uv.X, uv.Y) + (part / 2) - new Vector2(0.5f)) * size;
        return new Vector4(middle, part.X * size.X, part.Y * size.Y);
    }

    /// <summary>What a rectangle covers of the screen, each side from 0 to 1.</summary>
    public static Vector4 ToScreenUV(this RectNode rect)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        for (var i = 0; i < corners.Length; i++)
            corners[i] = new Vector3(corners[i].X / Screen.Width, corners[i].Y / Screen.Height, 0);
        return corners.ToScreenBoundRect();
    }
}

using System.Numerics;
using SkiaSharp;

namespace Zelk.Engine;

/// <summary>Drawing on demand. Without a window every picture is a plain one of the right size.</summary>
public static class Graphics
{
    static readonly HashSet<string> Keywords = [];
    static readonly Shader Cells = Shader.Find("Cells");

    /// <summary>Values that every material sees unless it has its own, such as "_WindMain".</summary>
    public static ShaderValues Globals { get; } = new();

    static Stage Stage => App.Current.Get<Stage>();

    public static bool HasKeyword(string keyword) => Keywords.Contains(keyword);

    public static void SetKeyword(string keyword, bool on)
    {
        if (on)
            Keywords.Add(keyword);
        else
            Keywords.Remove(keyword);
    }

    /// <summary>Shows a mesh in this frame only. With the shader "Cells" one line runs around all of it.</summary>
    public static void Draw(Mesh mesh, in Matrix4x4 place, Material material, int layer = 0, int submesh = 0, Camera? camera = null)
    {
        if (mesh == null || material == null)
            return;
        Stage.Passing.Add(new PassingMesh(mesh, place, material, layer, submesh, camera));
        if (ReferenceEquals(material.Shader, Cells))
            Stage.Passing.Add(new PassingMesh(CellRim.Of(mesh), place, material, layer, 0, camera, IsLine: true));
    }

    /// <summary>Draws one texture over a whole target (the screen when none), through a material if given.</summary>
    public static void Copy(Texture source, RenderTarget? target, Material? material = null) => Stage.Device?.Copy(source, target, material);

    /// <summary>A rectangle of what was drawn, in pixels from the lower left.</summary>
    public static Texture ReadPixels(RenderTarget? target, int x, int y, int width, int height)
    {
        var picture = new Texture(width, height);
        if (Stage.Device is { } device)
            device.Read(target, x, y, picture);
        else
            picture.Bytes.AsSpan().Fill(255);
        picture.MarkChanged();
        return picture;
    }

    /// <summary>Paints flat things over what a target holds.</summary>
    public static void Paint(RenderTarget target, Action<SKCanvas> paint) => Stage.Device?.Paint(target, paint);
}

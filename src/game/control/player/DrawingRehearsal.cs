using System.Numerics;

namespace Zelk;

/// <summary>
/// The first outline, the first marks of a fight, the first pool and the first picture for a save would each stop the game
/// for a moment, while their shaders are made ready. So all are drawn once behind each loading picture, one a frame:
/// on sheets far below the ground, one of them on a bone as people are.
/// </summary>
static class DrawingRehearsal
{
    const float Depth = -400;

    /// <summary>What fights lay over the ground.</summary>
    static readonly string[] Marks = ["Reach", "CellMark", "WayDots", "Mark"];

    /// <summary>What people wear and carry.</summary>
    static readonly string[] Surfaces = ["Cloth", "Hair", "Skin", "Glass"];

    /// <summary>The window and the quality for which all are ready.</summary>
    static (int Width, int Height, int Quality) ready;

    public static IEnumerator<Wait> Run(Material outline)
    {
        var wanted = (Screen.Width, Screen.Height, RenderQuality.Level);
        if (ready == wanted)
            yield break;
        // The loading picture is on the screen by then.
        yield return Wait.NextFrame;
        var stage = new SceneObject("DrawingRehearsal") { Position = new Vector3(0, Depth, 0) };
        var sheet = new SceneObject("Sheet", stage) { LocalPosition = Vector3.UnitZ * 2 };
        var (stiff, bent, stain) = (sheet.Add<MeshRenderer>(), sheet.Add<SkinnedRenderer>(), sheet.Add<Decal>());
        stiff.Mesh = Mesh.Page();
        (bent.Mesh, bent.Material, bent.Bones) = (Mesh.Page(), outline, [sheet]);
        (bent.Mesh.Joints, bent.Mesh.Weights, bent.Mesh.BindPoses) = (new Vector4[4], [.. Enumerable.Repeat(Vector4.UnitX, 4)], [Matrix4x4.Identity]);
        stain.Material = ResourceManager.Load<Material>("Materials/Blood", ResourceManager.EXT_MATERIAL);
        var lamp = sheet.Add<Light>();
        (lamp.Enabled, lamp.Intensity) = (false, 9);
        var camera = stage.Add<Camera>();
        (camera.Enabled, camera.ClearMode, camera.Far) = (false, ClearMode.Color, 5);
        var water = new Material("Water");
        var isPictured = false;
        foreach (var material in (Material?[])[outline, .. Marks.Select(x => ResourceManager.Load<Material>("Materials/" + x, ResourceManager.EXT_MATERIAL)), .. Surfaces.Select(x => new Material(x)), water, water])
        {
            isPictured = isPictured || Picture();
            stiff.Material = material;
            // Into the window itself, since shaders are made for what they draw into. The frame is drawn over it.
            camera.Render();
            // Water and stains have other shaders beside a lamp.
            lamp.Enabled = ReferenceEquals(material, water);
            bent.Enabled = stain.Enabled = lamp.Enabled;
            yield return Wait.NextFrame;
            if (stage == null)
                yield break;
        }
        stage.Destroy();
        ready = isPictured ? wanted : default;
    }

    /// <summary>
    /// Pictures as saves and windows take them, in their sizes, by which shaders differ too. False while the world isn't seen
    /// yet behind the loading picture.
    /// </summary>
    static bool Picture()
    {
        var (width, height) = (Screen.Width, Screen.Height);
        var (saved, still) = (new RenderTarget(width / 5 * 2, height / 5 * 2), new RenderTarget(width / 2, height / 2));
        var (small, soft) = (new RenderTarget(width / 5, height / 5, depth: false), new RenderTarget(width / 2, height / 2, depth: false));
        var (whole, ui) = (new RenderTarget(width, height), new RenderTarget(width, height, depth: false));
        var done = Camera.Main.Exists(out var camera) && camera.Repeat(saved) && camera.Repeat(still);
        if (done)
        {
            Graphics.Copy(saved, small);
            Graphics.Copy(still, soft, new Material("Blur"));
            // Lessons lay the interface over the world.
            Graphics.Copy(soft, whole);
            Ui.Draw(ui);
            Graphics.Paint(whole, x => x.DrawImage(ui.Image, 0, 0, SkiaSharp.SKSamplingOptions.Default));
        }
        foreach (var target in (RenderTarget[])[saved, still, small, soft, whole, ui])
            target.Destroy();
        return done;
    }
}

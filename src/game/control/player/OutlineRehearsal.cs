using System.Numerics;

namespace Zelk;

/// <summary>
/// The first outline would stop the game for a moment, while its shaders are made ready. So two sheets far below the
/// ground, one of them on a bone as people are, get one behind each loading picture.
/// </summary>
static class OutlineRehearsal
{
    const float Depth = -400;

    public static IEnumerator<Wait> Run(Material outline)
    {
        // The loading picture is on the screen by then.
        yield return Wait.NextFrame;
        var stage = new SceneObject("OutlineRehearsal") { Position = new Vector3(0, Depth, 0) };
        var sheet = new SceneObject("Sheet", stage) { LocalPosition = Vector3.UnitZ * 2 };
        var (stiff, bent) = (sheet.Add<MeshRenderer>(), sheet.Add<SkinnedRenderer>());
        (stiff.Mesh, stiff.Material) = (Mesh.Page(), outline);
        (bent.Mesh, bent.Material, bent.Bones) = (Mesh.Page(), outline, [sheet]);
        (bent.Mesh.Joints, bent.Mesh.Weights, bent.Mesh.BindPoses) = (new Vector4[4], [.. Enumerable.Repeat(Vector4.UnitX, 4)], [Matrix4x4.Identity]);
        var camera = stage.Add<Camera>();
        (camera.Enabled, camera.ClearMode, camera.Far) = (false, ClearMode.Color, 5);
        // Into the window itself, since shaders are made for what they draw into. The frame is drawn over it.
        camera.Render();
        stage.Destroy();
    }
}

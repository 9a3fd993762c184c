using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// The sun's view of what the camera sees. Things that stand still are drawn once and kept; those that move
/// are added each frame.
/// </summary>
sealed unsafe class ShadowMap(InstanceBuffer instances, BoneBuffer bones)
{
    /// <summary>Frames after which a thing counts as standing still.</summary>
    const int Rest = 20;

    /// <summary>How soft an edge is, in units.</summary>
    const float Softness = 0.065f;

    readonly DrawList still = new(instances, bones);
    readonly DrawList moving = new(instances, bones);
    readonly ShaderForm form = new("shadow.vert", "shadow.frag");
    DepthMap? kept;
    DepthMap? whole;
    ShadowFit fit;
    long keptKey;

    public void Render(Camera camera, Vector3 sunDirection, Color sunColor, Stage stage, FrameBlock frame)
    {
        Resize(sunColor.R + sunColor.G + sunColor.B > 0.01f ? RenderQuality.ShadowSize : 0);
        if (whole is null || kept is null)
        {
            // Without a map everything lies outside it, and so in the sun.
            frame.SetSun(Matrix4x4.CreateTranslation(9, 9, 9), -Maths.Normalize(sunDirection), 0, sunColor);
            return;
        }
        fit = ShadowFit.Of(camera, stage, sunDirection, kept.Size, fit);
        frame.SetSun(fit.ToMap, -fit.Direction, Softness / fit.Texel, sunColor);
        var key = Collect(stage, camera, new Frustum(fit.ToClip));
        frame.Send();
        if (key != keptKey)
            Draw(kept, still, clears: true);
        keptKey = key;
        still.Clear();
        kept.CopyTo(whole);
        if (moving.Count > 0)
            Draw(whole, moving, clears: false);
        moving.Clear();
    }

    public void Bind() => TextureUnits.Bind("uShadowMap", whole?.Texture ?? DepthMap.Empty);

    /// <summary>Sorts the casters into still and moving ones; the result tells whether the still ones are the same as before.</summary>
    long Collect(Stage stage, Camera camera, in Frustum frustum)
    {
        long key = fit.GetHashCode();
        foreach (var renderer in stage.Renderers)
        {
            if (renderer is Scatter { Shadows: not ShadowMode.Off } scatter && RenderQuality.GrassCasts)
                key += Add(scatter, frustum);
            if (renderer.Shadows == ShadowMode.Off || renderer.Shape is not { IsDestroyed: false } mesh || ((1 << renderer.SceneObject.Layer) & camera.LayerMask) == 0)
                continue;
            // What lies toward the sun, in front of the mapped part, throws its shadow into it.
            if (!frustum.MeetsSides(renderer.SeenBounds) || renderer.Material == null || MaterialTwin.Of(renderer.Material).IsBlended)
                continue;
            var skinned = renderer is SkinnedRenderer && mesh.IsSkinned;
            var rests = !skinned && Stage.Drawn - renderer.ChangedAt > Rest;
            if (rests)
                key += ((long)renderer.Id * 7919) ^ ((long)mesh.Version << 40);
            var twin = GpuMesh.Of(mesh);
            (rests ? still : moving).Add(twin.Array, new DrawItem
            {
                Mesh = twin,
                Material = renderer.Material,
                Place = renderer.SceneObject.World,
                Submesh = -1,
                Skinned = skinned,
                Renderer = skinned ? renderer : null,
            });
        }
        return key;
    }

    /// <summary>Grass always counts as still: its swaying is too small to be seen in its shadow.</summary>
    long Add(Scatter scatter, in Frustum frustum)
    {
        if (scatter.Mesh is not { IsDestroyed: false } mesh || scatter.Material is not { IsDestroyed: false } material)
            return 0;
        var (twin, places) = (GpuMesh.Of(mesh), GpuScatter.Of(scatter));
        foreach (var group in scatter.Groups)
            if (frustum.MeetsSides(group.Bounds))
                still.Add(twin.Array, new DrawItem { Mesh = twin, Material = material, Renderer = scatter, Submesh = -1, Places = places.Buffer, Data = group.First, Tints = places.Tints, Copies = group.Count });
        return (long)scatter.Version * 104729 * scatter.Id;
    }

    void Draw(DepthMap map, DrawList casters, bool clears)
    {
        map.Bind();
        GlState.Reset();
        GlState.SetTwoSided(true);
        if (clears)
            Gl.Clear(GlName.DepthBit);
        Gl.Enable(GlName.PolygonOffsetFill);
        Gl.PolygonOffset(1.5f, 2);
        casters.Prepare();
        casters.Draw(0, ulong.MaxValue, form);
        Gl.Disable(GlName.PolygonOffsetFill);
    }

    void Resize(int to)
    {
        if ((whole?.Size ?? 0) == to)
            return;
        kept?.Dispose();
        whole?.Dispose();
        (kept, whole) = to == 0 ? (null, null) : (new DepthMap(to), new DepthMap(to));
        keptKey = 0;
    }
}

using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>The sun's view of what the camera sees. It moves in whole texels, so that edges stand still.</summary>
sealed unsafe class ShadowMap(InstanceBuffer instances, BoneBuffer bones)
{
    /// <summary>The view's size grows in these steps, in units, so that zooming rarely changes it.</summary>
    const float Step = 8;

    /// <summary>How soft an edge is, in units.</summary>
    const float Softness = 0.075f;

    readonly DrawList casters = new(instances, bones);
    readonly ShaderForm form = new("shadow.vert", "shadow.frag");
    uint texture;
    uint framebuffer;
    int size;

    public void Render(Camera camera, Vector3 sunDirection, Color sunColor, Stage stage, FrameBlock frame)
    {
        var wanted = sunColor.R + sunColor.G + sunColor.B > 0.01f ? RenderQuality.ShadowSize : 0;
        if (wanted != size)
            Resize(wanted);
        var light = Matrix4x4.Transpose(Matrix4x4.CreateFromQuaternion(Rotations.Look(sunDirection)));
        var (center, reach, depth) = Fit(camera, stage, light);
        var unit = reach * 2 / Math.Max(size, 1);
        center = new Vector3(MathF.Round(center.X / unit) * unit, MathF.Round(center.Y / unit) * unit, center.Z);
        var toClip = light * Matrix4x4.CreateTranslation(-center) * Matrix4x4.CreateScale(1 / reach, 1 / reach, 1 / depth);
        var toMap = toClip * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);
        // Without a map everything lies outside it, and so in the sun.
        frame.SetSun(size == 0 ? Matrix4x4.CreateTranslation(9, 9, 9) : toMap, -Maths.Normalize(sunDirection), Softness / unit, sunColor);
        if (size == 0)
            return;
        Collect(stage, camera, new Frustum(toClip));
        frame.Send();
        Gl.BindFramebuffer(GlName.Framebuffer, framebuffer);
        Gl.Viewport(0, 0, size, size);
        GlState.Reset();
        GlState.SetTwoSided(true);
        Gl.Clear(GlName.DepthBit);
        Gl.Enable(GlName.PolygonOffsetFill);
        Gl.PolygonOffset(1.5f, 2);
        casters.Prepare();
        casters.Draw(0, ulong.MaxValue, form);
        Gl.Disable(GlName.PolygonOffsetFill);
        casters.Clear();
    }

    public void Bind() => TextureUnits.Bind("uShadowMap", texture);

    void Collect(Stage stage, Camera camera, in Frustum frustum)
    {
        foreach (var renderer in stage.Renderers)
        {
            if (renderer.Shadows == ShadowMode.Off || renderer.Shape is not { IsDestroyed: false } mesh || ((1 << renderer.SceneObject.Layer) & camera.LayerMask) == 0)
                continue;
            // What lies toward the sun, in front of the mapped part, throws its shadow into it.
            if (!frustum.MeetsSides(renderer.SeenBounds) || renderer.Material == null || MaterialTwin.Of(renderer.Material).IsBlended)
                continue;
            var twin = GpuMesh.Of(mesh);
            casters.Add(twin.Array, new DrawItem
            {
                Mesh = twin,
                Material = renderer.Material,
                Place = renderer.SceneObject.World,
                Submesh = -1,
                Skinned = renderer is SkinnedRenderer && mesh.IsSkinned,
                Renderer = renderer is SkinnedRenderer ? renderer : null,
            });
        }
    }

    /// <summary>A square around the seen part of the world between its lowest and its highest thing.</summary>
    static (Vector3 Center, float Reach, float Depth) Fit(Camera camera, Stage stage, in Matrix4x4 light)
    {
        var frustum = camera.Frustum;
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var renderer in stage.Renderers)
            if (renderer.Shape is not null && renderer.Shadows != ShadowMode.Off && frustum.Meets(renderer.SeenBounds))
                (low, high) = (MathF.Min(low, renderer.SeenBounds.Min.Y), MathF.Max(high, renderer.SeenBounds.Max.Y));
        if (low > high)
            (low, high) = (0, 1);
        (low, high) = (MathF.Floor(low), MathF.Ceiling(high));
        var seen = Bounds.Nothing;
        for (var corner = 0; corner < 4; corner++)
        {
            var ray = camera.ViewportToRay(new Vector2(corner & 1, corner >> 1));
            seen = seen.With(Vector3.Transform(Hit(ray, low), light)).With(Vector3.Transform(Hit(ray, high), light));
        }
        var reach = MathF.Ceiling(MathF.Max(seen.Size.X, seen.Size.Y) / 2 / Step) * Step;
        return (seen.Center, reach, (seen.Size.Z / 2) + 1);
    }

    static Vector3 Hit(Ray ray, float height)
    {
        const float Farthest = 90;
        var distance = MathF.Abs(ray.Direction.Y) < 1e-4f ? Farthest : (height - ray.Origin.Y) / ray.Direction.Y;
        return ray.At(distance is > 0 and < Farthest ? distance : distance <= 0 && ray.Direction.Y < 0 ? 0 : Farthest);
    }

    void Resize(int to)
    {
        GpuTrash.Add(GpuKind.Texture, texture);
        GpuTrash.Add(GpuKind.Framebuffer, framebuffer);
        (size, texture, framebuffer) = (to, 0, 0);
        uint made;
        Gl.GenTextures(1, &made);
        texture = made;
        TextureUnits.Edit(made);
        var side = Math.Max(to, 1);
        Gl.TexImage2D(GlName.Texture2D, 0, side > 2048 ? GlName.Depth24 : GlName.Depth16, side, side, 0, GlName.DepthComponent, GlName.UnsignedInt, null);
        GpuTexture.Smooth();
        Gl.TexParameteri(GlName.Texture2D, GlName.CompareMode, (int)GlName.CompareToTexture);
        Gl.TexParameteri(GlName.Texture2D, GlName.CompareFunction, (int)GlName.LessOrEqual);
        Gl.GenFramebuffers(1, &made);
        framebuffer = made;
        Gl.BindFramebuffer(GlName.Framebuffer, made);
        Gl.FramebufferTexture2D(GlName.Framebuffer, GlName.DepthAttachment, GlName.Texture2D, texture, 0);
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
    }
}

using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>Draws the things that one camera sees: solid ones first, then blended ones from back to front.</summary>
sealed unsafe class ViewPass(InstanceBuffer instances, BoneBuffer bones)
{
    const ulong FirstMoving = 1ul << 60;
    const ulong FirstLitAtOnce = 1ul << 61;
    const ulong FirstBlended = 1ul << 62;
    const ulong FirstLine = FirstBlended | (1ul << 61);
    const ulong FirstOutline = 1ul << 63;

    /// <summary>Things as large as the ground are drawn after the others, which hide most of it.</summary>
    const float Large = 30;

    const float HaloStrength = 0.2f;

    /// <summary>Pixels below which a thing is not seen.</summary>
    const float Speck = 1;

    /// <summary>Pixels from which the driver's other threads have enough to do while things are still being handed over.</summary>
    const int LargePicture = 200_000;

    /// <summary>Pixels up to which hidden ones cost less than changing colours between things.</summary>
    const int SmallPicture = 40_000;

    readonly DrawList list = new(instances, bones);
    readonly Material halo = new("Sparks") { Name = "Halo" };

    PixelScale scale;
    bool keepsStill;
    bool nearFirst;

    public bool HasOutlines { get; private set; }

    /// <summary>Some lines wait until the picture has its full size.</summary>
    public bool HasLines { get; private set; }

    /// <summary>The part of the view with outlined things, 0 to 1.</summary>
    public Vector2 OutlinesFrom { get; private set; }

    public Vector2 OutlinesTo { get; private set; }

    /// <summary>Something wants to know how far away the solid things are.</summary>
    public bool ReadsDepth { get; private set; }

    /// <param name="still">Finds out which things need not be drawn anew.</param>
    public void Collect(Camera camera, Stage stage, ShaderVariant lights, StillShapes still)
    {
        list.Lights = lights;
        keepsStill = still.IsOn;
        nearFirst = RenderQuality.IsSoftware && camera.PixelSize.X * camera.PixelSize.Y > SmallPicture;
        list.Clear();
        HasOutlines = HasLines = ReadsDepth = false;
        (OutlinesFrom, OutlinesTo) = (Vector2.One, Vector2.Zero);
        var frustum = camera.Frustum;
        list.View = frustum;
        var (eye, ahead) = (camera.Position, camera.SceneObject.Forward);
        scale = PixelScale.Of(camera);
        foreach (var renderer in stage.Renderers)
        {
            if (!Layers.Has(camera.LayerMask, renderer.SceneObject.Layer) || renderer.Shadows == ShadowMode.Only)
                continue;
            var bounds = renderer.SeenBounds;
            if (!frustum.Meets(bounds))
                continue;
            renderer.IsDrawn = true;
            if (renderer is Scatter scatter)
            {
                Add(scatter, frustum, MathF.Max(RenderQuality.LowestGrass * camera.PixelSize.Y, Speck));
                continue;
            }
            var pixels = scale.PixelsOf(bounds);
            if (renderer.Shape is not { IsDestroyed: false } mesh || pixels < Speck)
                continue;
            Add(renderer, camera, GpuMesh.Of(mesh.Levels.At(pixels * RenderQuality.Detail)), Vector3.Dot(bounds.Center - eye, ahead), bounds.Size.X > Large, still);
        }
        foreach (var passing in stage.Passing)
            if (Layers.Has(camera.LayerMask, passing.Layer) && (passing.Camera is null || ReferenceEquals(passing.Camera, camera)))
                Add(passing, Vector3.Dot(Vector3.Transform(passing.Mesh.Bounds.Center, passing.Place) - eye, ahead));
        AddHalos(stage.Lights, camera.LayerMask, frustum, eye, ahead);
        list.Prepare();
    }

    public void DrawSolid() => list.Draw(0, FirstBlended);

    /// <summary>The first half of the solid things: those that <see cref="LateLight"/> lights.</summary>
    public void DrawShapes(LateLight late, Surface picture, StillShapes still)
    {
        var lights = list.Lights;
        late.Begin(picture);
        list.Lights = ShaderVariant.Late;
        var early = picture.Width * picture.Height > LargePicture;
        if (still.IsOn && still.IsKnown)
        {
            still.Restore(late, picture);
            late.Begin(picture);
        }
        else
        {
            list.Draw(0, FirstMoving, early: early);
            if (still.IsOn && still.Keep(late, picture))
                late.Begin(picture);
        }
        list.Draw(FirstMoving, FirstLitAtOnce, early: early);
        list.Lights = lights;
    }

    /// <summary>Lights them, and draws the other half.</summary>
    public void LightShapes(LateLight late, Surface picture)
    {
        late.Finish(picture, list.Lights);
        list.Draw(FirstLitAtOnce, FirstBlended);
    }

    public void DrawBlended() => list.Draw(FirstBlended, FirstLine);

    public void DrawLines()
    {
        list.Lights = ShaderVariant.Last;
        list.Draw(FirstLine, FirstOutline);
    }

    public void DrawOutlines() => list.Draw(FirstOutline, ulong.MaxValue);

    void Outline(in Bounds box, Camera camera)
    {
        HasOutlines = true;
        for (var corner = 0; corner < 8; corner++)
        {
            var seen = camera.WorldToViewport(box.Corner(corner));
            var at = seen.Z > camera.Near ? new Vector2(seen.X, seen.Y) : new Vector2(0.5f);
            OutlinesFrom = Vector2.Clamp(Vector2.Min(OutlinesFrom, at), Vector2.Zero, Vector2.One);
            OutlinesTo = Vector2.Clamp(Vector2.Max(OutlinesTo, at), Vector2.Zero, Vector2.One);
        }
    }

    void Add(Renderer renderer, Camera camera, GpuMesh twin, float distance, bool large, StillShapes still)
    {
        var materials = renderer.Materials;
        var skinned = renderer is SkinnedRenderer && renderer.Shape!.IsSkinned;
        for (var i = 0; i < materials.Length; i++)
        {
            if (materials[i] is not { IsDestroyed: false } material)
                continue;
            // Materials beyond the submeshes are laid over the whole thing again.
            var submesh = i < twin.RangeCount ? i : -1;
            if (submesh >= 0 && twin.CountOf(submesh) == 0)
                continue;
            var state = MaterialTwin.Of(material);
            if (state.IsStencil)
                continue;
            if (state.IsOutline)
                Outline(renderer.SeenBounds, camera);
            ReadsDepth |= state.ReadsDepth;
            var key = Key(material, state, twin, distance, renderer.Order, large, renderer);
            list.Add(key < FirstMoving && still.Takes(renderer, material, state, twin) ? key : Moving(key), new DrawItem
            {
                Mesh = twin,
                Material = material,
                Renderer = renderer,
                Place = skinned ? default : renderer is Decal decal ? decal.Arrange() : renderer.SceneObject.World,
                Submesh = submesh,
                Skinned = skinned,
                Copies = renderer is Particles particles ? particles.Count : 0,
            });
        }
    }

    /// <summary>Particles that stand still, written as the particles' shader reads them.</summary>
    void AddHalos(List<Light> lights, int layers, in Frustum frustum, Vector3 eye, Vector3 ahead)
    {
        foreach (var light in lights)
        {
            if (light.Halo <= 0 || light.Intensity <= 0 || !Layers.Has(layers, light.SceneObject.Layer) || !frustum.Meets(Bounds.Around(light.Position, new Vector3(light.Halo * 2))))
                continue;
            var twin = GpuMesh.Of(Particles.Disc);
            // In front of the lamp itself, which would hide the middle.
            var place = light.Position + (Maths.Normalize(eye - light.Position) * (light.Halo * 0.9f));
            // Deeper than the lamp's own colour, which looks grey over a blue night.
            var color = light.Color.ToLinear();
            color = color * color * MathF.Min(light.Intensity, 1.5f);
            list.Add(Key(halo, MaterialTwin.Of(halo), twin, Vector3.Dot(place - eye, ahead), 0, false), new DrawItem
            {
                Mesh = twin,
                Material = halo,
                Place = new Matrix4x4(
                    place.X, color.R, 0, 0,
                    place.Y, color.G, 0, 0,
                    place.Z, color.B, 0, 0,
                    light.Halo, HaloStrength, 0, 0),
            });
        }
    }

    /// <param name="lowest">Copies of fewer pixels are left out.</param>
    void Add(Scatter scatter, in Frustum frustum, float lowest)
    {
        if (scatter.Mesh is not { IsDestroyed: false } mesh || scatter.Material is not { IsDestroyed: false } material)
            return;
        var (twin, places) = (GpuMesh.Of(mesh), GpuScatter.Of(scatter));
        var key = Moving(Key(material, MaterialTwin.Of(material), twin, 0, scatter.Order, false, scatter));
        var height = mesh.Bounds.Size.Y;
        foreach (var group in scatter.Groups)
            if (frustum.Meets(group.Bounds) && scale.PixelsOf(group.Bounds, height) >= lowest)
                list.Add(key, new DrawItem
                {
                    Mesh = twin,
                    Material = material,
                    Renderer = scatter,
                    Submesh = -1,
                    Places = places.Buffer,
                    Data = group.First,
                    Tints = places.Tints + (group.First * 16),
                    Copies = Math.Max((int)(group.Count * RenderQuality.ScatterShare), 1),
                });
    }

    void Add(in PassingMesh passing, float distance)
    {
        if (passing.Mesh == null || passing.Material == null)
            return;
        var twin = GpuMesh.Of(passing.Mesh);
        var state = MaterialTwin.Of(passing.Material);
        var waits = passing.IsLine && RenderQuality.DrawsLinesLast;
        HasLines |= waits;
        list.Add(waits ? FirstLine : Moving(Key(passing.Material, state, twin, distance, 0, false)), new DrawItem
        {
            Mesh = twin,
            Material = passing.Material,
            Place = passing.Place,
            Submesh = Math.Min(passing.Submesh, twin.RangeCount - 1),
        });
    }

    /// <summary>Puts what <see cref="LateLight"/> lights behind that which stands still.</summary>
    ulong Moving(ulong key) => keepsStill && key < FirstMoving ? key | FirstMoving : key;

    ulong Key(Material material, MaterialTwin state, GpuMesh mesh, float distance, int order, bool large, Renderer? renderer = null)
    {
        if (state.IsOutline)
            return FirstOutline | (uint)material.Id;
        var queue = (ulong)Math.Clamp(material.Queue, 0, 4095);
        if (!state.IsBlended && queue < 2900)
        {
            // A graphics card wants equal things together; where the processor draws, near things first spare it the hidden ones.
            var shell = nearFirst ? (ulong)Math.Clamp(distance, 0, 255) : 0;
            var atOnce = RenderQuality.LightsLate && !(state.WaitsForLight && (renderer?.HasValues != true || !MaterialTwin.Glows(renderer.Values)));
            return (atOnce ? FirstLitAtOnce : 0) | (large ? 1ul << 59 : 0) | (queue << 47) | (shell << 39) | ((ulong)(material.Id & 0xffff) << 23) | (mesh.Array & 0x7fffff);
        }

        // Far things first: floats above 0 sort like whole numbers.
        var near = uint.MaxValue - BitConverter.SingleToUInt32Bits(MathF.Max(distance, 0));
        return FirstBlended | (queue << 48) | ((ulong)Math.Clamp(order + 32768, 0, 65535) << 32) | near;
    }
}

using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Which things can throw a shadow: those in a sun's view, or around a lamp. A shadow is about as large in the
/// picture as what throws it, so it needs no finer a shape.
/// </summary>
readonly record struct ShadowReach(Frustum Sun, Matrix4x4 SunToClip, Vector3 Lamp, float Range, PixelScale Seen)
{
    /// <summary>What stands this close to a flame belongs to it, and would darken everything.</summary>
    const float Nearest = 0.7f;

    public bool Takes(in Bounds box)
    {
        // What lies toward the sun, in front of the mapped part, throws its shadow into it.
        if (Range <= 0)
            return Sun.MeetsSides(box);
        var distance = Vector3.Distance(box.Nearest(Lamp), Lamp);
        return distance > Nearest && distance < Range;
    }
}

/// <summary>
/// What throws shadows into one map. Things that stand still are drawn once and kept; those that move are added
/// each frame.
/// </summary>
sealed unsafe class ShadowCasters(InstanceBuffer instances, BoneBuffer bones) : IDisposable
{
    /// <summary>Frames after which a thing counts as standing still.</summary>
    const int Rest = 20;

    readonly DrawList still = new(instances, bones);
    readonly DrawList moving = new(instances, bones);
    readonly List<Bounds> moved = [];

    /// <summary>Small pictures beside the main one have maps of their own size.</summary>
    readonly Dictionary<int, Maps> known = [];
    Maps? maps;
    int quality;

    public int Size => maps?.Whole.Size ?? 0;

    public uint Texture => maps?.Whole.Texture ?? DepthMap.Empty;

    /// <param name="most">0 for no shadows at all.</param>
    public void Resize(int most, Camera camera)
    {
        if (quality != RenderQuality.Version)
            Dispose();
        quality = RenderQuality.Version;
        var size = Math.Min(most, (int)BitOperations.RoundUpToPowerOf2((uint)camera.PixelSize.Y * 2));
        maps = size == 0 ? null : known.TryGetValue(size, out var found) ? found : known[size] = new Maps(size);
    }

    /// <param name="place">Changes when the light or the covered part of the world does.</param>
    public void Draw(Stage stage, int layers, in ShadowReach reach, int place, ShaderForm form)
    {
        if (maps is null)
            return;
        var key = Collect(stage, layers, reach, rested: false) + place;
        if (key != maps.Key || stage.OnlyLooks)
            Collect(stage, layers, reach, rested: true);
        if (stage.OnlyLooks)
        {
            still.Clear();
            moving.Clear();
            moved.Clear();
            return;
        }
        if (key != maps.Key)
        {
            Draw(maps.Still, still, form, clears: true);
            maps.Moved.MarkAll();
        }
        maps.Key = key;
        still.Clear();
        maps.Moved.Restore(maps.Still, maps.Whole);
        foreach (var box in moved)
            if (reach.Range > 0)
                maps.Moved.MarkAll();
            else
                maps.Moved.Mark(box, reach.SunToClip);
        moved.Clear();
        maps.Whole.CountReading();
        if (moving.Count > 0)
            Draw(maps.Whole, moving, form, clears: false);
        moving.Clear();
    }

    public void CopyTo(DepthMap other, int x, int y) => maps?.Whole.CopyTo(other, x, y);

    public void Dispose()
    {
        foreach (var each in known.Values)
        {
            each.Still.Dispose();
            each.Whole.Dispose();
        }
        known.Clear();
        maps = null;
    }

    /// <summary>The result tells whether the still ones are the same as before.</summary>
    /// <param name="rested">Lists the still ones, which is rarely needed, in place of those that move.</param>
    long Collect(Stage stage, int layers, in ShadowReach reach, bool rested)
    {
        var key = 0L;
        foreach (var renderer in stage.Renderers)
        {
            if (renderer.Shadows == ShadowMode.Off || !Layers.Has(layers, renderer.SceneObject.Layer))
                continue;
            if (renderer is Scatter scatter)
            {
                if (RenderQuality.GrassCasts && reach.Range <= 0)
                    key += Add(scatter, reach, rested);
                continue;
            }
            if (renderer.Shape is not { IsDestroyed: false } mesh || !reach.Takes(renderer.SeenBounds)
                || renderer.Material == null || MaterialTwin.Of(renderer.Material).IsBlended)
                continue;
            var pixels = reach.Seen.PixelsOf(renderer.SeenBounds);
            if (pixels < 1)
                continue;
            var skinned = renderer is SkinnedRenderer && mesh.IsSkinned;
            var shown = skinned ? mesh.Levels.ShadeAt(pixels * RenderQuality.Detail) : mesh.Levels.At(pixels);
            var rests = !skinned && Stage.Drawn - renderer.ChangedAt > Rest;
            if (rests)
                key += ((long)renderer.Id * 7919) ^ ((long)shown.Version << 40) ^ ((long)shown.Id << 20);
            if (rests != rested)
                continue;
            if (!rests)
                moved.Add(renderer.SeenBounds);
            var twin = GpuMesh.Of(shown);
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
    long Add(Scatter scatter, in ShadowReach reach, bool lists)
    {
        if (scatter.Mesh is not { IsDestroyed: false } mesh || scatter.Material is not { IsDestroyed: false } material)
            return 0;
        var key = (long)scatter.Version * 104729 * scatter.Id;
        if (!lists)
            return key;
        var (twin, places) = (GpuMesh.Of(mesh), GpuScatter.Of(scatter));
        var height = mesh.Bounds.Size.Y;
        foreach (var group in scatter.Groups)
            if (reach.Takes(group.Bounds) && reach.Seen.PixelsOf(group.Bounds, height) >= 1)
                still.Add(twin.Array, new DrawItem
                {
                    Mesh = twin,
                    Material = material,
                    Renderer = scatter,
                    Submesh = -1,
                    Places = places.Buffer,
                    Data = group.First,
                    Tints = places.Tints,
                    Copies = group.Count,
                });
        return key;
    }

    static void Draw(DepthMap map, DrawList casters, ShaderForm form, bool clears)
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

    sealed class Maps(int size)
    {
        public DepthMap Still { get; } = new(size);

        public DepthMap Whole { get; } = new(size);

        /// <summary>Where the whole one differs from the still one.</summary>
        public ShadowTiles Moved { get; } = new();

        /// <summary>Tells which things were drawn into the still one.</summary>
        public long Key { get; set; }
    }
}

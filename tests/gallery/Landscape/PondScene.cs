/*
 * Builds a pond from formulas and lets it rain. Height is the one description of the ground: the
 * ground mesh, the plants, the placed models and the cell marks all ask it, so a change there
 * moves them together. Sheet turns such a function into a mesh, for the ground and, with a
 * constant 0, for the water. Rain and Mark add the drops with their roof and the things drawn into
 * the world. Check collects where drops hit during 150 frames and measures the sign.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Water, rain that a roof keeps off, drifting mist, and things drawn into the world: a text, a line, a stain, cells.</summary>
public sealed class PondScene : GalleryScene
{
    /// <summary>
    /// A fixed seed puts the plants in the same places each run. The Grow calls share it, so their
    /// order and counts matter: one more draw shifts whatever grows after it.
    /// </summary>
    readonly Random random = new(5);
    Particles rain = null!;
    WorldText sign = null!;

    public override int PictureFrames => 150;

    public override void Build()
    {
        Surroundings.Current.SetHour(17.6f);
        (Surroundings.Current.CloudShadows.Visible, Surroundings.Current.CloudShadows.Layers) = (true, new Vector4(0.75f, 0, 0, 0));
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(0, 17, -13) }.Add<Camera>();
        camera.FieldOfView = 40;
        camera.SceneObject.LookAt(new Vector3(0, 0, 1));
        MakeGround();
        var water = new SceneObject("Water") { Position = new Vector3(0, -0.35f, 0) }.Add<MeshRenderer>();
        (water.Mesh, water.Shadows) = (Sheet(40, 2, (_, _) => 0, (_, _) => Color.Hex("#5d7a6c").ToLinear()), ShadowMode.Off);
        water.Material = new Material("Water") { Color = Color.White.WithAlpha(0.72f) };
        Grow("Reeds_A", 60, 0.02f, 0.35f);
        Grow("Reeds_B", 60, 0.02f, 0.35f);
        Grow("Grass_A", 260, 0.45f, 9);
        Grow("Turf_A", 500, 0.35f, 9);
        foreach (var (name, x, z, yaw) in new[] { ("Rock_1", -5f, 3f, 20f), ("Rock_3", 4.6f, 2.4f, 90), ("Rock_4", 3.4f, -3.2f, 200), ("Rock_2", -2.6f, 4.3f, 10) })
            Place("Nature/" + name, x, z, yaw);
        Place("Furniture/Log", -4.4f, -3.4f, 60);
        Place("Buildings/Trader_Stall", 7.6f, 4.4f, 180);
        Rain();
        Mark();
        var cells = new SceneObject("Cells") { Position = new Vector3(-9, 0.08f, -8.4f) }.Add<CellMarks>();
        (cells.Open, cells.Height) = (["..##", ".###", "###.", "##.."], Height);
    }

    public override void Check()
    {
        var hits = new List<Vector3>();
        rain.Hit += hits.Add;
        App.Current.RunFrames(150);
        // The roof keeps its place dry, and the rest is wet.
        Assert.Contains(hits, x => x.Y > 2);
        // The roof over this spot is 5 wide, but only the inner 1.3 each way has to be dry, which
        // leaves room for drops at the rim. Y below 1 leaves out the hits on the roof itself,
        // which hangs at 4.
        Assert.DoesNotContain(hits, x => x.Y < 1 && MathF.Abs(x.X - 7.6f) < 1.3f && MathF.Abs(x.Z - 4.4f) < 1.3f);
        Assert.InRange(sign.Width, 2, 6);
    }

    void Rain()
    {
        rain = App.Current.Assets.Load<Template>("Particles/Rain")!.Instantiate().Get<Particles>()!;
        (rain.Area, rain.Rate) = (new Vector3(26, 2, 24), 260);
        var roof = new SceneObject("Roof") { Position = new Vector3(7.6f, 4, 4.4f) }.Add<BoxCollider>();
        roof.Size = new Vector3(5, 0.3f, 5);
        rain.SetBlocker(0, roof);
    }

    void Mark()
    {
        sign = new SceneObject("Sign") { Position = new Vector3(-5.4f, 2.2f, -1), Rotation = Rotations.Euler(50, 0, 0) }.Add<WorldText>();
        (sign.Text, sign.Size) = ("Deep water, <color=#dcea6c>31</color>", 0.6f);
        var throwing = new SceneObject("Throw").Add<LineRenderer>();
        throwing.PointCount = 24;
        // Half a sine wave: i / 23 runs from 0 to 1, so both ends lie at height 1 and the middle
        // at about 3.4, while x goes from -4.4 to 3.19.
        for (var i = 0; i < 24; i++)
            throwing.SetPoint(i, new Vector3(-4.4f + (i * 0.33f), 1 + (MathF.Sin(i / 23f * MathF.PI) * 2.4f), -3.4f + (i * 0.05f)));
        (throwing.StartColor, throwing.EndColor) = (new Color(1, 0.7f, 0.2f, 0.9f), new Color(1, 0.7f, 0.2f, 0.1f));
        var stain = new SceneObject("Stain") { Position = new Vector3(5.5f, 0.3f, -4.4f) }.Add<Decal>();
        stain.Size = new Vector3(2.4f, 2, 2.4f);
        (stain.Material!.Color, stain.Material.MainTexture) = (Color.Hex("#57100c"), Spot());
        var crate = Place("Furniture/Crate", -7, 1.5f, 30);
        foreach (var renderer in crate.GetAllInChildren<MeshRenderer>())
        {
            // The crate's own materials stay in front, since replacing them would leave only the
            // outline and the highlight.
            renderer.Materials = [.. renderer.Materials, new Material("Outline"), new Material("Highlight")];
            renderer.Values.Set("_OutlineColor", new Color(0, 1, 0));
            renderer.Values.Set("_HighlightColor", new Color(0, 0.3f, 0));
        }
    }

    void MakeGround()
    {
        var ground = new SceneObject("Ground").Add<MeshRenderer>();
        ground.Mesh = Sheet(40, 90, Height, (x, z) =>
        {
            // Runs from 0 at height -0.25 to 1 at about 0.2, so ground under the water, which lies
            // at -0.35, has the dark colour throughout. The patches then dim it by a factor
            // between 0.7 and 1.
            var dry = Maths.Clamp01((Height(x, z) + 0.25f) * 2.2f);
            var patches = 0.85f + (0.15f * MathF.Sin((x * 0.9f) + MathF.Sin(z * 0.7f)) * MathF.Cos(z * 0.8f));
            return (Color.Lerp(Color.Hex("#4a4436").ToLinear(), Color.Hex("#8a7c52").ToLinear(), dry) * patches).WithAlpha(1);
        });
        ground.Material = new Material("Standard");
    }

    void Grow(string name, int count, float lowest, float highest)
    {
        var source = App.Current.Assets.Load<Template>("Models/Nature/" + name)!.Root.Get<MeshRenderer>()!;
        var scatter = new SceneObject(name).Add<Scatter>();
        (scatter.Materials, scatter.Mesh) = (source.Materials, source.Mesh);
        var places = new List<ScatterPlace>();
        // Places that don't fit are thrown away and drawn again, so the limits must leave some
        // ground to grow on, or the loop has no end.
        while (places.Count < count)
        {
            var (x, z) = ((random.NextSingle() * 26) - 13, (random.NextSingle() * 22) - 9);
            // The limits count from -0.4, just below the water: reeds with 0.02 to 0.35 stand on
            // ground between -0.38 and -0.05, along the shore, and grass from 0.45 up on ground
            // above 0.05.
            var height = Height(x, z) + 0.4f;
            if (height > lowest && height < highest && MathF.Sin(x * 1.3f) + MathF.Cos(z * 1.7f) > 0.2f)
                places.Add(new ScatterPlace(new Vector3(x, height - 0.4f, z), random.NextSingle() * 360, 0.8f + (random.NextSingle() * 0.5f)));
        }
        scatter.Places = [.. places];
    }

    static SceneObject Place(string model, float x, float z, float yaw) =>
        App.Current.Assets.Load<Template>("Models/" + model)!.Instantiate(new Vector3(x, Height(x, z), z), Rotations.Yaw(yaw));

    /// <summary>A hollow in the middle with an uneven shore.</summary>
    static float Height(float x, float z)
    {
        // An uneven distance from the middle: the 1.7 makes the hollow shorter along z, and the
        // two waves make the shore wander.
        var far = MathF.Sqrt((x * x) + (z * z * 1.7f)) + (MathF.Sin(x * 1.1f) * 0.4f) + (MathF.Cos((z * 1.4f) + x) * 0.35f);
        // The ground rises from -1.3 at far 1.2 to 0.05 at far 5.2. Halfway, at 3.2, it lies at
        // -0.625, give or take the ripple of 0.06, and so under water.
        return Maths.Lerp(-1.3f, 0.05f, (far - 1.2f) / 4) + (0.06f * MathF.Sin(x * 0.8f) * MathF.Cos(z));
    }

    static Mesh Sheet(float side, int cells, Func<float, float, float> height, Func<float, float, Color> color)
    {
        var (places, colors, triangles) = (new List<Vector3>(), new List<Color>(), new List<int>());
        for (var row = 0; row <= cells; row++)
            for (var column = 0; column <= cells; column++)
            {
                var (x, z) = ((column / (float)cells * side) - (side / 2), (row / (float)cells * side) - (side / 2));
                places.Add(new Vector3(x, height(x, z), z));
                colors.Add(color(x, z));
                var i = places.Count - 1;
                // A row has cells + 1 points, so i + cells + 1 is the same column in the next row.
                // With 2 cells, point 0 gives the triangles 0, 3, 4 and 4, 1, 0, both wound the
                // same way. The last row and column only close the squares before them.
                if (row < cells && column < cells)
                    triangles.AddRange([i, i + cells + 1, i + cells + 2, i + cells + 2, i + 1, i]);
            }
        var mesh = new Mesh { Positions = [.. places], Colors = [.. colors], Triangles = [.. triangles] };
        mesh.RecalculateNormals();
        return mesh;
    }

    static Texture Spot()
    {
        var texture = new Texture(64, 64);
        for (var y = 0; y < 64; y++)
            for (var x = 0; x < 64; x++)
            {
                var (u, v) = ((x - 32) / 32f, (y - 32) / 32f);
                // The rim wavers between 0.48 and 0.96 of the half width, in five large lobes and
                // eleven small ones, so the stain ends before the texture does. Alpha falls from
                // 0.9 to 0 over the last twelfth inside that rim.
                var edge = 0.72f + (0.16f * MathF.Sin(MathF.Atan2(v, u) * 5)) + (0.08f * MathF.Sin(MathF.Atan2(v, u) * 11));
                texture[x, y] = Color.White.WithAlpha(Maths.Clamp01((edge - MathF.Sqrt((u * u) + (v * v))) * 12) * 0.9f);
            }
        texture.MarkChanged();
        return texture;
    }
}

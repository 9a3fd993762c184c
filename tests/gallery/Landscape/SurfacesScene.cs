/*
 * Builds four panes from one mesh, each with its own way of blending, then a fifth pane tinted on
 * its renderer, a sprite, and a mesh drawn from code at each step. Show makes a pane with the
 * shared material and records it in panes; Lay then writes a Look into the material that belongs
 * to that one renderer. Check depends on the order in which panes were added and on the shared
 * material staying as it was.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The ways in which one material can be laid over what is behind it, and meshes, lines, texts and pictures made by code.</summary>
public sealed class SurfacesScene : GalleryScene
{
    /// <summary>
    /// The blended looks write no depth and carry queue 3000, the solid one and the cut-out write
    /// depth. The -1 of the first look sets no queue of its own: Check expects 2000 for it, the
    /// same as for the untouched shared material.
    /// </summary>
    static readonly Look[] Looks =
    [
        new("Opaque", BlendFactor.One, BlendFactor.Zero, true, "", -1),
        new("Cut out", BlendFactor.One, BlendFactor.Zero, true, "_ALPHATEST_ON", 2450),
        new("Faded", BlendFactor.SourceAlpha, BlendFactor.OneMinusSourceAlpha, false, "_ALPHABLEND_ON", 3000),
        new("Transparent", BlendFactor.One, BlendFactor.OneMinusSourceAlpha, false, "_ALPHAPREMULTIPLY_ON", 3000),
    ];

    readonly List<MeshRenderer> panes = [];
    readonly Mesh pane = MakePane();
    Material shared = null!;

    sealed record Look(string Name, BlendFactor Source, BlendFactor Target, bool WritesDepth, string Keyword, int Queue);

    public override int PictureFrames => 10;

    public override void Build()
    {
        _ = new Yard(new Vector3(0, 5.5f, -11), new Vector3(0, 0.8f, 0));
        shared = new Material("Standard") { MainTexture = MakeRings() };
        for (var i = 0; i < Looks.Length; i++)
        {
            // Four panes 2.6 apart, centred on zero: -3.9, -1.3, 1.3 and 3.9. Each gets a barrel
            // 1.5 behind it, so that what shines through can be seen.
            var x = (i * 2.6f) - 3.9f;
            Yard.Place("Furniture/Barrel_Red", new Vector3(x, 0, 1.5f));
            var shown = Show(new Vector3(x, 1.2f, 0));
            Lay(shown.OwnMaterial()!, Looks[i]);
            Write(Looks[i].Name, new Vector3(x, 2.5f, 0));
        }
        // The shared material again, in one renderer's own colour.
        Show(new Vector3(-3.6f, 0.8f, -3)).Values.Set("_Color", Color.Hex("#8fa57a"));
        var picture = new SceneObject("Picture") { Position = new Vector3(3.6f, 0.8f, -3) }.Add<SpriteRenderer>();
        picture.Sprite = new Sprite(shared.MainTexture!, new Vector4(0, 0, 64, 32), new Vector2(0.5f), 32);
        new SceneObject("Passing").Add<Passing>().Show = () =>
            Graphics.Draw(pane, Matrix4x4.CreateScale(0.4f) * Matrix4x4.CreateTranslation(0, 0.5f, -3), shared, Layers.Find("Level"));
    }

    public override void Check()
    {
        App.Current.RunFrames(2);
        // The numbers follow the order of the Show calls in Build: the four looks, then the tinted
        // pane.
        Assert.Equal([2000, 2450, 3000, 3000, 2000], panes.Select(x => x.Material!.Queue));
        Assert.All(panes, x => Assert.True(x.IsVisible));
        Assert.False(shared.Has("_SrcBlend"));
        Assert.Equal(Color.White, shared.Color);
        Assert.Same(shared, panes[^1].Material);
    }

    static void Lay(Material material, Look look)
    {
        material.Values.Set("_SrcBlend", (int)look.Source);
        material.Values.Set("_DstBlend", (int)look.Target);
        material.Values.Set("_ZWrite", look.WritesDepth ? 1 : 0);
        if (look.Keyword.Length > 0)
            material.SetKeyword(look.Keyword, true);
        material.Queue = look.Queue;
    }

    static void Write(string text, Vector3 at)
    {
        var words = new SceneObject(text) { Position = at }.Add<WorldText>();
        (words.Text, words.Size) = (text, 0.4f);
    }

    /// <summary>Orange rings that grow thinner outwards, with nothing between them.</summary>
    static Texture MakeRings()
    {
        var rings = new Texture(64, 64);
        for (var y = 0; y < 64; y++)
            for (var x = 0; x < 64; x++)
            {
                var far = new Vector2(x - 31.5f, y - 31.5f).Length() / 32;
                // The distance runs from 0 in the middle to 1 at the edge, and four rings fit into
                // it, each taking 0.6 of its quarter. At 0.1 the remainder is 0.4, so alpha is
                // 0.9; at 0.2 it is 0.8, so alpha is 0.8 * 0.3 = 0.24. The corners lie beyond 1
                // and are clear.
                rings[x, y] = Color.Hex("#f0a83c") with { A = far > 1 ? 0 : (1 - far) * (far * 4 % 1 < 0.6f ? 1 : 0.3f) };
            }
        rings.MarkChanged();
        return rings;
    }

    static Mesh MakePane()
    {
        var mesh = new Mesh
        {
            Positions = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        mesh.RecalculateNormals();
        return mesh;
    }

    MeshRenderer Show(Vector3 at)
    {
        var shown = new SceneObject("Pane") { Position = at }.Add<MeshRenderer>();
        (shown.Mesh, shown.Material) = (pane, shared);
        panes.Add(shown);
        return shown;
    }

    sealed class Passing : Component
    {
        /// <summary>
        /// Does nothing until it is set, so a step that comes earlier does no harm.
        /// </summary>
        public Action Show { get; set; } = () => { };

        protected override void OnStep() => Show();
    }
}

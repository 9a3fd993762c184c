/*
 * Checks who shares a material and who owns one, and how materials find their shader, queue and
 * properties. A renderer can differ from others in two ways: through its Values, which leave the
 * shared material in place, or through OwnMaterial, which swaps in a copy. Show makes a renderer
 * that holds the given material itself, so a change leaking into the shared one can be seen.
 * Material files are written into the test app's folder and loaded as assets.
 */
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class MaterialTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_renderers_own_look_never_reaches_the_shared_material()
    {
        test.Write("Rust.mat", """{ "shader": "Standard", "values": { "_Color": "#8f4e2c", "_Power": 2 }, "keywords": ["_ALPHATEST_ON"] }""");
        var shared = test.App.Assets.Load<Material>("Rust")!;
        var (a, b) = (Show(shared), Show(shared));

        // Setting a value on the renderer keeps its Material the shared one, while OwnMaterial
        // replaces it by a copy that takes over values, keywords and shader.
        a.Values.Set("_Color", Color.White);
        b.OwnMaterial()!.Color = Color.Black;

        Assert.Equal(Color.Hex("#8f4e2c"), shared.Color);
        Assert.Same(shared, a.Material);
        Assert.NotSame(shared, b.Material);
        Assert.Equal(2, b.Material!.Values.Int("_Power"));
        Assert.True(b.Material.HasKeyword("_ALPHATEST_ON"));
        Assert.Same(shared.Shader, b.Material.Shader);
    }

    [Fact]
    public void What_belongs_to_one_renderer_stays_with_it()
    {
        var shared = new Material("Standard");
        var original = Show(shared);
        original.OwnMaterial()!.Color = Color.Black;
        original.Values.Set("_Power", 3);
        var copy = original.SceneObject.Copy().Get<MeshRenderer>()!;
        var lent = Show(shared);
        // Hands over the list with the material that original owns, then replaces the entry in
        // lent. The list of original must not change with it, which the NotSame check below shows.
        lent.Materials = original.Materials;
        lent.Material = shared;

        // These changes come after the copy was made, so the copy has to keep black and 3.
        original.Material!.Color = Color.White;
        original.Values.Set("_Power", 4);
        Assert.Equal((Color.Black, 3), (copy.Material!.Color, copy.Values.Int("_Power")));
        Assert.NotSame(shared, original.Material);

        // A list that is set anew holds shared assets again.
        original.Materials = [shared];
        // The renderer owned a material before, but the new list holds a shared one. OwnMaterial
        // has to copy again here, or shared would turn black.
        original.OwnMaterial()!.Color = Color.Black;
        Assert.Equal(Color.White, shared.Color);
    }

    [Fact]
    public void Extra_passes_can_be_put_on_and_taken_off()
    {
        var plain = new Material("Standard");
        var renderer = Show(plain);

        renderer.Materials = [.. renderer.Materials, new Material("Outline")];
        Assert.Equal(2, renderer.Materials.Length);
        // Shader.Find gives the same object that the material holds, so comparing references is
        // enough to pick out the pass.
        renderer.Materials = [.. renderer.Materials.Where(x => x!.Shader != Shader.Find("Outline"))];

        Assert.Equal([plain], renderer.Materials);
    }

    [Fact]
    public void Queues_and_properties_come_from_the_shader_until_set()
    {
        var water = new Material("Water");
        Assert.True(water.Has("_Color"));
        Assert.False(water.Has("_Nothing"));
        Assert.True(water.Queue > 2450);
        water.Queue = 2450;
        Assert.Equal(2450, water.Queue);
        // A queue of -1 means unset, so the shader's own queue shows through again.
        water.Queue = -1;
        Assert.Equal(water.Shader.Queue, water.Queue);
    }

    [Fact]
    public void Things_and_people_have_ordinary_shaders_and_marks_have_not()
    {
        // A name without a shader, such as Whatever, also ends at a Standard one when the material
        // is made in code.
        foreach (var name in (string[])["Standard", "Skin", "Cloth", "Hair", "Foliage", "Whatever"])
            Assert.Contains("Standard", new Material(name).Shader.Name);
        foreach (var name in (string[])["Outline", "Highlight", "Stencil", "Decal", "Water", "Cells"])
            Assert.Equal(name, new Material(name).Shader.Name);
        Assert.Same(Shader.Find("Skin"), Shader.Find("Standard Skin"));
    }

    [Fact]
    public void A_shader_that_does_not_exist_is_reported_with_the_nearest_ones()
    {
        test.Write("Rust.mat", "{\n  \"shader\": \"Clth\" }");
        test.App.Assets.Load<Material>("Rust");
        var problem = Assert.Single(test.Problems);
        Assert.Equal((2, "shader"), (problem.Line, problem.Field));
        Assert.Contains("Cloth", problem.Message);
    }

    static MeshRenderer Show(Material material)
    {
        var renderer = new SceneObject("Thing").Add<MeshRenderer>();
        renderer.Materials = [material];
        return renderer;
    }
}

/*
 * Checks models from the project's own content rather than files written by a test: that a mesh
 * asset is the very one its template shows, and that a person has ordinary materials and a
 * sensible size. The app therefore runs on the content folder with a headless host.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class PersonTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_mesh_can_be_taken_from_its_model()
    {
        var mesh = app.Assets.Load<Mesh>("Models/Furniture/Crate")!;
        Assert.Same(app.Assets.Load<Template>("Models/Furniture/Crate")!.Root.GetAllInChildren<MeshRenderer>(true)[0].Mesh, mesh);
        var own = mesh.Copy();
        own.Colors[0] = Color.Black;
        Assert.NotEqual(Color.Black, mesh.Colors[0]);
    }

    [Fact]
    public void A_person_can_be_marked_and_measured()
    {
        var person = app.Assets.Load<Template>("Models/People/Scout")!.Instantiate(new Vector3(5, 0, 0), Quaternion.Identity);
        var renderers = person.GetAllInChildren<SkinnedRenderer>();

        Assert.NotEmpty(renderers);
        Assert.All(renderers, x => Assert.Contains(x.Materials, y => y!.Shader.Name.Contains("Standard")));
        // Starting from Nothing keeps the origin out of the box; otherwise its centre would lie
        // near X = 2.5 instead of 5.
        var box = renderers.Aggregate(Bounds.Nothing, (all, x) => all.With(x.Bounds));
        Assert.InRange(box.Max.Y, 3.4f, 4.4f);
        Assert.InRange(box.Min.Y, -0.5f, 0.1f);
        Assert.InRange(box.Center.X, 4.5f, 5.5f);
    }
}

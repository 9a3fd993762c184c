/*
 * Checks that GroundDetail fits its picture to a ground mesh through values on that one renderer
 * and leaves the mesh, which others may share, as it was.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class GroundTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_picture_over_the_ground_changes_nothing_for_others_who_show_the_same_mesh()
    {
        var mesh = new Mesh { Positions = [new(-4, 0, -2), new(-4, 0, 2), new(4, 0, 2)], Uv = [default, Vector2.UnitX, Vector2.One], Triangles = [0, 1, 2] };
        var place = new SceneObject("Place");
        var ground = new SceneObject("Ground") { Layer = Layers.Find("Terrain") };
        ground.SetParent(place, false);
        var renderer = ground.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material) = (mesh, new Material("Standard"));
        // A copy, because comparing the array with itself would hide a change.
        var uv = mesh.Uv.ToArray();

        place.Add<GroundDetail>().Picture = new Texture(1, 1);
        world.Test.App.RunFrames(2);

        Assert.Equal(uv, mesh.Uv);
        // The shader lays the picture from edge to edge by this.
        Assert.Equal(new Vector4(1 / 8f, 1 / 4f, 0.5f, 0.5f), renderer.Values.Vector("_Cover"));
    }
}

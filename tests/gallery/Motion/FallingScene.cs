/*
 * Drops five figures as ragdolls onto crates, a tilted slab, the ground and one another, each with
 * its own push. Add makes a figure and lets it fall at once, and Check then runs ten seconds'
 * worth of frames at sixty a second and looks at each limb.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>People thrown about: over crates, down a slope, onto each other. All come to rest and stay.</summary>
public sealed class FallingScene : GalleryScene
{
    readonly List<Figure> people = [];

    public override int PictureFrames => 240;

    public override void Build()
    {
        _ = new Yard(new Vector3(0, 15, -14), new Vector3(0, 0.5f, 0), 40);
        // Each mesh gets a box collider cut to its own bounds, so the limbs strike what is seen.
        foreach (var (model, at, yaw) in new[] { ("Crate", new Vector3(-5, 0, -2), 20f), ("Crate", new Vector3(-3.4f, 0, -2.6f), 75), ("Barrel_Red", new Vector3(-6.5f, 0, -3), 0) })
            foreach (var renderer in Yard.Place("Furniture/" + model, at, yaw).GetAllInChildren<MeshRenderer>())
                (renderer.SceneObject.Add<BoxCollider>().Center, renderer.Get<BoxCollider>()!.Size) = (renderer.Mesh!.Bounds.Center, renderer.Mesh.Bounds.Size);
        var slope = new SceneObject("Slope") { Position = new Vector3(5, 0.2f, 1), Rotation = Rotations.Euler(-28, 0, 0) };
        slope.Add<BoxCollider>().Size = new Vector3(5, 1, 9);
        // The same size as the collider above, so that people lie on the visible surface.
        slope.Add<MeshRenderer>().Mesh = Box(new Vector3(5, 1, 9), new Color(0.24f, 0.25f, 0.2f));
        slope.Get<MeshRenderer>()!.Material = new Material("Standard");

        Add("Settler_Man", new Vector3(-4.4f, 2.2f, -2.4f), 30, new Vector3(-10, 40, 0));
        Add("Medic", new Vector3(5, 3.2f, 2.4f), 180, new Vector3(0, 30, -60));
        Add("Mechanic", new Vector3(0, 0, 0), 90, new Vector3(0, 90, 160));
        Add("Cook", new Vector3(0.3f, 4, 0.2f), 0, new Vector3(0, -20, 0));
        Add("Trader", new Vector3(-0.6f, 0, -5), 180, new Vector3(-130, 60, -20));
    }

    public override void Check()
    {
        var app = App.Current;
        app.RunFrames(60 * 10);
        foreach (var person in people)
            foreach (var limb in person.Limbs)
            {
                // Too low means that a limb has sunk through the ground, too high that it was
                // flung up or hangs in the air.
                Assert.InRange(limb.Position.Y, -0.15f, 4);
                Assert.True(limb.Velocity.Length() < 0.05f, $"{person.Name}'s {limb.Name} still moves at {limb.Velocity.Length()}");
            }
    }

    static Mesh Box(Vector3 size, Color color)
    {
        var (positions, corners) = (new List<Vector3>(), new List<int>());
        foreach (var face in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            // Turning the coordinates round by one gives a direction at right angles to the face.
            // For face (1, 0, 0) side is (0, 0, 1) and up is (0, -1, 0), so with size (5, 1, 9)
            // the first corner is (2.5, 0.5, -4.5).
            var side = new Vector3(face.Y, face.Z, face.X);
            var up = Vector3.Cross(face, side);
            var first = positions.Count;
            // Each face has four corners of its own, 24 in all, so that normals are not shared
            // across the edges and the sides look flat.
            positions.AddRange([(face - side - up) * size / 2, (face + side - up) * size / 2, (face + side + up) * size / 2, (face - side + up) * size / 2]);
            corners.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
        }
        var mesh = new Mesh { Positions = [.. positions], Colors = [.. positions.Select(_ => color)], Triangles = [.. corners] };
        mesh.RecalculateNormals();
        return mesh;
    }

    void Add(string model, Vector3 at, float yaw, Vector3 push)
    {
        var person = Figure.Make(model, model, at, yaw, hair: "UniqueShort");
        // Must be set before Fall, which hands it to the ragdoll.
        person.Push = push;
        person.Fall();
        people.Add(person);
    }
}

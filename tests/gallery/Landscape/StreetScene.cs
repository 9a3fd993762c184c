/*
 * Stages a fight at rest from the street's layout and draws over it what the player is shown.
 * Build makes the level and the camera, then a figure for each person, whose pose decides arms and
 * weapon and whose name decides the colour of the ring below. The reachable cells and the shot
 * have fixed places of their own and don't follow the layout. Check runs 30 frames and asks that
 * each figure is inside the camera's view.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A fight as the player sees it: who is mine, who is hostile, where I can go, what harms.</summary>
public sealed class StreetScene : GalleryScene
{
    const string Folder = "Levels/Street";

    static readonly string[] Reach = [".#..", "###.", "###.", "####", "###.", ".##."];

    public override int PictureFrames => 60;

    public override void Build()
    {
        Surroundings.Current.SetHour(16.8f);
        var layout = Layout.Load(Folder)!;
        layout.Build(Folder, lamps: true);
        layout.Camera.Apply(new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>());
        foreach (var person in layout.People)
        {
            var figure = Figure.Make(person.Name, person.Name, new Vector3(person.Position[0], person.Position[1], person.Position[2]), person.Yaw, WeaponOf(person.Pose), ArmsOf(person.Pose), "UniqueShort");
            // In a fight, at rest: ready to strike, or kneeling behind cover.
            figure.Animator.SetFloat("InBattle", 1);
            if (person.Pose == "Kneel_Aim")
                figure.Animator.Play(person.Pose);
            // The name alone picks the side: Stray at its start gives red, Medic orange, and any
            // other name green.
            var hostile = person.Name.StartsWith("Stray", StringComparison.Ordinal);
            Ring(figure.Position, hostile ? "#d1493f" : person.Name == "Medic" ? "#f0a83c" : "#7fe05a");
        }
        new SceneObject("Reach") { Position = new Vector3(-3, 0.08f, -5) }.Add<CellMarks>().Open = Reach;
        var shot = new SceneObject("Shot").Add<LineRenderer>();
        shot.SetPoints([new(-3, 2.6f, 5.2f), new(7, 2.3f, 6)]);
        (shot.StartWidth, shot.EndWidth, shot.StartColor, shot.EndColor) = (0.09f, 0.02f, new Color(1, 0.85f, 0.45f), new Color(1, 0.8f, 0.4f, 0.2f));
    }

    public override void Check()
    {
        App.Current.RunFrames(30);
        // Everyone in the fight can be told apart: nobody stands off the screen.
        Assert.All(App.Current.Scene.FindAll<Figure>(), x =>
        {
            // Measured one unit above the figure's position, in coordinates that run from 0 to 1
            // across the screen.
            var seen = Camera.Main!.WorldToViewport(x.Position + Vector3.UnitY);
            Assert.InRange(seen.X, 0, 1);
            Assert.InRange(seen.Y, 0, 1);
        });
    }

    /// <summary>
    /// Kneel_Aim counts as Rifle and so gets the carbine, a pose that starts with Pistol the
    /// revolver, and the rest the machete.
    /// </summary>
    static string WeaponOf(string pose) => ArmsOf(pose) == "Rifle" ? "Carbine" : pose.StartsWith("Pistol", StringComparison.Ordinal) ? "Revolver" : "Machete";

    /// <summary>
    /// The part before the first underscore, so Pistol_Aim gives Pistol. Poses other than Kneel_Aim
    /// need an underscore: without one IndexOf returns -1 and the slice throws.
    /// </summary>
    static string ArmsOf(string pose) => pose == "Kneel_Aim" ? "Rifle" : pose[..pose.IndexOf('_')];

    static void Ring(Vector3 at, string color)
    {
        const int Sides = 40;
        var (places, colors, triangles) = (new List<Vector3>(), new List<Color>(), new List<int>());
        // Radii and strengths go together by index, so both lists need the same length. The disc
        // is faint inside, strong between 0.9 and 1, and fades out at 1.04.
        float[] rings = [0, 0.84f, 0.9f, 1, 1.04f];
        float[] strengths = [0.12f, 0.22f, 0.9f, 0.9f, 0];
        for (var ring = 0; ring < rings.Length; ring++)
            for (var side = 0; side < Sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
                places.Add(new Vector3(cos * rings[ring], 0, sin * rings[ring]));
                colors.Add(Color.Hex(color).WithAlpha(strengths[ring]));
                // The remainder closes the circle: side 39 joins side 0. Adding Sides to an index
                // gives the same side one ring further out, which is why the outermost ring starts
                // no triangles.
                var (i, next) = ((ring * Sides) + side, (ring * Sides) + ((side + 1) % Sides));
                if (ring + 1 < rings.Length)
                    triangles.AddRange([i, i + Sides, next + Sides, next + Sides, next, i]);
            }
        Show("Ring", new Mesh { Positions = [.. places], Colors = [.. colors], Triangles = [.. triangles] }, new Material("Blended"), at with { Y = at.Y + 0.1f });
    }

    static void Show(string name, Mesh mesh, Material material, Vector3 at)
    {
        var renderer = new SceneObject(name) { Position = at }.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material, renderer.Shadows) = (mesh, material, ShadowMode.Off);
    }
}

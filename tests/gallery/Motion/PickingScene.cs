/*
 * Sets out five things to point at and a trigger volume that one person circles through while
 * another stands in it. Picker casts a ray from the pointer at each step and outlines what it
 * hits; ZoneMark keeps the names of those inside and colours its border by their number. Point
 * moves the played pointer onto a thing, which lets Check compare Picker.Found with each name.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>What the pointer is over lights up, and volumes know who is inside.</summary>
public sealed class PickingScene : GalleryScene
{
    static readonly string[] Things = ["Crate", "Barrel_Red", "Chest", "Barrel", "Locker"];

    readonly List<SceneObject> things = [];
    Picker picker = null!;
    ZoneMark zone = null!;

    public override int PictureFrames => 50;

    public override void Build()
    {
        var yard = new Yard(new Vector3(0, 13, -12), new Vector3(0, 0.4f, 0.6f), 38);
        picker = new SceneObject("Picker").Add<Picker>();
        picker.Words = yard.Text("Move the pointer over a thing.", 24, 20, 700, 26);
        for (var i = 0; i < Things.Length; i++)
        {
            var thing = Yard.Place("Furniture/" + Things[i], new Vector3((i * 2.6f) - 5.2f, 0, -2.6f), 180);
            // The collider sits on the same object as the renderer, since Picker looks for the
            // renderer on the very object that the ray hits.
            foreach (var renderer in thing.GetAllInChildren<MeshRenderer>())
                renderer.SceneObject.Add<MeshCollider>();
            things.Add(thing);
        }

        var volume = new SceneObject("Zone") { Position = new Vector3(2, 1, 4) };
        (volume.Add<BoxCollider>().Size, volume.Get<BoxCollider>()!.IsTrigger) = (new Vector3(5, 2, 5), true);
        zone = volume.Add<ZoneMark>();
        zone.Words = yard.Text("", 24, 48, 700, 26);
        var scout = Figure.Make("Scout", "Scout", new Vector3(-1, 0, 4), 90, hair: "UniqueShort");
        // Circles around x = -1 from -4 to 2, while the volume begins at x = -0.5, so the scout
        // keeps crossing its border.
        scout.SceneObject.Add<Rounds>().Radius = 3;
        Figure.Make("Trader", "Trader", new Vector3(3, 0, 5), 200, hair: "Tail");
        // For a second the pointer shows by itself what there is to do.
        Point(things[1]).Wait(60);
    }

    static InputScript Point(SceneObject at)
    {
        // Aims at the middle of the bounds of a mesh, as the origin of the thing lies on the
        // ground.
        var place = Camera.Main!.WorldToScreen(at.GetInChildren<MeshRenderer>()!.Bounds.Center);
        return App.Current.Get<InputSource>().Play().MoveTo(new Vector2(place.X, place.Y));
    }

    public override void Check()
    {
        var app = App.Current;
        foreach (var thing in things)
        {
            Point(thing).Run();
            // Gives the picker time to step with the pointer in its new place.
            app.RunFrames(2);
            Assert.Equal(thing.Name, picker.Found);
        }
        // The trader stands inside all the time; the scout comes and goes.
        Assert.True(app.RunUntil(() => zone.Inside.Count == 2, 10));
        Assert.True(app.RunUntil(() => zone.Inside.Count == 1, 10));
        Assert.Equal(["Trader"], zone.Inside);
    }
}

/// <summary>Asks what is under the pointer, as the game does, and outlines it.</summary>
public sealed class Picker : Component
{
    MeshRenderer? lit;

    public Label? Words { get; set; }

    public string Found { get; private set; } = "";

    protected override void OnStep()
    {
        var camera = Camera.Main;
        // No camera, no hit, a hit without a mesh, or the ground: each of these puts the light
        // out.
        if (camera == null || !Physics.Ray(camera.ScreenToRay(Engine.Input.Pointer), out var hit) || hit.SceneObject.Get<MeshRenderer>() is not { } shown || hit.SceneObject.Name == "Ground")
        {
            Light(null);
            return;
        }
        Light(shown);
    }

    void Light(MeshRenderer? shown)
    {
        // Without this the outline would be added again at each step.
        if (shown == lit)
            return;
        // Takes off the last material, which is the outline added below. This holds only as long
        // as nobody else appends one in the meantime.
        if (lit != null)
            lit.Materials = lit.Materials[..^1];
        lit = shown;
        Found = "";
        if (lit == null)
            return;
        lit.Materials = [.. lit.Materials, new Material("Outline")];
        // The ray may hit a child mesh, so the name comes from the root, which is the thing that
        // was placed.
        Found = lit.SceneObject.Root.Name;
        if (Words != null)
            Words.Text = $"<b>{Found}</b>";
    }
}

/// <summary>Shows its borders and who is inside them.</summary>
public sealed class ZoneMark : Component
{
    LineRenderer line = null!;

    public List<string> Inside { get; } = [];

    public Label? Words { get; set; }

    protected override void OnStart()
    {
        line = SceneObject.Add<LineRenderer>();
        (line.StartWidth, line.EndWidth) = (0.12f, 0.12f);
        // Half of the collider's size of 5 to each side; the first corner comes again at the end
        // to close the line.
        Vector3[] corners = [new(-2.5f, 0, -2.5f), new(-2.5f, 0, 2.5f), new(2.5f, 0, 2.5f), new(2.5f, 0, -2.5f), new(-2.5f, 0, -2.5f)];
        line.PointCount = corners.Length;
        // The volume's centre is at height 1, so 0.9 less draws the line just above the ground.
        for (var i = 0; i < corners.Length; i++)
            line.SetPoint(i, Position + corners[i] - new Vector3(0, 0.9f, 0));
        Show();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        Inside.Add(other.SceneObject.Name);
        Show();
    }

    protected override void OnTriggerExit(Collider other)
    {
        // Goes by name, so people who share the volume need different names to be told apart.
        Inside.Remove(other.SceneObject.Name);
        Show();
    }

    void Show()
    {
        // Changes colour only from the second person on.
        line.StartColor = line.EndColor = Inside.Count > 1 ? Color.Hex("#f0a83c") : Color.Hex("#8fa57a");
        if (Words != null)
            Words.Text = "Inside: " + (Inside.Count == 0 ? "nobody" : string.Join(", ", Inside));
    }
}

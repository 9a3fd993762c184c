using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Interface that stands in the world: a plate over each head, and the cost of a step on the ground.</summary>
public sealed class PlatesScene() : CampView(15, lamps: false)
{
    static readonly (string Chance, string Condition, float Value, string Power)[] Known =
    [
        ("51%", "Grazed", 0.75f, "★"), ("64%", "Wounded", 0.5f, ""), ("38%", "Unhurt", 1, "★★"), ("17%", "Dying", 0.25f, ""),
    ];

    public override void Build()
    {
        base.Build();
        var plate = App.Current.Assets.Load<Template>("UI/Samples/Plate")!;
        var count = 0;
        foreach (var person in App.Current.Scene.FindAll<Animator>())
        {
            var made = plate.Instantiate();
            made.Add<Hovering>().Over = person.SceneObject;
            var (chance, condition, value, power) = Known[count++ % Known.Length];
            made.Find("Face/Chance")!.Get<Label>()!.Text = chance;
            made.Find("Face/Condition")!.Get<Label>()!.Text = condition;
            made.Find("Face/Bar")!.Get<Bar>()!.Value = value;
            made.Find("Face/Power")!.Get<Label>()!.Text = power;
        }
        var cost = new SceneObject("Cost") { Position = new Vector3(1, 0.1f, -3), Euler = new Vector3(90, 0, 0), LocalScale = new Vector3(0.01f) };
        cost.Add<Canvas>().Mode = CanvasMode.World;
        cost.Get<RectNode>()!.SizeDelta = new Vector2(180);
        cost.Add<Picture>().Color = new Color(0.529f, 1, 0, 0.2f);
        var label = new SceneObject("Label", cost).Add<Label>();
        (label.Text, label.FontSize, label.Bold, label.Align) = ("3", 110, true, Anchor.Center);
    }

    public override void Check()
    {
        App.Current.RunFrames(5);
        var plates = App.Current.Scene.FindAll<Hovering>();
        Assert.NotEmpty(plates);
        Assert.All(plates, x => Assert.Equal(0, (x.SceneObject.Forward - Camera.Main!.SceneObject.Forward).Length(), 0.001f));
        // Nothing in the world is in the pointer's way.
        var seen = Camera.Main!.WorldToScreen(plates[0].SceneObject.Position);
        Assert.Null(Ui.Hit(new Vector2(seen.X, seen.Y)));
    }

    /// <summary>Faces the camera and keeps its size on the screen.</summary>
    sealed class Hovering : Component
    {
        public SceneObject Over { get; set; } = null!;

        protected override void OnAfterStep()
        {
            var eye = Camera.Main!.SceneObject;
            SceneObject.Position = Over.Position + new Vector3(0, 2.5f, 0);
            SceneObject.Rotation = eye.Rotation;
            SceneObject.LocalScale = new Vector3(Camera.Main!.WorldToViewport(SceneObject.Position).Z * Size(Camera.Main!));
        }

        // A hundredth of a metre becomes one of 720 lines.
        static float Size(Camera camera) => 100 * 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360) / 720;
    }
}

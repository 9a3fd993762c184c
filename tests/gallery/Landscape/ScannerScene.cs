using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A wave runs over the ground, and haze lies outside the level: both are pages near the camera's far plane that know how far everything is.</summary>
public sealed class ScannerScene : GalleryScene
{
    Sheet wave = null!;
    Sheet haze = null!;

    public override int PictureFrames => 50;

    public override void Build()
    {
        _ = new Yard(new Vector3(0, 14, -15), new Vector3(0, 0, 1));
        for (var i = 0; i < 5; i++)
            Yard.Place(i % 2 == 0 ? "Furniture/Crate" : "Furniture/Barrel_Red", new Vector3((i * 2.4f) - 4.8f, 0, i % 3 * 1.5f), i * 40);
        haze = Sheet.Make("Atmosphere");
        // In cells of two units.
        haze.Material.Values.Set("_MapOutRect", new Vector4(-4, -2, 8, 4));
        wave = Sheet.Make("Scan");
        wave.Speed = 6;
    }

    public override void Check()
    {
        App.Current.RunFrames(30);
        Assert.True(wave.IsSeen && haze.IsSeen);
        Camera.Main!.LayerMask = 0;
        Assert.False(wave.IsSeen || haze.IsSeen);
    }

    /// <summary>Covers the whole view from as far away as the camera sees.</summary>
    sealed class Sheet : Component
    {
        MeshRenderer shown = null!;

        public Material Material => shown.Material!;

        public bool IsSeen => shown.IsVisible;

        /// <summary>Units a second that the wave runs.</summary>
        public float Speed { get; set; }

        public static Sheet Make(string shader)
        {
            var made = new SceneObject(shader).Add<Sheet>();
            made.shown = made.SceneObject.Add<MeshRenderer>();
            (made.shown.Mesh, made.shown.Material, made.shown.Shadows) = (Page(), new Material(shader), ShadowMode.Off);
            return made;
        }

        protected override void OnAfterStep()
        {
            var camera = Camera.Main!;
            var far = camera.Far - 0.1f;
            var height = 2 * far * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
            (SceneObject.Position, SceneObject.Rotation) = (camera.Position + (camera.SceneObject.Forward * far), camera.SceneObject.Rotation);
            SceneObject.LocalScale = new Vector3(height * camera.Aspect, height, 0);
            Material.Values.Set("_Radius", (float)(Time.Now * Speed % 12));
            Material.Values.Set("_FadeOut", 1);
        }

        static Mesh Page() => new()
        {
            Positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
    }
}

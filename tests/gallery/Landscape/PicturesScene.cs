/*
 * Fills six pictures from one camera and shows them on a page. Build places the things and the
 * views while the textures are still empty. Photographer then calls Take once in its after-step,
 * which renders two extra targets with the borrowed camera and only then enables Still. Still
 * copies a frame through four materials and switches itself off. Check confirms the single shot
 * and that the camera has its own settings back.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>What one camera gives beside its view: a still, blurred and seen through other eyes, one person alone, a small picture for a save.</summary>
public sealed class PicturesScene : GalleryScene
{
    static readonly string[] Eyes = ["Copy", "Blur", "NightVision", "Hallucination"];

    readonly RenderTarget alone = new(1280, 720);
    readonly RenderTarget small = new(256, 144);
    SceneObject person = null!;
    Camera camera = null!;
    Still still = null!;

    public override int PictureFrames => 20;

    public override void Build()
    {
        Surroundings.Current.SetHour(19.2f);
        _ = new Yard(new Vector3(0, 7, -9), new Vector3(0, 1.4f, 0));
        camera = Camera.Main!;
        Yard.Place("Furniture/Crate", new Vector3(2.4f, 0, 0), 20);
        person = Yard.Place("People/Scout", new Vector3(-0.4f, 0, 0), 170);
        var lamp = new SceneObject("Lamp") { Position = new Vector3(-2.4f, 3, -1) }.Add<Light>();
        (lamp.Color, lamp.Range, lamp.Shadows) = (Color.Hex("#ffd49e"), 9, true);
        var page = new Page();
        still = camera.SceneObject.Add<Still>();
        still.Enabled = false;
        // Two columns and two rows: i % 2 picks the column and i / 2 the row, so i = 3 lands at x
        // 440, y 360.
        for (var i = 0; i < Eyes.Length; i++)
            Show(page, Eyes[i], still.Pictures[i], 40 + (i % 2 * 400), 40 + (i / 2 * 320), 380, 214);
        Show(page, "One person alone", alone, 850, 40, 380, 214);
        Show(page, "For a save", small, 850, 360, 256, 144);
        page.Root.Add<Photographer>().Take = Take;
    }

    public override void Check()
    {
        App.Current.RunFrames(10);
        Assert.Equal(1, still.Taken);
        // Ending the loans has to bring back the mask, the clear mode, the target and the layer of
        // the person shown alone.
        Assert.Equal((-1, ClearMode.Sky, 0), (camera.LayerMask, camera.ClearMode, person.Layer));
        Assert.True(camera.Target == null);
    }

    void Take()
    {
        // This loan ends before the next begins, so that ShowOnly doesn't carry over and the
        // picture for a save shows the whole view.
        using (var loan = camera.Borrow())
        {
            loan.ShowOnly(person);
            camera.Target = alone;
            camera.Render();
        }
        using (camera.Borrow())
        {
            camera.Target = small;
            camera.Render();
        }
        // Only now: effects also work on what a borrowed camera shows.
        still.Enabled = true;
    }

    static void Show(Page page, string title, Texture picture, float x, float y, float width, float height)
    {
        page.Text(title, x, y);
        Page.Put(title, page.Root, x, y + 30, width, height).Add<TextureView>().Texture = picture;
    }

    /// <summary>Copies one frame through several materials, then switches itself off.</summary>
    sealed class Still : CameraEffect
    {
        /// <summary>
        /// In the order of Eyes, like Pictures: one index ties title, material and target together.
        /// </summary>
        readonly Material[] materials = [.. Eyes.Select(x => new Material(x))];

        public RenderTarget[] Pictures { get; } = [.. Eyes.Select(_ => new RenderTarget(640, 360, depth: false))];

        public int Taken { get; private set; }

        protected override void OnImage(RenderTarget source, RenderTarget? target)
        {
            for (var i = 0; i < materials.Length; i++)
                Graphics.Copy(source, Pictures[i], materials[i]);
            // The frame itself still has to be passed on, or the view would go without its image
            // while the stills are taken.
            Graphics.Copy(source, target);
            Taken++;
            Enabled = false;
        }
    }

    sealed class Photographer : Component
    {
        public Action Take { get; set; } = () => { };

        protected override void OnAfterStep()
        {
            Take();
            Enabled = false;
        }
    }
}

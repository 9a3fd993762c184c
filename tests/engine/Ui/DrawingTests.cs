/*
 * Checks what the interface paints by reading single pixels back from Skia surfaces. Tests build
 * scenes with Canvas and Box, then Draw paints the overlays and the camera's view into a new 100
 * by 100 surface and passes it to Read. Tests that need another size, chosen canvases or no
 * allocation call the UiSystem themselves. The constructor sizes the host to 100 by 100 as well,
 * so a unit on an unscaled overlay is one pixel of that surface, with y running down.
 */
using System.Numerics;
using SkiaSharp;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0);

    readonly TestApp test = new();
    readonly UiSystem ui;

    public DrawingTests()
    {
        test.Host.Resize(100, 100);
        ui = test.App.Get<UiSystem>();
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void What_is_drawn_follows_order_groups_clips_and_disabled_canvases()
    {
        var (below, above) = (Canvas("Below", 1), Canvas("Above", 2));
        var view = Box(below, new Vector4(10, 10, 40, 40), Color.Clear);
        view.Add<Clip>();
        Box(view, new Vector4(20, 20, 100, 100), Red);
        // The red box starts at 10 + 20 = 30 and would reach 130, but the clip cuts it at 50. So
        // 15 lies before it, 45 in it and 55 in the part cut off.
        Assert.Equal([0, 255, 0], Draw((15, 15), (45, 45), (55, 55)));

        view.Add<UiGroup>().Alpha = 0.5f;
        Assert.Equal(128, Draw((45, 45))[0], 1f);

        Box(above, new Vector4(0, 0, 100, 100), new Color(0, 0, 1));
        // The blue canvas has the higher order and hides the red, and blue reads as 0 because only
        // the red channel is returned.
        Assert.Equal([0], Draw((45, 45)));
        above.Get<Canvas>()!.Order = 0;
        // With order 0 the blue lies beneath, and the half transparent red over it gives 128
        // again.
        Assert.Equal(128, Draw((45, 45))[0], 1f);
        below.Get<Canvas>()!.Enabled = false;
        Assert.Equal([0], Draw((45, 45)));
    }

    [Fact]
    public void Chosen_canvases_can_be_drawn_into_a_picture_of_another_size()
    {
        var (kept, left) = (Canvas("Kept", 1), Canvas("Left out", 2));
        Box(kept, new Vector4(50, 0, 50, 100), Red);
        Box(left, new Vector4(0, 0, 100, 100), Color.Black);
        using var surface = SKSurface.Create(new SKImageInfo(20, 20));
        // The screen of 100 shrinks to 20, a fifth, so the kept box begins at x = 10, between the
        // pixels 8 and 11. Were the black canvas not filtered out, it would cover both and read 0
        // twice.
        ui.Draw(surface.Canvas, 20, 20, x => x.Name != "Left out");
        Assert.Equal([0, 255], Read(surface, (8, 10), (11, 10)));
    }

    [Fact]
    public void A_canvas_of_the_scene_is_drawn_flat_wherever_it_stands()
    {
        // The odd place, turn and scale are there to show that DrawWorldCanvas ignores them.
        var sign = new SceneObject("Sign") { Position = new(3, 4, 5), Euler = new(10, 40, 0), LocalScale = new(0.01f) };
        var canvas = sign.Add<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.Rect.SizeDelta = new Vector2(200, 100);
        Box(sign, new Vector4(100, 0, 100, 50), Red);
        using var surface = SKSurface.Create(new SKImageInfo(40, 20));
        ui.DrawWorldCanvas(surface.Canvas, canvas, 40, 20);
        // 200 by 100 units go into 40 by 20 pixels, so the box covers x 20 to 40 and y 0 to 10.
        // The three points lie left of it, in it and below it.
        Assert.Equal([0, 255, 0], Read(surface, (18, 5), (25, 5), (25, 15)));
        // The ordinary drawing shows a world canvas only through a camera, and this test makes
        // none.
        Assert.Equal([0], Draw((50, 50)));
    }

    [Fact]
    public void A_canvas_of_the_scene_is_seen_where_it_stands_below_the_overlays()
    {
        var eye = new SceneObject("Eye") { Tag = Camera.MainTag }.Add<Camera>();
        eye.FieldOfView = 90;
        var sign = new SceneObject("Sign") { Position = new(0, 0, 10), LocalScale = new(0.01f) };
        sign.Add<Canvas>().Mode = CanvasMode.World;
        // 1000 units at a scale of 0.01 are 10 metres, which is 50 pixels at 5 pixels a metre.
        sign.Get<RectNode>()!.SizeDelta = new Vector2(1000);
        Box(sign, new Vector4(500, 0, 500, 500), Red);
        // Ten metres away the view is 20 m wide: the sign covers the middle half of it, and its box the upper right quarter.
        Assert.Equal([255, 255, 0, 0, 0], Draw((52, 48), (73, 27), (77, 27), (48, 48), (52, 52)));

        // Turned about its upright middle, what comes nearer grows and what goes away shrinks.
        sign.Euler = new(0, 60, 0);
        // The right edge now stands 5 · cos 60° = 2.5 m aside and 10 - 4.33 = 5.67 m away, which
        // puts it at pixel 50 + 50 · 2.5 / 5.67 = 72. So 70 is still on the box and 75 is past it.
        Assert.Equal([255, 0], Draw((70, 12), (75, 30)));
        sign.Euler = new(0, -60, 0);
        // Turned the other way, the same edge is 14.33 m away. It lands at pixel 59 with its top
        // at about 33, so (57, 28) is above the box and (62, 48) beside it.
        Assert.Equal([255, 0, 0], Draw((57, 36), (57, 28), (62, 48)));

        // One template may hold both kinds: the sign stands in the world all the same.
        var hud = Canvas("Around", 0);
        sign.SetParent(hud, keepWorld: true);
        Assert.Equal([255, 0, 0], Draw((57, 36), (57, 28), (62, 48)));
        // A disabled canvas also hides a world canvas beneath it in the hierarchy, which is why
        // the sign is taken out again before the next checks.
        hud.Get<Canvas>()!.Enabled = false;
        Assert.Equal([0], Draw((57, 36)));
        sign.SetParent(null, keepWorld: true);

        // The camera now sees nothing but the UI layer, which the sign is not on. The -1
        // afterwards has all bits set and lets every layer through again.
        eye.LayerMask = 1 << Layers.Find("UI");
        Assert.Equal([0], Draw((57, 36)));
        eye.LayerMask = -1;

        // Behind the camera the sign must vanish, not appear mirrored.
        sign.Position = new(0, 0, -10);
        Assert.Equal([0], Draw((52, 48)));
        sign.Position = new(0, 0, 10);
        // Even the low order -5 puts an overlay above the world canvas, since orders do not weigh
        // overlays against the scene.
        Box(Canvas("Hud", -5), new Vector4(0, 0, 100, 100), Color.Black);
        Assert.Equal([0], Draw((52, 48)));
    }

    [Fact]
    public void A_picture_is_drawn_through_the_shader_of_its_material()
    {
        var map = new Texture(2, 2);
        map.Bytes.AsSpan().Fill(255);
        map.MarkChanged();
        var fog = new Texture(64, 64, TextureFormat.Alpha);
        // The alpha format holds one byte a pixel, so row · 64 is where a row starts. Rows 32 to
        // 63 become opaque and the first half stays 0.
        for (var row = 32; row < 64; row++)
            fog.Bytes.AsSpan(row * 64, 64).Fill(255);
        // The tint halves red, so a tinted white map reads 128 and an untinted one would read 255.
        var picture = Box(Canvas("Map", 0), new Vector4(20, 0, 80, 100), new Color(0.5f, 1, 1)).Get<Picture>()!;
        picture.Sprite = new Sprite(map);
        picture.Material = new Material("Map");
        Assert.Equal([0, 128, 128], Draw((10, 80), (30, 20), (30, 80)));
        picture.Material.Values.Set("_FogOfWar", fog);
        // With the fog set, the zero half blanks the upper point while the filled rows, shown at
        // the bottom, leave 128 there. The point at x = 10 lies left of the picture in both cases.
        Assert.Equal([0, 0, 128], Draw((10, 80), (30, 20), (30, 80)));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.0672f)]
    [InlineData(4 / 3f)]
    [InlineData(1.5f)]
    public void A_full_level_is_full_at_any_scale(float scale)
    {
        var hud = Canvas("Hud", 0);
        hud.Get<Canvas>()!.ScaleFactor = scale;
        var bar = new SceneObject("Level", hud).Add<Bar>();
        // Dividing by the scale keeps the bar at 90 by 30 pixels, so the same two points test its
        // beginning and its end at all four scales.
        bar.Rect.Box = new Vector4(0, 0, 90 / scale, 30 / scale);
        test.App.RunFrames(1);
        var drawn = Draw((10, 20), (84, 20));
        // Without this check a bar that paints nothing would pass, as 0 equals 0.
        Assert.True(drawn[0] > 100);
        Assert.Equal(drawn[0], drawn[1], 3f);
    }

    [Fact]
    public void Drawing_an_unchanged_interface_allocates_nothing()
    {
        var canvas = Canvas("Hud", 0);
        for (var i = 0; i < 20; i++)
        {
            var box = Box(canvas, new Vector4(i * 5, i * 5, 30, 20), Red);
            new SceneObject("Text", box).Add<Label>().Text = "<b>Text</b> 你好";
            new SceneObject("Frame", box).Add<Frame>();
        }
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        // The scene and the surface are made outside the measured call. The Draw helper would not
        // do here, because it makes a surface and an array at each call.
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 50; i++)
                ui.Draw(surface.Canvas, 100, 100);
        }));
    }

    [Fact]
    public void A_window_that_eases_in_is_painted_once()
    {
        var window = new SceneObject("Window", Canvas("Hud", 0)).Add<Painted>();
        for (var size = 0.9f; size < 1; size += 0.01f)
        {
            // A new scale changes the size on screen in every pass, yet the kept picture has to be
            // reused instead of painted afresh.
            window.SceneObject.LocalScale = new(size);
            Draw((50, 50));
        }
        window.SceneObject.LocalScale = Vector3.One;
        Assert.Equal([255], Draw((50, 50)));
        Assert.Equal(1, window.Times);
    }

    /// <summary>
    /// A graphic that counts its paintings. Draw hands itself to painter.Cached, which calls
    /// PaintOnce back when it has no picture to reuse, so Times tells how often the cache was
    /// filled.
    /// </summary>
    sealed class Painted : Graphic, IPaintOnce
    {
        public int Times { get; private set; }

        protected override void Draw(UiPainter painter, Vector2 size) => painter.Cached(this, 0, size, 0, this, Color.White);

        void IPaintOnce.PaintOnce(SKCanvas canvas, Vector2 size)
        {
            Times++;
            canvas.Clear(SKColors.Red);
        }
    }

    static SceneObject Canvas(string name, int order)
    {
        var canvas = new SceneObject(name);
        canvas.Add<Canvas>().Order = order;
        return canvas;
    }

    /// <summary>
    /// The place is left, top, width and height, measured from the upper left corner of the parent.
    /// The RectNode is fetched and not added, since adding the Picture brings one along.
    /// </summary>
    static SceneObject Box(SceneObject under, Vector4 place, Color color)
    {
        var box = new SceneObject("Box", under);
        box.Add<Picture>().Color = color;
        box.Get<RectNode>()!.Box = place;
        return box;
    }

    /// <summary>
    /// Each call starts from a new, transparent surface, so nothing of an earlier drawing can show
    /// through, and all the points are read from the same drawing.
    /// </summary>
    float[] Draw(params (int X, int Y)[] at)
    {
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        ui.Draw(surface.Canvas, 100, 100);
        return Read(surface, at);
    }

    /// <summary>
    /// Red is multiplied by alpha because Skia returns the colour without it: half transparent red
    /// comes as 255 with alpha 128 and is read as 128. An empty pixel and one without red both give
    /// 0.
    /// </summary>
    static float[] Read(SKSurface surface, params (int X, int Y)[] at)
    {
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        return [.. at.Select(x => (float)pixels.GetPixelColor(x.X, x.Y).Red * pixels.GetPixelColor(x.X, x.Y).Alpha / 255)];
    }
}

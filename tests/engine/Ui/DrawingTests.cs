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
        Assert.Equal([0, 255, 0], Draw((15, 15), (45, 45), (55, 55)));

        view.Add<UiGroup>().Alpha = 0.5f;
        Assert.Equal(128, Draw((45, 45))[0], 1f);

        Box(above, new Vector4(0, 0, 100, 100), new Color(0, 0, 1));
        Assert.Equal([0], Draw((45, 45)));
        above.Get<Canvas>()!.Order = 0;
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
        ui.Draw(surface.Canvas, 20, 20, x => x.Name != "Left out");
        Assert.Equal([0, 255], Read(surface, (8, 10), (11, 10)));
    }

    [Fact]
    public void A_canvas_of_the_scene_is_drawn_flat_wherever_it_stands()
    {
        var sign = new SceneObject("Sign") { Position = new(3, 4, 5), Euler = new(10, 40, 0), LocalScale = new(0.01f) };
        var canvas = sign.Add<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.Rect.SizeDelta = new Vector2(200, 100);
        Box(sign, new Vector4(100, 0, 100, 50), Red);
        using var surface = SKSurface.Create(new SKImageInfo(40, 20));
        ui.DrawWorldCanvas(surface.Canvas, canvas, 40, 20);
        Assert.Equal([0, 255, 0], Read(surface, (18, 5), (25, 5), (25, 15)));
        Assert.Equal([0], Draw((50, 50)));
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
        for (var i = 0; i < 50; i++)
            ui.Draw(surface.Canvas, 100, 100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 50; i++)
            ui.Draw(surface.Canvas, 100, 100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    static SceneObject Canvas(string name, int order)
    {
        var canvas = new SceneObject(name);
        canvas.Add<Canvas>().Order = order;
        return canvas;
    }

    static SceneObject Box(SceneObject under, Vector4 place, Color color)
    {
        var box = new SceneObject("Box", under);
        box.Add<Picture>().Color = color;
        box.Get<RectNode>()!.Box = place;
        return box;
    }

    float[] Draw(params (int X, int Y)[] at)
    {
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        ui.Draw(surface.Canvas, 100, 100);
        return Read(surface, at);
    }

    static float[] Read(SKSurface surface, params (int X, int Y)[] at)
    {
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        return [.. at.Select(x => (float)pixels.GetPixelColor(x.X, x.Y).Red * pixels.GetPixelColor(x.X, x.Y).Alpha / 255)];
    }
}

/*
 * Turns the camera away from a dog so that she stands near an edge of the picture, lets words
 * appear with Hud.Whoop and measures the plate behind them. Each test gives the camera 120 frames
 * to settle before the words are spoken, and the words some more to find their place. Then it
 * compares the plate with the canvas, with a second plate or with the clock.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Content.Tests;

/// <summary>What people say at the edge of the picture can be read to the end.</summary>
public sealed class SpeechTests : WholeGame
{
    [Theory]
    [InlineData(-13, 0)]
    [InlineData(13, 0)]
    [InlineData(0, -12)]
    public void Words_of_who_is_seen_are_seen_whole(float aside, float ahead)
    {
        Go("Camp");
        var dog = Person("Dog");
        // Moving the camera's target to one side of the dog brings her towards the opposite edge.
        World.cameraControl!.SetTargetPoint(dog.Position + new Vector3(aside, 0, ahead));
        app.RunFrames(120);
        var said = "A dog that nobody has fed since the morning has much to tell.";
        Hud.Whoop(said, dog.GetWhoopPosition, dog.SceneObject, Color.White, null);
        app.RunFrames(30);
        // Single also fails if the words are shown twice or not at all.
        var words = app.Scene.FindAll<WhoopText>().Single(x => x.Text == said);
        var canvas = words.SceneObject.Parent!.Get<Canvas>()!;
        var half = canvas.Size / 2;
        // Canvas positions count from the middle, so with absolute values one comparison serves
        // both left and right, or top and bottom. The speaker must be in the picture, or the check
        // of her words would mean nothing.
        var speaker = Vector2.Abs(CanvasHelper.WorldToCanvas(canvas, dog.Position));
        Assert.True(speaker.X < half.X && speaker.Y < half.Y, $"she is not in the picture but at {speaker}");
        var (at, size) = (words.GetRectTransform.AnchoredPosition, words.SceneObject.Find("Plate")!.Get<RectNode>()!.Size);
        // The plate is centred on its position sideways but stands on it upwards, hence half the
        // width and the full height. At x = -800 a plate 300 wide reaches 950 from the middle.
        Assert.True(MathF.Abs(at.X) + (size.X / 2) <= half.X && at.Y + size.Y <= half.Y, $"{size} at {at} in {half}");
    }

    [Fact]
    public void Two_at_the_upper_edge_can_both_be_read()
    {
        Go("Camp");
        var dog = Person("Dog");
        World.cameraControl!.SetTargetPoint(dog.Position + new Vector3(0, 0, -14));
        app.RunFrames(120);
        // The two points are only one unit apart, and the number in each text keeps the texts
        // different.
        foreach (var aside in (float[])[0, 1])
            Hud.Whoop($"A dog that nobody has fed since {aside} in the morning.", dog.Position + new Vector3(aside, 3, 0), null, Color.White, null);
        app.RunFrames(60);
        var plates = app.Scene.FindAll<WhoopText>().Where(x => x.Text.StartsWith("A dog", StringComparison.Ordinal)).Select(x => x.SceneObject.Find("Plate")!.Get<RectNode>()!).ToArray();
        var corners = new[] { new Vector3[4], new Vector3[4] };
        plates[0].GetCorners(corners[0]);
        plates[1].GetCorners(corners[1]);
        // Plates overlap only if they do so both sideways and upwards, so being apart in one
        // direction is enough.
        Assert.False(corners[0][0].X < corners[1][2].X && corners[1][0].X < corners[0][2].X && corners[0][0].Y < corners[1][2].Y && corners[1][0].Y < corners[0][2].Y,
            $"{corners[0][0]} to {corners[0][2]} and {corners[1][0]} to {corners[1][2]}");
    }

    /// <summary>The dog sits below the clock, and her words would be behind it. So they would above her plate, which whoever aims at her sees.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Words_are_not_hidden_behind_the_clock(bool aims)
    {
        Go("Camp");
        var dog = Person("Dog");
        if (aims)
            World.Player!.SwitchManualTarget();
        World.cameraControl!.SetTargetPoint(dog.Position + new Vector3(-11, 0, -8));
        app.RunFrames(120);
        var said = "A dog that nobody has fed since the morning has much to tell.";
        Hud.Whoop(said, dog.GetWhoopPosition, dog.SceneObject, Color.White, null);
        app.RunFrames(30);
        var words = app.Scene.FindAll<WhoopText>().Single(x => x.Text == said);
        var (plate, clock) = (new Vector3[4], new Vector3[4]);
        words.SceneObject.Find("Plate")!.Get<RectNode>()!.GetCorners(plate);
        app.Scene.Find("Clock")!.Find("Face")!.Parent!.Get<RectNode>()!.GetCorners(clock);
        // Makes sure that the plate reaches past the clock's left edge. Without this, a plate far
        // to the left would pass the next check without having avoided anything.
        Assert.True(plate[2].X > clock[0].X, $"{plate[0]} to {plate[2]} is not below the clock");
        // The upper edge of the plate must stay under the lower edge of the clock.
        Assert.True(plate[2].Y < clock[0].Y, $"{plate[0]} to {plate[2]} is behind the clock from {clock[0]} to {clock[2]}");
    }
}

/*
 * Plays a film in a test application and checks what the player reports, draws and sounds like
 * from preparing to the end. The constructor copies the pictures and two sound tracks into the
 * test's own folder, so a test may delete, cut or replace them, and lets the player's three events
 * write into told. Tests then load a clip, run frames and poll IsOver; two of them also draw the
 * interface into a bitmap and read one pixel.
 */
using SkiaSharp;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class VideoTests : IDisposable
{
    readonly TestApp test = new();
    readonly VideoPlayer player;
    readonly List<string> told = [];

    public VideoTests()
    {
        var own = Path.Combine(ProjectFolder.Path, "content/Video/Broadcast");
        File.Copy(own + ".webp", Path.Combine(test.Folder, "Film.webp"));
        File.Copy(own + "_0.ogg", Path.Combine(test.Folder, "Film_0.ogg"));
        File.Copy(own + "_1.ogg", Path.Combine(test.Folder, "Film_1.ogg"));
        player = new SceneObject("Set").Add<VideoPlayer>();
        player.Prepared.Add(() => told.Add("prepared"));
        player.EndReached.Add(() => told.Add("end"));
        player.Failed.Add(_ => told.Add("failed"));
    }

    /// <summary>
    /// Frame is -1 until the first picture is there, so a player that is prepared but has shown
    /// nothing does not count as over.
    /// </summary>
    bool IsOver => player is { IsPrepared: true, IsPlaying: false, Frame: >= 0 };

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_video_is_over_only_after_its_pictures()
    {
        player.Clip = test.App.Assets.Load<VideoClip>("Film");
        // Play is called from within the Prepared event, so the player has to allow being started
        // there.
        player.Prepared.Add(player.Play);
        player.Prepare();
        // Game time stands still for the whole film, which must run to its end regardless. The
        // scale is static and is set back to 1 at the end.
        Time.Scale = 0;
        Assert.False(IsOver);
        test.App.RunFrames(1);
        Assert.Equal((true, true, -1, false), (player.IsPrepared, player.IsPlaying, player.Frame, IsOver));
        test.App.RunFrames(30);
        player.Pause();
        var frame = player.Frame;
        test.App.RunFrames(30);
        Assert.Equal((true, frame), (player.IsPaused, player.Frame));

        player.Play();
        // Part of the film has been played before the pause, so its full length is time enough for
        // the rest.
        Assert.True(test.App.RunUntil(() => IsOver, player.Clip!.Length));

        Assert.Equal(["prepared", "end"], told);
        Time.Scale = 1;
    }

    [Fact]
    public void A_still_drifts_for_its_time_and_comes_out_of_the_dark()
    {
        File.WriteAllBytes(Path.Combine(test.Folder, "Still.png"), Still().EncodePng());
        test.Write("Film.film", """{ "picture": "Still", "seconds": 4, "from": [1, 0, 0], "to": [2, 1, 0.5] }""");
        // Without the film of pictures, Film.film is what the name "Film" leads to.
        File.Delete(Path.Combine(test.Folder, "Film.webp"));
        player.Clip = test.App.Assets.Load<VideoClip>("Film");
        player.Play();
        test.App.RunFrames(2);
        Assert.InRange(Look().Red, 0, 20);
        test.App.RunUntil(() => player.PlayTime >= 2, 5);
        // Its left half is red, and the middle has moved to the right.
        Assert.Equal((255, 0), (Look().Red, Look().Blue));
        test.App.RunUntil(() => player.PlayTime >= 2.9f, 5);
        Assert.Equal((0, 255), (Look().Red, Look().Blue));
        Assert.True(test.App.RunUntil(() => IsOver, 3));
        Assert.Equal(["prepared", "end"], told);

        static Texture Still()
        {
            var still = new Texture(16, 8);
            // Counts through 16 by 8 pixels: 24 is column 8 in row 1, the first blue one of its
            // row.
            for (var i = 0; i < 128; i++)
                still[i % 16, i / 16] = i % 16 < 8 ? new Color(1, 0, 0) : new Color(0, 0, 1);
            return still;
        }

        SKColor Look()
        {
            using var screen = new SKBitmap(160, 80);
            using var canvas = new SKCanvas(screen);
            test.App.Get<UiSystem>().Draw(canvas, screen.Width, screen.Height);
            return screen.GetPixel(64, 40);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    [InlineData(20000)]
    public void Whoever_waits_for_a_missing_or_broken_video_is_told_all_the_same(int length)
    {
        // A length of 0 writes no file at all, so the clip is missing; the others leave only the
        // first bytes of a real film.
        var file = File.ReadAllBytes(Path.Combine(test.Folder, "Film.webp"));
        if (length > 0)
            File.WriteAllBytes(Path.Combine(test.Folder, "Broken.webp"), file[..length]);
        player.Clip = test.App.Assets.Load<VideoClip>("Broken");
        player.Prepared.Add(player.Play);
        player.Prepare();

        Assert.True(test.App.RunUntil(() => IsOver, 10));

        // Sorted by name, so this checks that each event came exactly once, not in which order.
        Assert.Equal(["end", "failed", "prepared"], told.Order());
        test.Forget();
    }

    [Fact]
    public void Only_the_chosen_language_is_heard_and_a_blind_camera_shows_nothing()
    {
        player.Clip = test.App.Assets.Load<VideoClip>("Film");
        player.Play();
        test.App.RunFrames(5);
        var first = Assert.Single(test.App.Get<SoundService>().Voices).Clip;
        player.SetTrack(0, false);
        player.SetTrack(1, true);
        test.App.RunFrames(5);
        // Single also shows that the first track has stopped, as two voices would fail here.
        Assert.NotSame(first, Assert.Single(test.App.Get<SoundService>().Voices).Clip);

        player.TargetCamera = new SceneObject("Eye").Add<Camera>();
        Assert.True(Shows());
        // An empty mask holds no layer, so this camera must not show the film although it is still
        // playing.
        player.TargetCamera.LayerMask = 0;
        Assert.False(Shows());
    }

    /// <summary>
    /// Draws into a fresh bitmap; any opacity at its centre means that the film was drawn.
    /// </summary>
    bool Shows()
    {
        using var screen = new SKBitmap(64, 36);
        using var canvas = new SKCanvas(screen);
        test.App.Get<UiSystem>().Draw(canvas, 64, 36);
        return screen.GetPixel(32, 18).Alpha > 0;
    }
}

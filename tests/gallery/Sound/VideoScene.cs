/*
 * Plays a clip in a loop by hooking its end to its own start, then checks that it runs while game
 * time stands still and stops once that hook is gone.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A short broadcast with one sound track a language; it starts over when it ends.</summary>
public sealed class VideoScene : GalleryScene
{
    VideoPlayer player = null!;

    public override void Build()
    {
        player = new SceneObject("Set").Add<VideoPlayer>();
        player.Clip = App.Current.Assets.Load<VideoClip>("Video/Broadcast");
        player.SetTrack(1, false);
        player.Play();
        player.EndReached.Add(player.Play);
    }

    public override void Check()
    {
        var ends = 0;
        // Takes away Build's restart; with it the clip would be playing again at the last check.
        player.EndReached.Clear();
        player.EndReached.Add(() => ends++);
        Time.Scale = 0;
        Assert.True(player.Frame < 0);
        App.Current.RunFrames(60);
        Assert.True(player.IsPlaying && player.Frame is > 8 and < 20);
        Assert.Single(App.Current.Get<SoundService>().Voices);
        App.Current.RunFrames(200);
        Assert.Equal((1, false, true), (ends, player.IsPlaying, player.Frame >= 0));
    }
}

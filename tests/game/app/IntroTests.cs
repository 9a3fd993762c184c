/*
 * Loads the intro on a headless host, stops its video and checks that another scene has taken
 * over.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

public sealed class IntroTests
{
    /// <summary>Only phones are asked for their files and their storage.</summary>
    [Fact]
    public void After_the_video_a_desktop_goes_right_on()
    {
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        // The setting is static and outlives this app, so its value is put back before the final
        // assertion.
        var videos = VideoPlayerSettings.VideoEnable;
        VideoPlayerSettings.VideoEnable = true;
        Scenes.Load("Intro");
        app.RunFrames(5);
        Assert.Equal("Intro", Scenes.ActiveName);
        app.Scene.FindFirst<IntroMovie>()!.StopVideo();
        app.RunFrames(5);
        VideoPlayerSettings.VideoEnable = videos;
        Assert.NotEqual("Intro", Scenes.ActiveName);
    }
}

/*
 * Checks the game's services in a fresh test world: what is missing on a desktop, referrals,
 * default picture settings and the note about killing. The constructor listens to the analytics
 * and writes each event into a list, which the tests then compare. Online, Screen and Preferences
 * are static, so tests set them first and only then call the service that reads them.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Services;

namespace Zelk.Tests;

/// <summary>Achievements, a social network and the like: a desktop has none of them, and the game goes on.</summary>
public sealed class ServiceTests : IDisposable
{
    readonly TestWorld world = new();
    readonly List<string> sent = [];

    /// <summary>
    /// Field initialisers run before this body, so the world already exists. An event becomes its
    /// name and its pairs, as in "refferer utm=friend".
    /// </summary>
    public ServiceTests() => Game.World.analytics.Sent += (name, values) => sent.Add($"{name} {string.Join(",", values.Select(x => x.Key + "=" + x.Value))}");

    static GameServices Services => Game.World.Services;

    /// <summary>
    /// Online is static and would carry its referrer into the next test.
    /// </summary>
    public void Dispose()
    {
        (Online.IsInitialized, Online.Referrer) = (false, "");
        world.Dispose();
    }

    [Fact]
    public void A_desktop_says_not_here()
    {
        Assert.Equal((false, false, 0), (Services.IsServiceRunning(), Services.IsNvidiaHighlightEnable(true), Services.GetNvidiaHightlightCount()));
        var shown = new SceneObject("Summary").Add<NvidiaHighlightSupport>();
        world.Test.App.RunFrames(2);
        Assert.False(shown.SceneObject.Active);
        // There is a referrer, but Online is not initialised: Init neither sends nor stores
        // anything.
        Online.Referrer = "friend";
        Services.FacebookService.Init();
        Assert.Empty(sent);
        Assert.False(Preferences.Has("PreviousRefKey"));
    }

    [Fact]
    public void Whoever_sent_the_player_counts_once()
    {
        Online.IsInitialized = true;
        // Of four rounds two send: the empty referrer is passed over, and so is the second
        // "friend".
        foreach (var referrer in new[] { "", "friend", "friend", "poster" })
        {
            Online.Referrer = referrer;
            Services.FacebookService.Init();
        }
        Assert.Equal(["refferer utm=friend", "refferer utm=poster"], sent);
        // A service on another object reports the same "poster" once more, and its second Init
        // stays silent: 2 + 1 = 3.
        var other = new SceneObject("Shop").Add<ReffererService>();
        other.Init();
        other.Init();
        Assert.Equal(3, sent.Count);
    }

    [Fact]
    public void What_nobody_chose_follows_from_how_rich_the_picture_is()
    {
        string[] keys = ["PostImageEffects", "PostImageEffects_SSAO", "Setting_VideoClip", "HBAOPlus"];
        // Defaults are filled in when the services are created, so they are destroyed and made
        // again after the quality is set. A key still missing would read -1.
        int[] Start(int quality)
        {
            Screen.Quality = quality;
            Services.SceneObject.DestroyNow();
            GameServices.Create();
            return [.. keys.Select(x => Preferences.GetInt(x, -1))];
        }

        foreach (var key in keys)
            Preferences.Delete(key);
        Preferences.Set("HBAOPlus", 1);
        Assert.Equal([1, 1, 1, 0], Start(4));
        // Stored values win over a new quality. Once the key is deleted it is worked out again: 4
        // gave 1, and 3 gives 0.
        Assert.Equal([1, 1, 1, 0], Start(2));
        Preferences.Delete("PostImageEffects");
        Assert.Equal([0, 1, 1, 0], Start(3));
    }

    [Fact]
    public void The_story_remembers_whom_the_player_killed()
    {
        var victim = TestWorld.Character("Victim").Character;
        Services.CheckKillAchievement(victim, false);
        Assert.False(Game.World.notebook.HasNote("__PLAYER_IS_KILLER"));
        Services.CheckKillAchievement(victim, true);
        Assert.True(Game.World.notebook.HasNote("__PLAYER_IS_KILLER"));
    }
}

/*
 * Checks the arrow that shows where the player is once out of view. Leave moves the player after
 * half a second, so Check finds no arrow after 10 frames and one after 60 more.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The camera looks elsewhere: at the edge of the screen an arrow points to the player.</summary>
public sealed class AwayScene() : CampView(17, interfaceToo: true)
{
    static SceneObject Sign => Game.World.HUD.SceneObject.Find("Game/SnapToPlayer")!;

    static bool IsSeen => Sign.Find("Plate")!.Get<Frame>()!.Alpha > 0;

    public override void Build()
    {
        base.Build();
        Cast.Enter("Woman", "Player", App.Current.Scene.Find("EnterPoint")!.Position);
        Game.World.StartRoutine(Leave());
    }

    public override void Check()
    {
        App.Current.RunFrames(10);
        Assert.False(IsSeen);
        App.Current.RunFrames(60);
        Assert.True(IsSeen);
        var (at, half) = (Page.Middle(Sign), App.Current.Host.ScreenSize / 2);
        // The player went left, so the arrow must lie in the left eighth of the screen: half the
        // width, divided by 4.
        Assert.True(at.X < half.X / 4);
        GameSettings.PlayerTab = false;
        App.Current.RunFrames(2);
        Assert.False(IsSeen);
        GameSettings.PlayerTab = true;
    }

    static IEnumerator<Wait> Leave()
    {
        yield return Wait.Seconds(0.5f);
        var player = Game.World.PlayerCharacter!;
        player.Position -= Camera.Main!.SceneObject.Right * 30;
    }
}

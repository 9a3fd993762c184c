/*
 * Plays a video over the camp and skips it with a click. Begin starts the video shortly after
 * Build, and Check compares the state during it with the state after the click.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A video takes the place of the level, until it ends or is skipped.</summary>
public sealed class MovieScene() : CampView(20, interfaceToo: true)
{
    public override void Build()
    {
        base.Build();
        Game.World.StartRoutine(Begin());
    }

    public override void Check()
    {
        App.Current.RunFrames(40);
        var whoops = App.Current.Scene.Find("Whoops")!.Get<Canvas>()!;
        // While the video runs the HUD is in a wait state and the other canvas is switched off;
        // skipping has to undo both.
        Assert.Equal((true, false), (Game.World.HUD.HasWaitState, whoops.Enabled));
        Page.Play().Click(Page.Middle(App.Current.Scene.Find("Broadcast/Controls/Anywhere")!)).Run();
        App.Current.RunFrames(3);
        Assert.Equal((false, true), (Game.World.HUD.HasWaitState, whoops.Enabled));
    }

    static IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(0.1f);
        Game.World.HUD.ShowVideo("Broadcast", "", "", false, false);
    }
}

/*
 * Puts up a tutorial window over the camp and checks that it holds the game until its Close button
 * is clicked. The window comes from a routine 0.3 seconds in, so Check runs frames first.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A hint that a script puts up; the world waits until it is read.</summary>
public sealed class HintScene() : CampView(17, interfaceToo: true)
{
    public override int PictureFrames => 80;

    public override void Build()
    {
        base.Build();
        Game.World.mLevelName = "Camp";
        Cast.Enter("Woman", "Player", App.Current.Scene.Find("EnterPoint")!.Position).StartRoutine(Show());
    }

    public override void Check()
    {
        App.Current.RunFrames(PictureFrames);
        Assert.True(Game.World.HUD.HasWaitState);
        Page.Play().Click(Page.Middle(App.Current.Scene.Find("First_Fish/Plate/Buttons/Close")!)).Wait(10).Run();
        Assert.False(Game.World.HUD.HasModal);
    }

    static IEnumerator<Wait> Show()
    {
        yield return Wait.Seconds(0.3f);
        // Made without a parent, so Check finds it at the top of the scene under the template's
        // name.
        App.Current.Assets.Load<Template>("UI/Tutorial/First_Fish")!.Instantiate();
    }
}

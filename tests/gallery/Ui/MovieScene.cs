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
        Assert.True(Game.World.HUD.HasWaitState);
        Page.Play().Click(Page.Middle(App.Current.Scene.Find("Broadcast/Controls/Anywhere")!)).Run();
        App.Current.RunFrames(3);
        Assert.False(Game.World.HUD.HasWaitState);
    }

    static IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(0.1f);
        Game.World.HUD.ShowVideo("Broadcast", "", "", false, false);
    }
}

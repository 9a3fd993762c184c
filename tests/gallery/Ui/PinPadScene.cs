/*
 * Enters a code on four wheels and checks what comes back. Ask opens the pad after a short delay
 * with a callback that stores the code, and Check clicks the wheels, confirms, and looks at that
 * stored value.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Four wheels ask for a code, in front of a world that stands still and soft.</summary>
public sealed class PinPadScene() : CampView(17, interfaceToo: true)
{
    /// <summary>
    /// Holds a value other than the expected code until the callback has run.
    /// </summary>
    int entered = -2;

    public override void Build()
    {
        base.Build();
        Game.World.StartRoutine(Ask());
    }

    public override void Check()
    {
        App.Current.RunFrames(40);
        var pad = App.Current.Scene.Find("Game/HUD/Windows/PinPad")!;
        // From 0 the first wheel goes up to 1, the fourth down past 0 to 9 and then 8, and the
        // third up to 1. The second stays at 0, which makes 1018.
        foreach (var part in new[] { "Up1", "Down4", "Down4", "Up3" })
            Page.Play().Click(Page.Middle(pad.Find(part)!)).Run();
        Page.Play().Click(Page.Middle(pad.Find("Try")!)).Run();
        App.Current.RunFrames(5);
        Assert.Equal((1018, false, false), (entered, Game.World.HUD.HasModal, Game.World.HUD.IsBlurEnabled));
        Assert.NotEqual(Layers.Mask("UI"), Camera.Main!.LayerMask);
    }

    IEnumerator<Wait> Ask()
    {
        yield return Wait.Seconds(0.3f);
        Game.World.HUD.pinMenu.Show(x => entered = x);
    }
}

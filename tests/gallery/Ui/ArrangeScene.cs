/*
 * Tries the editor with which a player rearranges the HUD, using the clock as the example. Begin
 * opens the editor and clicks the clock, so that the buttons have something to act on. Check then
 * drags, enlarges and hides it, undoes that with Reset, and at last enters the editor from the
 * menu, where time and blur have to be handled too.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The instruments of play are moved, scaled and hidden, and stay so.</summary>
public sealed class ArrangeScene() : CampView(17, interfaceToo: true)
{
    static PlayerHUD Hud => Game.World.HUD;

    public override void Build()
    {
        base.Build();
        Game.World.mLevelName = "Camp";
        Cast.Enter("Woman", "Player", App.Current.Scene.Find("EnterPoint")!.Position);
        Game.World.StartRoutine(Begin());
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        var (editor, clock) = (Hud.UIConfigController!.SceneObject, Find("Clock"));
        Assert.True(editor.Active);
        // Kept to compare with after Reset, which has to undo the drag by (-300, -60).
        var start = Page.Middle(clock);
        Page.Play().Drag(start, start + new Vector2(-300, -60)).Run();
        Assert.Equal(start + new Vector2(-300, -60), Page.Middle(clock));
        Click("Larger");
        Assert.Equal(1.1f, clock.LocalScale.X, 0.001f);
        Click("Shown");
        Click("Done");
        Assert.Equal((false, false, true), (editor.Active, clock.Active, Hud.Enabled));

        Hud.UIConfigController.StartEdit();
        Click("Reset");
        Click("Done");
        Assert.Equal((true, start), (clock.Active, Page.Middle(clock)));
        Assert.Equal((false, 1f), (Hud.IsBlurEnabled, Time.Scale));

        // From the settings the menu has to go first.
        Hud.ShowMenu();
        App.Current.RunFrames(40);
        Hud.m_Menu.GetInChildren<EditUIStart>(inactiveToo: true)!.StartEdit();
        App.Current.RunFrames(40);
        // The menu's blur and stopped time last as long as the editor; Done ends both.
        Assert.Equal((true, false, true, 0f), (editor.Active, Hud.m_Menu.Active, Hud.IsBlurEnabled, Time.Scale));
        Click("Done");
        Assert.Equal((false, 1f, true), (Hud.IsBlurEnabled, Time.Scale, clock.ActiveInHierarchy));

        // Finds the button by name in the editor, then gives the screen two frames to follow; an
        // unknown name throws.
        static void Click(string button)
        {
            Page.Play().Click(Page.Middle(Hud.UIConfigController!.SceneObject.GetAllInChildren<Selectable>().First(x => x.Name == button).SceneObject)).Run();
            App.Current.RunFrames(2);
        }
    }

    static SceneObject Find(string instrument) => Hud.SceneObject.Find("Game/Instruments/" + instrument)!;

    static IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(0.5f);
        Game.World.ShowUIConfig();
        yield return Wait.RealSeconds(0.2f);
        Page.Play().Click(Page.Middle(Find("Clock")));
    }
}

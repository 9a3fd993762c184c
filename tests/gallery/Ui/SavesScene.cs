/*
 * Saves a game from the pause menu, then finds that save in the list for loading and deletes it.
 * Build starts Open on the player, and the first 100 frames of Check carry it to the page for
 * saving. The steps of Check form one chain: each needs the menu and the save that the step before
 * it left.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Gallery;

/// <summary>The menu of a paused game, open where one saves: free places first, then what was saved before.</summary>
public sealed class SavesScene() : CampView(17, interfaceToo: true)
{
    static SceneObject Menu => Game.World.HUD.m_Menu;

    public override void Build()
    {
        base.Build();
        Game.World.mLevelName = "Camp";
        var player = Cast.Enter("Woman", "Player", new Vector3(43, 0, 39));
        player.StartRoutine(Open());
    }

    public override void Check()
    {
        App.Current.RunFrames(100);
        Assert.Equal(40, Slots().Length);
        Click(Slots()[0].SceneObject.Find("Do")!);
        // Saving in the first place writes save 1, closes the menu and lets time run at full
        // speed.
        Assert.Equal((true, false, 1f), (SaveGameLogic.SaveExist(1), Menu.Active, Time.Scale));

        Page.Play().Tap(KeyCode.Escape).Wait(30).Run();
        Click(Menu.Find("Sheet/Buttons/Load")!);
        App.Current.RunFrames(20);
        // Free places are not listed for loading, so the one save just made stands alone.
        var slot = Assert.Single(Slots());
        Click(slot.SceneObject.Find("Content")!);
        Click(slot.SceneObject.Find("Trash/Button")!);
        // The trash button only asks; the save stays until the answer is yes.
        Assert.True(SaveGameLogic.SaveExist(1));
        Click(Game.World.HUD.m_MsgBox.SceneObject.Find("Window/Answers/Yes")!);
        Assert.Equal((false, 0), (SaveGameLogic.SaveExist(1), Slots().Length));
        Page.Play().Tap(KeyCode.Escape).Wait(30).Run();
        Assert.False(Menu.Active);
    }

    static SaveSlotHUD[] Slots() => [.. Menu.GetAllInChildren<SaveSlotHUD>()];

    static void Click(SceneObject shown)
    {
        Page.Play().Click(Page.Middle(shown)).Run();
        App.Current.RunFrames(20);
    }

    static IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.3f);
        Game.World.HUD.ShowMenu();
        Menu.Find("Sheet/Buttons/Save")!.Get<Button>()!.Click();
    }
}

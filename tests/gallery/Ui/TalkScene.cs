using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The cook of the camp is asked what is wrong with the soup.</summary>
public sealed class TalkScene() : CampView(17, interfaceToo: true)
{
    static DialogHUD Dialog => Game.World.HUD.Dialog;

    public override void Build()
    {
        base.Build();
        Game.World.mLevelName = "Camp";
        var player = Cast.Enter("Woman", "Player", new Vector3(39, 0, 41));
        player.StartRoutine(Talk(player));
    }

    public override void Check()
    {
        App.Current.RunFrames(100);
        Assert.Equal((true, 2), (Dialog.InDialog, Dialog.AnswersCount));
        // The number of an answer says it, and so does a click.
        Page.Play().Tap(KeyCode.Digit1).Wait(40).Run();
        Assert.Equal(3, Dialog.AnswersCount);
        Say(1);
        Assert.Equal(2, Dialog.AnswersCount);
        // The first answer is selected for whoever holds a gamepad.
        Page.Play().Tap(KeyCode.GamepadA).Wait(40).Run();
        Assert.Equal((Quest.Status.Active, "Ostap"), (Game.World.quest.GetStatus("tap"), Dialog.GetDialogName()));
        Page.Play().Tap(KeyCode.Space).Wait(40).Run();
        Assert.Equal((false, false), (Dialog.InDialog, Game.World.HUD.HasModal));
    }

    static void Say(int answer)
    {
        Page.Play().Click(Page.Middle(Dialog.SceneObject.Find(DialogHUD.GetAnswerItemPath(answer + 1))!)).Run();
        App.Current.RunFrames(40);
    }

    static IEnumerator<Wait> Talk(CharacterComponent player)
    {
        yield return Wait.Seconds(0.3f);
        player.DoDialog(App.Current.Scene.Find("Cook")!, null);
        yield return Wait.Seconds(0.8f);
        Dialog.Choose(0);
    }
}

/*
 * Plays the generator's script as preparation, then checks that the lamps are active and that
 * talking to the sitter opens a dialog and leaves the quest count_choice active.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Under the dam, with the generator running: somebody sits among the dials and counts.</summary>
public sealed class DamScene() : VisitScene(11, new(29, 0, 35), level: "Dam")
{
    public override void Check()
    {
        Arrive();
        Assert.True(App.Current.Scene.Find("Lamps")!.Active);
        var sitter = App.Current.Scene.Find("Twelfth")!;
        Player.DoDialog(sitter, null);
        Assert.True(App.Current.RunUntil(() => Game.World.HUD.Dialog.mInDialog, 5));
        // The quest is read once, so it has to be active by the time the dialog opens.
        Assert.Equal(Quest.Status.Active, Game.World.quest.GetStatus("count_choice"));
    }

    protected override void Prepare()
    {
        Game.World.notebook.AddNote("dam_light");
        Game.World.PlayScript("Entities/Behavior/Dam_Power", App.Current.Scene.Find("Generator"), false);
    }
}

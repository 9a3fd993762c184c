/*
 * Adds the notes of one ending and hands the HUD a wait state that shows the film, then checks
 * that the Whoops canvas is off meanwhile and that the main menu follows with a single player HUD.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The film with which the story ends, for somebody who let the lake come home.</summary>
public sealed class EndingScene() : VisitScene(11, new(29, 0, 35), level: "Dam")
{
    public override int PictureFrames => 420;

    public override void Check()
    {
        Arrive();
        App.Current.RunFrames(30);
        Assert.False(App.Current.Scene.Find("Whoops")!.Get<Canvas>()!.Enabled, "what people say lies over the film");
        // A missing world ends the wait as well as one in main menu mode.
        Assert.True(App.Current.RunUntil(() => Game.World is { IsMainMenuMode: true } or null, 40), "the main menu does not follow");
        App.Current.RunFrames(5);
        Assert.Single(App.Current.Scene.FindAll<PlayerHUD>());
    }

    protected override void Prepare()
    {
        foreach (var note in (string[])["end_tide", "horn_silent", "end_seen"])
            Game.World.notebook.AddNote(note);
        Game.World.HUD.SetWaitState(new ShowVideoScenarioNode.ShowVideoScenarioWaitState(App.Current.Assets.Load<Template>("UI/Movie/Ending")!));
    }
}

/*
 * Fills the game's message log and checks it both shut, as a single line, and open, as a list. The
 * Talk routine writes all the messages at once and opens the log itself after a while, for the
 * picture. Check gets there by clicking the arrow.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The list of messages, opened by a click on its arrow.</summary>
public sealed class LogScene() : CampView(18, interfaceToo: true)
{
    static readonly string[] Said =
    [
        "Battle begins.", "Raider misses Tomas.", "Tomas hits: [b]11[/b] damage.", "Yun is hit for 9.", "Yun uses a bandage: +6.",
        "You take: Hunting rifle.", "The door is locked, and whoever locked it has taken the handle off as well.", "Quiet again. Experience: 40.",
    ];

    static GameLog Log => Game.World.HUD.Log;

    public override void Build()
    {
        base.Build();
        Game.World.StartRoutine(Talk());
    }

    public override void Check()
    {
        App.Current.RunFrames(20);
        // All eight messages are in by now, yet the shut log still shows the first, with a bullet
        // in front.
        Assert.Equal("• Battle begins.", Line());
        var arrow = App.Current.Scene.Find("Game/HUD/Game/Log/Switch")!;
        Page.Play().Click(Page.Middle(arrow)).Run();
        App.Current.RunFrames(30);
        var view = Log.SceneObject.GetInChildren<ScrollView>()!;
        // The match is exact, so any other message written to the log in this scene would break
        // it.
        Assert.Equal(Said.Length, view.Content!.SceneObject.Children.Count);
        Assert.Equal(1, Log.SceneObject.Find("Sheet")!.Get<UiGroup>()!.Alpha);
        Assert.False(Log.SceneObject.Find("Line")!.Active);
    }

    string Line() => Log.SceneObject.GetInChildren<Label>()!.Text;

    IEnumerator<Wait> Talk()
    {
        // The log is shut and empty at first.
        yield return Wait.Seconds(0.1f);
        foreach (var text in Said)
            Game.World.Log(text, false);
        yield return Wait.RealSeconds(2);
        // This sets the state and does not flip it, so a log already opened by the arrow stays
        // open.
        Log.SetExpanded(true);
    }
}

using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

/// <summary>Who dies takes along the quests that only they could end, and the journal says so.</summary>
public sealed class LossTests : IDisposable
{
    readonly App app;

    public LossTests()
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
        Game.World.NextLevel("Camp", "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => Game.World.LevelName == "Camp" && !Game.World.IsLevelLoading, 5));
        app.RunFrames(10);
    }

    static Quest Quests => Game.World.quest;

    public void Dispose() => app.Dispose();

    [Fact]
    public void No_quest_waits_for_the_dead()
    {
        (string Who, string Quest, string Then)[] losses =
        [
            ("Cook", "tap", "tap_lost"), ("Cook", "bowl", "bowl_lost"), ("Wanderer", "horn", "horn_lost"), ("Wanderer", "boat", "boat_lost"),
            ("Guard", "tokens", "tokens_lost"), ("Scout", "sums", "sums_lost"), ("Mask", "count", "count_way"),
        ];
        foreach (var (_, quest, _) in losses)
            Quests.StartQuest(quest);
        foreach (var name in losses.Select(x => x.Who).Distinct())
            app.Scene.Find(name)!.Get<CharacterComponent>()!.Kill(CharacterComponent.KillMode.SetAsDead);
        app.RunUntil(() => losses.All(x => Quests.GetStatus(x.Quest) == Quest.Status.Absent), 40);
        Assert.All(losses, x => Assert.Equal((Quest.Status.Absent, x.Then == "count_way" ? Quest.Status.Active : Quest.Status.Done), (Quests.GetStatus(x.Quest), Quests.GetStatus(x.Then))));
    }
}

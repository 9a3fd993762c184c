using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Content.Tests;

/// <summary>Wherever people live, nobody goes on stirring while the player steals or fights.</summary>
public sealed class NeighbourTests
{
    [Theory]
    [InlineData("Camp", "Wanderer")]
    [InlineData("Landing", "Lantern")]
    [InlineData("ShoreHouse", "Rosa")]
    [InlineData("LastWater", "Runa")]
    [InlineData("Dam", "Bruno")]
    public void People_mind_thieves_and_fights(string level, string robbed)
    {
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
        var world = Game.World;
        world.worldTime.SetStartWorldTime(WorldTime.ToTime(12, WorldTime.TimeMode.Hour));
        world.NextLevel(level, "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => world.LevelName == level && !world.IsLevelLoading, 10));
        app.RunFrames(30);
        world.HUD.TutorialOverlay.Hide();
        var (player, victim) = (world.PlayerCharacter!, app.Scene.Find(robbed)!.Get<CharacterComponent>()!);
        player.Teleport(victim.Position, true, false);
        app.RunFrames(30);
        Assert.False(player.TrySteal(victim.Character.fraction), "nobody sees the thief");
        var others = app.Scene.FindAll<CharacterComponent>().Where(x => x != victim && !x.IsPlayer && x.IsHuman && x.IsInDistance(player.Position, 14 * 14)).ToList();
        Assert.All(others, x => Assert.True(x.IsStartled || x.Name == "Twelfth", $"{x.Name} doesn't care"));

        app.RunFrames(60 * 12);
        Assert.DoesNotContain(others, x => x.IsStartled);
        world.battle.ToBattle(victim, true);
        world.battle.ToBattle(player, true);
        app.RunFrames(3);
        Assert.All(others.Where(x => !x.InBattle), x => Assert.True(x.IsStartled || x.Name == "Twelfth", $"{x.Name} hears nothing"));
    }
}

/*
 * Checks the way out of the camp in three stages: the rim holds the player during a fight, still
 * holds right after it, and leads to the world map once the player comes to it anew.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A sign names where the road leads, and the rim of the place leads out too, but not out of a fight.</summary>
public sealed class WayOutScene() : VisitScene(16, new Vector3(63, 0, 35))
{
    static readonly Vector3 Rim = new(79, 0, 45);

    public override void Check()
    {
        Arrive();
        Assert.Contains(App.Current.Scene.FindAll<Label>(), x => x.Text == Localization.Localize("location.worldmap"));
        var stray = Cast.Enter("Stray", "Stray", new Vector3(71, 0, 47));
        stray.Character.fraction = "strays";
        App.Current.RunFrames(2);
        // Both sides have to join, so that a battle is on when the player reaches the rim.
        Game.World.battle.ToBattle(Player, false);
        Game.World.battle.ToBattle(stray, false);
        Player.Teleport(Rim, true, false);
        App.Current.RunFrames(60);
        Assert.Equal("Camp", Game.World.LevelName);
        stray.Kill(CharacterComponent.KillMode.SetAsDead);
        Game.World.battle.EndBattle();
        App.Current.RunFrames(60);
        Assert.Equal("Camp", Game.World.LevelName);

        // Four units back, to x = 75, and then onto the rim again, since standing there when the
        // fight ended did not lead out.
        Player.Teleport(Rim - new Vector3(4, 0, 0), true, false);
        App.Current.RunFrames(5);
        Player.Teleport(Rim, true, false);
        Assert.True(App.Current.RunUntil(() => Game.World.IsOnWorldMap, 5), "whoever walks past the posts stands in nothing");
    }
}

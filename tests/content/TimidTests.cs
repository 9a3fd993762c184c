/*
 * Shoots at somebody who does not fight and follows what becomes of them: flight, a refuge that
 * outlasts saving and a day's absence, and a return to work after peace. Place and pose are
 * recorded before the shot and compared at each stage. Shoot starts the battle, PassTurn lets it
 * run out without further shots, and Wait gives people time to act. A second test makes no shot
 * and only spoils a relationship, to see somebody get up from a seat.
 */
using System.Numerics;
using Xunit;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>Most people never fight, but nobody goes on stirring soup with a bullet in them.</summary>
public sealed class TimidTests : WholeGame
{
    const int Slot = 7;

    [Theory]
    [InlineData("Camp", "Cook", true)]
    [InlineData("Beginning", "Osip", true)]
    [InlineData("Street", "Keeper", true)]
    [InlineData("LastWater", "Runa", true)]
    [InlineData("Dam", "Twelfth", false)]
    public void Who_never_fights_runs_from_a_shot_and_works_again_when_there_is_peace(string level, string name, bool runs)
    {
        World.NewGame(true);
        World.worldTime.SetStartWorldTime(WorldTime.ToTime(12, WorldTime.TimeMode.Hour));
        World.notebook.AddNote("newcomer");
        Go(level);
        var (post, pose) = (Person(name).Position, Pose(name));
        Shoot(Person(name));
        // PassTurn acts as well as answers: each check gives up the player's turn, until no battle
        // is left.
        Assert.True(app.RunUntil(() => SkipLesson() && !PassTurn(), 20), "the fight goes on");
        Wait(5);
        var refuge = Person(name).Position;
        // With runs false the person must do the opposite: stay within 5 units and keep the pose.
        Assert.Equal(runs, Vector3.Distance(post, refuge) > 5);
        Assert.Equal(runs, Pose(name) != pose);

        Assert.True(SaveGameLogic.SaveGame(World, Slot, false));
        Assert.True(LoadGameLogic.LoadGame(World, Slot));
        // The level has the same name before and after loading, so the start of the loading is
        // awaited before the arrival.
        Assert.True(app.RunUntil(() => World.IsLevelLoading, 5));
        Arrive(level);
        Go("Landing");
        // The day passes on another level, so the refuge has to survive leaving and returning as
        // well as the save.
        World.worldTime.ScrollTime(WorldTime.ToTime(24, WorldTime.TimeMode.Hour));
        Go(level);
        Wait(5);
        Assert.Equal(runs, Pose(name) != pose);
        Assert.InRange(Vector3.Distance(refuge, Person(name).Position), 0, 1);

        // Peace is made with the whole group and, in the next line, with the person shot at.
        World.relationship.Set(Person(name).Character.fraction, "player", 100);
        Person(name).Character.SetRelationship(100);
        Wait(15);
        Assert.Equal(pose, Pose(name));
        Assert.InRange(Vector3.Distance(post, Person(name).Position), 0, 1);
    }

    [Fact]
    public void Nobody_stays_standing_in_the_log_they_sat_on()
    {
        World.NewGame(true);
        World.worldTime.SetStartWorldTime(WorldTime.ToTime(12, WorldTime.TimeMode.Hour));
        Go("Camp");
        Wait(2);
        var seat = Person("Youth").Position;
        World.relationship.Set("player", "settlers", 0);
        Wait(4);
        // At least 1 unit away, so no longer in the log, and at most 3, so not in flight.
        Assert.InRange(Vector3.Distance(seat, Person("Youth").Position), 1, 3);
    }

    /// <summary>False once there is no fight.</summary>
    static bool PassTurn()
    {
        if (World.battle.IsPlayerOwnTurn.Value)
            World.Player!.SkipTurn(false);
        return World.battle.InBattle;
    }

    void Shoot(CharacterComponent victim)
    {
        var gun = (Weapon)Make("Weapon/HuntingRifle");
        gun.Ammo = new Ammo { Prototype = gun.Prototype!.Ammo.Get(), Count = 5 };
        (Player.Character.MainItem[0], Player.Character.MainItemIndex) = (gun, 0);
        Player.InvalidateWeapon(false, null);
        Player.Teleport(victim.Position - new Vector3(0, 0, 4), true, false);
        Wait(1);
        World.Player!.Attack(victim, CharacterComponent.Aim.Torso);
        Assert.True(World.battle.InBattle);
        // The shot is over when the player has neither a target nor an animation to wait for.
        Assert.True(app.RunUntil(() => SkipLesson() && !Player.HasAttackTarget && !Player.InWaitAnimation, 5), "the shot never ends");
        // The dead cannot run, so a kill would make the rest of the test worthless.
        Assert.False(victim.IsDead);
    }

    string Pose(string name) => Person(name).Animation!.CurrentState().Name;

    /// <summary>
    /// Counts 60 frames as a second, in steps of ten: Wait(5) runs 300 frames and skips lessons 30
    /// times.
    /// </summary>
    void Wait(int seconds)
    {
        for (var i = 0; i < seconds * 6; i++)
        {
            app.RunFrames(10);
            SkipLesson();
        }
    }
}

/*
 * Plays through LastWater: eggs that hatch by day, the four ends of the quest about the nests, a
 * companion who joins and leaves, a saved game, a locker, fumes and the way out. The constructor
 * starts a new game, and each test then calls Come, which sets the hour and enters the level. Use
 * works a thing and answers its talk to the end, and Newts counts what has hatched.
 */
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>The last water of the basin: what hatches there, what becomes of it, and who comes along.</summary>
public sealed class LastWaterTests : WholeGame
{
    public LastWaterTests() => World.NewGame(true);

    CharacterComponent Havel => Person("Havel");

    [Fact]
    public void Eggs_hatch_by_day_when_somebody_comes_near_and_sleep_at_night()
    {
        // Night comes first, since nothing hatches then and the nest is still whole for the day.
        foreach (var (hour, hatched) in ((int, int)[])[(23, 0), (12, 1)])
        {
            Come(hour);
            Player.Teleport(Thing("Nest_3").Position + new System.Numerics.Vector3(-4, 0, 0), true, false);
            // Not asserted, because at night the wait has to run out.
            app.RunUntil(() => Newts > 0, 8);
            Assert.Equal(hatched, Newts);
        }
        Assert.True(app.RunUntil(() => World.battle.InBattle, 8), "nobody minds");
    }

    /// <summary>
    /// The end lost is reached in two ways: Runa dies, or the eggs are carried off and are no
    /// longer in the player's hands.
    /// </summary>
    [Theory]
    [InlineData("burnt")]
    [InlineData("moved")]
    [InlineData("left")]
    [InlineData("lost")]
    [InlineData("lost", true)]
    public void The_nests_end_as_it_was_chosen(string end, bool sold = false)
    {
        // At night the eggs sleep, so nobody hatches while the nests are handled.
        Come(23);
        Talk("Runa", "water.runa", "ask_who", "ask_nests", "accept", "leave");
        Assert.Equal(Quest.Status.Active, World.quest.GetStatus("nests"));
        switch (end)
        {
            case "burnt":
                Give("Matches");
                Use("Nest_1", "burn");
                // The first nest is burnt through its talk, the other two by damage alone, so both
                // ways have to count.
                foreach (var nest in (string[])["Nest_2", "Nest_3"])
                    Thing(nest).Get<InteractiveComponent>()!.ApplyDamage(50);
                break;
            case "moved":
                foreach (var nest in (string[])["Nest_1", "Nest_2", "Nest_3"])
                    Use(nest, "lift");
                // Once for each of the three nests that were lifted.
                for (var i = 0; i < 3; i++)
                    Use("Warm_Stones");
                break;
            // Without sold, this case is passed over and lost ends in the default below.
            case "lost" when sold:
                foreach (var nest in (string[])["Nest_1", "Nest_2", "Nest_3"])
                    Use(nest, "lift");
                Player.Character.Inventory.Clear();
                break;
            case "left":
                Use("Drain_Tap");
                // The first try without the wrench must leave no note, or the second would prove
                // nothing.
                Assert.False(World.notebook.HasNote("drain_tap"), "bare hands are enough");
                Give("Wrench");
                Use("Drain_Tap");
                Assert.True(Thing("Tap_Flow").ActiveInHierarchy);
                break;
            default:
                Person("Runa").Kill(CharacterComponent.KillMode.SetAsDead);
                break;
        }
        app.RunFrames(60);
        // In the other case Runa is dead and can't be talked to.
        if (end != "lost" || sold)
            Talk("Runa", "water.runa", "say_" + end, "leave");
        // The running quest disappears, and one named after its end, such as nests_burnt, is done
        // instead.
        Assert.True(app.RunUntil(() => World.quest.GetStatus("nests") == Quest.Status.Absent, 15));
        Assert.Equal(Quest.Status.Done, World.quest.GetStatus("nests_" + end));
    }

    [Fact]
    public void Havel_comes_along_into_the_dam_and_leaves_who_turns_on_the_wardens()
    {
        Come(12);
        Talk("Havel", "water.havel", "ask_who", "join", "joined_go");
        Assert.True(Havel.IsTeamMate);
        Go("Dam", "FromDrain");
        // The key is set once he has spoken, so it shows that his line came.
        Assert.True(app.RunUntil(() => Havel.Entity!.HasKey("SAID_DAM"), 10), "he has no line for the dam");
        // A standing of 0 with the wardens drives him away; it has to be raised again before he
        // accepts an apology.
        World.relationship.Set("player", "wardens", 0);
        Assert.True(app.RunUntil(() => !Havel.IsTeamMate, 10), "he forgives too much");
        World.relationship.Set("player", "wardens", 100);
        Talk("Havel", "water.havel", "sorry", "joined_go");
        Assert.True(Havel.IsTeamMate);
    }

    [Fact]
    public void Loading_a_game_beside_a_nest_hatches_nobody_new()
    {
        const int slot = 1;
        Come(12);
        Player.Teleport(Thing("Nest_3").Position + new System.Numerics.Vector3(-4, 0, 0), true, false);
        Assert.True(app.RunUntil(() => Newts > 0, 8));
        Assert.True(app.RunUntil(() => SaveGameLogic.SaveGame(World, slot, false), 5));
        Assert.True(LoadGameLogic.LoadGame(World, slot));
        // Lets the loading begin, so that the wait below isn't met by the state from before.
        app.RunFrames(5);
        Assert.True(app.RunUntil(() => !World.IsLevelLoading && World.PlayerCharacter is { IsInited: true }, 20));
        // Time enough beside the nest for a second hatching to show; the count must stay at 1.
        app.RunFrames(120);
        Assert.Equal(1, Newts);
    }

    [Fact]
    public void The_key_from_the_boat_opens_what_Havel_offers_and_he_calls_nobody_a_thief()
    {
        Come(12);
        var locker = Thing("Diver_Locker").Get<ChestComponent>()!;
        Player.Teleport(locker.Position + new System.Numerics.Vector3(-2, 0, 0), true, false);
        // The key must be in the hand, not just in the bag, when the locker is used.
        Player.Character.MainItem[Player.Character.MainItemIndex] = Make("Item/Diver_Key");
        locker.Use(Player);
        Assert.True(app.RunUntil(() => Hud.Barter.IsActive, 8), "the key doesn't turn");
        Assert.Null(Player.CanSteal(locker.chest!.fraction));
    }

    [Fact]
    public void Whoever_lingers_in_the_fumes_at_half_health_lives()
    {
        Come(12);
        Player.Character.ReceivedDamage.Set(Player.Character.Stats.HitPoints / 2);
        Player.Teleport(new(45, 0, 41), true, false);
        Idle(5);
        Assert.True(Player.Character.Toxic!.Active, "the air is too good");
        Go("Dam", "FromDrain");
        for (var hour = 0; hour < 4; hour++)
        {
            // The extra minute makes sure that a full hour is passed in each round.
            World.worldTime.ScrollTime(WorldTime.HourInMs + WorldTime.MinuteInMs);
            Idle(1);
            Assert.False(Player.IsDead, $"dead after hour {hour + 1}");
        }
    }

    [Fact]
    public void The_rim_leads_to_the_road_even_where_the_drain_is_nearer()
    {
        Come(12);
        // Stands near the rim first and lets some frames pass, so that the second step is a move
        // onto it from within the level.
        Player.Teleport(new(49, 0, 5), true, false);
        app.RunFrames(5);
        Player.Teleport(new(49, 0, 1), true, false);
        // Any other level ends the wait, so that the next line can name the wrong one.
        Assert.True(app.RunUntil(() => World.LevelName != "LastWater", 5));
        Assert.True(World.IsOnWorldMap, $"and not to {World.LevelName}");
    }

    /// <summary>Reads no lesson.</summary>
    void Idle(int seconds)
    {
        // Six rounds of ten frames for each second, 300 frames for 5. Lessons are hidden after
        // each round, before they can hold up the game for long.
        for (var i = 0; i < seconds * 6; i++)
        {
            app.RunFrames(10);
            Hud.TutorialOverlay.Hide();
        }
    }

    static int Newts => World.GetAllCharacters().Count(x => x.Character.Prototype!.Name == "Newt");

    static void Give(string thing) =>
        Player.Character.Inventory.Add(Make("Item/" + thing), false);

    SceneObject Thing(string name) => GameUtils.FindHierarchicalObject(name) is { } found ? found : throw new InvalidOperationException($"There is no '{name}'.");

    void Come(int hour)
    {
        // The hour is set before entering, so the level starts at that time of day.
        World.worldTime.SetStartWorldTime(WorldTime.ToTime(hour, WorldTime.TimeMode.Hour));
        Go("LastWater", "EnterPoint");
    }

    void Use(string thing, params string[] answers)
    {
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        Thing(thing).Get<InteractiveComponent>()!.OnInfo();
        app.RunFrames(10);
        // Without answers, as for Warm_Stones, only the end of the talk is awaited.
        Say("water.nest", answers);
        Assert.True(app.RunUntil(() => !Dialog.InDialog, 5), "the talk has no end");
    }
}

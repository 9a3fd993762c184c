/*
 * Checks what orders given through PlayerControl lead to, from using an item on somebody to
 * striking, reloading, aiming and stealing. xUnit builds a new instance for each case, so the
 * constructor sets up the prototypes and the player afresh. A test places people with Stand, fills
 * the player's hand, calls the control, and then reads action points, paths, the battle queue or,
 * through Told, the last log line.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>What the player orders, and what comes of it.</summary>
public sealed class OrderTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Pathfinder grid = TestWorld.Level(12, walkable: true);
    /// <summary>
    /// Game.World.Player is the control that takes the orders; world.Player, used further down, is
    /// the character component that carries them out.
    /// </summary>
    readonly PlayerControl control;
    readonly Character player;
    readonly CharacterComponent other;

    public OrderTests()
    {
        // Body names the knife before the knife is registered, which works because Body is not
        // loaded until all the prototypes are in place.
        world.Proto("Creature", "Body", "CreatureProto", "\"unarmed1\": [\"Entities/Weapon/Knife\"]");
        world.Proto("Weapon", "Knife", "WeaponProto", "\"weaponType\": \"MeleeWeapon\", \"single\": { \"aP\": 3, \"range\": 1, \"shots\": 1 }");
        world.Proto("Weapon", "Gun", "WeaponProto", "\"ammo\": \"Entities/Ammo/Slug\", \"ammoCapacity\": 4, \"single\": { \"aP\": 4, \"range\": 9, \"shots\": 1 }, \"reload\": { \"aP\": 2 }");
        world.Proto("Ammo", "Slug", "AmmoProto", "");
        world.Proto("Consumable", "Salve", "ConsumableProto", "\"useAP\": 4, \"useDistance\": 1");
        control = Game.World.Player!;
        player = world.Player.Character;
        player.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Body", ResourceManager.EXT_ASSET);
        other = TestWorld.Character("Other");
        other.Character.creatureProto = player.creatureProto;
        world.Test.App.RunFrames(1);
        Stand(world.Player, 1, 1);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The salve needs 4 points and a neighbouring cell. With 3 points, or from five cells away,
    /// the order is refused and the points stay. With walk set, distance is no refusal: a path is
    /// made, without a message or payment.
    /// </summary>
    [Theory]
    [InlineData(1, 2, 4, false, "notification.battle.use", 2)]
    [InlineData(1, 2, 3, false, "notification.battle.out.ap", 3)]
    [InlineData(6, 1, 9, false, "notification.battle.target.far", 9)]
    [InlineData(6, 1, 9, true, "", 9)]
    public void Others_are_given_what_the_hand_holds(int x, int y, int points, bool walk, string told, int left)
    {
        other.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Stand(other, x, y);
        player.MainItem[0] = world.Make<Consumable>("Consumable", "Salve");
        player.AP = points;
        control.ProcessTarget(other, walk);
        Assert.Equal((told, left), (Told(), player.AP));
        Assert.Equal(walk, world.Player.HasPath);
    }

    /// <summary>
    /// The second order brings both into the battle, takes the knife's 3 points, sets the
    /// relationship to 0 and clears the marker.
    /// </summary>
    [Fact]
    public void A_first_order_marks_and_the_second_strikes()
    {
        Stand(other, 2, 1);
        player.MainItem[0] = world.Make<Weapon>("Weapon", "Knife");
        control.ProcessTarget(other, false);
        Assert.Equal((false, grid.FindNodeByCell(2, 1)), (Game.World.battle.InBattle, Game.World.HUD.cellMarker.GetHighlightedNode));
        var points = player.AP;
        control.ProcessTarget(other, false);
        Assert.Equal((true, true, points - 3), (Game.World.battle.InBattleQueue(world.Player), Game.World.battle.InBattleQueue(other), player.AP));
        Assert.Equal((0, null), (other.Character.GetRelationshipToPlayer, Game.World.HUD.cellMarker.GetHighlightedNode));
        Assert.Contains("Other", player.battleTargets);
    }

    /// <summary>
    /// Without slugs the order ends in a message. With 6 of them it fills the gun to its capacity
    /// of 4, leaves 5 - 2 = 3 points and falls back to Single without a shot, so no battle starts.
    /// </summary>
    [Fact]
    public void An_order_to_shoot_with_an_empty_gun_loads_it()
    {
        Stand(other, 3, 1);
        var gun = world.Make<Weapon>("Weapon", "Gun");
        gun.Ammo.Count = 0;
        player.MainItem[0] = gun;
        player.shotMode = ShotMode.Reload;
        player.AP = 5;
        control.ProcessTarget(other, false);
        Assert.Equal("notification.battle.no.ammo", Told());
        player.shotMode = ShotMode.Reload;
        player.Inventory.Add(world.Make<Ammo>("Ammo", "Slug", 6), false);
        control.ProcessTarget(other, false);
        Assert.Equal((4, 3, ShotMode.Single, false), (gun.Ammo.Count, player.AP, player.shotMode, Game.World.battle.InBattle));
    }

    /// <summary>
    /// A chance needs a target in range and a weapon that can fire. From cell 1 the knife reaches
    /// cell 2 but not 5; the gun would reach 5 but is empty. The nameless row leaves the hand empty
    /// and still gets a percentage, from the knife that Body lists under unarmed1.
    /// </summary>
    [Theory]
    [InlineData("Knife", 2, true)]
    [InlineData("Knife", 5, false)]
    [InlineData("Gun", 5, false)]
    [InlineData("", 2, true)]
    public void The_chance_to_hit_is_told_where_there_is_one(string weapon, int x, bool known)
    {
        Stand(other, x, 1);
        player.MainItem[0] = weapon.Length == 0 ? null : world.Make<Weapon>("Weapon", weapon);
        player.Weapon!.Ammo.Count = 0;
        Assert.Equal(known, control.MakeStringCTH(other).Contains('%'));
        Assert.Equal(!known, control.MakeStringCTH(other).Contains("--"));
    }

    /// <summary>
    /// Scatter, with its dispersion, endangers a mate at (7, 2), beside the target at (7, 1), but
    /// not one at (1, 5). The knife endangers no neighbour of its target. The charge is judged by
    /// where it lands: (8, 2) lies in the blast, while (4, 1), on the line but three cells short,
    /// does not.
    /// </summary>
    [Theory]
    [InlineData("Scatter", 7, 2, true)]
    [InlineData("Scatter", 1, 5, false)]
    [InlineData("Knife", 2, 2, false)]
    [InlineData("Charge", 8, 2, true)]
    [InlineData("Charge", 4, 1, false)]
    public void A_friend_whom_the_shot_may_hit_is_named(string weapon, int x, int y, bool named)
    {
        world.Proto("Weapon", "Scatter", "WeaponProto", "\"ammo\": \"Entities/Ammo/Slug\", \"ammoCapacity\": 4, \"single\": { \"aP\": 4, \"range\": 9, \"shots\": 3, \"dispersion\": 2 }");
        world.Proto("Weapon", "Charge", "WeaponProto", "\"weaponType\": \"Throw\", \"damageType\": \"Explosion\", \"damageRadius\": 3, \"single\": { \"aP\": 4, \"range\": 9, \"shots\": 1, \"modeType\": \"Throw\" }");
        var mate = TestWorld.Character("Mate");
        mate.Character.creatureProto = player.creatureProto;
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        world.Test.App.RunFrames(1);
        Stand(mate, x, y);
        Stand(other, weapon == "Knife" ? 2 : 7, 1);
        var held = world.Make<Weapon>("Weapon", weapon);
        held.Ammo.Count = 4;
        player.MainItem[0] = held;
        // Until the battle has begun the answer is empty, even with a mate next to the target.
        Assert.Equal("", control.FriendAtRisk(other));
        Game.World.battle.ToBattle(world.Player, false);
        Game.World.battle.ToBattle(other, false);
        Assert.Equal(named, control.FriendAtRisk(other).Contains(weapon == "Charge" ? "aim.blast" : "aim.risk"));
    }

    /// <summary>
    /// The mode needs a weapon: the knife switches it on, a plain Item does not. The end of a
    /// battle switches it off and raises the second event, and ShowTargetHighlight answers true
    /// again.
    /// </summary>
    [Fact]
    public void Aiming_by_hand_marks_all_that_can_be_hit()
    {
        var told = "";
        control.OnManualTargetActivated += () => told += "on ";
        control.OnManualTargetDeactivated += () => told += "off ";
        player.MainItem[0] = world.Make<Weapon>("Weapon", "Knife");
        control.SwitchManualTarget();
        Assert.True(control.HasManualTarget);
        Assert.False(control.Selection.ShowTargetHighlight(other));
        control.OnEndBattle();
        Assert.Equal((false, "on off "), (control.HasManualTarget, told));
        Assert.True(control.Selection.ShowTargetHighlight(other));
        player.MainItem[0] = new Item();
        control.SwitchManualTarget();
        Assert.False(control.HasManualTarget);
    }

    /// <summary>
    /// Theft is a matter of luck, so the test repeats it until it succeeds. Stealing the same item
    /// again succeeds too, but writes no second notification.steal line.
    /// </summary>
    [Fact]
    public void A_thief_learns_from_each_thing_once()
    {
        var item = new Item();
        control.stealInteractive = other;
        player.GetProtoStats()!.SetPrimaryValue(Primary.Agility, 9);
        Stand(other, 8, 1);
        Assert.False(control.TrySteal(item, true));
        Assert.Empty(Game.World.HUD.Log.Lines);
        Stand(other, 2, 1);
        // Both loops share this count, so a theft that can't succeed ends the test after a
        // thousand failures instead of hanging it.
        var tries = 0;
        while (!control.TrySteal(item, true))
            Assert.InRange(++tries, 0, 1000);
        Assert.Equal("_stolen_", item.fraction);
        var lines = Game.World.HUD.Log.Lines.Count(x => x == "notification.steal");
        while (!control.TrySteal(item, true))
            Assert.InRange(++tries, 0, 1000);
        Assert.Equal((1, 1), (lines, Game.World.HUD.Log.Lines.Count(x => x == "notification.steal")));
    }

    [Fact]
    public void Whoever_waits_for_the_player_to_leave_hears_it_once()
    {
        var left = 0;
        control.onLevelOut += () => left++;
        control.LevelOut();
        control.LevelOut();
        Assert.Equal(1, left);
    }

    /// <summary>
    /// An empty log gives an empty string instead of an index error, which lets a case expect
    /// silence.
    /// </summary>
    static string Told() => Game.World.HUD.Log.Lines.Count == 0 ? "" : Game.World.HUD.Log.Lines[^1];

    /// <summary>
    /// The middle of a cell comes as a flat vector, so its Y becomes the world's Z. Cell() follows
    /// the move so that the character is counted on the new cell.
    /// </summary>
    static void Stand(CharacterComponent who, int x, int y)
    {
        var middle = Pathfinder.GetPostionByCell(x, y);
        who.Position = new Vector3(middle.X, 0, middle.Y);
        who.Cell();
    }
}

/*
 * Puts a guard on a small level with friends and foes and asks its AIControl for single decisions:
 * whom to attack, when to panic, heal, throw or flee, and whether a shot endangers a friend. Enter
 * makes these characters, giving them a faction, a place and a frame to settle in, and a relation
 * of 0 makes factions foes. Tactics are keys with text values on the character. The methods that
 * decide are called directly, so a test need not wait for the guard's turn.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What people decide who are nobody's to lead.</summary>
public sealed class MindTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Pathfinder grid = TestWorld.Level(20, walkable: true);
    readonly CharacterComponent guard;
    readonly AIControl mind;

    public MindTests()
    {
        world.Proto("Creature", "Body", "CreatureProto", "");
        world.Test.Write("Entities/Effect/Balm.asset", """{ "type": "EffectProto", "applyers": [{ "type": "Health", "value": [5, 5] }] }""");
        world.Proto("Consumable", "Salve", "ConsumableProto", "\"effects\": [\"Entities/Effect/Balm\"]");
        Game.World.relationship.Set("guards", "thieves", 0);
        guard = Enter("Guard", "guards", 10, 10);
        mind = (AIControl)guard.Controller!;
        // It would begin to fight by itself.
        guard.Character.AddKeyValue("__AI_BEHAVIOR", "1");
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// A mode that is no number gives the same target as 0. The friend on the next cell is passed
    /// over, and Far, although weakened, comes first only when it is named.
    /// </summary>
    [Theory]
    [InlineData("0", "", "Near")]
    [InlineData("1", "", "Near")]
    [InlineData("0", "Far", "Far")]
    [InlineData("nonsense", "", "Near")]
    public void The_nearest_enemy_comes_first_unless_another_was_named(string mode, string named, string expected)
    {
        Enter("Friend", "guards", 11, 10);
        Enter("Far", "thieves", 15, 10).Character.HP -= 10;
        Enter("Near", "thieves", 12, 10);
        guard.Character.AddKeyValue("__AI_TACTIC_ATTACK_MODE", mode);
        if (named.Length > 0)
            guard.SetAIBestTarget(named);
        Assert.Equal(expected, mind.GetBestTarget(30, false, false)?.Name);
    }

    [Fact]
    public void Animals_fight_only_whom_they_have_seen()
    {
        var thief = Enter("Thief", "thieves", 14, 10);
        guard.Character.fraction = "";
        guard.Character.SetRelationship(0);
        Game.World.relationship.Set(guard, thief, 0);
        thief.Character.SetFraction("player");
        // Blocks the whole column between the guard at 10 and the thief at 14; opening cell 12, 10
        // then clears the line between them.
        for (var y = 0; y < 20; y++)
            grid.FindNodeByCell(12, y)!.walkable = false;
        Assert.Null(mind.GetBestTarget(30, false, false));
        grid.FindNodeByCell(12, 10)!.walkable = true;
        Assert.Equal(thief, mind.GetBestTarget(30, false, false));
        grid.FindNodeByCell(12, 10)!.walkable = false;
        Assert.Equal(thief, mind.GetBestTarget(30, false, false));
    }

    [Fact]
    public void Nobody_is_seen_who_has_no_place_in_the_level_yet()
    {
        var thief = Enter("Thief", "thieves", 12, 10);
        thief.ReSpawn();
        // ReSpawn takes the place away, and the next frame gives it back.
        Assert.Null(mind.GetBestTarget(30, false, false));
        world.Test.App.RunFrames(1);
        Assert.Equal(thief, mind.GetBestTarget(30, false, false));
    }

    /// <summary>
    /// Mode 3 turns to panic somewhere between 26 and 24 percent, mode 2 panics already at 74, and
    /// mode 0 not even at 1.
    /// </summary>
    [Theory]
    [InlineData("3", 24, true)]
    [InlineData("3", 26, false)]
    [InlineData("2", 74, true)]
    [InlineData("0", 1, false)]
    public void Wounds_frighten_as_the_tactic_says(string mode, int percent, bool afraid)
    {
        guard.Character.AddKeyValue("__AI_TACTIC_RETREAT_MODE", mode);
        Hurt(percent);
        Assert.Equal(afraid, guard.HasPanic);
    }

    /// <summary>
    /// One call uses at most one Salve, for 2 of the 5 action points. Mode 0 draws the line between
    /// 45 and 60 percent, mode 1 lower and mode 2 higher, while mode 3 uses nothing even at 10.
    /// </summary>
    [Theory]
    [InlineData("0", 45, true)]
    [InlineData("0", 60, false)]
    [InlineData("1", 45, false)]
    [InlineData("2", 60, true)]
    [InlineData("3", 10, false)]
    public void Medicine_is_used_when_it_is_bad_enough(string mode, int percent, bool used)
    {
        guard.Character.Inventory.Add(world.Make<Consumable>("Consumable", "Salve", 2), false);
        guard.Character.AddKeyValue("__AI_TACTIC_HEAL_MODE", mode);
        guard.Character.AP = 5;
        Hurt(percent);
        mind.CheckHeal();
        Assert.Equal((used ? 1 : 2, used ? 3 : 5), (guard.Character.Inventory.GetItems()[0].Count, guard.Character.AP));
    }

    /// <summary>
    /// At column 15 the foes are five cells off and the radius of 4 does not reach the guard; at 13
    /// they are three cells off and it would. The two friends stand at column 16, right beside the
    /// foes.
    /// </summary>
    [Theory]
    [InlineData(15, 0, true)]
    [InlineData(15, 2, false)]
    [InlineData(13, 0, false)]
    public void Nobody_throws_a_charge_among_its_own_friends_or_before_its_feet(int where, int friends, bool thrown)
    {
        world.Proto("Weapon", "Charge", "WeaponProto", """ "weaponType": "Throw", "damageType": "Explosion", "damageMin": 20, "damageMax": 30, "damageRadius": 4, "single": { "ap": 2, "range": 12, "shots": 1, "modeType": "Throw" }, "modifiers": [{ "type": "Throwing", "value": 200 }] """);
        guard.Character.MainItem[1] = world.Make<Weapon>("Weapon", "Charge");
        // The weapon was put into its slot directly, so its bonus to throwing is brought in by
        // this call.
        guard.Character.UpdateModifiers();
        guard.Character.AP = 9;
        Enter("First", "thieves", where, 10);
        Enter("Second", "thieves", where, 11);
        for (var i = 0; i < friends; i++)
            Enter("Friend" + i, "guards", 16, 10 + i);
        mind.CheckGrenade();
        // The charge lies in slot 1, so the index tells whether it was taken in hand; 0 means it
        // was left alone.
        Assert.Equal(thrown ? 1 : 0, guard.Character.MainItemIndex);
    }

    /// <summary>The point behind them lies outside the level, in a rock, or in the open.</summary>
    [Theory]
    [InlineData(2, 10, 6, 10, true)]
    [InlineData(10, 10, 13, 10, true)]
    [InlineData(10, 3, 10, 8, true)]
    [InlineData(0, 0, 4, 4, false)]
    [InlineData(19, 19, 15, 15, false)]
    public void Nobody_flees_towards_the_foe_and_who_is_cornered_stays_on_guard(int x, int y, int foeX, int foeY, bool goes)
    {
        for (var column = 6; column < 9; column++)
            for (var row = 8; row < 13; row++)
                grid.FindNodeByCell(column, row)!.walkable = false;
        var coward = Enter("Coward", "guards", x, y);
        var foe = Enter("Thief", "thieves", foeX, foeY);
        Game.World.battle.ToBattle(coward, false);
        Game.World.battle.ToBattle(foe, false);
        coward.Character.AP = 6;
        ((AIControl)coward.Controller!).ProcessPanic(foe);
        // Who runs has saved nothing, who is cornered keeps all 6 points. The cornered stand at 0,
        // 0 or 19, 19, where any first step leads nearer to the foe: from 0, 0 towards 4, 4 even a
        // step along the edge does.
        Assert.Equal((goes, goes ? 0 : 6), (coward.Path.Count > 0, coward.Character.SaveAP));
        if (goes)
            Assert.True(Vector3.Distance(coward.Path[^1].GetPosition(), foe.Position) > Vector3.Distance(coward.Position, foe.Position));
        // The turn may be given up once more while something still plays.
        coward.Controller.SkipTurn(true);
        // The cornered one has already given up its turn, and doing so again must not wipe the
        // points it saved.
        Assert.True(coward.Character.SaveAP > 0);
        if (goes)
            return;
        // With the second such turn the fight is over for them, although everybody sees them.
        coward.Character.AP = 6;
        coward.Character.AddKeyValue("__AI_BEHAVIOR", "3");
        ((AIControl)coward.Controller).ProcessPanic(foe);
        foe.Character.AddKeyValue("__AI_BEHAVIOR", "0");
        for (var i = 0; i < 10; i++)
        {
            coward.Controller.Update();
            foe.Controller!.Update();
        }
        // The coward has left the queue, but the battle itself goes on without it.
        Assert.Equal((false, true), (Game.World.battle.InBattleQueue(coward), Game.World.battle.InBattle));
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(0, false)]
    public void Friends_of_the_player_mind_where_it_stands(int relation, bool minded)
    {
        world.Proto("Weapon", "Rifle", "WeaponProto", """ "weaponType": "Rifle", "single": { "ap": 3, "range": 20, "shots": 1 }, "modifiers": [{ "type": "BigGuns", "value": 30 }] """);
        guard.Character.MainItem[0] = world.Make<Weapon>("Weapon", "Rifle");
        guard.Character.UpdateModifiers();
        Game.World.relationship.Set("guards", "player", relation);
        var thief = Enter("Thief", "thieves", 14, 10);
        // With nobody in the line of fire the value is 0. The player steps into it only
        // afterwards, at column 12 between 10 and 14, so the later rise is due to the player.
        Assert.Equal(0, mind.GetFFCth(guard.Position, thief));
        world.Player.Character.fraction = "player";
        world.Player.Position = grid.FindNodeByCell(12, 10)!.GetPosition();
        world.Player.Cell();
        Assert.Equal(minded, mind.GetFFCth(guard.Position, thief) > mind.GetMaxFriedlyFire());
    }

    /// <summary>
    /// Multiplied before it is divided, since percent / 100 in whole numbers would be 0 for
    /// anything below 100.
    /// </summary>
    void Hurt(int percent) => guard.Character.HP = guard.Character.Stats.HitPoints * percent / 100;

    CharacterComponent Enter(string name, string fraction, int x, int y)
    {
        var character = TestWorld.Character(name);
        character.SceneObject.Layer = Layers.Find("Character");
        character.SceneObject.Add<CapsuleCollider>();
        character.Character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Body", ResourceManager.EXT_ASSET);
        character.Character.fraction = fraction;
        // Set before the frame below, in which the character could otherwise start a fight. After
        // that frame it has its controller and its place in the level, so callers can use it at
        // once; those who entered earlier live through the frame too.
        character.Character.AddKeyValue("__AI_BEHAVIOR", "1");
        character.Position = grid.FindNodeByCell(x, y)!.GetPosition();
        world.Test.App.RunFrames(1);
        return character;
    }
}

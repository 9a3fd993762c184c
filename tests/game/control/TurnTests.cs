/*
 * Plays turns of characters led by their own controllers, and checks when they strike, save
 * points, flee, or leave the battle. Some tests call OnTurnUpdate directly after setting the
 * points; others let the clock run through PassTurn, which hands the turn on and waits for the
 * player's next one. Enter, Foe and DigDitch lay out people and obstacles on the shared Pathfinder
 * grid, mostly with column 12 as the barrier. Further tests send keys, menu choices and gamepad
 * input to see what a battle allows the player. Errors gathered by the world fail a test when it
 * is disposed.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>How people who are nobody's to lead spend their turns, and when they have had enough.</summary>
public sealed class TurnTests : IDisposable
{
    readonly StockWorld world = new();

    static Battle Battle => Game.World.battle;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Fact]
    public void Points_saved_for_want_of_a_loaded_weapon_stay_saved()
    {
        var stray = world.Enter("Man", "Stray", new Vector3(17, 0, 5), "Revolver");
        var weapon = (Weapon)stray.Character.MainItem[0]!;
        // The gun is empty while six rounds lie in the inventory, so there is something to save
        // points for.
        weapon.Ammo.Count = 0;
        stray.Character.Inventory.Add(new Ammo { Prototype = weapon.Prototype!.Ammo.Get(), Count = 6 }, false);
        stray.Character.SetRelationship(0);
        stray.Character.AP = 1;
        stray.Controller!.OnTurnUpdate();
        // The one point moves from AP to SaveAP, and none is lost or spent.
        Assert.Equal((0, 1), (stray.Character.AP, stray.Character.SaveAP));
    }

    /// <summary>A plan that came to nothing leaves it there.</summary>
    [Theory]
    [InlineData(7, false)]
    [InlineData(15, true)]
    public void What_burns_is_thrown_from_afar_only(int x, bool thrown)
    {
        var stray = world.Enter("Man", "Stray", new Vector3(x, 0, 5), "FireBottle");
        // The bottle came into the first slot through Enter, so the second slot offers a blade to
        // change to.
        stray.Character.MainItem[1] = StockWorld.Make<Weapon>("Machete");
        stray.Character.SetRelationship(0);
        stray.Character.battleTargets.Add(world.Player.Name);
        Battle.ToBattle(world.Player, false);
        Battle.ToBattle(stray, false);
        stray.Character.AP = 8;
        // Choosing a weapon and a target may take several updates. The loop stops at the first
        // target, so that the weapon is read as it was chosen, and gives up after five.
        for (var step = 0; step < 5 && stray.Striker.Target is null; step++)
            stray.Controller!.OnTurnUpdate();
        // At x 7 the machete must be in hand and at x 15 the bottle; in both cases a target must
        // have been found.
        Assert.Equal((thrown ? "FireBottle" : "Machete", true), (stray.Character.WeaponProto!.Name, stray.Striker.Target is not null));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_not_for_fights_is_refused_before_the_first_step(bool fights)
    {
        var stray = world.Enter("Man", "Stray", new Vector3(15, 0, 5));
        stray.Character.SetRelationship(0);
        var lamp = StockWorld.Load<Template>("Entities/Interactive/Lamp").Instantiate(new Vector3(5, 0, 15), Quaternion.Identity).Get<InteractiveComponent>()!;
        lamp.LoadEntity("""{"class":"Interactive","proto":"Lamp"}""");
        var cigarette = StockWorld.Make<Consumable>("Ciggy");
        world.Player.Character.MainItem[0] = cigarette;
        if (fights)
        {
            Battle.ToBattle(world.Player, false);
            Battle.ToBattle(stray, false);
        }
        Input.GameInputActivityHelpers.HandleInteractiveMenuChoise(ContextMenuHUD.MenuType.Use, lamp);
        // No frame has run since the choice, so a path found here was set by the choice itself.
        Assert.Equal(!fights, world.Player.HasPath);
        Assert.Equal(!fights, world.Player.ApplyConsumableFromMainItemSlotToThis(world.Player));
        // A click that was to move the map would cost the whole turn.
        Assert.Equal(!fights, MapPictures.Walk(new Vector2(0.1f)));
    }

    [Fact]
    public void A_lamp_is_blown_out_and_lit_again_whatever_the_player_looks_at_on_the_way()
    {
        var lamp = StockWorld.Load<Template>("Entities/Interactive/Lamp").Instantiate(new Vector3(5, 0, 15), Quaternion.Identity).Get<InteractiveComponent>()!;
        lamp.LoadEntity("""{"class":"Interactive","proto":"Lamp"}""");
        world.Run(0.1);
        // The lamp starts alight: the first use must put it out and the second light it again.
        foreach (var burns in new[] { false, true })
        {
            Input.GameInputActivityHelpers.HandleInteractiveMenuChoise(ContextMenuHUD.MenuType.Use, lamp);
            // The default action changes while the player is still walking. It must neither alter
            // the use already ordered nor be overwritten when that use is done.
            Game.World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Info;
            world.Run(8);
            // A flame that is not found counts as out, just as an inactive one does.
            Assert.Equal((burns, ContextMenuHUD.MenuType.Info), (GameUtils.FindHierarchicalObject("Lamp_Flame") is var flame && flame != null && flame.Active, Game.World.Player.DefultMenuAction));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sentry_stays_in_the_battle_as_long_as_its_next_turn_can_bring_a_shot(bool stays)
    {
        var sentry = world.Enter("Man", "Sentry", new Vector3(13, 0, 5), "HuntingRifle");
        var weapon = (Weapon)sentry.Character.MainItem[0]!;
        weapon.Ammo = new Ammo { Prototype = weapon.Prototype!.Ammo.Get(), Count = 5 };
        sentry.Character.SetRelationship(0);
        Battle.ToBattle(world.Player, false);
        Battle.ToBattle(sentry, false);
        Battle.NextTurn();
        sentry.Character.battleTargets.Add(world.Player.Name);
        // Column 4 is opened or blocked over all twenty rows, and this alone decides between the
        // two cases.
        for (var y = 0; y < 20; y++)
            Pathfinder.Instance!.FindNodeByCell(4, y)!.walkable = stays;
        sentry.Character.AP = 1;
        // Ends only when the controller has used up the point, by whatever it chooses to do with
        // it.
        while (sentry.Character.AP > 0)
            sentry.Controller!.OnTurnUpdate();
        // All five rounds are left in both cases, so staying or leaving was decided without a
        // shot.
        Assert.Equal((5, stays), (weapon.Ammo.Count, Battle.InBattleQueue(sentry)));
    }

    [Fact]
    public void The_key_that_ends_the_turn_waits_while_a_ring_asks_where_to_strike()
    {
        Game.World.mLevelName = "Stock";
        Preferences.Set("Disable tutorial", 1);
        var stray = world.Enter("Man", "Stray", new Vector3(9, 0, 5));
        stray.Character.SetRelationship(0);
        Battle.ToBattle(world.Player, false);
        Battle.ToBattle(stray, false);
        world.Run(0.5);
        // Makes sure that the turn is the player's before the key is tried, or the first Press
        // would prove nothing.
        Assert.True(Battle.IsOwnTurn(world.Player));
        Game.World.HUD.ContextMenu.Show(new() { Mask = ContextMenuHUD.MenuType.Aim_Head | ContextMenuHUD.MenuType.Aim_Legs, DefaultSelect = ContextMenuHUD.MenuType.Stub }, _ => { }, new Vector2(300), 0, true);
        // Press tells whether the turn is still the player's: true while the ring is shown, false
        // once it is hidden and the same key has ended the turn.
        Assert.True(Press());
        Game.World.HUD.ContextMenu.Hide();
        Assert.False(Press());

        bool Press()
        {
            App.Current.Get<InputSource>().Play().Tap(KeyCode.Space).Run();
            return Battle.IsOwnTurn(world.Player);
        }
    }

    [Fact]
    public void A_gamepad_strikes_who_is_in_the_middle_of_the_view_when_the_turn_begins()
    {
        (Game.World.mLevelName, GameSettings.SnapCameraInBattle) = ("Stock", false);
        Game.World.TutorialController.Skip(world.Player);
        StockWorld.Load<Template>("Camera").Instantiate(world.Player.Position, Quaternion.Identity);
        Game.World.SetInputType(InputType.Xbox);
        var stray = world.Enter("Man", "Stray", new Vector3(7, 0, 5));
        stray.Character.SetRelationship(0);
        GlobalEvents.PerformEvent(new LevelLoaded("Stock", ""));
        Battle.ToBattle(world.Player, false);
        Battle.ToBattle(stray, false);
        try
        {
            world.Run(1.5);
            // With snapping switched off, the camera is put on the stray by hand before the turn
            // goes round, so that the stray is in the middle when the player's turn begins.
            Game.World.cameraControl!.SetTargetPoint(stray.Position);
            Battle.NextTurn();
            Assert.True(App.Current.RunUntil(() => Battle.IsOwnTurn(world.Player), 20));
            world.Run(1.5);
            // The button must already offer the attack before A is pressed; the drop in points
            // afterwards shows that the press carried it out.
            Assert.Equal(UseButton.TargetType.Attack, Game.World.HUD.InteractButton.Type);
            var points = world.Player.Character.AP;
            App.Current.Get<InputSource>().Play().Press(KeyCode.GamepadA).Wait(3).Release(KeyCode.GamepadA).Wait(5).Run();
            Assert.True(world.Player.Character.AP < points);
        }
        finally
        {
            // These settings are static and would otherwise reach into later tests, even when an
            // assertion above has failed.
            GameSettings.SnapCameraInBattle = true;
            InputManager.SetInputType(InputType.KeyMouse);
        }
    }

    /// <summary>
    /// Unlike in the other fights, no relationship is set to 0 here, so the wolf has no enemy in
    /// the queue and one round must end the battle.
    /// </summary>
    [Fact]
    public void A_wolf_with_nobody_left_to_fight_leaves()
    {
        var wolf = world.Enter("Wolf", "Wolf", new Vector3(15, 0, 5));
        Battle.ToBattle(world.Player, false);
        Battle.ToBattle(wolf, false);
        PassTurn();
        Assert.False(Battle.InBattle);
    }

    [Fact]
    public void Who_cannot_get_at_a_foe_that_does_not_fight_lets_it_be()
    {
        var (stray, other) = (Enter("raiders", 10), Enter("farmers", 14));
        // Passive is what sets this foe apart: it will not come over the ditch or strike by
        // itself.
        other.SetAIBehavior(CharacterProto.AIBehavior.Passive, false);
        Game.World.relationship.Set("raiders", "farmers", 0);
        DigDitch();
        world.Run(0.1);
        // Nobody was put into the battle by hand; the hostile relationship alone must have started
        // it within 0.1 seconds.
        Assert.True(Battle.InBattleQueue(stray));
        for (var round = 0; round < 6 && Battle.InBattle; round++)
            PassTurn();
        // Three more seconds show that the stray does not take up the same hopeless fight again.
        world.Run(3);
        Assert.False(Battle.InBattle);
        // Who comes nearer is an enemy again.
        Pathfinder.Instance!.FindNodeByCell(12, 10)!.walkable = true;
        other.Position = Pathfinder.Instance.FindNodeByCell(13, 10)!.GetPosition();
        other.Cell();
        world.Run(0.1);
        Assert.True(Battle.InBattleQueue(stray));
    }

    /// <summary>A ditch lies between them, and then who was let be comes nearer, strikes, or the ditch is filled.</summary>
    [Theory]
    [InlineData("nearer")]
    [InlineData("strikes")]
    [InlineData("filled")]
    public void Who_cannot_get_at_the_player_gives_up_until_that_changes(string how)
    {
        var grid = Pathfinder.Instance!;
        // The player stands at column 8 and the raider at 14 in the same row, with the ditch at 12
        // between them.
        world.Player.Teleport(grid.FindNodeByCell(8, 2)!.GetPosition(), true, false);
        var raider = Foe("Man", "Machete", 14);
        DigDitch();
        for (var round = 0; round < 12 && Battle.InBattle; round++)
            PassTurn();
        world.Run(3);
        Assert.False(Battle.InBattle);
        // Each case changes one thing only: the gap shrinks from six cells to four, the raider is
        // told of an attack, or one ditch cell three rows away becomes walkable.
        if (how == "nearer")
            world.Player.Teleport(grid.FindNodeByCell(10, 2)!.GetPosition(), true, false);
        else if (how == "strikes")
            raider.OnAttackTarget(world.Player);
        else
            grid.FindNodeByCell(12, 5)!.walkable = true;
        world.Run(1.5);
        Assert.True(Battle.InBattleQueue(raider));
    }

    /// <summary>The wall between them has a gap far off, or only a window. Whoever has a blade alone would rather hide from a gun, and the wrench is too heavy for a stray.</summary>
    [Theory]
    [InlineData("Man", "Machete", true)]
    [InlineData("Wolf", "", true)]
    [InlineData("Man", "HuntingRifle", false)]
    [InlineData("Man", "Wrench_Heavy", true)]
    public void Nobody_gets_out_of_a_fight_by_passing(string body, string weapon, bool hasGap)
    {
        var grid = Pathfinder.Instance!;
        world.Player.Character.MainItem[0] = StockWorld.Make<Weapon>("Shotgun");
        // The wall fills column 12. Its cell in row 15 is walkable only when there is a gap.
        for (var y = 0; y < 20; y++)
            grid.FindNodeByCell(12, y)!.walkable = hasGap && y == 15;
        // Row 15 can be seen through in either case, so without a gap it serves as the window,
        // through which only the rifle is tried.
        grid.FindNodeByCell(12, 15)!.visibility = true;
        var foe = Foe(body, weapon, 14);
        var attacks = 0;
        // Attacks by anyone else, the player included, are not counted.
        void Count(CharacterOnAttack attack) => attacks += attack.cc == foe ? 1 : 0;
        GlobalEvents.AddListener<CharacterOnAttack>(Count);
        try
        {
            // Stops at the first attack. If the battle ends before one, the count is still 0 and
            // the test fails, which is how slipping out of the fight is caught.
            for (var round = 0; round < 20 && attacks == 0 && Battle.InBattle; round++)
                PassTurn();
        }
        finally
        {
            // The listener is registered with a static class and would go on counting in later
            // tests.
            GlobalEvents.RemoveListener<CharacterOnAttack>(Count);
        }
        Assert.True(attacks > 0, $"stands at {foe._cell.X} {foe._cell.Y}");
    }

    [Fact]
    public void An_old_man_runs_from_whoever_was_caught_in_his_pocket()
    {
        var keeper = world.Enter("Elder", "Keeper", new Vector3(7, 0, 5));
        // The place is noted before the flight, since the distance run is measured from it.
        var (place, coin) = (keeper.Position, StockWorld.Make<Item>("Tokens"));
        Game.World.Player!.stealInteractive = keeper;
        // Steals until an attempt fails. That failure is the moment of being caught, and must have
        // started the battle by the next line.
        while (Game.World.Player.TrySteal(coin, false))
            continue;
        Assert.True(Battle.InBattle);
        world.Run(4);
        // The upper bound keeps the flight within reason, and the lower one shows that he did run.
        Assert.InRange(Distances.CellsTo(place, keeper.Position), 3, 20);
        Assert.False(Battle.InBattle, "runs on into the next fight");
    }

    [Fact]
    public void A_companion_that_cannot_get_at_a_foe_stays_in_the_fight()
    {
        var (mate, raider) = (Enter("party", 10), Enter("raiders", 14));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        // Must follow Enter, which sets the side's relationship with the player to 100.
        Game.World.relationship.Set("raiders", "player", 0);
        Game.World.relationship.Set("raiders", "party", 0);
        DigDitch();
        foreach (var fighter in new[] { world.Player, mate, raider })
            Battle.ToBattle(fighter, false);
        for (var round = 0; round < 5; round++)
            PassTurn();
        // A raider in the same position gives up within a few rounds; the TeamMate flag is what
        // must keep this one in.
        Assert.True(Battle.InBattleQueue(mate));
    }

    [Fact]
    public void A_companion_shoots_at_who_stands_in_the_open_when_the_nearest_foe_hides()
    {
        var grid = Pathfinder.Instance!;
        var mate = world.Enter("Man", "Stray", grid.FindNodeByCell(10, 10)!.GetPosition(), "HuntingRifle");
        var weapon = (Weapon)mate.Character.MainItem[0]!;
        weapon.Ammo = new Ammo { Prototype = weapon.Prototype!.Ammo.Get(), Count = 5 };
        mate.Character.SetFraction("party");
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        var (hidden, seen) = (Enter("raiders", 13), Enter("raiders", 14));
        // The mate is at 10,10. The hidden foe at 13,10 lies straight along the row, while this
        // one at 13,13 lies on the diagonal, which crosses column 12 at row 12.
        seen.Teleport(grid.FindNodeByCell(13, 13)!.GetPosition(), true, false);
        Game.World.relationship.Set("raiders", "player", 0);
        Game.World.relationship.Set("raiders", "party", 0);
        DigDitch();
        // Must come after DigDitch, which makes the whole column see-through. Now the line along
        // row 10 is blocked and the diagonal stays open.
        grid.FindNodeByCell(12, 10)!.visibility = false;
        mate.Character.battleTargets.UnionWith([hidden.Name, seen.Name]);
        foreach (var fighter in new[] { world.Player, mate, hidden, seen })
            Battle.ToBattle(fighter, false);
        mate.Character.AP = 5;
        for (var step = 0; step < 5 && mate.Striker.Target is null; step++)
            mate.Controller!.OnTurnUpdate();
        Assert.Same(seen, mate.Striker.Target);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_order_to_a_companion_that_was_begun_too_late_holds_nobody_up(bool attacks)
    {
        var (mate, raider) = (Enter("party", 10), Enter("raiders", 14));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Game.World.relationship.Set("raiders", "player", 0);
        DigDitch();
        foreach (var fighter in new[] { world.Player, mate, raider })
            Battle.ToBattle(fighter, false);
        // The order is opened just before the player's turn is handed on, so nobody answers it in
        // time.
        Game.World.HUD.SetWaitState(attacks ? new TeamMateBestTarget(mate) : new TeamMateCaputurePoint(mate));
        // PassTurn itself fails if the turn does not come round, so an order that blocks the
        // others is caught here already.
        PassTurn();
        Assert.False(Game.World.HUD.HasWaitState);
    }

    [Fact]
    public void An_order_to_a_companion_can_be_thought_better_of()
    {
        var hud = Game.World.HUD;
        hud.SetWaitState(new TeamMateCaputurePoint(Enter("party", 10)));
        App.Current.Get<InputSource>().Play().Tap(KeyCode.Escape).Run();
        // Escape must only drop the order; the same key press must not open the menu as well.
        Assert.Equal((false, false), (hud.HasWaitState, hud.m_Menu.Active));
    }

    /// <summary>One can see across it, but not get there.</summary>
    static void DigDitch()
    {
        // Needs a grid with a column 12 and at least twenty rows. Covering all twenty leaves no
        // way round.
        for (var y = 0; y < 20; y++)
            (Pathfinder.Instance!.FindNodeByCell(12, y)!.walkable, Pathfinder.Instance.FindNodeByCell(12, y)!.visibility) = (false, true);
    }

    /// <summary>In the player's row, and in a fight with it.</summary>
    CharacterComponent Foe(string body, string weapon, int x)
    {
        var foe = world.Enter(body, body == "Wolf" ? "Wolf" : "Stray", Pathfinder.Instance!.FindNodeByCell(x, 2)!.GetPosition(), weapon);
        // Five rounds go only into a weapon whose prototype has ammunition. Empty hands, or a
        // weapon without any, are left alone.
        if (foe.Character.MainItem[0] is Weapon { Prototype: var proto } held && proto!.Ammo.Get().Exists(out var ammo))
            held.Ammo = new Ammo { Prototype = ammo, Count = 5 };
        foe.Character.SetFraction("raiders");
        foe.Character.battleTargets.Add(world.Player.Name);
        Game.World.relationship.Set("raiders", "player", 0);
        // A lesson would stop the clock.
        Game.World.TutorialController.Skip(world.Player);
        // The player joins first, and callers rely on being able to pass the player's turn
        // straight away.
        Battle.ToBattle(world.Player, false);
        Battle.ToBattle(foe, false);
        return foe;
    }

    CharacterComponent Enter(string side, int x)
    {
        var made = world.Enter("Man", "Stray", Pathfinder.Instance!.FindNodeByCell(x, 10)!.GetPosition());
        made.Character.SetFraction(side);
        // Starts the side off friendly to the player, so a test that wants enemies has to set the
        // relationship to 0 after this call.
        Game.World.relationship.Set(side, "player", 100);
        return made;
    }

    /// <summary>The player does nothing, until it is asked again or the battle is over.</summary>
    void PassTurn()
    {
        Battle.NextTurn();
        // Allows 24 seconds of game time, 1200 steps of 0.02. The end of the battle stops the wait
        // too, since the player's turn may then never come.
        for (var i = 0; i < 1200 && Battle.InBattle && !Battle.IsOwnTurn(world.Player); i++)
            world.Run(0.02);
        Assert.True(!Battle.InBattle || Battle.IsOwnTurn(world.Player), "somebody's turn never ends");
    }
}

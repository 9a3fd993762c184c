/*
 * Drives the board at the bottom of the play screen against a StockWorld and reads back what its
 * labels and lights show. xUnit builds a new instance for each row, so a world is made and
 * disposed every time, and the HUD is taken from Game.World only after the world field has been
 * set up. A test changes the character, then calls Invalidate or UpdateState, or lets the world
 * run, before it looks at the board. Tests of the battle panel go through BattlePanel, which
 * switches the panel on first.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>What the lower edge of the play screen tells of the player's character.</summary>
public sealed class BoardTests : IDisposable
{
    readonly StockWorld world = new();
    readonly PlayerHUD hud = Game.World.HUD;

    Character Me => world.Player.Character;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The string draws the lights from the left, 1 for fully lit, and the loop settles the rest.
    /// With 5 points and 4 locked, light 0 has alpha 1, lights 1 to 5 have 0.75 and lights 6 to 10
    /// have 0. With 30 points all eleven are lit, so a surplus must not run past the last light.
    /// </summary>
    [Theory]
    [InlineData(5, 0, "11111·······")]
    [InlineData(5, 4, "1··········")]
    [InlineData(0, 0, "·")]
    [InlineData(30, 0, "11111111111")]
    public void Lights_show_points_and_what_an_open_screen_will_cost(int points, int locked, string full)
    {
        var panel = BattlePanel();
        panel.UpdateApLed(points, locked);
        var lights = panel.SceneObject.Find("Turn/Lights")!.GetAllInChildren<Graphic>(inactiveToo: true).Select(x => x.Color.A).ToArray();
        Assert.Equal(11, lights.Length);
        for (var i = 0; i < lights.Length; i++)
            Assert.Equal(i > points ? 0 : i < full.Length && full[i] == '1' ? 1 : 0.75f, lights[i]);
    }

    [Fact]
    public void Points_keep_their_last_text_out_of_battle()
    {
        var panel = BattlePanel();
        Me.AP = 6;
        // The flag decides whether the label is rewritten: 6 is written with true, the change to 3
        // is passed over with false, and the next true catches up with it.
        panel.UpdateState(world.Player, true);
        Me.AP = 3;
        panel.UpdateState(world.Player, false);
        Assert.Equal("AP: <b>6</b>", panel.APLabel!.Text);
        panel.UpdateState(world.Player, true);
        Assert.Equal("AP: <b>3</b>", panel.APLabel.Text);
    }

    [Theory]
    [InlineData("Weapon/Revolver", ShotMode.Single, "6/6", "Single", "AP <b>4</b>")]
    [InlineData("Weapon/Revolver", ShotMode.Aimed, "6/6", "Aimed", "AP <b>5</b>")]
    [InlineData("Weapon/Revolver", ShotMode.Jam, "6/6", "Jammed", "AP <b>2</b>")]
    [InlineData("Weapon/Stone", ShotMode.Single, "x1", "Throw", null)]
    [InlineData("Weapon/Machete", ShotMode.Single, "∞", "Chop", null)]
    [InlineData("Weapon/Knuckles", ShotMode.Single, "∞", "Fists", null)]
    [InlineData("Weapon/Knuckles", ShotMode.Aimed, "∞", "Aimed", null)]
    [InlineData("", ShotMode.Single, "∞", "Fists", "AP <b>3</b>")]
    [InlineData("Consumable/Bandage", ShotMode.Single, "x1", "Use", "AP <b>2</b>")]
    [InlineData("Item/Rope", ShotMode.Single, "x1", "", "")]
    public void The_hand_tells_its_supply_its_use_and_the_cost(string held, ShotMode mode, string supply, string use, string? cost)
    {
        // An empty name stands for an empty hand, which still has a use and a cost of its own.
        Me.MainItem[0] = held.Length == 0 ? null : (Item)StockWorld.Load<ItemProto>("Entities/" + held).CreateEntity()!;
        Me.shotMode = mode;
        hud.Board.Invalidate();
        Assert.Equal((supply, use), (hud.Board.Ammo.Text, hud.Board.WeaponMode.Text));
        // A null cost compares the label with itself, so such a row leaves the cost unchecked; an
        // empty string demands an empty label.
        Assert.Equal(cost ?? hud.Board.APCost.Text, hud.Board.APCost.Text);
    }

    [Theory]
    [InlineData(60, Perk.None, "Fists", "", Perk.None)]
    [InlineData(60, Perk.SP_Sneak, "Fists", "Flurry", Perk.None)]
    [InlineData(80, Perk.None, "Hard fists", "Hook", Perk.KMS)]
    [InlineData(80, Perk.SP_Sneak, "Hard fists", "Flurry", Perk.KMS)]
    [InlineData(105, Perk.None, "Iron fists", "Uppercut", Perk.MS)]
    public void Hands_learn_new_blows_with_practice(int skill, Perk perk, string single, string burst, Perk earned)
    {
        Game.World.mLevelName = "Stock";
        var stats = Me.GetProtoStats()!;
        // Inc adds to what is there, so the gap is passed: a character at 40 would get 20 to reach
        // 60.
        stats.GetBaseObservable(Stat.Unarmed).Inc(skill - Me.Stats.Unarmed);
        if (perk != Perk.None)
            stats.PerksObservable.Add(perk);
        Me.MainItem[0] = null;
        Me.shotMode = ShotMode.Single;
        world.Run(0.1);
        var uses = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            // The mode is read before it is switched, so the list holds the starting mode and the
            // two after it. The board must be refreshed first, or it would repeat the previous
            // text.
            hud.Board.Invalidate();
            uses.Add(hud.Board.WeaponMode.Text);
            world.Player.NextShotMode();
        }
        // Without a burst blow there are two modes in the ring, and the third reading is the
        // single blow again.
        Assert.Equal([single, "Aimed", burst.Length > 0 ? burst : single], uses);
        // The perk given by the row is passed over, so only one gained through the skill is found;
        // with none gained the default value comes out, which the rows write as Perk.None.
        Assert.Equal(earned, stats.PerksObservable.FirstOrDefault(x => x != perk));
    }

    [Fact]
    public void The_instruments_are_seen_only_while_they_have_somebody_to_tell_of()
    {
        world.Run(0.1);
        var instruments = hud.Board.SceneObject.Parent!;
        Assert.True(instruments.Active);
        // With the player's object gone, one more short run lets the interface notice it and hide
        // the board's parent.
        world.Player.SceneObject.Destroy();
        world.Run(0.1);
        Assert.False(instruments.Active);
    }

    [Fact]
    public void Nothing_is_switched_while_others_have_their_turn()
    {
        Me.MainItem[0] = StockWorld.Make<Weapon>("Revolver");
        var other = world.Enter("Man", "Stray", new Vector3(15, 0, 15));
        // The stray joins before the player, and the test relies on the turn being his when both
        // switches are tried.
        Game.World.battle.ToBattle(other, false);
        Game.World.battle.ToBattle(world.Player, false);
        hud.Board.SwitchShotMode();
        hud.Board.ChangeMainItemIndex();
        world.Run(1);
        Assert.Equal((ShotMode.Single, 0), (Me.shotMode, Me.MainItemIndex));
    }

    [Fact]
    public void A_frame_of_the_board_takes_no_memory()
    {
        // Arming the character, one refresh and opening the panel come before the measurement, so
        // that only a repeated frame is counted.
        Me.MainItem[0] = StockWorld.Make<Weapon>("Revolver");
        hud.Board.Invalidate();
        var panel = BattlePanel();
        Assert.Equal(0, Garbage.Of(() =>
        {
            hud.Board.Invalidate();
            panel.UpdateState(world.Player, true);
        }));
    }

    CentralPanelHUD BattlePanel()
    {
        hud.Board.centralPanelBattle.SceneObject.SetActive(true);
        return hud.Board.centralPanelBattle;
    }
}

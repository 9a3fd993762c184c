/*
 * Checks things a player can do outside quests, each by driving the real dialog, interaction,
 * reading, looting or time-skipping code and then looking at what changed in the character or the
 * screen. The constructor readies the player for every case, and disposal fails the test if the
 * world recorded errors. Several tests repeat the same action, because the rule they guard is that
 * a reward comes only once.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;
using static Zelk.Tests.Talks;

namespace Zelk.Tests;

/// <summary>What one can do in the Verge between two quests: throw dice, mend a radio, read.</summary>
public sealed class PastimeTests : IDisposable
{
    readonly StockWorld world = new();

    public PastimeTests() => Begin(world.Player);

    static DialogHUD Dialog => Game.World.HUD.Dialog;

    Character Player => world.Player.Character;

    public void Dispose()
    {
        Assert.Empty(world.Errors);
        world.Dispose();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void Dice_are_thrown_until_somebody_has_nothing_left(int skill)
    {
        // A fixed seed makes the throws repeat from run to run, so a failure can be reproduced.
        Rand.Seed(7);
        Player.GetProtoStats()!.SetSkillBonus(Skill.Gambling, skill);
        var deckhand = world.Enter("Ferryman", "Anton", new Vector3(7, 0, 5)).Character;
        Player.Inventory.Add(Tokens(20), false);
        deckhand.Inventory.Add(Tokens(20), false);
        // The talk is opened by hand instead of through Talk, which needs its list of answers
        // beforehand, while the number of throws here depends on luck.
        world.Player.DoDialog(deckhand.EntityComponent!.SceneObject, null);
        Answers.Choose(Text("anton.ask_dice"));
        world.Run(1);
        // Find gives a negative result once the answer is no longer offered, and that ends the
        // game.
        while (Answers.Find(Text("anton.throw")) >= 0)
        {
            Answers.Choose(Text("anton.throw"));
            world.Run(1);
            // Tokens only change hands: the two stakes of 20 must add up to 40 after every throw.
            Assert.Equal(40, Count(Player) + Count(deckhand));
        }
        Assert.Equal(0, Math.Min(Count(Player), Count(deckhand)));
        Answers.Choose(Text("anton.leave"));
        world.Run(1);
        Assert.False(Dialog.InDialog);
    }

    [Fact]
    public void A_radio_is_mended_once_by_who_knows_machines()
    {
        Player.GetProtoStats()!.SetSkillBonus(Skill.Science, 100);
        var radio = StockWorld.Load<Template>("Entities/Interactive/Radio_Station").Instantiate(new Vector3(7, 0, 5), Quaternion.Identity);
        var thing = radio.Get<InteractiveComponent>()!;
        thing.SetEntity(StockWorld.Load<InteractiveProto>("Entities/Interactive/Radio_Station").CreateEntity()!);
        Assert.True(Input.GameInputActivityHelpers.GetInteractiveMenuParams(thing).Mask.HasFlag(ContextMenuHUD.MenuType.Repair));
        var learned = Player.GetProtoStats()!.ExperiencePointsObservable.Value;
        Game.World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Repair;
        // The second round must earn nothing: two rewards of at least 40 would make 80 or more and
        // leave the range checked below.
        for (var time = 0; time < 2; time++)
            Game.World.PlayState(thing.interactive!.Prototype!.Interact.Get(), radio);
        Assert.InRange(Player.GetProtoStats()!.ExperiencePointsObservable.Value - learned, 40, 50);
    }

    /// <summary>
    /// The perk doubles the gain, from 5 points to 10.
    /// </summary>
    [Theory]
    [InlineData("Book_Wounds", Skill.FirstAid, false, 5)]
    [InlineData("Book_Wires", Skill.Science, false, 5)]
    [InlineData("Book_Manners", Skill.Speech, true, 10)]
    public void A_book_teaches_once(string book, Skill skill, bool likesReading, int learned)
    {
        if (likesReading)
            Player.GetProtoStats()!.PerksObservable.Add(Perk.SP_Bookman);
        var before = Player.Stats.GetSkill(skill);
        for (var time = 0; time < 2; time++)
        {
            world.Player.PlayState(StockWorld.Load<MemoProto>("Entities/Memo/" + book).note.Get(), world.Player.SceneObject);
            world.Run(0.2);
            Game.World.HUD.Memo.Close();
            world.Run(0.2);
            // The same sum is expected after both readings: a skill at 20 would show 25 after the
            // first and still 25 after the second.
            Assert.Equal(before + learned, Player.Stats.GetSkill(skill));
        }
    }

    [Theory]
    [InlineData("Machete", 1)]
    [InlineData("Wrench_Heavy", 0)]
    public void A_blade_gets_more_out_of_a_wolf_but_once(string tool, int portions)
    {
        Player.Inventory.Add(StockWorld.Make<Weapon>(tool), false);
        var wolf = world.Enter("Wolf", "Wolf", new Vector3(7, 0, 5));
        wolf.Kill(CharacterComponent.KillMode.SetAsDead);
        // Looting twice shows that the blade's extra portion isn't handed out again; with the
        // wrench there is none at all.
        for (var time = 0; time < 2; time++)
            wolf.OnDeadLoot(false);
        Assert.Equal(portions, wolf.Character.Inventory.GetItems().Sum(x => x.Count));
    }

    [Fact]
    public void Who_sleeps_in_the_street_is_woken_by_its_watchman()
    {
        Rand.Seed(7);
        var watchman = world.Enter("Stray", "Stray_Lanky", new Vector3(39, 0, 39), "Machete");
        watchman.Character.SetFraction("strays");
        watchman.behavior!.BehaviorID = "Street_Watch";
        watchman.PlayBehavior(false);
        // The page is opened before sleeping so that the end of the test can show that the attack
        // has closed it.
        Game.World.HUD.ShowPage(2);
        Assert.True(Game.World.HUD.Pda!.Active);
        // The watchman need not come on the first night, so up to twenty sleeps of eight hours are
        // tried, stopping at the first fight.
        for (var night = 0; night < 20 && !world.Player.InBattle; night++)
        {
            Game.World.ScrollTime(8 * WorldTime.HourInMs, true);
            world.Run(0.2);
        }
        Assert.True(world.Player.InBattle && watchman.InBattle);
        // He entered at 39, 39 and must now stand beside the sleeper, neither on the same spot nor
        // more than 4 away.
        Assert.InRange(Vector3.Distance(watchman.Position, world.Player.Position), 1, 4);
        Assert.False(Game.World.HUD.Pda.Active);
    }

    [Theory]
    [InlineData("the bag")]
    [InlineData("a lock")]
    [InlineData("a crate")]
    public void Who_is_attacked_looks_up_from(string what)
    {
        var hud = Game.World.HUD;
        if (what == "the bag")
            hud.ShowInventory();
        else if (what == "a lock")
            hud.pinMenu.Show(_ => { });
        else
            hud.ShowPocket(world.Player, new Inventory(null), false, "", null, null);
        // Proves that the window really was open; otherwise the last check would pass without
        // anything having been closed.
        Assert.True(hud.HasWindowModal);
        Game.World.battle.ToBattle(world.Enter("Wolf", "Wolf", new Vector3(9, 0, 5)), true);
        Game.World.battle.ToBattle(world.Player, true);
        world.Run(0.2);
        Assert.False(Game.World.HUD.HasModal);
    }

    /// <summary>
    /// Having no money at all gives no stack, which counts as 0; the dice game relies on this when
    /// somebody is broke.
    /// </summary>
    static int Count(Character who) => who.Inventory.FindSame(Game.World.m_MoneyProto)?.Count ?? 0;

    static Item Tokens(int count)
    {
        var tokens = StockWorld.Make<Item>("Tokens");
        tokens.Count = count;
        return tokens;
    }
}

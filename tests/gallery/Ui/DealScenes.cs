/*
 * Plays four ways of getting at another's things through one barter screen: a crate, a trader, a
 * stranger's pocket and a dead body. The base class sets up the yard and a stocked player, then
 * starts the subclass's Begin as a routine, which brings in the other side and opens the screen.
 * Check runs alongside it, so it must wait for the screen first: the fields for the other side are
 * null until Begin has run. After that, goods are moved by mouse and the outcome is read from the
 * inventories, not from the grids.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Things change hands on the trade screen, moved by the mouse.</summary>
public abstract class DealScene : GalleryScene
{
    protected CharacterComponent Player { get; private set; } = null!;

    protected static BarterHUD Screen => Game.World.HUD.Barter;

    public override int PictureFrames => 240;

    public override void Build()
    {
        _ = new Yard(new Vector3(11, 17, -5), new Vector3(11, 0, 9), 38);
        Cast.OpenWorld();
        Player = Cast.Enter("Woman", "Player", new Vector3(9, 0, 9), 90, "Machete");
        Fill(Player, ("Item/Tokens", 60), ("Consumable/Bandage", 5), ("Consumable/Water", 3), ("Item/Lockpicks", 1));
        // Raised once the player stands there with her things, so that whatever listens finds her
        // complete, and before Begin brings in anybody else.
        GlobalEvents.PerformEvent(new LevelLoaded("Yard", ""));
        Player.StartRoutine(Begin());
    }

    protected static void Fill(CharacterComponent who, params (string Kind, int Count)[] things)
    {
        foreach (var (kind, count) in things)
            who.Character.Inventory.Add(Cast.Make(kind, count), false);
    }

    /// <summary>
    /// Adds up all stacks of that name, so it does not matter how the goods are split, and gives 0
    /// when there are none.
    /// </summary>
    protected static int Count(Inventory inventory, string name) =>
        inventory.GetItems().Where(x => x.Prototype!.Name == name).Sum(x => x.Count);

    /// <summary>Onto the table beside the grid.</summary>
    protected static void DoubleClick(BackpackHUD grid, string name)
    {
        // The point is taken once, before the first click, so that both clicks land on the same
        // spot even if the grid changes in between. A name that is not in the grid fails here.
        var at = Page.Middle(grid.GetSlotByName(name)!.SceneObject);
        Page.Play().Click(at).Wait(2).Click(at).Wait(4).Run();
    }

    protected static void Drag(BackpackHUD from, string name, BackpackHUD to) =>
        Page.Play().Drag(Page.Middle(from.GetSlotByName(name)!.SceneObject), Page.Middle(to.SceneObject)).Wait(4).Run();

    protected static void Press(string button) => Page.Play().Click(Page.Middle(Screen.SceneObject.Find(button)!)).Wait(4).Run();

    /// <summary>
    /// Stops as soon as the screen is up and fails the check if it never comes, instead of letting
    /// later clicks go astray.
    /// </summary>
    protected static void WaitForScreen() => Assert.True(App.Current.RunUntil(() => Screen.IsShown, 10));

    protected abstract IEnumerator<Wait> Begin();
}

/// <summary>A crate is opened: something is taken out of it, something put in.</summary>
public sealed class LootScene : DealScene
{
    const string Goods = """
        {"class":"Chest","proto":"Crate","inventory":[
          {"class":"Item","proto":"Rope","count":"1"}, {"class":"Item","proto":"Gears","count":"7"}, {"class":"Item","proto":"Tokens","count":"60"},
          {"class":"Consumable","proto":"Medkit","count":"1"}, {"class":"Consumable","proto":"Tin","count":"4"}, {"class":"Weapon","proto":"Revolver","count":"1"} ]}
        """;

    ChestComponent crate = null!;

    public override void Check()
    {
        WaitForScreen();
        App.Current.RunFrames(20);
        DoubleClick(Screen.RightBackpack, "Revolver");
        DoubleClick(Screen.RightBackpack, "Gears");
        // The revolver goes back before the trade, so only the gears may arrive: 7 gears, 0
        // revolvers, and the lockpicks gone into the crate.
        Drag(Screen.RightTradeBackpack, "Revolver", Screen.RightBackpack);
        Drag(Screen.LeftBackpack, "Lockpicks", Screen.LeftTradeBackpack);
        Press("Middle/Trade");
        Assert.Equal((7, 0, 0), (Count(Player.Character.Inventory, "Gears"), Count(Player.Character.Inventory, "Revolver"), Count(Player.Character.Inventory, "Lockpicks")));
        Press("Right/TakeAll/Button");
        // Taking all brings the lockpicks back as well, and 60 tokens from the crate join the
        // player's own 60. The crate must be left with nothing.
        Assert.Equal((1, 120, 0), (Count(Player.Character.Inventory, "Lockpicks"), Count(Player.Character.Inventory, "Tokens"), crate.chest!.Inventory.Count));
        Press("Close");
        Assert.False(Screen.IsShown || Game.World.HUD.HasModal);
    }

    protected override IEnumerator<Wait> Begin()
    {
        crate = App.Current.Assets.Load<Template>("Entities/Chest/Crate")!.Instantiate(new Vector3(13, 0, 9), Quaternion.Identity).Get<ChestComponent>()!;
        crate.LoadEntity(Goods);
        yield return Wait.Seconds(0.3f);
        crate.Use(Player);
    }
}

/// <summary>A trader wants more for a medkit than the player has, and takes bandages for the rest.</summary>
public class BarterScene : DealScene
{
    CharacterComponent trader = null!;

    public override void Check()
    {
        WaitForScreen();
        App.Current.RunFrames(20);
        Press("Middle/Trade");
        // The routine has already laid out the tokens and the medkit, so this first press tries
        // money alone. A refusal keeps the screen open and moves nothing.
        Assert.Equal((true, "They want more for that.", 0), (Screen.IsShown, Screen.TradeBoxText.Text, Count(Player.Character.Inventory, "Medkit")));
        DoubleClick(Screen.LeftBackpack, "Bandage");
        Press("Middle/Trade");
        // With bandages added the same deal goes through, and the whole purse of 60 changes sides.
        Assert.Equal((1, 0, 60), (Count(Player.Character.Inventory, "Medkit"), Count(Player.Character.Inventory, "Tokens"), Count(trader.Character.Inventory, "Tokens")));
        // Money begins with what the other side still owes.
        DoubleClick(Screen.LeftBackpack, "Water");
        Drag(Screen.RightBackpack, "Tokens", Screen.RightTradeBackpack);
        // Dragging a stack of tokens asks how many. Yes is pressed without changing the number, so
        // the sum offered is the one that gets traded.
        Page.Play().Click(Page.Middle(Game.World.HUD.moveItem.SceneObject.Find("Window/Answers/Yes")!)).Wait(4).Run();
        Press("Middle/Trade");
        // The player had 0 tokens after the first deal, so these 22 are just what the water
        // brought in.
        Assert.Equal(("Fair and square.", 22), (Screen.TradeBoxText.Text, Count(Player.Character.Inventory, "Tokens")));
    }

    protected override IEnumerator<Wait> Begin()
    {
        var mate = Cast.Enter("Man", "Warden", new Vector3(7, 0, 11));
        mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        trader = Cast.Enter("Man", "Settler", new Vector3(13, 0, 9), 270);
        Fill(trader, ("Consumable/Medkit", 1), ("Consumable/Tin", 9), ("Item/Rope", 1), ("Weapon/Revolver", 1), ("Uniform/Jacket", 1), ("Consumable/Moonshine", 4), ("Item/Cell", 2));
        yield return Wait.Seconds(0.3f);
        Screen.Prepare(new BarterHUD.BarterContext { mode = BarterHUD.Mode.Barter, leftInventory = Player.Character.Inventory, rightInventory = trader.Character.Inventory });
        Screen.SetTreaderLevel(trader.Character.Stats.Barter + 50);
        Screen.Show(true);
        // The grids get a frame after Show before their slots are looked up by name.
        yield return Wait.NextFrame;
        // The opening offer is laid out by calling the drop handlers directly, so the picture
        // shows a deal in progress without any mouse play.
        Screen.OnDropLeftTradeZone(Screen.LeftBackpack.GetSlotByName("Tokens")!, 0, false);
        Screen.OnDropRightTradeZone(Screen.RightBackpack.GetSlotByName("Medkit")!, 0, false);
    }
}

/// <summary>A hand in a stranger's pocket, and the stranger's hand around the wrist.</summary>
public sealed class PickpocketScene : DealScene
{
    CharacterComponent victim = null!;

    public override void Check()
    {
        WaitForScreen();
        var perks = Player.Character.GetProtoStats()!.PerksObservable;
        // The perk is given only for the first theft, which has to succeed. It is taken away again
        // below, so that the second can fail.
        perks.Add(CharacterStats.Perk.Prologue);
        App.Current.RunFrames(20);
        DoubleClick(Screen.RightBackpack, "Radio");
        Assert.True(Screen.IsShown);
        perks.Remove(CharacterStats.Perk.Prologue);
        // A bonus this large is there to make the victim notice, so that the outcome does not hang
        // on luck.
        victim.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Alertness, 300);
        DoubleClick(Screen.RightBackpack, "Ciggy");
        // Getting caught closes the screen, but the radio taken earlier stays with the player. No
        // Trade was pressed for it: here a double click is the theft itself.
        Assert.Equal((false, 1, 0), (Screen.IsShown, Count(Player.Character.Inventory, "Radio"), Count(Player.Character.Inventory, "Ciggy")));
        Assert.Contains(Game.World.HUD.Log.Lines, x => x.Contains("closes around your wrist"));
    }

    protected override IEnumerator<Wait> Begin()
    {
        // He gets the same 90 as the player and stands two units further along x, so the two look
        // the same way and not at each other.
        victim = Cast.Enter("Man", "Settler", new Vector3(11, 0, 9), 90);
        Fill(victim, ("Item/Radio", 1), ("Consumable/Ciggy", 6), ("Item/Tokens", 33));
        yield return Wait.Seconds(0.3f);
        Game.World.Player!.stealInteractive = victim;
        Player.Steal(victim);
    }
}

/// <summary>What the dead leave, down to the gun in the hand.</summary>
public sealed class BodyScene : DealScene
{
    CharacterComponent body = null!;

    public override void Check()
    {
        WaitForScreen();
        App.Current.RunFrames(20);
        DoubleClick(Screen.RightBackpack, "Revolver");
        Press("Middle/Trade");
        Press("Close");
        // Unlike in the pocket, Trade has to be pressed here. The gun must leave the dead hand
        // too, not just turn up in the bag, while the pills that nobody touched stay at 2.
        Assert.Equal((1, 2, true), (Count(Player.Character.Inventory, "Revolver"), Count(body.Character.Inventory, "Pills"), body.Character.MainItem[0] is null));
    }

    protected override IEnumerator<Wait> Begin()
    {
        body = Cast.Enter("Man", "Stray", new Vector3(13, 0, 9), 270, "Revolver");
        Fill(body, ("Consumable/Pills", 2), ("Item/Tokens", 12));
        yield return Wait.Seconds(0.3f);
        body.Kill(CharacterComponent.regularKillMode);
        // The death gets a second to play out before the player starts on the pockets.
        yield return Wait.Seconds(1);
        Player.SetAction(new CharacterComponent.PocketAction(body));
    }
}

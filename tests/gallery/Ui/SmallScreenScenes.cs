/*
 * Takes scenes made for a large screen and repeats them with the phone's interface and a finger.
 * The scenes load the HUD with value 1 before they call the inherited Build; keep that order, so
 * that the world is made with the right interface. The world comes from the base scene, while
 * Check, and the routine where the way in differs, are replaced. PhoneTreeScene also serves as a
 * base: PhoneSheetScene changes only its page, what is shown there and the check.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Gallery;

/// <summary>The bag on a phone: a list to scroll, and a card about what was touched.</summary>
public sealed class PhoneBagScene : BagScene
{
    public override void Build()
    {
        Game.LoadHUDWithValue(1);
        base.Build();
    }

    public override void Check()
    {
        App.Current.RunFrames(90);
        var bag = Game.World.HUD.Inventory;
        var card = bag.Backpack.inventoryItemHUD!;
        Assert.Equal((true, "9 mm cartridges"), (card.SceneObject.Active, card.Title.Text));
        // The list may still stand at the cartridges. It goes back to its start so that the tokens
        // are in view, because a tap lands on the place where the slot is drawn.
        bag.Backpack.DeselectCurrent();
        bag.Backpack.ScrollToStart();
        SmallScreen.Tap(bag.Backpack.GetSlotByName("Tokens")!.SceneObject);
        Assert.Equal((true, "Water tokens"), (card.SceneObject.Active, card.Title.Text));
    }

    protected override IEnumerator<Wait> Open()
    {
        // Calling the inherited routine only creates it; it runs as it is stepped. Each of its
        // waits is handed on, and the steps below follow once it has ended.
        for (var opening = base.Open(); opening.MoveNext();)
            yield return opening.Current;
        yield return Wait.Seconds(0.2f);
        Game.World.HUD.Inventory.Backpack.GetSlotByName("Ammo_9mm")!.OnItemSelected();
    }
}

/// <summary>The tree of specialisations on a phone: what was touched is told beside it, and learned for good.</summary>
public class PhoneTreeScene : SheetScene
{
    /// <summary>
    /// Names the toggle that Play switches on. Within these scenes the word means this string and
    /// not the class that plays input, so touches go through SmallScreen.
    /// </summary>
    protected virtual string Page => "ToTree";

    public override void Build()
    {
        Game.LoadHUDWithValue(1);
        base.Build();
    }

    public override void Check()
    {
        App.Current.RunFrames(100);
        var points = Stats.FreeSpecPointsObservable.Value;
        SmallScreen.Tap(Find("SP_Doc"));
        SmallScreen.Tap(Find("Study"));
        // Learning takes one point and raises the specialisation level to 2.
        Assert.Equal((true, points - 1, 2), (Game.World.PlayerCharacter!.HasPerk(Perk.SP_Doc), Stats.FreeSpecPointsObservable.Value, Stats.SpecLevelObservable.Value));
        Assert.False(Find("Study").Active);
        // Dear by now, and another one is closed.
        Stats.FreeSpecPointsObservable.Set(1);
        SmallScreen.Tap(Find("SP_Rest"));
        Assert.Contains("Not enough points", Find("Status").Get<Label>()!.Text, StringComparison.Ordinal);
        SmallScreen.Tap(Find("SP_MeleeStun"));
        // This refusal is about order, not price: another specialisation has to be learned first,
        // and the text names it.
        Assert.Contains("First learn: Blade master", Find("Status").Get<Label>()!.Text, StringComparison.Ordinal);
        SmallScreen.Tap(Find("Told").Find("Back")!);
        Assert.True(Find("Rule").Active);
    }

    protected override IEnumerator<Wait> Play()
    {
        yield return Wait.RealSeconds(0.3f);
        // Given before the sheet opens, and enough for the one that Check learns.
        Stats.FreeSpecPointsObservable.Set(2);
        Game.World.HUD.ShowCharacter();
        yield return Wait.RealSeconds(0.3f);
        Find(Page).Get<Toggle>()!.IsOn = true;
        yield return Wait.RealSeconds(0.2f);
        Show();
    }

    /// <summary>
    /// Runs last in Play, once the page is open; a scene that has nothing to pick out there
    /// overrides it with an empty body.
    /// </summary>
    protected virtual void Show() => Find("SP_MasterMelee").Get<Toggle>()!.IsOn = true;
}

/// <summary>What a phone tells about somebody: condition, statistics, skills and traits have a page each.</summary>
public sealed class PhoneSheetScene : PhoneTreeScene
{
    protected override string Page => "ToPerks";

    public override void Check()
    {
        App.Current.RunFrames(100);
        // The order is the page's own: Build adds pathfinder before hobbyengineer and ascetic
        // before frequentshooter.
        Assert.Equal(["hobbyengineer", "pathfinder", "frequentshooter", "ascetic"], Find("Traits").Children.Where(x => x.Active).Select(x => x.Name));
        SmallScreen.Tap(Find("ToPerson"));
        var me = Game.World.PlayerCharacter!.Character;
        me.HungerAddiction!.Value = 600;
        // Shown as 12 and not 13: the fraction is cut off, not rounded.
        me.Toxic!.Value = 12.9f;
        me.Inventory.Add(BagScene.Make("Consumable/Bandage 3"), false);
        App.Current.RunFrames(3);
        Assert.Equal(["Hunger 600 / 1500", "Toxins 12 / 1000", "Bandages 3"], new[] { "Hunger/Text", "Toxins/Text", "Bandages" }.Select(TextOf));
        me.Inventory.FindByName("Bandage")!.Count = 2;
        // No frame runs between the change and this reading, so the text must follow the count at
        // once.
        Assert.Equal("Bandages 2", TextOf("Bandages"));
        SmallScreen.Tap(Find("ToStatistics"));
        SmallScreen.Tap(Find("Luck/More"));
        // One point goes into Luck and comes back with "Less", so the free points go from 2 to 1
        // and to 2 again.
        Assert.Equal(1, Stats.FreeStatPointsObservable.Value);
        SmallScreen.Tap(Find("Luck/Less"));
        Assert.Equal(2, Stats.FreeStatPointsObservable.Value);
    }

    protected override void Show()
    {
    }

    static string TextOf(string path) => System.Text.RegularExpressions.Regex.Replace(Find(path).Get<Label>()!.Text, "<[^>]*>", "").Replace('\t', ' ');
}

/// <summary>A trade on a phone: lists to scroll, tables below them, and a button that moves pieces one by one.</summary>
public sealed class PhoneTradeScene : BarterScene
{
    public override void Build()
    {
        Game.LoadHUDWithValue(1);
        base.Build();
    }

    public override void Check()
    {
        WaitForScreen();
        App.Current.RunFrames(40);
        var tins = Screen.RightBackpack.GetSlotByName("Tin")!;
        // The slot is touched first, and then its own "Move" button; each tap on that moves one
        // piece, so three taps leave 6 here and put 3 on the table.
        SmallScreen.Tap(tins.SceneObject);
        for (var i = 0; i < 3; i++)
            SmallScreen.Tap(tins.SceneObject.Find("Move")!);
        Assert.Equal((6, 3), (tins.Item!.Count, Screen.RightTradeBackpack.GetSlotByName("Tin")!.Item!.Count));
    }
}

/// <summary>A character in the making on a phone, with a page for each thing to choose.</summary>
public sealed class PhoneNewGameScene : MainMenuScene
{
    public override void Build()
    {
        Game.LoadHUDWithValue(1);
        base.Build();
        // The player it waits for is not ready when Build ends, so its object has to outlive any
        // change of scene until then.
        App.Current.Scene.KeepAcrossScenes(new SceneObject("Opener").Add<Opener>().SceneObject);
    }

    public override void Check()
    {
        App.Current.RunFrames(120);
        SmallScreen.Tap(Find("Veteran"));
        SmallScreen.Tap(Find("ToStatistics"));
        SmallScreen.Tap(Find("Strength/More"));
        SmallScreen.Tap(Find("Start"));
        // The name alone is not enough: loading must be over as well before the player's perks are
        // read.
        Assert.True(App.Current.RunUntil(() => Game.World.LevelName == "TrainingCamp" && !Game.World.IsLevelLoading, 10));
        Assert.True(Game.World.PlayerCharacter!.HasPerk(Perk.Special_Veteran));
    }

    /// <summary>
    /// Looks on each step for a player who is ready, opens the creation page once and then destroys
    /// its own object, so that the page is not opened again.
    /// </summary>
    sealed class Opener : Component
    {
        protected override void OnStep()
        {
            // The pattern also fails on null, so a missing player and an unfinished one both mean
            // another step of waiting.
            if (Game.World == null || Game.World.PlayerCharacter is not { IsInited: true })
                return;
            Find("Creation").SetActive(true);
            SceneObject.Destroy();
        }
    }
}

/// <summary>A finger.</summary>
static class SmallScreen
{
    /// <summary>
    /// Touches twice with the same finger at the same place, so it rests without dragging, then
    /// waits with no touch while the page reacts. The part has to be in view, because its middle on
    /// the screen is what is touched.
    /// </summary>
    public static void Tap(SceneObject shown)
    {
        var finger = new TouchPoint(0, Page.Middle(shown));
        Page.Play().Touch(finger).Touch(finger).Wait(24).Run();
    }
}

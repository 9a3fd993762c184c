/*
 * Plays one game from the creation of a character to the loading of a save, with a simulated
 * finger on a phone's screen. The single test calls its steps in a fixed order, and they share one
 * running game, so a step begins with the level, the belongings and the closed windows that the
 * step before it left. Where something only has to be set up, a step reaches straight into World
 * or Player; what is being tried goes through the finger. Wait and Arrive let frames run until the
 * game is ready, and OnScreen turns places in the world into points to tap.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;
using static Zelk.CharacterStats;

namespace Zelk.Content.Tests;

/// <summary>A phone of 1280 × 720 pixels, and nothing but a finger to play with.</summary>
public sealed class TouchTests : WholeGame
{
    readonly Finger finger;

    /// <summary>
    /// The base has already waited for the main menu's character. Another 120 frames, two seconds
    /// at the 60 a second that Wait counts with, pass before the first tap.
    /// </summary>
    public TouchTests() : base(phone: true)
    {
        finger = new Finger(app);
        app.RunFrames(120);
    }

    /// <summary>
    /// The order cannot be changed freely: Sort hands out the rope that GiveOrders adds to and the
    /// gears that SaveAndLoad counts, and Fight ends in Landing, where the save is made and loaded
    /// again.
    /// </summary>
    [Fact]
    public void One_finger_plays_the_whole_game()
    {
        Create();
        Walk();
        Talk();
        Trade();
        Sort();
        Learn();
        GiveOrders();
        Fight();
        SaveAndLoad();
    }

    void Create()
    {
        finger.Look("main menu");
        finger.Tap("NewGame");
        finger.Look("who");
        finger.Tap("Who/Next");
        finger.Tap("Ranger");
        finger.Tap("Lessons");
        finger.Tap("ToStatistics");
        finger.Look("statistics");
        finger.Tap("Strength/More");
        finger.Tap("ToSkills");
        finger.Look("skills");
        finger.Tap("SmallGuns/More");
        finger.Tap("ToPerks");
        finger.Look("perks");
        // A long hold on the card must not take the perk, so the list is still empty after it; the
        // short tap that follows takes exactly one.
        finger.Hold(finger.Place(finger.Find("Cards/PerkCard")).Middle, 60);
        Assert.Empty(Player.Character.GetProtoStats()!.PerksObservable);
        finger.Tap("Cards/PerkCard");
        Assert.Single(Player.Character.GetProtoStats()!.PerksObservable);
        finger.Tap("Start");
        Arrive("Beginning");
        var stats = Player.Character.GetProtoStats()!;
        Assert.True(Player.HasPerk(Perk.Special_Ranger));
        // Strength/More was tapped once above, so 4 is the count after that tap and not the stock
        // a character starts with.
        Assert.Equal(4, stats.FreeStatPointsObservable.Value);
    }

    void Walk()
    {
        // NextLevel is called directly because Go would wait in Arrive for the end of the way in,
        // and the skip hint has to be seen and tapped away before that.
        World.NextLevel("Camp", "EnterPoint", false, false);
        Assert.True(Wait(() => Seen("SkipHint"), 20), "nobody is led into the camp");
        app.RunFrames(360);
        finger.Tap(Screen.Size / 2);
        Assert.False(Seen("SkipHint"), "a tap does not skip the way in");
        Arrive("Camp");
        // Newcomers are spoken to.
        Assert.True(Wait(() => Hud.Dialog.InDialog, 30));
        app.RunFrames(60);
        finger.Look("greeting");
        SayGoodbye();
        app.RunFrames(60);
        finger.Look("play");
        var start = Player.Position;
        // The point is worked out once, so both taps hit the same spot of the screen even if the
        // camera has moved between them.
        var goal = OnScreen(start + new Vector3(4, 0, 0));
        finger.Tap(goal);
        finger.Tap(goal);
        // HasPath is also false for a player who never set out, so this wait proves nothing alone.
        // The distance checked next does: more than 1 of the 4 units asked for.
        Assert.True(Wait(() => !Player.HasPath, 10));
        Assert.True(Vector3.Distance(Player.Position, start) > 1, "nobody walked");
    }

    void Talk()
    {
        TalkTo("Wanderer");
        finger.Look("talk");
        // The first answer has to lead on and not out, so the talk must still be open 40 frames
        // later.
        finger.Tap("Answer1");
        app.RunFrames(40);
        Assert.True(Hud.Dialog.InDialog);
        SayGoodbye();
    }

    void Trade()
    {
        Give("Item/Tokens", 400);
        TalkTo("Wanderer");
        finger.Tap("Speaker/Trade");
        Assert.True(Wait(() => Hud.Barter.IsShown, 5), "no trade");
        app.RunFrames(20);
        finger.Look("trade");
        var goods = Hud.Barter.RightBackpack;
        var wanted = goods.GetAllSlots()[0];
        // The name is noted before the goods change hands, because the check after the trade looks
        // for it among the player's own things.
        var name = wanted.Item!.Prototype!.Name;
        finger.Tap(wanted.SceneObject);
        finger.Look("trade with a card");
        // The Move button is looked up under the slot that was tapped before. The tokens below go
        // by a double tap instead, so both ways of moving a thing are tried.
        finger.Tap(wanted.SceneObject.Find("Move")!);
        Assert.Single(Hud.Barter.RightTradeBackpack.GetAllSlots());
        finger.TapTwice(Hud.Barter.LeftBackpack.GetSlotByName("Tokens")!.SceneObject);
        finger.Tap("Middle/Trade");
        Assert.True(Count(name) > 0, "the trade did not come about");
        finger.Tap("Barter/Close");
        app.RunFrames(40);
        SayGoodbye();
    }

    void Sort()
    {
        // Later steps count on these numbers: GiveOrders starts from one rope, and SaveAndLoad
        // expects seven gears. The jacket has to be the only piece of clothing owned, or the
        // filter check below fails.
        foreach (var (thing, count) in new[] { ("Consumable/Bread", 1), ("Weapon/Machete", 1), ("Uniform/Jacket", 1), ("Item/Rope", 1), ("Consumable/Tin", 5), ("Item/Gears", 7), ("Item/Wrench", 1) })
            Give(thing, count);
        finger.Tap("Buttons/Bag");
        app.RunFrames(20);
        var bag = Hud.Inventory;
        finger.Look("bag");
        finger.Tap("Filters/Clothes");
        Assert.Equal(["Jacket"], bag.Backpack.GetAllSlots().Select(x => x.Item!.Prototype!.Name));
        finger.TapTwice(bag.Backpack.GetAllSlots()[0].SceneObject);
        Assert.Equal("Jacket", Player.Character.Armor?.Prototype?.Name);
        finger.Tap("Filters/All");
        // Upwards the list scrolls, sideways the thing comes along.
        var list = finger.Place(bag.Backpack.Scroll.SceneObject);
        var top = bag.Backpack.Scroll.Content!.AnchoredPosition.Y;
        finger.Swipe(list.Middle, list.Middle + new Vector2(0, 150));
        Assert.True(bag.Backpack.Scroll.Content!.AnchoredPosition.Y > top + 50, "the list did not scroll");
        // The swipe began on top of the things in the list, so one of them could have been dragged
        // out. An empty ground shows that none was dropped.
        Assert.Equal(0, GroundCount());
        finger.Tap("Filters/Weapons");
        finger.Carry(bag.Backpack.GetSlotByName("Machete")!.SceneObject, bag.MainItem.SceneObject);
        Assert.Equal("Machete", Player.Character.MainItem[0]?.Prototype?.Name);
        finger.Tap("Pages/Craft");
        app.RunFrames(20);
        finger.Look("craft");
        finger.Tap("Inventory/Close");
        Assert.False(bag.IsShown);
    }

    void Learn()
    {
        var stats = Player.Character.GetProtoStats()!;
        // Points and hunger are set before the sheet opens, so that the figures it shows and the
        // price of the study can be foretold.
        stats.FreeSpecPointsObservable.Set(3);
        Player.Character.HungerAddiction!.Value = 300;
        finger.Tap("Buttons/Character");
        app.RunFrames(20);
        finger.Look("condition");
        // The figures stand after the last tab of a gauge's text. TextOf has taken out the tags by
        // then, so what is left to compare is "300 / 1500".
        Assert.Equal(["300 / 1500", $"{Player.Character.HP} / {Player.Character.Stats.HitPoints}"], new[] { "Hunger", "Health" }.Select(x => TextOf($"Gauges/{x}/Text").Split('\t')[^1]));
        finger.Tap("Tabs/ToStatistics");
        finger.Look("statistics");
        Assert.StartsWith("<b>Luck</b> - ", finger.Ask("Luck/Name", "Hint/Plate/Text"), StringComparison.Ordinal);
        finger.Tap("Luck/More");
        finger.Tap("Tabs/ToSkills");
        finger.Tap("Tabs/ToPerks");
        finger.Look("perks");
        finger.Tap("Tabs/ToTree");
        app.RunFrames(20);
        finger.Look("tree");
        finger.Tap("SP_Doc");
        finger.Look("specialisation");
        // Both values are read before the study, which costs as many points as the level held
        // until then. From level 1, for example, 3 - 1 = 2 points would remain, the level would be
        // 2 and first aid 10 higher.
        var (before, level) = (stats.GetSkill(Skill.FirstAid), stats.SpecLevelObservable.Value);
        finger.Tap("Told/Study");
        Assert.Equal((true, 3 - level, level + 1, before + 10), (Player.HasPerk(Perk.SP_Doc), stats.FreeSpecPointsObservable.Value, stats.SpecLevelObservable.Value, stats.GetSkill(Skill.FirstAid)));
        finger.Tap("Sheet/Close");
        foreach (var page in new[] { "Journal", "Map", "Rest" })
        {
            finger.Tap("Buttons/" + page);
            app.RunFrames(40);
            finger.Look(page);
            // The journal has a closing button of its own; map and rest share the one under Pda.
            finger.Tap(page == "Journal" ? "Quests/Close" : "Pda/Close");
        }
    }

    /// <summary>The console, which five taps on the menu's title bring up.</summary>
    void GiveOrders()
    {
        finger.Tap("Buttons/Pause");
        app.RunFrames(40);
        for (var i = 0; i < 5; i++)
            finger.Tap(finger.Place(finger.Find("Menu/Sheet/Title")).Middle);
        finger.Tap("Buttons/Back");
        app.RunFrames(40);
        finger.Tap("ConsoleButton");
        foreach (var line in new[] { "grantmeconsoles", "additem Rope 3" })
        {
            finger.Type(line);
            finger.Tap("Console/Enter");
        }
        // Earlier brings back the line entered last, and Enter runs it a second time. One rope
        // from Sort and twice three from here make the 7 checked below.
        finger.Tap("Console/Earlier");
        finger.Look("console");
        finger.Tap("Console/Enter");
        finger.Tap("Console/Close");
        Assert.Equal((false, 7), (World.console.IsActive, Count("Rope")));
    }

    void Fight()
    {
        var enemy = GoTo("Guard");
        Player.Character.MainItem[0] = Make("Weapon/Revolver");
        World.relationship.Set(Player, enemy, 0);
        // Who shoots first is chance; nobody may die of it.
        Player.Character.GetProtoStats()!.PerksObservable.Add(Perk.Prologue);
        // Both sides are put into the battle directly. Whose turn comes first is left open, hence
        // the wait of up to 20 seconds for the player's.
        World.battle.ToBattle(Player, false);
        World.battle.ToBattle(enemy, false);
        Assert.True(Wait(() => World.battle.IsOwnTurn(Player), 20), "never the player's turn");
        app.RunFrames(60);
        finger.Look("battle");
        var points = Player.Character.AP;
        // A single tap need not bring a shot, so up to three are tried. The loop ends as soon as
        // the action points change, which keeps it from shooting again.
        for (var i = 0; i < 3 && Player.Character.AP == points; i++)
        {
            finger.Tap(OnScreen(enemy.Position + new Vector3(0, 1.5f, 0)));
            app.RunFrames(60);
        }
        Assert.True(Player.Character.AP < points, "no shot");
        finger.Tap("Board/EndTurn");
        Assert.False(World.battle.IsOwnTurn(Player));
        World.battle.EndBattle();
        // Away from whoever minds, to where the game saves by itself.
        World.NextLevel("Landing", "EnterPoint", false, true);
        Arrive("Landing");
    }

    void SaveAndLoad()
    {
        finger.Tap("Buttons/Pause");
        app.RunFrames(40);
        finger.Look("menu");
        finger.Tap("Buttons/Save");
        app.RunFrames(60);
        finger.Look("saves");
        finger.Tap(Slot(1).Find("Do")!);
        Assert.True(SaveGameLogic.SaveExist(1));
        // With the belongings gone after the save, the seven gears counted at the end can only
        // have come out of the loaded game.
        Player.Character.Inventory.Clear();
        finger.Tap("Buttons/Pause");
        app.RunFrames(40);
        finger.Tap("Buttons/Options");
        finger.Look("settings");
        finger.Tap("Buttons/Load");
        app.RunFrames(60);
        finger.Look("loads");
        Assert.All(app.Scene.FindAll<SaveSlotHUD>().Where(x => !x.IsEmpty), x => Assert.True(finger.Place(x.SceneObject).Size.X > Screen.Size.X / 2, $"slot {x.GetSlotID} is squeezed"));
        // Loading takes two taps, Select and then Do, where saving above took Do alone.
        finger.Tap(Slot(1).Find("Select")!);
        finger.Tap(Slot(1).Find("Do")!);
        Arrive("Landing");
        Assert.Equal(7, Count("Gears"));
    }

    /// <summary>A finger that rests on somebody asks what there is to do.</summary>
    void TalkTo(string name)
    {
        // GoTo has to come first: the finger can only rest on somebody whom the camera shows. The
        // point lies 1.5 above the position, on the body and not at the feet.
        var somebody = GoTo(name);
        finger.Choose(OnScreen(somebody.Position + new Vector3(0, 1.5f, 0)), "Entries/Talk/Sign");
        Assert.True(Wait(() => Hud.Dialog.InDialog, 10), $"{name} says nothing");
        app.RunFrames(40);
    }

    /// <summary>The last answer is the way out.</summary>
    void SayGoodbye()
    {
        // Answers are numbered from 1, so the count is also the number of the last one: with three
        // answers Answer3 is tapped. It may only lead to a further part of the talk, so up to 20
        // rounds are allowed. Without an open talk nothing is tapped.
        for (var i = 0; i < 20 && Hud.Dialog.InDialog; i++)
        {
            finger.Tap($"Answer{Hud.Dialog.AnswersCount}");
            app.RunFrames(60);
        }
        Assert.False(Hud.Dialog.InDialog, "the talk has no end");
    }

    /// <summary>
    /// Searches the scene anew at every call, so no slot of a window closed meanwhile is kept.
    /// Single throws unless exactly one slot bears the number.
    /// </summary>
    SceneObject Slot(int number) => app.Scene.FindAll<SaveSlotHUD>().Single(x => x.GetSlotID == number).SceneObject;

    /// <summary>
    /// Teleports the player to a free node, searched for from the node closest to the person. The
    /// camera snaps along and 90 frames pass before the return, because callers turn the person's
    /// position into a point on the screen next.
    /// </summary>
    CharacterComponent GoTo(string name)
    {
        var somebody = app.Scene.Find(name)!.Get<CharacterComponent>()!;
        var grid = app.Scene.FindFirst<Pathfinder>()!;
        var near = grid.FindFirstFree(0, somebody.Position, [grid.CheckClosestNode(somebody.Position)!], true, false, false)!;
        Player.Teleport(near.GetPosition(), true, false);
        World.cameraControl!.RequestSnapToPlayer(true);
        Assert.True(Wait(() => !Hud.HasWaitState, 20));
        app.RunFrames(90);
        return somebody;
    }

    /// <summary>
    /// False for a name that the scene does not have as well as for an object that is switched off,
    /// by itself or through a parent.
    /// </summary>
    bool Seen(string name) => app.Scene.Find(name) is { ActiveInHierarchy: true };

    /// <summary>
    /// Takes out whatever stands between angle brackets: "&lt;b&gt;Luck&lt;/b&gt;" becomes "Luck".
    /// Tabs stay, and Learn splits at them.
    /// </summary>
    string TextOf(string path) => System.Text.RegularExpressions.Regex.Replace(finger.Find(path).Get<Label>()!.Text, "<[^>]*>", "");

    static int GroundCount() => Hud.Inventory.Ground.GetAllSlots().Count;

    /// <summary>
    /// Replaces the base's way of arriving: it neither skips lessons nor hides their overlay, but
    /// waits for the level and then for the end of the wait state, as a finger would have to.
    /// </summary>
    protected override void Arrive(string level)
    {
        Assert.True(Wait(() => World.LevelName == level && !World.IsLevelLoading, 10), $"nobody gets to {level}");
        Assert.True(Wait(() => !Hud.HasWaitState, 20), "the curtain stays down");
        app.RunFrames(60);
    }

    /// <summary>
    /// Asks every 10 frames and lets the finger listen in between, which a plain RunUntil would not
    /// do. 20 seconds make 1200 frames, or 120 rounds; one last question after them counts a
    /// condition met in the final round.
    /// </summary>
    bool Wait(Func<bool> until, int seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame += 10)
        {
            if (until())
                return true;
            app.RunFrames(10);
            finger.Listen();
        }
        return until();
    }

    /// <summary>
    /// Holds only for the camera as it stands now, so call it after the camera has come to rest.
    /// The depth is dropped.
    /// </summary>
    static Vector2 OnScreen(Vector3 place)
    {
        var at = Camera.Main!.WorldToScreen(place);
        return new Vector2(at.X, at.Y);
    }
}

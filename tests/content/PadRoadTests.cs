/*
 * Plays the game through a gamepad, from the options of the main menu to travelling on the world
 * map. One long test strings the steps together, and shorter ones cover closing windows, messages,
 * and changes between gamepad and mouse. Input goes through the shared pad player, while levels,
 * items and distances are sometimes set directly to save time. After a step the checks ask where
 * the selection has gone as well as whether the action worked, since a player without a mouse is
 * stuck when it is lost.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>A game from the main menu to a loaded save, by somebody who holds a gamepad and touches neither keys nor mouse.</summary>
public sealed class PadRoadTests : WholeGame
{
    readonly PadPlayer pad;

    public PadRoadTests()
    {
        pad = new PadPlayer(app);
        // The pad moves from whatever is selected, so no test can begin before the menu has
        // selected its first button.
        Assert.True(app.RunUntil(() => Ui.Selected is { Name: "NewGame" }, 10), "the main menu selects nothing");
    }

    public override void Dispose()
    {
        // The input type is static and would outlive this test, so it goes back to keys and mouse
        // before the game is torn down.
        InputManager.SetInputType(InputType.KeyMouse);
        base.Dispose();
    }

    [Fact]
    public void All_of_the_game_can_be_played_with_a_gamepad_alone()
    {
        // The order matters, since each step starts from what the one before left. Talk ends
        // inside the dialogue that Trade opens the barter from, and SaveAndLoad expects the camp
        // that Visit went to.
        ChooseGamepad();
        BeginGame();
        Fight("Wolf_1", "Osip");
        Visit();
        Talk("Wanderer");
        Trade();
        SortBag();
        Craft();
        Specialise();
        SaveAndLoad();
        Travel();
    }

    [Fact]
    public void B_closes_what_lies_on_top_and_nothing_below_it()
    {
        // Sets the device directly, as the way through the options is covered by the long test.
        World.SetInputType(InputType.Xbox);
        pad.Choose("NewGame");
        pad.Choose("What/Start");
        CloseLesson();
        pad.Tilt(InputAxis.PadY, 1);
        CloseLesson();
        Assert.True(Hud.m_CharStats.IsShown);

        pad.Choose("Person/Specialisations");
        // A button that floats over all windows.
        pad.Go(pad.Find("Windows/Ask"));
        pad.Press(KeyCode.GamepadB);
        // B went to the specialisations, although the selected button lay outside them: the
        // character window is still open, and the button that led in is selected again.
        Assert.Equal((true, "Specialisations"), (Hud.m_CharStats.IsShown, Ui.Selected!.Name));
    }

    [Fact]
    public void A_message_takes_the_selection_from_the_window_that_it_follows()
    {
        World.SetInputType(InputType.Xbox);
        var folder = Directory.CreateDirectory(World.Services.GetModFolders()[0]).FullName;
        // An empty file is no valid library, so loading it has to fail and bring up a message.
        File.WriteAllText(Path.Combine(folder, "Broken.dll"), "");
        pad.Choose("AddOns");
        pad.Press(KeyCode.GamepadA);
        pad.Press(KeyCode.GamepadB);
        // The message appears as the add-ons window closes. It must hold the selection itself, and
        // pass it to the button of the main menu once it is confirmed.
        Assert.True(Ui.Selected!.IsBelow(Hud.InfoMessage.SceneObject));
        pad.Press(KeyCode.GamepadA);
        Assert.Equal("AddOns", Ui.Selected!.Name);
    }

    [Fact]
    public void Who_leaves_the_menu_by_the_gamepad_plays_on_with_it()
    {
        const string Notice = "notification.gamepad";
        World.SetInputType(InputType.PS4);
        // Pulling out the gamepad has to fall back to keys and mouse and bring the cursor back.
        app.Get<InputSource>().Play().Unplug().Wait(2).Run();
        Assert.Equal((InputType.KeyMouse, true), (InputManager.InputType, Cursor.Visible));
        // The menu is set to keys and mouse, and then left with the pad. That alone must bring the
        // gamepad back once the level begins.
        World.SetInputType(InputType.KeyMouse);
        pad.Choose("NewGame");
        pad.Choose("Lessons");
        pad.Choose("What/Start");
        Arrive("Beginning");
        Assert.Equal(InputType.PS4, InputManager.InputType);
        Assert.True(app.RunUntil(() => World.WaitInput(false), 20), "nobody may play");
        pad.Press(KeyCode.GamepadY);
        Assert.True(Hud.Inventory.IsShown);
        pad.Press(KeyCode.GamepadB);
        // The pad was in use all along, so there was no reason to tell about it.
        Assert.Equal(0, Told());

        // The settings name keys and mouse, and a click takes back what the gamepad began.
        Assert.True(SaveGameLogic.SaveGame(World, 1, false));
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => World.IsMainMenuMode && Ui.Selected is { Name: "Continue" }, 20));
        // Coming back to the menu has to switch to keys and mouse again, although the game was
        // played with the gamepad.
        Assert.Equal((InputType.KeyMouse, true), (InputManager.InputType, Cursor.Visible));
        app.RunFrames(60);
        // No frames are waited, so that the click falls between the choice and the arrival and
        // counts as the later word.
        pad.Choose("Continue", 0);
        app.Get<InputSource>().Play().Click(new(5, 5)).Run();
        Arrive("Beginning");
        Assert.True(app.RunUntil(() => World.WaitInput(false), 20), "nobody may play");
        app.RunFrames(1);
        Assert.Equal(InputType.KeyMouse, InputManager.InputType);
        // Two taps on a gamepad that is not the chosen device bring one notice, not two.
        for (var i = 0; i < 2; i++)
            app.Get<InputSource>().Play().Tap(KeyCode.GamepadA).Wait(5).Run();
        Assert.Equal(1, Told());

        // So does one in the first lesson, which then speaks of the mouse.
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => World.IsMainMenuMode && Ui.Selected is { Name: "Continue" }, 20));
        app.RunFrames(60);
        pad.Choose("NewGame");
        pad.Choose("What/Start", 0);
        Assert.True(app.RunUntil(() => Hud.TutorialOverlay.IsShown, 30), "no lesson comes");
        Assert.Equal(InputType.PS4, InputManager.InputType);
        app.RunFrames(60);
        // The lesson was opened for the gamepad and is on screen when the click comes, so its text
        // has to change in place.
        app.Get<InputSource>().Play().Click(new(5, 5)).Run();
        Assert.Equal(InputType.KeyMouse, InputManager.InputType);
        Assert.True(app.RunUntil(() => Shown("mobile.tutorial.game_move_hint") > 0, 2), "the lesson still speaks of the stick");

        int Told() => Shown(Notice);
        // Counts labels that contain the localized text, so the wording may change without
        // breaking the test.
        int Shown(string key) => app.Scene.FindAll<Label>().Count(x => x.Text.Contains(Localization.Localize(key), StringComparison.Ordinal));
    }

    /// <summary>
    /// Sixty frames pass between the lesson showing and the press, so that B meets a lesson that
    /// has settled.
    /// </summary>
    void CloseLesson()
    {
        Assert.True(app.RunUntil(() => Hud.TutorialOverlay.IsShown, 30), "no lesson comes");
        app.RunFrames(60);
        pad.Press(KeyCode.GamepadB);
        Assert.False(Hud.TutorialOverlay.IsShown);
    }

    void ChooseGamepad()
    {
        pad.Choose("Options");
        // Lessons have tests of their own.
        pad.Choose("TutorialRow/Switch");
        pad.Choose("Tabs/Keys");
        pad.Choose("DeviceRow/List");
        pad.Choose("PlayStation gamepad");
        // Picking the device in the list changes nothing yet: the game first waits for a button on
        // that gamepad, and the input type stays as it was.
        Assert.Equal((InputType.KeyMouse, true), (InputManager.InputType, pad.Find("WaitGamepad").Active));
        pad.Press(KeyCode.GamepadX, 90);
        // The press on X both confirms the device and leads back to the main menu, with its first
        // button selected.
        Assert.Equal((InputType.PS4, "NewGame"), (InputManager.InputType, Ui.Selected!.Name));
    }

    void BeginGame()
    {
        pad.Choose("NewGame");
        pad.Choose("Who/Next");
        // Y must put another name in place of the suggested one. The later check then shows that
        // the name on the screen is the one the game uses.
        var suggested = Called();
        pad.Press(KeyCode.GamepadY);
        var chosen = Called();
        Assert.NotEqual(suggested, chosen);
        pad.Choose("Pasts/Veteran");
        pad.Choose("Difficulties/Casual");
        pad.Choose("Strength/More");
        pad.Choose("Lessons");
        pad.Choose("What/Start");
        Arrive("Beginning");
        Assert.Equal(chosen, World.PlayerName);
        // The point spent on the button above must have reached the character.
        Assert.Equal(6, Player.Character.GetProtoStats()!.GetPrimaryValue(CharacterStats.Primary.Strength));
    }

    void Fight(string name, string helper)
    {
        var enemy = pad.Find(name).Get<CharacterComponent>()!;
        // The direction is worked out again at each check, since the enemy may move while the
        // player walks up.
        pad.Steer(() => enemy.Position - Player.Position, () => World.battle.InBattle, 30);
        Assert.True(app.RunUntil(() => World.battle.IsOwnTurn(Player), 30), "the turn never comes");
        app.RunFrames(60);
        Send(pad.Find(helper).Get<CharacterComponent>()!);
        // One hit is enough. Shots can miss, so up to thirty turns are allowed before the test
        // gives up.
        for (var turn = 0; turn < 30 && !enemy.Character.HasDamage; turn++)
        {
            Assert.True(app.RunUntil(() => World.battle.IsOwnTurn(Player), 30), "the turn never comes");
            app.RunFrames(60);
            Aim(enemy);
            pad.Press(KeyCode.GamepadA, 90);
            // An empty weapon.
            pad.Press(KeyCode.GamepadX);
            // The bumper is held for sixty frames, and the next round then waits until it is the
            // player's turn again.
            pad.Hold(KeyCode.GamepadRightBumper, 60);
        }
        Assert.True(enemy.Character.HasDamage, "no shot hits");
    }

    /// <summary>A ring of orders, and a mark on the ground where the helper shall go.</summary>
    void Send(CharacterComponent helper)
    {
        // The helper becomes a team mate of the player's fraction before entering the battle,
        // because only then can orders be given.
        helper.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        helper.Character.fraction = "player";
        World.battle.ToBattle(helper, false);
        // The helper may just be getting up.
        for (var tries = 0; tries < 5 && !Hud.ContextMenu.IsShown; tries++)
        {
            Aim(helper);
            // Holding A opens the ring of orders, where a short press would not do. The pointer is
            // aimed anew at each try, as the helper may have moved.
            pad.Hold(KeyCode.GamepadA, 90);
        }
        Assert.True(Hud.ContextMenu.IsShown, "nobody takes orders");
        pad.Tilt(InputAxis.LeftStickY, -1);
        pad.Press(KeyCode.GamepadA);
        Assert.True(Hud.HasWaitStateCapturePoint);
        // The mark must be set away from where the ring was opened, so the pointer has to travel
        // more than 3 from this place before A is pressed.
        var start = World.cameraControl!.GetLookAtPostion();
        pad.Steer(() => Vector3.UnitX, () => Vector3.Distance(start, World.cameraControl!.GetLookAtPostion()) > 3, 5);
        Assert.True(pad.Find("PadCursor").Active);
        pad.Press(KeyCode.GamepadA);
        // The game no longer waits for a place, and the helper holds the id of a capture point:
        // the order has arrived.
        Assert.Equal((false, true), (Hud.HasWaitState, helper.AiCapturePointID > 0));
    }

    /// <summary>In a fight the stick carries a pointer, which the view follows.</summary>
    void Aim(CharacterComponent at)
    {
        // Height is left out, so somebody on a slope can still be reached with a distance of
        // nearly zero.
        Vector3 Way() => (at.Position - World.cameraControl!.GetLookAtPostion()) with { Y = 0 };
        for (var tries = 0; tries < 5; tries++)
        {
            // The stick lets go below 0.4, but the view glides on. After twenty frames up to 0.5
            // is accepted, and otherwise the pointer is steered back, five times at most.
            pad.Steer(Way, () => Way().Length() < 0.4f, 10);
            app.RunFrames(20);
            if (Way().Length() < 0.5f)
                return;
        }
        Assert.Fail("the pointer doesn't come to rest");
    }

    void Visit()
    {
        // The camp is entered directly, since walking there would test nothing more about the
        // gamepad.
        World.NextLevel("Camp", "EnterPoint", false, false);
        Arrive("Camp");
    }

    void Talk(string name)
    {
        // Whoever turns to the newcomer first is left with the last answer.
        Assert.True(app.RunUntil(() => Hud.Dialog.InDialog, 30));
        app.RunFrames(60);
        // The last answer is taken until the talk ends: with three answers on offer that is
        // "Answer3".
        while (Hud.Dialog.InDialog)
            pad.Choose("Answer" + Hud.Dialog.AnswersCount, 60);
        var friend = pad.Find(name);
        // Put down 4 away, the player has to walk the last stretch with the stick until the
        // distance is below 3.2 and the button offers to speak.
        Player.Teleport(friend.Position + new Vector3(0, 0, 4), true, false);
        app.RunFrames(30);
        pad.Steer(() => friend.Position - Player.Position, () => Vector3.Distance(friend.Position, Player.Position) < 3.2f, 10);
        Assert.Equal(UseButton.TargetType.Speak, Hud.InteractButton.Type);
        // After a window the stick comes back, perhaps while A is down.
        Hud.MoveJoystick.SetActivated(false);
        // Replays that case by hand: with the stick switched off, the interaction is begun on the
        // friend. The stick must come back, and no context menu may open over it.
        Hud.GameInput.SelectEntity(friend.Get<CharacterComponent>());
        Hud.GameInput.HandleInteract(true);
        app.RunFrames(30);
        Assert.Equal((true, false), (Hud.MoveJoystick.IsActive, Hud.ContextMenu.IsActive));
        pad.Press(KeyCode.GamepadA);
        // The dialogue stays open on purpose, because Trade goes on from it.
        Assert.True(app.RunUntil(() => Hud.Dialog.InDialog, 5), "nobody talks");
    }

    void Trade()
    {
        // Five of them make a stack, so the first A asks how many to move and the second confirms.
        // The selection must then be on a slot again.
        Give("Consumable/Water", 5);
        pad.Choose("Speaker/Trade", 60);
        Assert.True(Hud.Barter.IsShown);
        pad.Go(Cell(Hud.Barter.LeftBackpack, "Water"));
        pad.Press(KeyCode.GamepadA);
        Assert.True(Hud.moveItem.IsShown);
        pad.Press(KeyCode.GamepadA);
        Assert.Equal((false, true), (Hud.moveItem.IsShown, Ui.Selected!.Get<InventorySlot>() != null));
        // The matches come from the other side of the barter, and this move has to be answered
        // with a yes before the trade can be made.
        pad.Go(Cell(Hud.Barter.RightBackpack, "Matches"));
        pad.Press(KeyCode.GamepadA);
        pad.Choose("Answers/Yes");
        pad.Choose("Middle/Trade", 60);
        Assert.True(Count("Matches") > 0, "the trade did not come about");
        // Closing the barter leads back to the talk, which has to be ended too before the next
        // step can open the bag.
        pad.Press(KeyCode.GamepadB, 60);
        while (Hud.Dialog.InDialog)
            pad.Choose("Answer" + Hud.Dialog.AnswersCount, 60);
    }

    void SortBag()
    {
        Give("Uniform/Scarf", 1);
        Give("Item/Gears", 6);
        pad.Press(KeyCode.GamepadY);
        pad.Go(Cell(Hud.Inventory.Backpack, "Scarf"));
        // A single scarf is dealt with by one press, while the six gears need a second one to
        // confirm.
        pad.Press(KeyCode.GamepadA);
        Assert.Equal(0, Count("Scarf"));
        pad.Go(Cell(Hud.Inventory.Backpack, "Gears"));
        pad.Press(KeyCode.GamepadY);
        pad.Press(KeyCode.GamepadA);
        Assert.Equal(0, Count("Gears"));
        // The slot that was selected is now without its gears, so the selection has to have found
        // a slot all the same.
        Assert.NotNull(Ui.Selected!.Get<InventorySlot>());
        pad.Press(KeyCode.GamepadB);
        Assert.False(Hud.HasModal);
    }

    void Craft()
    {
        Give("Consumable/Water", 1);
        Give("Uniform/Scarf", 1);
        World.AddRecipe(app.Assets.Load<CraftProto>("Entities/Craft/Bandage")!, false);
        // There may be bandages in the bag already, so the test compares with this count and not
        // with zero.
        var before = Count("Bandage");
        pad.Press(KeyCode.GamepadY);
        pad.Choose("Pages/Craft");
        // Some buttons in the list may have no recipe, hence the check for null before the name is
        // compared.
        pad.Go(Hud.Inventory.CraftLogic.GetCraftItemButtons.Find(x => x.Proto != null && x.Proto.Name == "Bandage")!.SceneObject);
        pad.Press(KeyCode.GamepadA, 60);
        pad.Choose("Crafting/Make", 90);
        pad.Choose("Crafting/Result");
        // The result may go straight to the bag or ask for an amount first, and both are fine.
        if (Hud.moveItem.IsShown)
            pad.Press(KeyCode.GamepadA);
        Assert.True(Count("Bandage") > before, "nothing is made");
        pad.Press(KeyCode.GamepadB);
    }

    void Specialise()
    {
        // One point is all that SP_Doc is paid with, so the perk shows that it was spent through
        // the window.
        Player.Character.GetProtoStats()!.FreeSpecPointsObservable.Inc(1);
        pad.Tilt(InputAxis.PadY, 1);
        pad.Choose("Statistics/Learn");
        pad.Press(KeyCode.GamepadB);
        // Each window that closes has to give the selection back to the button it was opened from.
        Assert.Equal("Learn", Ui.Selected!.Name);
        pad.Choose("Person/Specialisations");
        pad.Choose("SP_Doc/Rim");
        Assert.True(Player.HasPerk(CharacterStats.Perk.SP_Doc));
        pad.Press(KeyCode.GamepadB);
        Assert.Equal("Specialisations", Ui.Selected!.Name);
        pad.Choose("Person/ToDeeds");
        // The first B leaves the deeds and the second the whole character window, which is why the
        // canvas is off afterwards.
        pad.Press(KeyCode.GamepadB);
        pad.Press(KeyCode.GamepadB);
        Assert.False(Hud.m_Canvas.Enabled);
    }

    void SaveAndLoad()
    {
        var place = Player.Position;
        pad.Press(KeyCode.GamepadMenu, 60);
        pad.Choose("Buttons/Save", 60);
        pad.Press(KeyCode.GamepadA, 60);
        Assert.True(SaveGameLogic.SaveExist(1));
        // Moving 6 away after saving makes the load visible: without it the player would be near
        // the saved place anyway.
        Player.Teleport(place + new Vector3(0, 0, 6), true, false);
        pad.Press(KeyCode.GamepadMenu, 60);
        pad.Choose("Buttons/Load", 60);
        pad.Press(KeyCode.GamepadA);
        // The first A only asks whether to load, with the button that does it already selected, so
        // the second one goes ahead.
        Assert.Equal("Do", Ui.Selected!.Name);
        pad.Press(KeyCode.GamepadA, 60);
        Arrive("Camp");
        Assert.True(Vector3.Distance(place, Player.Position) < 1);
        // Deletes the save again, which leaves nothing behind and tests the deletion with the pad.
        Remove();
    }

    void Remove()
    {
        pad.Press(KeyCode.GamepadMenu, 60);
        pad.Choose("Buttons/Load", 60);
        pad.Press(KeyCode.GamepadA);
        var bin = pad.Find("Trash/Button");
        pad.Go(bin);
        pad.Press(KeyCode.GamepadA);
        // The question is refused once, to see that the save stays and the selection returns to
        // the bin. The second time it is answered with yes.
        pad.Press(KeyCode.GamepadB);
        Assert.Equal(bin, Ui.Selected);
        pad.Press(KeyCode.GamepadA);
        pad.Choose("Answers/Yes");
        Assert.False(SaveGameLogic.SaveExist(1));
        // The bin has gone with its save, so the selection must have moved elsewhere within the
        // same window.
        Assert.True(Ui.Selected!.IsBelow(pad.Find("SaveLoad")));
        pad.Press(KeyCode.GamepadB);
        pad.Press(KeyCode.GamepadB);
        Assert.False(Hud.m_Menu.Active);
    }

    void Travel()
    {
        World.NextLevel("WorldMap", "EnterPoint", true, false);
        Arrive("WorldMap");
        // On a doorstep A leads in, but not while it means something in a window.
        Assert.True(app.RunUntil(() => app.Scene.Find("Enter") != null, 5));
        pad.Press(KeyCode.GamepadMenu, 60);
        pad.Choose("Buttons/Save", 60);
        pad.Press(KeyCode.GamepadA, 60);
        // The presses of A saved the game and led nobody through the door: the level is still the
        // map.
        Assert.Equal((false, "WorldMap"), (Hud.HasModal, World.LevelName));
        // The first place in the list is where the party stands.
        pad.Press(KeyCode.GamepadX);
        var street = pad.Find("Zone_Street").Position;
        // Right after X nobody walks yet. The path has to come in the next forty frames without
        // another press, and to end within 8 of the street.
        Assert.False(Player.HasPath);
        app.RunFrames(40);
        Assert.True(Player.HasPath && Vector3.Distance(Player._path[^1].GetPosition(), street) < 8, "nobody sets out for the street");
        Player.Stop(false);
        // Encounters lie inactive until they are met, so the search includes inactive ones, and
        // the first is shown directly.
        var met = app.Scene.FindAll<Encounter>(inactiveToo: true)[0];
        Assert.True(met.Show());
        app.RunFrames(30);
        // An answer may lead to a sentence that wants another.
        for (var answers = 0; answers < 3 && met.IsActive; answers++)
            pad.Press(KeyCode.GamepadA);
        Assert.False(met.IsActive);
    }

    /// <summary>
    /// A level counts as reached when its name is right, loading is over and the HUD waits for
    /// nothing. The thirty frames after that let the scene settle before input comes.
    /// </summary>
    protected override void Arrive(string level)
    {
        Assert.True(app.RunUntil(() => World.LevelName == level && !World.IsLevelLoading && !Hud.HasWaitState, 30), $"nobody arrives at {level}");
        app.RunFrames(30);
    }

    string Called() => pad.Find("Who/Called").Get<InputField>()!.Text;

    /// <summary>
    /// Finds the slot by the item's name, wherever sorting has put it. The item must be in that
    /// grid, or the test stops here with a null reference.
    /// </summary>
    static SceneObject Cell(BackpackHUD grid, string name) => grid.GetSlotByName(name)!.SceneObject;
}

/*
 * Plays the shipped tutorial in a headless app, frame by frame, and reads from the overlay what a
 * player would see. A test raises an event with Tell, or opens a window or starts a fight, then
 * lets frames pass until a popup is shown. Learn waits for a text, checks that time stands still
 * and clicks on, so texts must be named in the order they come. Hide ends a lesson at once. The
 * constructor sets up camera, game and player in that order, and Dispose ends the app after each
 * test.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>The tutorial that the game ships.</summary>
public sealed class TutorialTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly Game game;
    readonly CharacterComponent player;

    public TutorialTests()
    {
        // The tests look for English words in the popups, so the language is fixed before anything
        // is loaded.
        Localization.Setup("en", true);
        new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(0, 20, -14), Rotation = Rotations.Euler(55, 0, 0) }.Add<Camera>();
        game = ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate().Get<Game>()!;
        player = ResourceManager.Load<Template>("Entities/Creature/Woman", ResourceManager.EXT_TEMPLATE)!.Instantiate().Get<CharacterComponent>()!;
        player.LoadEntity("""{"class":"Character","proto":"Woman","character":"Player","caps":"Player","fraction":"player"}""");
        app.RunFrames(5);
        game.mLevelName = "Camp";
    }

    /// <summary>
    /// Read from the game each time and not kept in a field, because some tests call LoadHUD after
    /// the constructor has run.
    /// </summary>
    TutorialOverlay Overlay => game.HUD.TutorialOverlay;

    string Told => Overlay.SceneObject.Find("Popup/Plate/Text")!.Get<Label>()!.Text;

    public void Dispose() => app.Dispose();

    [Fact]
    public void What_was_explained_once_is_not_explained_again_in_a_loaded_game()
    {
        Tell(TutorialEvent.BecomeHunger);
        // Raised twice on purpose: after its two popups the overlay must close, with no second
        // round waiting.
        Tell(TutorialEvent.BecomeHunger);
        Learn("Your stomach growls");
        Learn("eat something");
        Assert.True(app.RunUntil(() => !Overlay.IsActive, 10));
        // Learn saw time standing still, so closing the last popup has to set it going again.
        Assert.Equal(1, Time.Scale);

        var saved = Game.SerializeItems(EntityComponent.SaveMask.Player).Childs.Single().ToString();
        // Progress belongs to the entity and not to the step: a fresh character has learnt
        // nothing, and loading the saved one brings the mark back.
        player.SetEntity(new Character());
        Assert.False(TutorialHungerStep.IsDone);
        player.LoadEntity(saved);
        Assert.True(TutorialHungerStep.IsDone);
        Tell(TutorialEvent.BecomeHunger);
        Assert.False(Overlay.IsActive);
    }

    [Theory]
    [InlineData("Disable tutorial")]
    [InlineData("no player")]
    public void Nobody_is_taught_who_wants_no_tutorial_or_is_not_there(string why)
    {
        if (why == "no player")
            game.Player = null;
        else
            Preferences.Set(why, 1);
        // The value of the theory is itself the key of the preference that was set. No frames run
        // before the check, so the event must be turned down at once.
        Tell(TutorialEvent.BecomeHunger);
        Assert.False(Overlay.IsActive);
        // Nothing is asserted about these two: a name that is no event and a bare number only have
        // to pass without an exception.
        game.HUD.FireTutorialEvent("NoSuchEvent");
        game.HUD.FireTutorialEvent("3");
    }

    [Fact]
    public void A_popup_waits_for_whatever_has_the_screen_and_leaves_it_the_pointer()
    {
        game.HUD.SetWaitState(new PlayerHUD.WaitState());
        Tell(TutorialEvent.GeneratorObserve);
        app.RunFrames(120);
        // The popup is accepted but held back, and its Wait object stays off, so that whatever
        // holds the wait state can still be clicked.
        Assert.Equal((true, false, false), (Overlay.IsActive, Overlay.IsShown, Overlay.SceneObject.Find("Wait")!.Active));
        game.HUD.SetWaitState(null);
        Assert.True(app.RunUntil(() => Overlay.IsShown, 2));
    }

    [Theory]
    [InlineData(TutorialEvent.TrySpeakWithDog, "Find something to eat")]
    [InlineData(TutorialEvent.CutsceneFinished, "Click the ground")]
    public void A_popup_waits_until_the_window_over_what_it_explains_is_closed(TutorialEvent situation, string taught)
    {
        game.HUD.ShowInventory();
        Tell(situation);
        app.RunFrames(60);
        // The bag has its own lesson, which comes first.
        Overlay.Hide();
        app.RunFrames(120);
        // Active without being shown means that the lesson is queued. Only closing the bag lets it
        // through.
        Assert.Equal((true, false), (Overlay.IsActive, Overlay.IsShown));
        game.HUD.DeactivateInventory();
        Learn(taught);
    }

    [Fact]
    public void The_end_of_the_game_is_not_held_up()
    {
        var zone = ResourceManager.Load<Template>("Levels/Radiation", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        Tell(TutorialEvent.RadiationTaken);
        // This lesson takes the wait state as soon as the event is handled, before any popup is
        // shown.
        Assert.True(game.HUD.HasWaitState && Overlay.IsActive);
        game.HUD.ShowLoadingSplash(false, false, true, fastForward: true);
        app.RunFrames(10);
        // The place the lesson points at vanishes while the splash is up. The popup about the
        // glowing dust, which other tests meet first, is therefore not expected below; the lesson
        // goes on with the mask.
        zone.DestroyNow();
        Assert.False(Overlay.IsShown);
        Learn("mask");
        Learn("Pills");
        Assert.True(app.RunUntil(() => !Overlay.IsActive, 10));
        // The wait state taken at the start has to be given back although the lesson lost its
        // place halfway, or the game would stay held.
        Assert.False(game.HUD.HasWaitState);
    }

    [Fact]
    public void A_lesson_that_holds_the_camera_waits_for_whatever_has_the_screen()
    {
        ResourceManager.Load<Template>("Levels/Radiation", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        var other = new PlayerHUD.WaitState();
        game.HUD.SetWaitState(other);
        Tell(TutorialEvent.RadiationTaken);
        // The repeated event must neither push out the other holder of the wait state nor spoil
        // the lesson that follows.
        Tell(TutorialEvent.RadiationTaken);
        app.RunFrames(5);
        Assert.Same(other, game.HUD.CurrentWaitState);
        game.HUD.SetWaitState(null);
        Learn("glowing dust");
    }

    [Fact]
    public void No_place_is_shown_behind_an_open_window()
    {
        ResourceManager.Load<Template>("Levels/Radiation", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        game.HUD.ShowInventory();
        Tell(TutorialEvent.RadiationTaken);
        app.RunFrames(60);
        // The bag's own lesson.
        Overlay.Hide();
        app.RunFrames(120);
        // Unlike a popup that waits for a window, a lesson that shows a place does not even become
        // active here and takes no wait state until the bag is closed.
        Assert.Equal((false, false), (Overlay.IsActive, game.HUD.HasWaitState));
        game.HUD.DeactivateInventory();
        Learn("glowing dust");
    }

    [Fact]
    public void Who_has_made_something_is_shown_the_way_back_to_the_bag()
    {
        game.HUD.ShowInventory();
        app.RunFrames(5);
        // The bag stays open to the end of this test, so the lesson must come over it. The bag's
        // own lesson is hidden first.
        Tell(TutorialEvent.CraftSuccess);
        app.RunFrames(60);
        Overlay.Hide();
        Learn("Your bag is this way");
    }

    [Theory]
    [InlineData(KeyCode.MouseLeft)]
    [InlineData(KeyCode.Escape)]
    [InlineData(KeyCode.Return)]
    public void A_hint_window_holds_the_player_until_it_is_closed(KeyCode by)
    {
        // Creating the window is enough for it to take the wait state and the blur; nothing else
        // opens it.
        var window = ResourceManager.Load<Template>("UI/Tutorial/Window", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        app.RunFrames(30);
        Assert.True(game.HUD.HasWaitState && game.HUD.IsBlurEnabled);
        // The mouse has to hit the Close button, while the two keys work wherever the pointer is.
        if (by == KeyCode.MouseLeft)
            Click(window.Find("Plate/Buttons/Close")!);
        else
            app.Get<InputSource>().Play().Tap(by).Run();
        app.RunFrames(4);
        Assert.Equal((true, false, false), (window.IsDestroyed, game.HUD.HasWaitState, game.HUD.IsBlurEnabled));
    }

    [Fact]
    public void The_code_of_a_lock_is_explained_over_its_wheels()
    {
        var entered = 0;
        game.HUD.pinMenu.Show(x => entered = x);
        Tell(TutorialEvent.TryOpenByCode);
        Learn("four wheels");
        Learn("notes");
        Assert.True(app.RunUntil(() => !Overlay.IsActive, 10));
        app.RunFrames(5);
        // The end of the lesson must not take the wait state from the lock, which is still open.
        // The button for asking stays hidden as long.
        Assert.Equal((true, true, false), (game.HUD.pinMenu.IsShown, game.HUD.HasWaitState, Overlay.SceneObject.Find("Asking")!.Active));
        Click(game.HUD.pinMenu.SceneObject.Find("Leave")!);
        // Leaving the lock without a code answers with -1. The variable began at 0, so this also
        // shows that the callback ran.
        Assert.Equal(-1, entered);
    }

    [Fact]
    public void A_popup_with_nothing_to_show_closes_by_itself()
    {
        var ended = false;
        // The item has no control behind it, so there is nothing to point at and AutoClose must
        // end the popup and call OnFinished. The second popup is queued behind it and must still
        // get its turn.
        Overlay.Show(new() { Items = [new TutorialItemProxy("nothing", null)], AutoShow = true, AutoClose = true, OnFinished = () => ended = true });
        Overlay.Show(new() { Items = [new TutorialTextItem("generator")], AutoShow = true, AutoClose = true });
        Assert.True(app.RunUntil(() => ended, 3));
        Assert.Equal(1, Time.Scale);
        Learn("It doesn't hum");
    }

    [Fact]
    public void Controls_come_back_where_they_were_in_whatever_order_they_were_taken()
    {
        var plate = game.HUD.Board.SceneObject.Find("Plate")!;
        var before = Places(plate);
        game.TutorialController.RegisterAll();
        // An unknown id is skipped, so four names give three controls.
        Overlay.Show(new() { Items = [.. game.TutorialController.GetItems(["game_swap_weapon", "no such", "game_current_weapon", "game_find_me"])] });
        Assert.True(app.RunUntil(() => Overlay.IsShown, 2));
        app.RunFrames(90);
        // The controls shown are taken out of the plate itself and are not copies, which is why
        // they have to be put back later.
        Assert.Equal(before.Length - 3, plate.Children.Count);
        // In the middle of coming forward.
        Click(Overlay.SceneObject.Find("Popup/Items/item_game_swap_weapon")!);
        app.RunFrames(20);
        Overlay.Hide();
        // Compares the children in order, with exact positions, scales and sizes. A control put
        // back at another index fails as well as one that is slightly off.
        Assert.Equal(before, Places(plate));

        static (string, Vector3, Vector3, Vector2)[] Places(SceneObject plate) =>
            [.. plate.Children.Select(x => (x.Name, x.LocalPosition, x.LocalScale, x.Get<RectNode>()!.Size))];
    }

    [Fact]
    public void Hints_show_all_that_can_be_seen_and_what_was_taught()
    {
        game.HUD.SceneObject.GetInChildren<TutorialShowButton>(inactiveToo: true)!.ShowHints();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 2));
        Assert.Equal((true, false), (Shown("game_move_hint"), Shown("hint_hunger")));
        Overlay.Hide();
        // The hunger step is marked as done by this key on the entity, which is what lets its hint
        // appear among the others.
        player.Entity!.AddKey("tutorial_step_hunger_finished");
        game.HUD.SceneObject.GetInChildren<TutorialShowButton>(inactiveToo: true)!.ShowHints();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 2));
        Assert.Equal((true, true), (Shown("game_move_hint"), Shown("hint_hunger")));

        // The pattern is false both for a card that does not exist and for one that exists but is
        // switched off.
        bool Shown(string id) => Overlay.SceneObject.Find("Popup/Items/item_" + id) is { Active: true };
    }

    /// <summary>
    /// The number is how many cards the first lesson shows. The list names cards that must be
    /// missing from it but present once the player asks for hints.
    /// </summary>
    [Theory]
    [InlineData("look", 3, "")]
    [InlineData("bag", 3, "inv_tocraft inv_ground inv_close")]
    [InlineData("sheet", 2, "pda_ava pda_tospecs pda_close")]
    [InlineData("fight", 3, "game_current_weapon game_shoot_type game_swap_weapon game_shoot_mode battle_ap")]
    [InlineData("journal", 1, "quests_switch")]
    public void A_first_lesson_is_short_and_leaves_the_rest_to_who_asks(string what, int cards, string left)
    {
        // Written straight into the log, so that the journal has an active quest without the
        // events that StartQuest sends.
        game.quest.Quests["count_way"] = Quest.Status.Active;
        Action open = what switch
        {
            "look" => () => Tell(TutorialEvent.CutsceneFinished),
            "bag" => game.HUD.ShowInventory,
            "sheet" => game.HUD.ShowCharacter,
            "fight" => Fight,
            _ => game.HUD.ShowQuests,
        };
        open();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
        Assert.Equal(cards, Cards().Length);
        Assert.DoesNotContain(Cards(), left.Split(' ').Contains);
        Overlay.Hide();
        game.HUD.SceneObject.GetInChildren<TutorialShowButton>(inactiveToo: true)!.ShowHints();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
        // Empty entries are removed because the split of an empty list gives one empty string,
        // which is no card and would fail the check.
        Assert.Empty(left.Split(' ', StringSplitOptions.RemoveEmptyEntries).Except(Cards()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Skills_are_explained_with_the_first_point_that_goes_into_one(int style)
    {
        // The preference has to be set before LoadHUD, which builds the interface in the chosen
        // style.
        Preferences.Set("UI_Style", style);
        game.LoadHUD();
        app.RunFrames(5);
        player.Character.GetProtoStats()!.FreeSkillPointsObservable.Set(3);
        game.HUD.ShowCharacter();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
        Overlay.Hide();
        var skills = game.HUD.m_CharStats.SceneObject.Find("Sheet/Skills")!;
        skills.SetActive(true);
        app.RunFrames(60);
        // Seeing the skills with points to spend is not enough; the lesson waits for the first
        // click on More.
        Assert.False(Overlay.IsActive);
        skills.GetAllInChildren<Button>().First(x => x.Name == "More").Click();
        Learn("Skills decide");
    }

    [Fact]
    public void A_click_turns_no_text_that_nobody_could_read()
    {
        Tell(TutorialEvent.BecomeHunger);
        var clicks = 0;
        // From the moment before the popup until its text was there for half a second.
        while (!Overlay.CanBeRead)
        {
            app.Get<InputSource>().Play().Click(new Vector2(20, 300)).Run();
            clicks++;
        }
        // Makes sure that the loop really clicked many times; the text that follows shows that
        // none of those clicks turned the page.
        Assert.True(clicks > 8);
        Assert.Contains("Your stomach growls", Told, StringComparison.Ordinal);
        Learn("Your stomach growls");
        Learn("eat something");
    }

    [Fact]
    public void A_popup_waits_for_a_button_that_is_held()
    {
        // The script is only queued here and plays along as frames run. The button is held for 120
        // frames, and the check comes after 2 + 110 = 112, while it is still down.
        var hand = app.Get<InputSource>().Play().Press(KeyCode.MouseLeft).Wait(120).Release(KeyCode.MouseLeft);
        app.RunFrames(2);
        Tell(TutorialEvent.BecomeHunger);
        app.RunFrames(110);
        Assert.False(Overlay.IsShown || Overlay.SceneObject.Find("Wait")!.Active);
        // Plays the rest of the script, the release included, after which the popup may come.
        hand.Run();
        Learn("Your stomach growls");
    }

    [Fact]
    public void What_waits_in_one_game_does_not_come_in_the_next()
    {
        ResourceManager.Load<Template>("Levels/Radiation", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        Tell(TutorialEvent.RadiationTaken);
        Tell(TutorialEvent.BecomeHunger);
        Overlay.SetHints("jam", true);
        // Three things are pending: a lesson that holds the camera, a popup behind it and a hint
        // for a jam. Forget must drop them all and mark none as done, so that hunger can be
        // explained again below.
        game.TutorialController.Forget();
        app.RunFrames(120);
        Assert.Equal((false, false, false), (Overlay.IsActive, game.HUD.HasWaitState, Overlay.GetAdditionalUI("jam")!.Active));
        Assert.False(TutorialHungerStep.IsDone || TutorialRadiationStep.IsDone);
        Tell(TutorialEvent.BecomeHunger);
        Learn("Your stomach growls");
    }

    [Fact]
    public void After_a_scene_the_player_can_ask_again()
    {
        var asking = Overlay.SceneObject.Find("Asking")!;
        // The stage has a plain camera only, and the cinematic mode set below needs a
        // CameraControl.
        game.cameraControl = app.Scene.Find("Camera")!.Add<CameraControl>();
        game.HUD.BeginCutScene(null);
        game.cameraControl.cinematicMode = true;
        Overlay.SetupButton();
        Assert.False(asking.Active);
        // The test does not call SetupButton again, so the end of the scene must bring the button
        // back by itself.
        game.HUD.EndCutScene();
        Assert.True(asking.Active);
    }

    [Fact]
    public void The_nearest_of_many_is_pointed_out()
    {
        var zone = ResourceManager.Load<Template>("Levels/Radiation", ResourceManager.EXT_TEMPLATE)!;
        // The zones lie at 30, 8 and 14, so the second is nearest. Switched off, it gives way to
        // the one at 14.
        var places = new[] { 30, 8, 14 }.Select(x => zone.Instantiate(new Vector3(x, 0, 0), Quaternion.Identity).GetInChildren<Tutorial3dMultyItem>()!).ToArray();
        Assert.Same(places[1], Tutorial3dMultyItem.GetNearestToPlayer("radiation_zone"));
        places[1].SceneObject.SetActive(false);
        Assert.Same(places[2], Tutorial3dMultyItem.GetNearestToPlayer("radiation_zone"));
        places[2].SceneObject.DestroyNow();
        // A destroyed place must leave the controller's list as well, or lessons would point at
        // something gone.
        Assert.DoesNotContain(game.TutorialController.GetItems(), x => !Absence.Alive(x));
    }

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(0.45f, true)]
    [InlineData(0, false)]
    public void Who_has_lost_half_of_the_blood_is_told_what_helps(float left, bool told)
    {
        // Rounded up so that half never falls below half. With 45 hit points, 22.5 becomes 23 and
        // no lesson comes, where 22 would bring one. At 0 the character is dead and is told
        // nothing.
        player.Character.HP = (int)MathF.Ceiling(player.Character.Stats.HitPoints * left);
        Assert.Equal(told, Overlay.IsActive);
    }

    [Fact]
    public void Who_walks_by_stick_learns_of_the_button_when_there_is_something_to_use()
    {
        game.HUD.MoveJoystick.SetActivated(true);
        game.HUD.InteractButton.SceneObject.SetActive(true);
        game.HUD.InteractButton.SetTargetType(UseButton.TargetType.Use);
        // Whoever has walked past by then sees it in the lesson all the same, and not afterwards.
        game.HUD.InteractButton.SetTargetType(UseButton.TargetType.None);
        game.HUD.m_Menu.SetActive(true);
        app.RunFrames(90);
        game.HUD.m_Menu.SetActive(false);
        Learn("Something here can be used");
        Assert.True(app.RunUntil(() => TutorialStep1_2.IsDone, 5));
        // The lesson showed the button although there was no target, so afterwards it has to be
        // invisible again.
        Assert.Equal(0, game.HUD.InteractButton.Get<UiGroup>()!.Alpha);
    }

    [Fact]
    public void No_answer_is_explained_while_it_is_still_faint()
    {
        var talk = game.HUD.Dialog;
        talk.Begin();
        talk.ShowBarterButton(true);
        talk.Phrase("Well?", "");
        for (var i = 0; i < 5; i++)
            talk.AddAnswer("Well what?", false, () => { }, "");
        // The answers fade in, and the popup must hold off until each of the five is fully opaque.
        // Their paths count from 1.
        Assert.True(app.RunUntil(() => Overlay.IsShown, 10));
        for (var i = 0; i < 5; i++)
            Assert.Equal(1, talk.SceneObject.Find(DialogHUD.GetAnswerItemPath(i + 1))!.Get<UiGroup>()!.Alpha);
    }

    [Fact]
    public void Nobody_lectures_the_dead()
    {
        // A third of the hit points is below half, so the lesson is accepted at once. Death comes
        // before the popup is shown and must stop it.
        player.Character.HP /= 3;
        Assert.True(Overlay.IsActive);
        player.Character.HP = 0;
        app.RunFrames(120);
        Assert.False(Overlay.IsShown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_knows_how_to_fight_with_or_without_the_stick_is_not_taught_the_other_way(bool byStick)
    {
        game.HUD.MoveJoystick.SetActivated(byStick);
        Fight();
        // The first fight brings two lessons in a row. Hiding them counts as having seen them, so
        // the turn that begins with the other way of moving brings none.
        for (var lessons = 0; lessons < 2; lessons++)
        {
            Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
            Overlay.Hide();
        }
        game.HUD.MoveJoystick.SetActivated(!byStick);
        Tell(TutorialEvent.PlayerTurnBegin);
        Assert.False(Overlay.IsActive);
    }

    [Fact]
    public void A_weapon_that_jams_before_the_first_fight_is_pointed_out()
    {
        // No fight has begun, so the card for the jam must come without the lessons of battle
        // before it.
        Tell(TutorialEvent.Jam);
        Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
        Assert.True(Overlay.SceneObject.Find("Popup/Items/item_jam_use") is { Active: true });
    }

    [Fact]
    public void Who_has_fed_the_dog_is_not_taught_to()
    {
        game.notebook.AddNote("dog_fed");
        Tell(TutorialEvent.TrySpeakWithDog);
        Assert.False(Overlay.IsActive);
    }

    [Fact]
    public void Who_feeds_the_dog_before_the_lesson_comes_is_not_taught_to_either()
    {
        Tell(TutorialEvent.TrySpeakWithDog);
        Assert.True(Overlay.IsActive);
        // The lesson is already waiting when the note arrives, so the condition has to be checked
        // again before the popup is shown.
        game.notebook.AddNote("dog_fed");
        app.RunFrames(120);
        Assert.False(Overlay.IsActive);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_tap_too_many_on_the_way_out_is_no_question(int style)
    {
        Preferences.Set("UI_Style", style);
        game.LoadHUD();
        app.RunFrames(5);
        game.HUD.ShowInventory();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
        app.RunFrames(30);
        var wayOut = Overlay.SceneObject.Find("Popup/Close")!;
        Click(wayOut);
        // The second click lands where the way out was, although the overlay is already closing.
        // It must not count as a question; after 60 frames the Ask button works again.
        Click(wayOut);
        Assert.False(Overlay.IsActive);
        app.RunFrames(60);
        Click(game.HUD.SceneObject.Find("Windows/Ask")!);
        Assert.True(Overlay.IsActive);
    }

    [Fact]
    public void A_lesson_stays_short_for_who_has_asked_before()
    {
        game.HUD.SceneObject.GetInChildren<TutorialShowButton>(inactiveToo: true)!.ShowHints();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
        // Asking lists many cards, this one among them. The lesson of the fight must afterwards
        // show its own three only, in this order.
        Assert.Contains("game_current_weapon", Cards());
        Overlay.Hide();
        Fight();
        Assert.True(app.RunUntil(() => Overlay.IsShown, 3));
        Assert.Equal(["game_skip_turn", "battle_panel", "ap_chance"], Cards());
    }

    /// <summary>
    /// Takes the active cards in the order they are shown. The first five characters of a name are
    /// cut off unchecked, so each child must be named with the item_ prefix.
    /// </summary>
    string[] Cards() => [.. Overlay.SceneObject.Find("Popup/Items")!.Children.Where(x => x.Active).Select(x => x.Name["item_".Length..])];

    /// <summary>
    /// Sets up the least a fight needs: a foe of another faction, made hostile by a relation of 0,
    /// and both sides in battle. The event is raised by hand after two frames, so the tests do not
    /// depend on whose turn comes first.
    /// </summary>
    void Fight()
    {
        var foe = ResourceManager.Load<Template>("Entities/Creature/Man", ResourceManager.EXT_TEMPLATE)!.Instantiate().Get<CharacterComponent>()!;
        foe.LoadEntity("""{"class":"Character","proto":"Man","character":"Stray","fraction":"strays"}""");
        foe.Character.SetRelationship(0);
        game.battle.ToBattle(player, false);
        game.battle.ToBattle(foe, false);
        app.RunFrames(2);
        Tell(TutorialEvent.PlayerTurnBegin);
    }

    /// <summary>
    /// Runs no frames, so a check directly after it sees only what the controller did at once.
    /// </summary>
    void Tell(TutorialEvent e) => game.TutorialController.HandleEvent(e);

    /// <summary>Waits for a text, reads it and clicks on.</summary>
    void Learn(string text)
    {
        // The message is built after the wait, so it quotes the text that was there when time ran
        // out.
        Assert.True(app.RunUntil(() => Overlay.IsShown && Told.Contains(text, StringComparison.Ordinal), 10), $"'{text}' was never told, but '{Told}'.");
        Assert.Equal(0, Time.Scale);
        // Popups ignore clicks until their text could be read, so enough frames pass here for the
        // click to count.
        app.RunFrames(90);
        app.Get<InputSource>().Play().Click(new Vector2(20, 300)).Run();
    }

    void Click(SceneObject control)
    {
        var rect = control.Get<RectNode>()!;
        // The middle is worked out in the control's own space and then converted, so pivot and
        // scale do not matter. Interface coordinates serve directly as pointer positions.
        var middle = control.ToWorld(new Vector3((rect.LocalMin + rect.LocalMax) / 2, 0));
        app.Get<InputSource>().Play().Click(new Vector2(middle.X, middle.Y)).Run();
    }
}

/*
 * Runs the shipped Game template in a headless app and checks its HUD: sticks, splashes, videos,
 * music, wait states, the log and the plates over targets. The constructor sets up a main camera,
 * instantiates the game, runs a few frames and then picks up the HUD that the world has made.
 * Tests call the HUD directly and run frames until fades and movements are over. Wait states recur
 * throughout: while one is set it holds the screen, and setting another ends it.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Mode = Zelk.TargetInfoHUD.Mode;

namespace Zelk.Tests;

/// <summary>The interface that the game ships.</summary>
public sealed class HudTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly PlayerHUD hud;

    public HudTests()
    {
        // The camera is placed before the game is instantiated, so that a main camera exists from
        // the game's first frame.
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Position = new Vector3(0, 20, -12) };
        camera.Add<Camera>().SceneObject.LookAt(Vector3.Zero);
        ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        app.RunFrames(3);
        // The language is fixed to English, because many tests compare whole words.
        Localization.Setup("en", true);
        hud = Game.World.HUD;
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void Sticks_come_with_fingers_and_not_with_a_mouse()
    {
        var face = hud.MoveJoystick.SceneObject.Find("Face")!;
        var input = app.Get<InputSource>();
        // A mouse click at the same spot comes first, to show that it is the kind of input that
        // brings the stick up and not the place.
        input.Play().Click(new Vector2(600, 400)).Run();
        Assert.False(face.Active);
        input.Play().Touch(new TouchPoint(1, new Vector2(600, 400))).Wait(2).Run();
        Assert.True(face.Active);
    }

    [Fact]
    public void A_phone_has_both_sticks_before_it_is_touched()
    {
        Preferences.Set("UI_Style", 1);
        // The constructor has already built a HUD without this preference, so it is loaded again.
        // The hud field still holds the earlier one, which is why the new one is read from
        // Game.World.
        Game.World.LoadHUD();
        app.RunFrames(3);
        Assert.All([Game.World.HUD.MoveJoystick, Game.World.HUD.CameraJoystick], static x => Assert.True(x.SceneObject.Find("Face")!.Active));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0.3f)]
    public void A_loading_picture_fades_once_there_is_something_to_see(bool fast, float seconds)
    {
        // Some come from there to the console, and type where they want to go.
        hud.ShowMenu();
        hud.ShowLoadingSplash(true, false, false, fast);
        hud.ShowFlashSplash(1.5f);
        // The call that ends the splash does not take it away by itself. The 600 frames show that
        // it goes on waiting until SetShouldUpdate is called.
        hud.ShowLoadingSplash(false, false, true, false);
        app.RunFrames(600);
        Assert.True(hud.HasWaitLoading && hud.HasModal);
        hud.GetLoadingWaitState!.SetShouldUpdate(true);
        // The clock starts only now, so the time spent waiting does not count towards the fade of
        // 3 or 0.3 seconds.
        var began = Time.Now;
        Assert.True(app.RunUntil(() => !hud.HasWaitState, 5));
        Assert.Equal(seconds, Time.Now - began, 0.1);
        Assert.Equal("You remember where you were.", hud.Log.Lines[^1]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_video_all_is_as_before(bool skipped)
    {
        var (level, camera) = (new SceneObject("Level"), Game.World.cameraControl = App.Current.Scene.Find("Camera")!.Add<CameraControl>());
        hud.ShowVideo("Broadcast", "", "", false, false);
        app.RunFrames(10);
        // While the video runs, the level is inactive and the camera is off; both have to be on
        // again afterwards.
        Assert.Equal((true, false, false), (hud.HasWaitState, level.Active, camera.Get<Camera>()!.Enabled));
        if (skipped)
            app.Scene.FindFirst<VideoPlayerCommon>()!.OnPlayerStop();
        // Real time is measured here. A skipped video must let go within 0.1 seconds, while one
        // that is left alone has to take longer and end by itself within 20.
        var began = Time.RealNow;
        Assert.True(app.RunUntil(() => !hud.HasWaitState, 20));
        app.RunFrames(1);
        Assert.Equal((skipped, true, true), (Time.RealNow - began < 0.1, level.Active, camera.Get<Camera>()!.Enabled));
        Assert.Null(app.Scene.FindFirst<VideoPlayer>());
        Assert.False(hud.m_Canvas.Enabled);
    }

    [Fact]
    public void Who_sees_things_hears_them_in_a_fight_too()
    {
        var music = hud.SceneObject.Find("BattleMusic")!.Get<AudioSource>()!;
        hud.PlayBattleMusic();
        // Kept for comparison, since the same call must choose another clip once the mushroom
        // music has been started.
        var usual = music.Clip;
        hud.PlayMusicMushrooms();
        hud.PlayBattleMusic();
        Assert.True(usual != null && music.Clip != null && music.Clip != usual && music.IsPlaying);
        hud.SoundMixToBattle();
        // Leaving the battle mix returns to the snapshot that suits the present state,
        // InGameMushrooms while the mushrooms last and InGame after they stop.
        hud.SoundMixOutBattle();
        Assert.Equal("InGameMushrooms", Sound.Mixer!.CurrentSnapshot);
        hud.StopMusicMushrooms();
        Assert.Equal("InGame", Sound.Mixer!.CurrentSnapshot);
    }

    [Fact]
    public void What_takes_over_ends_once_and_may_name_who_comes_next()
    {
        var told = new List<string>();
        var last = new Turn("last", told, () => { });
        // Ending the first state sets the next one from inside End. The null passed from outside
        // must not wipe out that successor, so last is current after the first call and only the
        // second call clears it.
        hud.SetWaitState(new Turn("first", told, () => hud.SetWaitState(last)));
        hud.SetWaitState(null);
        Assert.Same(last, hud.CurrentWaitState);
        hud.SetWaitState(null);
        Assert.Equal(("first last", false), (string.Join(' ', told), hud.HasWaitState));
    }

    /// <summary>
    /// A wait state that notes its name when it ends and then runs the given action, so a state
    /// ended twice would show up twice in the list.
    /// </summary>
    sealed class Turn(string name, List<string> told, Action then) : PlayerHUD.WaitState
    {
        public override void End()
        {
            told.Add(name);
            then();
        }
    }

    [Fact]
    public void The_interface_of_play_shows_when_every_hiding_was_taken_back()
    {
        Assert.Equal(UI.Utils.CanvasesSwitcher.CanvasKind.Game, hud.GetCanvasesStackedSwitcher.Top());
        // Hidings are counted: after two of them, one showing is not enough and the second brings
        // the canvas back.
        hud.SetPlayerUIEnabled(false, false, false);
        hud.SetPlayerUIEnabled(false, false, false);
        hud.SetPlayerUIEnabled(true, false, false);
        Assert.False(Shown());
        hud.SetPlayerUIEnabled(true, false, false);
        Assert.True(Shown());
        hud.SetPlayerUIEnabled(false, true, true);
        Assert.False(Shown());

        static bool Shown() => App.Current.Scene.Find("Game/HUD/Game")!.Get<Canvas>()!.Enabled;
    }

    [Fact]
    public void The_shut_log_says_one_thing_after_the_other()
    {
        // Two equal messages in a row are told as one, and square-bracket tags come out as
        // angle-bracket tags.
        foreach (var text in new[] { "one", "two", "two", "[b]three[/b]" })
            hud.Log.Log(text);
        var line = hud.Log.SceneObject.Find("Line")!;
        var seen = new List<string>();
        Assert.True(app.RunUntil(() =>
        {
            var text = line.GetInChildren<Label>(inactiveToo: true)!.Text;
            // The label is read every frame, so a text is noted only when it differs from the last
            // one. The run ends when the line hides itself.
            if (seen.Count == 0 || seen[^1] != text)
                seen.Add(text);
            return !line.Active;
        }, 10));
        Assert.Equal(["• one", "• two", "• <b>three</b>"], seen);
        // Far more is logged than the list keeps. Its content stays at 31 children, with the
        // newest at the end.
        for (var i = 0; i < 40; i++)
            hud.Log.Log($"{i}");
        var list = hud.Log.SceneObject.GetInChildren<ScrollView>(inactiveToo: true)!.Content!.SceneObject;
        Assert.Equal((31, "• 39"), (list.Children.Count, list.Children[^1].Get<Label>()!.Text));
        var view = hud.Log.SceneObject.GetInChildren<ScrollView>(inactiveToo: true)!;
        hud.Log.SetExpanded(true);
        app.RunFrames(30);
        hud.Log.Log("the newest is seen");
        Assert.Equal(0, view.VerticalPosition, 0.01f);
        // Position 0 is the bottom and 1 the top. The list follows new messages while it stands at
        // the bottom, but must not jump when somebody has scrolled up.
        view.VerticalPosition = 1;
        hud.Log.Log("but whoever reads is not disturbed");
        Assert.True(view.VerticalPosition > 0.9f);
    }

    /// <summary>
    /// Characters and objects are shown in steps: 34 of 100 gives 0.5, and one point lost from 30
    /// gives 0.75. Health below zero still has a word and a level. HPBar shows the plain fraction,
    /// 10 / 40 = 0.25.
    /// </summary>
    [Theory]
    [InlineData(Mode.CharacterHP, 41, 41, "Unhurt", 1)]
    [InlineData(Mode.CharacterHP, 100, 34, "Wounded", 0.5f)]
    [InlineData(Mode.CharacterHP, 41, -3, "Dying", 0.25f)]
    [InlineData(Mode.ObjectHP, 30, 29, "Dented", 0.75f)]
    [InlineData(Mode.HPBar, 40, 10, "10/40", 0.25f)]
    public void A_plate_tells_how_a_target_fares(Mode mode, int most, int left, string words, float level)
    {
        var plate = hud.GetTargetInfoPool.GetFreeTargetInfo()!;
        // Init comes before SetHP, because it supplies the mode and the maximum by which the
        // health is judged.
        plate.Init(mode, most, 0, PlayerHUD.DefaultTargetInfoEnemyColor);
        plate.SetHP(left);
        Assert.Equal((words, level), (Text(plate, "Text"), plate.SceneObject.GetInChildren<Bar>()!.Value));
    }

    [Fact]
    public void A_plate_that_is_used_again_remembers_nothing()
    {
        var pool = hud.GetTargetInfoPool;
        var plate = pool.GetFreeTargetInfo()!;
        plate.Init(Mode.CharacterHP, 20, 4, PlayerHUD.DefaultTargetInfoEnemyColor);
        plate.SetCTH(45);
        // Enlarging moves the chance from x -0.27 to -0.77, which is how the positions below tell
        // whether the size was reset.
        plate.SetHpInfoSize(true);
        plate.SetWeaponInfo("Revolver", 3, 6, true);
        Assert.Equal(("45%", "Revolver 3/6", 3), (Text(plate, "Chance/Number"), Text(plate, "Chance/Below/Weapon"), Stars(plate)));
        Assert.Equal(new Vector3(-0.77f, 0.373f, 0), plate.SceneObject.Find("Face/Chance")!.LocalPosition);
        pool.Release(plate);
        // A released plate needs some frames before it is free and inactive; asking the pool at
        // once would not prove that it is used again.
        app.RunFrames(60);
        Assert.True(plate.IsFree && !plate.SceneObject.Active);
        Assert.Same(plate, pool.GetFreeTargetInfo());
        plate.Init(Mode.CharacterHP, 20, 0, PlayerHUD.DefaultTargetInfoEnemyColor);
        // A chance of zero is written as two dashes and not as 0%.
        plate.SetCTH(0);
        Assert.Equal(("--", false, false, 0), (Text(plate, "Chance/Number"), plate.toEnlarge, plate.SceneObject.Find("Face/Chance/Below/Weapon")!.Get<Label>()!.Enabled, Stars(plate)));
        Assert.Equal(new Vector3(-0.27f, 0.373f, 0), plate.SceneObject.Find("Face/Chance")!.LocalPosition);
    }

    [Fact]
    public void A_plate_follows_the_language()
    {
        var plate = hud.GetTargetInfoPool.GetFreeTargetInfo()!;
        plate.Init(Mode.CharacterHP, 41, 0, PlayerHUD.DefaultTargetInfoEnemyColor);
        plate.SetHP(41);
        // The plate is told to refresh by hand while Russian is set. English is restored before
        // the check, so that a failure does not leave the language changed; the label keeps the
        // words it was given.
        Localization.Setup("ru", true);
        ((ILocalizedText)plate).UpdateText();
        Localization.Setup("en", true);
        Assert.Equal("Без ран", Text(plate, "Text"));
    }

    [Fact]
    public void Plates_of_a_crowd_make_way_for_each_other()
    {
        var eye = new SceneObject("Eye") { Tag = Camera.MainTag, Position = new Vector3(0, 25, -15), Rotation = Rotations.Euler(60, 0, 0) };
        var control = eye.Add<CameraControl>();
        (eye.Add<Camera>().FieldOfView, control.Enabled, control._distance) = (60, false, 30);
        Game.World.cameraControl = control;
        var plates = new List<TargetInfoHUD>();
        // The first three stand close together and the last is far off. The order matters: the
        // second plate rises above the first and the third above the second, while the plate at 15
        // stays at the usual height.
        foreach (var x in new[] { 0, 2, 1, 15 })
        {
            var plate = hud.GetTargetInfoPool.GetFreeTargetInfo()!;
            plate.Init(Mode.CharacterHP, 20, 0, PlayerHUD.DefaultTargetInfoEnemyColor);
            plate.SetTargetPosition(new Vector3(x, 0, 0));
            plates.Add(plate);
        }
        app.RunFrames(5);
        float[] heights = [.. plates.Select(x => x.SceneObject.Find("Face")!.LocalPosition.Y)];
        var alone = heights[0];
        Assert.Equal(alone, heights[3]);
        Assert.True(heights[1] > alone + 0.6f && heights[2] > heights[1] + 0.6f);
        // With the lowest plate gone, the one above it has to sink back to the usual height, for
        // which it gets 120 frames.
        hud.GetTargetInfoPool.Release(plates[0]);
        app.RunFrames(120);
        Assert.Equal(alone, plates[1].SceneObject.Find("Face")!.LocalPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(20)]
    public void Whom_one_sees_one_can_read_about(float away)
    {
        var eye = new SceneObject("Eye") { Tag = Camera.MainTag, Position = new Vector3(0, 25, -15), Rotation = Rotations.Euler(60, 0, 0) };
        var (camera, control) = (eye.Add<Camera>(), eye.Add<CameraControl>());
        (camera.FieldOfView, control.Enabled, control._distance) = (60, false, 30);
        Game.World.cameraControl = control;
        var plate = hud.GetTargetInfoPool.GetFreeTargetInfo()!;
        plate.Init(Mode.CharacterHP, 20, 0, PlayerHUD.DefaultTargetInfoEnemyColor);
        plate.SetTargetPosition(new Vector3(0, 0, away));
        app.RunFrames(5);
        // The highest of the board's four corners must lie above the target's point in the view
        // but not beyond 1, the top edge of the screen.
        var corners = new Vector3[4];
        plate.SceneObject.Find("Face/Board")!.Get<RectNode>()!.GetCorners(corners);
        Assert.InRange(corners.Max(x => camera.WorldToViewport(x).Y), camera.WorldToViewport(new Vector3(0, 0, away)).Y, 1);
    }

    /// <summary>They find another place, and none that is cut off or looks like somebody else's.</summary>
    [Theory]
    [InlineData(640, 360, 640, 360)]
    [InlineData(1275, 360, 1224, 360)]
    [InlineData(640, 20, 640, 116)]
    [InlineData(640, 690, 640, 690)]
    [InlineData(640, 610, 640, 630)]
    public void Words_find_the_nearest_room(float x, float y, float atX, float atY)
    {
        var free = new FreeArea();
        // Places are given as centre and half size, so this one covers x 340 to 940 and y 0 to 90.
        free.Take(new Vector2(640, 45), new Vector2(300, 45));
        free.Take(new Vector2(640, 589), new Vector2(50, 15));
        // Words keep a gap of 6. From y 20 they move to 90 + 20 + 6 = 116, and from 610, over the
        // second place, to 604 + 20 + 6 = 630. At the right edge 1224 + 50 + 6 = 1280. A point
        // with room around it is returned unchanged.
        var found = free.Near(new Vector2(x, y), new Vector2(50, 20), 0);
        Assert.Equal(new Vector2(atX, atY), found);
        Assert.True(free.HasRoom(found, new Vector2(49, 19)));
    }

    [Fact]
    public void Words_do_not_lie_under_the_button_that_asks_for_hints()
    {
        hud.Asking!.SetActive(true);
        Canvas.Of(hud.Asking)!.Enabled = true;
        app.RunFrames(2);
        var corners = new Vector3[4];
        hud.Asking.GetInChildren<Frame>()!.Rect.GetCorners(corners);
        // Corners 0 and 2 lie opposite each other, so their mean is the middle of the button.
        var button = new Vector2(corners[0].X + corners[2].X, corners[0].Y + corners[2].Y) / 2;
        var free = new FreeArea();
        // Begin must collect what the interface already covers, since nothing is taken by hand
        // here; even a tiny box on the button then finds no room.
        free.Begin(new SceneObject("Eye").Add<Camera>());
        Assert.False(free.HasRoom(button, Vector2.One));
    }

    static string Text(TargetInfoHUD plate, string part) => plate.SceneObject.Find("Face/" + part)!.Get<Label>()!.Text;

    /// <summary>
    /// Stars are told from their neighbours by the start of their names, and only the active ones
    /// count.
    /// </summary>
    static int Stars(TargetInfoHUD plate) => plate.SceneObject.Find("Face/Chance/Below")!.Children.Count(x => x.Name.StartsWith("Star", StringComparison.Ordinal) && x.Active);
}

/*
 * Starts the game without a window, changes settings through the controls of the settings screen,
 * and checks what reaches the running game and what is stored. The constructor and the test with
 * rubbish both go through Start, which replaces app and menu, so a running app has to be disposed
 * of before Start is called again. GameSettings, Screen and DrawingLimits are static and outlive
 * an App; Dispose therefore puts their values back for the tests that follow.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>What the player sets, from one start of the game to the next.</summary>
public sealed class SettingsTests : IDisposable
{
    const string Form = "Settings/Window/Form/Pages/";

    App app = null!;
    SceneObject menu = null!;

    public SettingsTests() => Start([]);

    public void Dispose()
    {
        InputManager.ResetBinds();
        (GameSettings.Blood, GameSettings.BattleSpeed, Screen.Quality, DrawingLimits.FrameRate) = (true, 1, 3, 60);
        app.Dispose();
    }

    [Fact]
    public void A_changed_setting_is_stored_once_the_screen_closes_and_a_taken_key_stays_taken()
    {
        // Whatever is stored now, or -1 for nothing, must still be there after the switch is moved
        // and before the screen closes.
        var before = Preferences.GetInt("Setttings Blood", -1);
        Open(true);
        Find("Play/View/Content/Rows/Left/BloodRow/Switch").Get<Toggle>()!.IsOn = false;
        // The middle of the slider is a speed of 1.5, not 0.5.
        Find("Play/View/Content/Rows/Left/BattleSpeedRow/Slider").Get<Slider>()!.Value = 0.5f;
        var bag = Find("Keys/List/View/Content/Actions/InventoryKeys/Main").Get<InputField>()!;
        bag.Text = "W";
        // W belongs to Camera_W until the row applies the typed text. Inventory then takes it
        // over, and Camera_W is left with None instead of sharing the key.
        bag.SceneObject.GetInParents<SettingInput>()!.ApplyMain();
        Assert.Equal((false, 1.5f, before), (GameSettings.Blood, GameSettings.BattleSpeed, Preferences.GetInt("Setttings Blood", -1)));
        Open(false);
        Assert.Equal((0, "W", "None"), (Preferences.GetInt("Setttings Blood"), Preferences.GetText("InputManager Inventory"), Preferences.GetText("InputManager Camera_W")));
        (GameSettings.Blood, GameSettings.BattleSpeed) = (true, 1);
        // Both game settings were just set back by hand, so false and 1.5 can only return from the
        // store. The freed camera key must also survive a new Init and not fall back to W.
        InputManager.Init();
        GameSettings.Init();
        Assert.Equal((false, 1.5f, KeyCode.None), (GameSettings.Blood, GameSettings.BattleSpeed, InputManager.GetCode(InputManager.Action.Camera_W)));
    }

    [Fact]
    public void Rubbish_in_the_stored_settings_keeps_nobody_from_playing()
    {
        // The constructor has already started a game. It goes first, because Start overwrites the
        // field and Dispose would then reach only the second one.
        app.Dispose();
        Start(new()
        {
            ["Setttings BattleSpeed"] = "-3",
            ["Master Volume"] = "NaN",
            ["MusicVolume"] = "loud",
            ["Language"] = "klingon",
            ["InputType"] = "77",
            ["GraphicsQuality3"] = "900",
            ["FPS_Prefs"] = "-5",
            ["VSync"] = "12",
            ["Reflection Mode"] = "x",
            ["CAMERA_MAXDIST"] = "Infinity",
            ["InputManager Map"] = "Rubbish",
            ["Run in background"] = "maybe",
        });
        Open(true);
        foreach (var page in new[] { "Play", "Picture", "Sound", "Keys" })
            Find(page).SetActive(true);
        app.RunFrames(3);
        Open(false);
        // Numbers out of range and words that are no numbers end in usable values: a speed above 0
        // for -3, volume 1 for NaN, and quality 5 for 900.
        Assert.Equal((true, 1f, InputType.KeyMouse, 5), (GameSettings.BattleSpeed > 0, Sound.Volume, InputManager.InputType, Screen.Quality));
        Assert.Equal("Settings", menu.Find("Settings/Window/Form/Title")!.Get<Label>()!.Text);
        Assert.InRange(DrawingLimits.WindowFrameRate, 30, 60);
    }

    [Fact]
    public void A_new_quality_is_told_once()
    {
        var told = 0;
        void Count() => told++;
        SettingQualityMobile.onSettingsChanged += Count;
        // Of the levels 1, 1, 4 only the first 1 and the 4 are told, which makes two. The Silent
        // call below still sets quality 2 but tells nobody.
        foreach (var level in new[] { 1, 1, 4 })
            SettingQualityMobile.SetSettings(level, false, false, SettingQualityMobile.InitKind.Normal);
        SettingQualityMobile.SetSettings(2, false, false, SettingQualityMobile.InitKind.Silent);
        // The event is static and would go on calling Count after this test.
        SettingQualityMobile.onSettingsChanged -= Count;
        Assert.Equal((2, 2, 200), (told, Screen.Quality, DrawingLimits.ShaderDetail));
    }

    void Start(Dictionary<string, string> stored)
    {
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        // Values go in after the App exists and before the menu scene is loaded, so that the
        // components of the scene start with them.
        foreach (var (key, value) in stored)
            Preferences.Set(key, value);
        // English is set only when a test brings no settings of its own; otherwise it would
        // overwrite the unknown language that the rubbish test stores.
        if (stored.Count == 0)
            Preferences.Set("Language", "en");
        Scenes.Load("MainMenu");
        app.RunFrames(5);
        menu = Game.World.HUD.m_Menu;
        menu.SetActive(true);
        app.RunFrames(2);
    }

    void Open(bool isOn) => menu.Find("Settings")!.Get<SettingsInitializer>()!.ShowSettings(isOn);

    SceneObject Find(string path) => menu.Find(Form + path)!;
}

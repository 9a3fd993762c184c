/*
 * Opens the settings on one page and checks that its controls reach the game itself and not only
 * the screen. SettingsPage holds the shared way in: Build starts Open on the player, and Open goes
 * through the menu to the tab named in the constructor. The derived scenes add a Check, which
 * first runs 60 frames so that Open can finish. One word picks both tab and page, as in
 * "Tabs/Play" and "Pages/Play", so the two names must agree.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The game's settings, opened from the menu of a paused game on one of their pages.</summary>
public abstract class SettingsPage(string page) : CampView(17, interfaceToo: true)
{
    protected static SceneObject Menu => Game.World.HUD.m_Menu;

    protected static SceneObject Form => Menu.Find("Settings/Window/Form")!;

    protected SceneObject Shown => Form.Find("Pages/" + page)!;

    /// <summary>
    /// Holds for pages laid out in rows; the page of keys has a list instead and looks it up by its
    /// own path.
    /// </summary>
    protected SceneObject Rows => Shown.Find("View/Content/Rows")!;

    public override void Build()
    {
        base.Build();
        Game.World.mLevelName = "Camp";
        Cast.Enter("Woman", "Player", new Vector3(43, 0, 39)).StartRoutine(Open());
    }

    protected static void Click(SceneObject shown)
    {
        Page.Play().Click(Page.Middle(shown)).Run();
        App.Current.RunFrames(15);
    }

    IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(0.3f);
        Game.World.HUD.ShowMenu();
        Menu.Find("Sheet/Buttons/Options")!.Get<Button>()!.Click();
        Form.Find("Tabs/" + page)!.Get<Toggle>()!.IsOn = true;
    }
}

public sealed class PlaySettingsScene() : SettingsPage("Play")
{
    public override void Check()
    {
        App.Current.RunFrames(60);
        var title = Form.Find("Title")!.Get<Label>()!;
        Click(Rows.Find("Left/LanguageRow/On")!);
        // The label was fetched before the click, so the text already on the screen must change,
        // not just what is opened later.
        Assert.Equal(("ru", "Настройки"), (Localization.Language, title.Text));
        // The clock translates the level name "Camp" given in Build, so it has to follow the
        // language too.
        Assert.Equal("Лагерь", App.Current.Scene.FindFirst<ClockDateHUD>()!.SceneObject.FindDeep("Place")!.Get<Label>()!.Text);
        Click(Rows.Find("Left/LanguageRow/Back")!);
        Assert.Equal(("en", "Settings"), (Localization.Language, title.Text));
        Click(Rows.Find("Left/BloodRow/Switch")!);
        Assert.False(GameSettings.Blood);
        Page.Play().Tap(KeyCode.Escape).Wait(30).Run();
        // The default passed here is 1, so a 0 can only come from a stored value. The key must be
        // spelt exactly as it is stored.
        Assert.Equal((false, 0), (Menu.Active, Preferences.GetInt("Setttings Blood", 1)));
        // The setting is static and would outlast this scene, so it is put back.
        GameSettings.Blood = true;
    }
}

public sealed class PictureSettingsScene() : SettingsPage("Picture")
{
    public override void Check()
    {
        App.Current.RunFrames(60);
        var quality = Rows.Find("Right/QualityRow/Slider")!;
        var before = Screen.Quality;
        quality.Get<Slider>()!.Value = 5;
        Assert.Equal((5, "Fantastic"), (Screen.Quality, Rows.Find("Right/QualityRow/Value")!.Get<Label>()!.Text));
        quality.Get<Slider>()!.Value = before;
        Click(Rows.Find("Left/SizeRow/List")!);
        // The entries are looked up after the first click because that click opens the list. The
        // entry is taken by place: the second one is 1600 by 900.
        Click(Rows.Find("Left/SizeRow/List/Dropdown List/View/Content")!.Children[1]);
        Assert.Equal(new Vector2(1600, 900), Screen.Size);
    }
}

public sealed class SoundSettingsScene() : SettingsPage("Sound")
{
    public override void Check()
    {
        App.Current.RunFrames(60);
        Click(Rows.Find("Left/MusicRow/Slider")!);
        // The label and the mixer use different scales: half the slider reads 50% on the one and
        // about -10 on the other.
        Assert.Equal(("50%", -10f), (Rows.Find("Left/MusicRow/Value")!.Get<Label>()!.Text, MathF.Round(Engine.Sound.Mixer!.Get("MusicVolume"))));
    }
}

public sealed class KeySettingsScene() : SettingsPage("Keys")
{
    public override void Check()
    {
        App.Current.RunFrames(60);
        var keys = Shown.Find("List/View/Content/Actions")!;
        // A click on the field starts a wait, and the next key pressed is taken as the new
        // binding.
        Click(keys.Find("Camera_QKeys/Main")!);
        // Here the key only ends the wait for one.
        Page.Play().Tap(KeyCode.Escape).Wait(30).Run();
        Assert.Equal((true, KeyCode.Q), (Menu.Active, InputManager.GetCode(InputManager.Action.Camera_Q)));
        Click(keys.Find("Camera_QKeys/Main")!);
        Page.Play().Tap(KeyCode.W).Run();
        // W belonged to the other action. Giving it to this one takes it away there and leaves
        // that field empty, so the two never share a key.
        Assert.Equal(("W", ""), (Key("Camera_Q"), Key("Camera_W")));
        Click(Shown.Find("Reset")!);
        Assert.Equal(("Q", "W"), (Key("Camera_Q"), Key("Camera_W")));

        string Key(string action) => keys.Find(action + "Keys/Main")!.Get<InputField>()!.Text;
    }
}

/*
 * Opens each window in English, switches the language to Russian and checks that no English text
 * is left on the screen. Read does the work for one window: it presses the key, collects the texts
 * and closes everything again.
 */
using System.Text.RegularExpressions;
using Xunit;
using Zelk.Engine;

namespace Zelk.Content.Tests;

public sealed partial class LanguageTests : WholeGame
{
    static readonly KeyCode[] windows = [KeyCode.I, KeyCode.C, KeyCode.J, KeyCode.M, KeyCode.T, KeyCode.Escape];

    [Fact]
    public void Whoever_chooses_another_language_reads_nothing_of_the_old_one()
    {
        World.NewGame(true);
        // Written in Cyrillic, so that the name isn't taken for English.
        World.PlayerName = "Вера";
        Go("Landing");
        World.TutorialController.Skip(Player);
        Assert.True(app.RunUntil(() => !Hud.HasWaitState, 20));
        // What was read before may be remembered.
        Assert.All(windows, x => Assert.NotEmpty(Read(x)));
        // Old lines in the log would stay in the language they were written in.
        Hud.Log.Clear();
        var setting = app.Scene.FindAll<SettingLanguage>(inactiveToo: true)[0];
        setting.ChangeLanguageR();
        setting.Apply();
        try
        {
            Assert.Equal("ru", Localization.Language);
            Assert.Empty(windows.SelectMany(Read).Distinct());
        }
        finally
        {
            // Localization is static, so without this later tests would run in the other language.
            setting.ChangeLanguageL();
            setting.Apply();
        }
    }

    /// <summary>All English that is on the screen while a window is open.</summary>
    List<string> Read(KeyCode window)
    {
        app.Get<InputSource>().Play().Tap(window).Run();
        app.RunFrames(40);
        Assert.True(Hud.m_Canvas.Enabled || Hud.m_Menu.Active, $"{window} opens nothing");
        // English is any run of three or more Latin letters outside a mark: Save counts, HP
        // doesn't.
        var texts = app.Scene.FindAll<Label>().Where(x => x.Enabled && IsSeen(x.SceneObject)).Select(x => x.Text)
            .Concat(app.Scene.FindAll<WorldText>().Select(x => x.Text)).Where(x => English().IsMatch(x)).ToList();
        // Closes every kind of window, whichever was opened, so the next key starts from a bare
        // screen.
        Hud.DeactivateInventory();
        Hud.DeactivatePDA();
        Hud.DeactivateQuests();
        Hud.m_CharStats.Close();
        Hud.BackMenu();
        app.RunFrames(40);
        return texts;
    }

    /// <summary>
    /// A label without a canvas or group above it counts as seen.
    /// </summary>
    static bool IsSeen(SceneObject shown) => shown.GetInParents<Canvas>() is not { Enabled: false } && shown.GetInParents<UiGroup>() is not { Alpha: 0 };

    /// <summary>Names of keys are the same everywhere, and so are the marks within texts.</summary>
    [GeneratedRegex("(?<![<=/#A-Za-z0-9])(?!Esc|Alt)[A-Za-z]{3,}(?![^<]*>)")]
    private static partial Regex English();
}

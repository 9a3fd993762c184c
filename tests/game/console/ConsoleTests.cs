/*
 * Drives the debug console as a player would, in a headless app: text goes into the input field,
 * keys are tapped, and the new log lines or the field's text are compared. The constructor starts
 * the game from its template and opens the console before a test runs. Say, Complete and Press
 * share the one field, so what a call leaves there is what the next one meets.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>The window, before anything is played.</summary>
public sealed class ConsoleTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);

    public ConsoleTests()
    {
        ResourceManager.Load<Template>("Game", ResourceManager.EXT_TEMPLATE)!.Instantiate();
        app.RunFrames(3);
        Game.World.HUD.ShowConsole();
        app.RunFrames(2);
    }

    static Console Console => Game.World.console;

    static InputField Line => Game.World.HUD.GetDebugCanvas!.SceneObject.GetInChildren<InputField>()!;

    public void Dispose()
    {
        (Console.MAX_LOG_SIZE, Console.MAX_VISIBLE_LOG_SIZE) = (1024, 1024);
        app.Dispose();
    }

    [Fact]
    public void It_obeys_nobody_without_its_word()
    {
        Assert.Equal("!!! Help command not found!!!", Say("Help"));
        Assert.Equal("!!!  command not found!!!", Say(""));
        // The word that unlocks the console is compared by case, while the names of commands are
        // not: GODMODE below is understood.
        Assert.Equal("!!! GrantMeConsoles command not found!!!", Say("GrantMeConsoles"));
        Assert.Equal("!!! godMode command not found!!!", Say("godMode"));
        Say("grantmeconsoles");
        Assert.Equal(">>> <b>TEST</b> me\n<<< <color=red>Command result</color>", Say("  TEST   me "));
        Assert.Equal("<<< False", Say("GODMODE"));
        Assert.Equal("", Say("godmode true"));
        Assert.Equal("<<< True", Say("godmode"));
        Say("godmode false");
        // A change of scene locks the console again, and the word stored here is then the one that
        // opens it.
        Preferences.Set(Console.UnlockKey, "sesame");
        Game.World.HUD.ShowConsole();
        Scenes.Load("MainMenu");
        app.RunFrames(10);
        Game.World.HUD.ShowConsole();
        Assert.Equal("!!! test command not found!!!", Say("test"));
        Say("sesame");
        Assert.EndsWith("Command result</color>", Say("test"));
    }

    /// <summary>
    /// The line keeps 64 characters: AddLocation and its space take 12, which leaves room for 52 of
    /// the 80.
    /// </summary>
    [Fact]
    public void What_goes_wrong_is_told_and_changes_nothing()
    {
        Console.DeveloperMode();
        Assert.StartsWith("EngineLog:Console command exception: ", Say("timescale fast"));
        Assert.Equal(1, Time.Scale);
        // The end of a line that is too long is lost.
        Assert.Equal($">>> <b>AddLocation</b> {new string('x', 52)}", Say("AddLocation " + new string('x', 80)));
    }

    [Fact]
    public void Words_and_lines_need_not_be_typed_twice()
    {
        Console.DeveloperMode();
        Assert.Equal(["addeffect ", "addxp ", "addbattlexp "], Enumerable.Range(0, 3).Select(_ => Complete("ADD")));
        Line.Text = "go";
        Assert.Equal(["godmode ", "godmode "], Enumerable.Range(0, 2).Select(_ => Complete("go")));
        Line.Text = "zzz";
        Assert.Equal("zzz", Complete("zzz"));
        Say("test 1");
        Say("test 2");
        Assert.Equal(["test 2", "test 1"], Enumerable.Range(0, 2).Select(_ => Press(KeyCode.UpArrow)));
    }

    [Fact]
    public void A_long_log_is_read_page_by_page()
    {
        (Console.MAX_LOG_SIZE, Console.MAX_VISIBLE_LOG_SIZE) = (5, 3);
        // Six numbers go in and the log keeps five, so 1 is dropped and the last three are shown.
        // A caret or a v says that more lies on that side, an equals sign that the end is reached.
        Console.AddToLog("1\n\n 2 \n3\n4\n5\n6");
        Assert.Equal("\n[^]4\n| |5\n[=]6", Shown);
        Press(KeyCode.PageUp);
        Assert.Equal("\n[^]3\n| |4\n[v]5", Shown);
        for (var i = 0; i < 3; i++)
            Press(KeyCode.PageUp);
        Assert.Equal("\n[=]2\n| |3\n[v]4", Shown);
        Press(KeyCode.PageDown);
        Assert.Equal("\n[^]3\n| |4\n[v]5", Shown);
    }

    static string Shown => Game.World.HUD.GetDebugCanvas!.SceneObject.GetInChildren<TextHolder>()!.Text.Text;

    string Complete(string typed)
    {
        // A completion such as addeffect still starts with ADD when case is ignored, so the field
        // is left alone and the next Tab goes on to addxp.
        if (!Line.Text.StartsWith(typed, StringComparison.OrdinalIgnoreCase))
            Line.Text = typed;
        return Press(KeyCode.Tab);
    }

    string Press(KeyCode key)
    {
        app.Get<InputSource>().Play().Tap(key).Run();
        return Line.Text;
    }

    string Say(string line)
    {
        // Returns the lines beyond this count, which holds only while the log is below its size
        // limit and drops nothing.
        var before = Console.Lines.Count;
        Line.Text = line;
        Press(KeyCode.Return);
        return string.Join("\n", Console.Lines.Skip(before));
    }
}

/*
 * Fills the add-on folder with two copies of one working library and a file that is no library,
 * then works the add-on window in the main menu. Build writes the files and the saved choice
 * before the menu starts. Opening waits in the background for the menu, opens the window and
 * removes itself, which is the sign Check waits for.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The add-ons that lie in their folder: one that runs with the game, one that doesn't yet, and a broken one.</summary>
public sealed class ModsScene : MainMenuScene
{
    static string Folder => Path.Combine(Files.DataFolder, "Mods");

    public override int PictureFrames => 300;

    public override void Build()
    {
        Directory.CreateDirectory(Path.Combine(Folder, "Fire"));
        foreach (var name in new[] { "Fire/Hello.dll", "Hello_again.dll" })
            File.Copy(Path.Combine(AppContext.BaseDirectory, "Hello.dll"), Path.Combine(Folder, name), overwrite: true);
        File.WriteAllText(Path.Combine(Folder, "Broken.dll"), "no library");
        var mods = new GameMods();
        // Only the copy in the subfolder is switched on and saved. Both copies give the same
        // title, so the second one turns up in the other list.
        mods.Active(Path.Combine(Folder, "Fire", "Hello.dll"));
        mods.Save();
        base.Build();
        App.Current.Scene.KeepAcrossScenes(new SceneObject("Opening").Add<Opening>().SceneObject);
    }

    public override void Check()
    {
        App.Current.RunUntil(() => App.Current.Scene.Find("Opening") == null, 10);
        App.Current.RunFrames(30);
        Assert.Equal(["Hello from the fire"], Titles("SwitchedOn"));
        Assert.Equal(["<color=#FF0000>Broken</color>", "Hello from the fire"], Titles("SwitchedOff"));
        Click("SwitchedOff/ModRow");
        Click("Mods/Close");
        Assert.True(Game.World.HUD.InfoMessage.IsShown);
        // The first row of the switched-off list is the broken file. The click on it therefore
        // adds Broken.dll behind Hello.dll.
        Assert.Equal(["Hello.dll", "Broken.dll"], GameMods.Lookup().dlls.Select(Path.GetFileName));
        // Listing and choosing add-ons must not load their library into the running process.
        Assert.DoesNotContain(AppDomain.CurrentDomain.GetAssemblies(), x => x.GetName().Name == "Hello");
    }

    /// <summary>
    /// Reading the broken file reports an error, which is part of this scene and must not fail it.
    /// </summary>
    public override bool Expects(string error) => error.Contains("Broken.dll", StringComparison.Ordinal);

    static IEnumerable<string> Titles(string list) => Find(list).Children.Select(x => x.GetInChildren<Label>()!.Text);

    sealed class Opening : Component
    {
        protected override void OnStep()
        {
            // The button can be clicked only once a scene is active, the menu's storage is there
            // and the button is visible, so until then each step does nothing.
            if (Scenes.ActiveName.Length == 0 || Game.World.MainMenuStorage == null || !Find("AddOns").ActiveInHierarchy)
                return;
            Find("AddOns").Get<Button>()!.Click();
            SceneObject.Destroy();
        }
    }
}

/*
 * Starts the game's intro on a made-up phone and tests the gates that stand before the game:
 * storage permission and the files beside it. The base scene builds the phone and its folder, and
 * Impatience ends the intro movie so that the gates can appear. Check then calls Look, where a
 * derived scene plays its part, and clears the shared state afterwards. Frames must pass after a
 * change to the phone before the gates show it.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The game starts on a phone that was made up, and its first video is over.</summary>
public abstract class PhoneScene(bool hasFiles) : GalleryScene
{
    public override int PictureFrames => 60;

    protected static Phone Phone => Machine.Phone!;

    protected static string Folder => Path.Combine(Files.DataFolder, "Android", "obb", "game");

    public override void Build()
    {
        Machine.Phone = new Phone { Package = "game", Version = 57, StorageFolder = Files.DataFolder };
        // A remembered first check would carry over from an earlier start, so it is removed before
        // the intro loads.
        Preferences.Delete("IS_FIRST_CHECK");
        Preferences.Set("Setting_VideoClip", 1);
        VideoPlayerSettings.VideoEnable = true;
        Directory.CreateDirectory(Folder);
        foreach (var kind in new[] { "main", "patch" })
            if (hasFiles)
                File.WriteAllText(Path.Combine(Folder, kind + ".57.game.obb"), "");
        Scenes.Load("Intro");
        App.Current.Scene.KeepAcrossScenes(new SceneObject("Impatience").Add<Impatience>().SceneObject);
    }

    public override void Check()
    {
        try
        {
            App.Current.RunFrames(60);
            Look();
        }
        finally
        {
            // Phone and language are static and would reach into the next scene, so they are put
            // back even if a check fails.
            Machine.Phone = null;
            Application.Language = "en";
        }
    }

    protected abstract void Look();

    /// <summary>
    /// Single throws unless exactly one root has this name, so a gate that is missing or doubled
    /// fails here.
    /// </summary>
    protected static SceneObject Find(string name) => App.Current.Scene.Roots.Single(x => x.Name == "Gates").FindDeep(name)!;

    sealed class Impatience : Component
    {
        protected override void OnStep()
        {
            if (App.Current.Scene.FindFirst<IntroMovie>() is not { } movie)
                return;
            // The movie may not be there in the first steps. Once found it is stopped, and this
            // helper goes away so that it acts only once.
            movie.StopVideo();
            SceneObject.Destroy();
        }
    }
}

/// <summary>A phone asks before a game may use its storage.</summary>
public sealed class PhonePermissionScene() : PhoneScene(hasFiles: true)
{
    protected override void Look()
    {
        Assert.Equal(("Allow", "Close"), Buttons());
        Click("Right");
        Assert.Equal(["android.permission.READ_EXTERNAL_STORAGE"], Phone.Asked);
        Application.Language = "ru";
        ComeBack();
        // The permission has been asked for and not given, and the phone wants no reason shown.
        // The button now leads to the settings and no longer asks.
        Assert.Equal(("Настройки", "Закрыть"), Buttons());
        Application.Language = "pt";
        Phone.WantsReason = true;
        ComeBack();
        // There are no Portuguese texts, so the English ones appear. As the phone wants a reason,
        // the button asks again.
        Assert.Equal(("Allow", "Close"), Buttons());
        Assert.StartsWith("If the application won't get access", Find("Question").Get<Label>()!.Text);
        Phone.WantsReason = false;
        ComeBack();
        Click("Right");
        Assert.Equal("settings", Phone.Asked[^1]);
        Phone.Permissions.Add("android.permission.READ_EXTERNAL_STORAGE");
        ComeBack();
        // With the permission given, coming back is enough to leave the intro without another
        // click.
        Assert.NotEqual("Intro", Scenes.ActiveName);
    }

    static (string, string) Buttons() => (Find("Right").GetInChildren<Label>()!.Text, Find("Left").GetInChildren<Label>()!.Text);

    static void Click(string name) => Page.Play().Click(Page.Middle(Find(name))).Run();

    /// <summary>From a window of the system.</summary>
    static void ComeBack()
    {
        var host = (HeadlessHost)App.Current.Host;
        // The gate looks again when the game regains focus. Both states need frames of their own,
        // or the change would go unseen.
        host.HasFocus = false;
        App.Current.RunFrames(2);
        host.HasFocus = true;
        App.Current.RunFrames(5);
    }
}

/// <summary>A phone has lost the files that came beside the game. It goes on when they are back.</summary>
public sealed class PhoneFilesScene() : PhoneScene(hasFiles: false)
{
    protected override void Look()
    {
        Assert.Equal((true, false), (Find("Missing").Active, Find("Permission").Active));
        File.WriteAllText(Path.Combine(Folder, "main.57.game.obb"), "");
        App.Current.RunFrames(5);
        // One of the two files is not enough to go on.
        Assert.Equal("Intro", Scenes.ActiveName);
        File.WriteAllText(Path.Combine(Folder, "patch.57.game.obb"), "");
        // Set before any frame runs, so the gate meets both files together with storage that is
        // not mounted, and must keep waiting.
        Phone.StorageState = "removed";
        App.Current.RunFrames(5);
        Assert.False(Find("Permission").Active);
        Phone.StorageState = "mounted";
        App.Current.RunFrames(5);
        Assert.Equal((false, true), (Find("Missing").Active, Find("Permission").Active));
    }
}

/*
 * Shows templates from "UI/Samples" on a plain page, one scene for each, and works two of them
 * with a simulated pointer. Three scenes only build; the dialog and the settings also keep the
 * root of what they instantiated, so that Check can find its parts by path. Those paths are names
 * inside the templates, and renaming a node there breaks the lookup here. Both checks run three
 * frames before they read places or send input.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The play screen as a template, over a plain ground.</summary>
public sealed class PlayScreenScene : GalleryScene
{
    public override void Build()
    {
        _ = new Page("Ground");
        App.Current.Assets.Load<Template>("UI/Samples/HudExplore")!.Instantiate();
    }
}

/// <summary>The party's inventory as a template.</summary>
public sealed class InventoryScene : GalleryScene
{
    public override void Build()
    {
        _ = new Page("Ground");
        App.Current.Assets.Load<Template>("UI/Samples/Inventory")!.Instantiate();
    }
}

/// <summary>A person's numbers as a template.</summary>
public sealed class SheetScene : GalleryScene
{
    public override void Build()
    {
        _ = new Page("Ground");
        App.Current.Assets.Load<Template>("UI/Samples/Sheet")!.Instantiate();
    }
}

/// <summary>A conversation as a template, with the speaker drawn by a camera of his own.</summary>
public sealed class DialogScene : GalleryScene
{
    SceneObject dialog = null!;

    public override void Build()
    {
        _ = new Page("Ground");
        dialog = App.Current.Assets.Load<Template>("UI/Samples/Dialog")!.Instantiate();
        Surroundings.Current.SetHour(15);
        new Person("Elder", 1, "#c9c4b8", "Idle", ["Hair/Businessman", "Hair/BeardAndMustache"]).Enter(new SceneObject("Osip"));
        var camera = new SceneObject("Portrait camera") { Position = new Vector3(0.8f, 3.13f, 3.6f) }.Add<Camera>();
        // This is a direction, not a target: added to the camera's position it gives (0, 2.95, 0),
        // a point straight above the origin. Move the camera and this vector has to change with
        // it.
        camera.SceneObject.Rotation = Rotations.Look(new Vector3(-0.8f, -0.18f, -3.6f));
        (camera.ClearMode, camera.Background, camera.FieldOfView) = (ClearMode.Color, Color.Clear, 25);
        // The camera draws into this target, and the view in the template shows the same target as
        // its texture. The clear background lets the template show around the speaker.
        camera.Target = new RenderTarget(608, 880);
        dialog.Find("Screen/Speaker/Person")!.Get<TextureView>()!.Texture = camera.Target;
    }

    public override void Check()
    {
        App.Current.RunFrames(3);
        var log = dialog.Find("Screen/Said/Log")!.Get<ScrollView>()!;
        Assert.Equal(1, log.VerticalPosition);
        // Positions run from 1 at the start of the log to 0 at its other end.
        log.VerticalPosition = 0;
        Page.Play().MoveTo(Page.Middle(dialog.Find("Screen/Answers/Argue")!)).Run();
        // Only the pointer rests on the answer, with no click; the light has to reach the frame of
        // the number inside it.
        Assert.Equal(FrameState.Highlighted, dialog.Find("Screen/Answers/Argue/Number")!.Get<Frame>()!.Look);
        Assert.True(log.VerticalBar!.Part < 1);
    }
}

/// <summary>The settings as a template: tabs, sliders, a list to choose from, key bindings and a field.</summary>
public sealed class SettingsScene : GalleryScene
{
    SceneObject window = null!;

    public override void Build()
    {
        _ = new Page("Ground");
        window = App.Current.Assets.Load<Template>("UI/Samples/Settings")!.Instantiate();
    }

    public override void Check()
    {
        App.Current.RunFrames(3);
        var pages = window.Find("Window/Pages")!;
        Assert.True(pages.Find("Game")!.Active);
        Page.Play().Click(Page.Middle(window.Find("Window/Tabs/Keys")!)).Run();
        // The whole list is compared, so the order and number of the pages matter: only the third
        // one, the keys, may be active.
        Assert.Equal([false, false, true], pages.Children.Select(x => x.Active));
        var list = pages.Find("Keys/List")!.Get<ScrollView>()!;
        // The wheel turns what lies under the pointer, so the pointer goes there first. The range
        // below leaves out both ends: the list must move, yet two notches must not reach its end.
        Page.Play().MoveTo(Page.Middle(list.SceneObject)).Turn(-2).Run();
        Assert.InRange(list.VerticalPosition, 0.01f, 0.99f);
        Page.Play().Click(Page.Middle(window.Find("Window/Tabs/Sound")!)).Run();
        var music = pages.Find("Sound/Music/Slider")!.Get<Slider>()!;
        // A click halfway along the slider sets half its value, with 0.01 allowed for rounding to
        // pixels.
        Page.Play().Click(Page.Middle(music.SceneObject)).Run();
        Assert.Equal(0.5f, music.Value, 0.01f);
    }
}

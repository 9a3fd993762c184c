using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>The play screen with all that it may show at once. No two parts of it touch on any screen, in battle or out of it.</summary>
public sealed class PlayScreenScene : StatusScene
{
    public override void Build()
    {
        base.Build();
        App.Current.Assets.Load<Template>("UI/Samples/HudExplore")!.Instantiate();
    }

    public override void Check()
    {
        App.Current.RunFrames(60);
        var game = App.Current.Scene.Find("Game/HUD/Game")!;
        var instruments = game.Find("Instruments")!;
        foreach (var (width, height) in new[] { (1280, 720), (1920, 1080), (2560, 1080) })
            foreach (var battle in new[] { false, true })
            {
                App.Current.Host.SetScreenSize(width, height);
                Game.World.battle.InBattle = battle;
                App.Current.RunFrames(3);
                var drawn = game.Children.Where(x => x != instruments).Concat(instruments.Children).Append(App.Current.Scene.Find("HudExplore/Party")!)
                    .SelectMany(x => Drawn(x).Select(y => (Part: x, Graphic: y, Corners: CornersOf(y)))).ToArray();
                // The instrument with the weapon and health, the pages, the log, the clock and others.
                Assert.InRange(drawn.Select(x => x.Part).Distinct().Count(), 7, 99);
                foreach (var one in drawn)
                    foreach (var other in drawn)
                        Assert.False(one.Part != other.Part && Touch(one.Corners, other.Corners), $"{one.Part.Name}, {one.Graphic.SceneObject.Name}, and {other.Part.Name}, {other.Graphic.SceneObject.Name}, at {width} x {height}");
            }
    }

    /// <summary>All that can be seen of a part. What a clip cuts off is no larger than the clip itself.</summary>
    static IEnumerable<Graphic> Drawn(SceneObject part)
    {
        if (!part.Active || part.Get<UiGroup>() is { Alpha: 0 })
            return [];
        var own = part.GetAll<Graphic>().Where(x => x is { Enabled: true, Alpha: > 0 } and not PointerArea);
        return part.Get<Clip>() == null ? own.Concat(part.Children.SelectMany(Drawn)) : own;
    }

    static (Vector3 Low, Vector3 High) CornersOf(Graphic graphic)
    {
        var corners = new Vector3[4];
        graphic.Rect.GetCorners(corners);
        return (corners[0], corners[2]);
    }

    static bool Touch((Vector3 Low, Vector3 High) a, (Vector3 Low, Vector3 High) b) =>
        a.Low.X < b.High.X && b.Low.X < a.High.X && a.Low.Y < b.High.Y && b.Low.Y < a.High.Y;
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
        camera.SceneObject.Rotation = Rotations.Look(new Vector3(-0.8f, -0.18f, -3.6f));
        (camera.ClearMode, camera.Background, camera.FieldOfView) = (ClearMode.Color, Color.Clear, 25);
        camera.Target = new RenderTarget(608, 880);
        dialog.Find("Screen/Speaker/Person")!.Get<TextureView>()!.Texture = camera.Target;
    }

    public override void Check()
    {
        App.Current.RunFrames(3);
        var log = dialog.Find("Screen/Said/Log")!.Get<ScrollView>()!;
        Assert.Equal(1, log.VerticalPosition);
        log.VerticalPosition = 0;
        Page.Play().MoveTo(Page.Middle(dialog.Find("Screen/Answers/Argue")!)).Run();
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
        Assert.Equal([false, false, true], pages.Children.Select(x => x.Active));
        var list = pages.Find("Keys/List")!.Get<ScrollView>()!;
        Page.Play().MoveTo(Page.Middle(list.SceneObject)).Turn(-2).Run();
        Assert.InRange(list.VerticalPosition, 0.01f, 0.99f);
        Page.Play().Click(Page.Middle(window.Find("Window/Tabs/Sound")!)).Run();
        var music = pages.Find("Sound/Music/Slider")!.Get<Slider>()!;
        Page.Play().Click(Page.Middle(music.SceneObject)).Run();
        Assert.Equal(0.5f, music.Value, 0.01f);
    }
}

namespace Zelk;

/// <summary>What lives behind the main menu: people by the fire, at an hour that suits them, seen by a camera that nobody steers.</summary>
public sealed class MenuScenery : Component
{
    const float GlideSeconds = 1.2f;

    TextAsset? _people;
    int _hour = 20;

    /// <summary>Where the camera stands and how it looks.</summary>
    SceneObject _view = null!;

    /// <summary>The same while a character is made up.</summary>
    SceneObject _closeView = null!;

    [NonSerialized]
    SceneObject? seen;

    /// <summary>The same beside a window that takes half of a small screen.</summary>
    SceneObject? _asideView;

    /// <summary>Comes near to whoever stands by the fire, or steps back.</summary>
    /// <param name="aside">Leaves the right half to a window.</param>
    public void ComeNear(bool near, bool aside = false)
    {
        var next = !near ? _view : aside && _asideView != null ? _asideView : _closeView;
        var camera = Game.World.cameraControl;
        if (camera == null || ReferenceEquals(seen, next))
            return;
        camera.cinematicMode = true;
        camera.CinematicMoveTo(next, seen == null ? 0 : GlideSeconds);
        seen = next;
    }

    /// <summary>Before anybody starts, who would else grow hungry in a leap of twenty hours.</summary>
    protected override void OnCreate() => Game.World.worldTime.SetStartWorldTime(WorldTime.ToTime(_hour, WorldTime.TimeMode.Hour));

    protected override void OnStart()
    {
        if (_people != null)
            Game.World.LoadItems("", _people.Text);
    }

    protected override void OnStep()
    {
        if (seen == null)
            ComeNear(false);
    }

    protected override void OnDisable()
    {
        if (Game.World != null && Game.World.cameraControl.Exists(out var camera))
            camera.cinematicMode = false;
    }
}

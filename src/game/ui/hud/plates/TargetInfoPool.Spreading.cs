namespace Zelk;

/// <summary>Keeps plates apart: in a melee they would otherwise lie over each other.</summary>
public sealed partial class TargetInfoPool
{
    /// <summary>From the lowest in the picture to the highest.</summary>
    readonly List<TargetInfoHUD> shown = [];

    readonly HangingParts hanging = new();

    internal TakenPlaces Places { get; } = new();

    protected override void OnAfterStep()
    {
        Places.Clear();
        var control = Game.World.cameraControl;
        if (shown.Count == 0 || control == null)
            return;
        hanging.Read(Game.World.HUD.Instruments);
        var camera = Camera.Main;
        foreach (var plate in shown)
        {
            plate.Measure(control.SceneObject);
            if (camera != null)
                plate.ComeDown(camera, hanging);
        }
        Order();
        foreach (var plate in shown)
            plate.Rise(Places.Take(plate.Place));
    }

    /// <summary>Hardly anything changes from frame to frame, and plates at the same height keep their order, so that none flickers.</summary>
    void Order()
    {
        for (var i = 1; i < shown.Count; i++)
            for (var j = i; j > 0 && shown[j].Place.Bottom < shown[j - 1].Place.Bottom; j--)
                (shown[j], shown[j - 1]) = (shown[j - 1], shown[j]);
    }
}

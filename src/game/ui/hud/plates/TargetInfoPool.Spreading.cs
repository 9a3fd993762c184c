namespace Zelk;

/// <summary>Keeps plates apart: in a melee they would otherwise lie over each other.</summary>
public sealed partial class TargetInfoPool
{
    /// <summary>From the lowest in the picture to the highest.</summary>
    readonly List<TargetInfoHUD> shown = [];

    protected override void OnAfterStep()
    {
        var control = Game.World.cameraControl;
        if (shown.Count == 0 || control == null)
            return;
        foreach (var plate in shown)
            plate.Measure(control.SceneObject);
        Order();
        for (var i = 0; i < shown.Count; i++)
            shown[i].Rise(FindRoom(i));
    }

    /// <summary>How far up a plate has to go to be clear of all that are lower.</summary>
    float FindRoom(int index)
    {
        var own = shown[index].Place;
        var rise = 0f;
        // Above one it may meet another, but each is passed only once.
        for (var passed = 0; passed < index; passed++)
        {
            var before = rise;
            for (var i = 0; i < index; i++)
            {
                var other = shown[i].Place;
                if (other.Left < own.Right && own.Left < other.Right && other.Bottom < own.Top + rise && own.Bottom + rise < other.Top)
                    rise = other.Top - own.Bottom;
            }
            if (rise == before)
                break;
        }
        return rise;
    }

    /// <summary>Hardly anything changes from frame to frame, and plates at the same height keep their order, so that none flickers.</summary>
    void Order()
    {
        for (var i = 1; i < shown.Count; i++)
            for (var j = i; j > 0 && shown[j].Place.Bottom < shown[j - 1].Place.Bottom; j--)
                (shown[j], shown[j - 1]) = (shown[j - 1], shown[j]);
    }
}

/*
 * Finds the camera and the named point, and leaves the movement itself to the Move of a subclass.
 * With waitEnd the node then waits, and OnUpdate ends it when the time is up.
 */
namespace Zelk;

/// <summary>Moves the camera to a named place in the scene. It stays there until the cut-scene ends.</summary>
public abstract class CameraMoveNode : StateNode
{
    string pointName = "";
    bool waitEnd;
    float time = 1;
    double timeStarted;

    public override void Start()
    {
        var (camera, finalPoint) = (Game.World.cameraControl, GameUtils.FindInLevel(pointName));
        if (camera == null || finalPoint == null)
        {
            // Returns before cinematicMode is set, so a wrong name leaves the camera as it was.
            Log.Error($"The camera can't go to '{pointName}': {Place}.");
            return;
        }
        camera.cinematicMode = true;
        Move(camera, finalPoint, time);
        if (!waitEnd)
            return;
        timeStarted = Time.Now;
        Wait();
    }

    protected abstract void Move(CameraControl camera, SceneObject finalPoint, float time);

    protected override void OnUpdate()
    {
        // Goes by the clock and doesn't ask whether the camera has arrived.
        if (IsWaiting && Time.Now - timeStarted > time)
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("pointName", ref pointName, always: true);
        keys.Flag("waitEnd", ref waitEnd);
        keys.Number("time", ref time);
    }
}

namespace Zelk;

/// <summary>Shakes the camera up and down.</summary>
public sealed class CameraShakeNode : StateNode
{
    /// <summary>How high, in units.</summary>
    float bias;

    /// <summary>Half-waves in a second.</summary>
    float speed;

    /// <summary>Half-waves in all.</summary>
    int iteration;

    public override void Start()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.Shake(bias, speed, iteration);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("bias", ref bias);
        keys.Number("speed", ref speed);
        keys.Number("iteration", ref iteration);
    }
}

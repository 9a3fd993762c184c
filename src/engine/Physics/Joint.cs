using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Hangs a simulated body on another one like a limb: it swings and twists within limits, in degrees. The limits count
/// from the pose in which the joint was last set up, wherever the bones are when the simulation begins.
/// </summary>
public sealed class Joint : Component
{
    Body? connectedBody;
    Vector3 anchor;
    Vector3 axis = Vector3.UnitX;
    Vector3 swingAxis = Vector3.UnitY;

    public Body? ConnectedBody
    {
        get => connectedBody;
        set
        {
            connectedBody = value;
            TakePose();
        }
    }

    /// <summary>The place of the joint in this object's space.</summary>
    public Vector3 Anchor
    {
        get => anchor;
        set
        {
            anchor = value;
            TakePose();
        }
    }

    /// <summary>The same place in the space of the connected body; without one, where it was when the joint was set up.</summary>
    public Vector3? ConnectedAnchor { get; set; }

    /// <summary>The limb twists about this axis.</summary>
    public Vector3 Axis
    {
        get => axis;
        set
        {
            axis = value;
            TakePose();
        }
    }

    public Vector3 SwingAxis
    {
        get => swingAxis;
        set
        {
            swingAxis = value;
            TakePose();
        }
    }

    public float LowTwist { get; set; } = -20;

    public float HighTwist { get; set; } = 20;

    /// <summary>The most it turns about the swing axis, either way.</summary>
    public float Swing1 { get; set; } = 40;

    /// <summary>The same about the axis across both others.</summary>
    public float Swing2 { get; set; } = 40;

    /// <summary>How this object was turned against the connected one when the joint was set up.</summary>
    [field: NonSerialized]
    internal Quaternion Pose { get; private set; } = Quaternion.Identity;

    [field: NonSerialized]
    internal Vector3 FoundAnchor { get; private set; }

    protected internal override void OnCreate() => TakePose();

    void TakePose()
    {
        if (connectedBody == null || SceneObject is not { InScene: true })
            return;
        Pose = Quaternion.Normalize(Quaternion.Conjugate(connectedBody.SceneObject.Rotation) * SceneObject.Rotation);
        FoundAnchor = connectedBody.SceneObject.ToLocal(SceneObject.ToWorld(anchor));
    }
}

using System.Numerics;
using Jitter2.Dynamics.Constraints;

namespace Zelk.Engine;

/// <summary>
/// Holds a body to another as a limb is held: it swings within a cone and twists within limits,
/// both counted from the pose in which the joint begins. Angles are in degrees.
/// </summary>
public sealed class Joint : Component
{
    readonly List<Constraint> constraints = [];

    public Body? ConnectedBody { get; set; }

    /// <summary>Where the joint sits, in this object's space.</summary>
    public Vector3 Anchor { get; set; }

    /// <summary>The axis about which the limb twists, in this object's space.</summary>
    public Vector3 Axis { get; set; } = Vector3.UnitX;

    public Vector3 SwingAxis { get; set; } = Vector3.UnitY;

    public float LowTwist { get; set; } = -20;

    public float HighTwist { get; set; } = 20;

    public float Swing1 { get; set; } = 40;

    public float Swing2 { get; set; } = 40;

    internal bool Held => constraints.Count > 0;

    internal void Hold(Jitter2.World world)
    {
        if (Held || ConnectedBody == null || Get<Body>()?.Free is not { } own || ConnectedBody.Free is not { } other)
            return;
        var axis = Vector3.Transform(Axis, SceneObject.Rotation).ToJitter();
        var ball = world.CreateConstraint<BallSocket>(other, own);
        ball.Initialize(SceneObject.ToWorld(Anchor).ToJitter());
        var cone = world.CreateConstraint<ConeLimit>(other, own);
        cone.Initialize(axis, AngularLimit.FromDegree(0, MathF.Max(Swing1, Swing2)));
        var twist = world.CreateConstraint<TwistAngle>(other, own);
        twist.Initialize(axis, axis, AngularLimit.FromDegree(LowTwist, HighTwist));
        constraints.AddRange([ball, cone, twist]);
    }

    internal void LetGo(Jitter2.World world)
    {
        foreach (var constraint in constraints)
            if (!constraint.Handle.IsZero)
                world.Remove(constraint);
        constraints.Clear();
    }

    protected internal override void OnEnable() => Physics.World.Simulation.Joints.Add(this);

    protected internal override void OnDisable()
    {
        var simulation = Physics.World.Simulation;
        simulation.Joints.Remove(this);
        LetGo(simulation.World);
    }
}

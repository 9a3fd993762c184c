using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Makes the colliders on and below its object enter volumes. Code moves a kinematic body; a free one falls,
/// is pushed and rests on the level.
/// </summary>
public sealed class Body : Component
{
    bool kinematic = true;
    Vector3 velocity;

    public bool Kinematic
    {
        get => kinematic;
        set
        {
            if (kinematic == value)
                return;
            kinematic = value;
            if (IsActive)
                Physics.World.Simulation.Switch(this);
        }
    }

    public float Mass { get; set; } = 1;

    /// <summary>Off lets all colliders of the body leave every volume; queries still find them.</summary>
    public bool Detection { get; set; } = true;

    /// <summary>Tests the way of a fast body, not only where it arrives.</summary>
    public bool Continuous { get; set; }

    /// <summary>Units a second at which bodies that stand in each other are pushed apart.</summary>
    public float MaxPushSpeed { get; set; } = 10;

    public Vector3 Velocity
    {
        get => Free is { } free ? free.Velocity.ToVector() : velocity;
        set
        {
            velocity = value;
            if (Free is { } free)
                free.Velocity = value.ToJitter();
        }
    }

    [field: NonSerialized]
    internal Jitter2.Dynamics.RigidBody? Free { get; set; }

    public void Push(Vector3 impulse)
    {
        if (Free is { } free)
            free.ApplyImpulse(impulse.ToJitter(), true);
    }

    public void Push(Vector3 impulse, Vector3 at)
    {
        if (Free is { } free)
            free.ApplyImpulse(impulse.ToJitter(), at.ToJitter(), true);
    }

    /// <summary>Works out how the mass is spread anew, after colliders changed.</summary>
    public void ResetInertia()
    {
        if (Free is { } free)
            free.SetMassInertia(Mass);
    }

    protected internal override void OnEnable()
    {
        if (!kinematic)
            Physics.World.Simulation.Switch(this);
    }

    protected internal override void OnDisable() => Physics.World.Simulation.Release(this);
}

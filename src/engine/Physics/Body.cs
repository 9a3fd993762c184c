using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Makes the colliders on its object and below something that moves: volumes notice only those. Code moves it by
/// writing the object's place, until <see cref="Kinematic"/> is switched off: then it falls.
/// </summary>
public sealed class Body : Component
{
    bool kinematic = true;

    /// <summary>In kilograms; matters only between simulated bodies.</summary>
    public float Mass { get; set; } = 1;

    /// <summary>Moved by code alone. Switching it on freezes a simulated body where it lies, at no further cost.</summary>
    public bool Kinematic
    {
        get => kinematic;
        set
        {
            if (kinematic == value)
                return;
            kinematic = value;
            if (State.HasFlag(ComponentState.Running))
                Enlist();
        }
    }

    /// <summary>Off: it leaves every volume and enters none, while queries still find its colliders.</summary>
    public bool Detection { get; set; } = true;

    /// <summary>Looks ahead, so that fast bodies don't pass through thin things.</summary>
    public bool Continuous { get; set; }

    /// <summary>How fast it is pushed out of what it is stuck in, in units a second.</summary>
    public float MaxPushSpeed { get; set; } = 10;

    [field: NonSerialized]
    public Vector3 Velocity { get; set; }

    /// <summary>In radians a second about each axis.</summary>
    [field: NonSerialized]
    public Vector3 Spin { get; set; }

    /// <summary>Set when mass, shapes or the joints' poses changed and the simulation must look again.</summary>
    [field: NonSerialized]
    internal bool Changed { get; set; }

    public void Push(Vector3 impulse)
    {
        if (!kinematic && Mass > 0)
            Velocity += impulse / Mass;
    }

    /// <summary>Works out again how the mass lies around the middle.</summary>
    public void ResetInertia() => Changed = true;

    public void ResetCenter() => Changed = true;

    protected internal override void OnEnable() => Enlist();

    protected internal override void OnDisable() => App.Current.Get<PhysicsWorld>().Simulation.Remove(this);

    void Enlist()
    {
        var simulation = App.Current.Get<PhysicsWorld>().Simulation;
        if (kinematic)
            simulation.Remove(this);
        else
            simulation.Add(this);
    }
}

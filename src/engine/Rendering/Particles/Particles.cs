using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Smoke, sparks, dust, rain: soft discs that fly by themselves. Emission begins with the component;
/// one that ends by itself can take its object along.
/// </summary>
public sealed partial class Particles : Renderer
{
    public const int MostBlockers = 6;

    internal static readonly Mesh Disc = new()
    {
        Positions = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
        Triangles = [0, 1, 2, 2, 3, 0],
    };

    [NonSerialized]
    readonly Collider?[] blockers = new Collider?[MostBlockers];

    /// <summary>New ones a second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>That many at once at the beginning.</summary>
    public int Burst { get; set; }

    /// <summary>Seconds of emission; 0 goes on for ever.</summary>
    public float Duration { get; set; }

    /// <summary>Destroys the object when the last particle of a limited emission is gone.</summary>
    public bool RemovesObject { get; set; }

    public bool Emitting { get; set; } = true;

    /// <summary>Least and most seconds that one lives.</summary>
    public Vector2 Life { get; set; } = new(1, 2);

    public Vector2 Speed { get; set; } = new(1, 2);

    /// <summary>Degrees away from the object's up direction.</summary>
    public float Spread { get; set; } = 15;

    /// <summary>Degrees around that direction which stay empty: nearly 90 makes a ring.</summary>
    public float Hollow { get; set; }

    /// <summary>The size of the box they start in.</summary>
    public Vector3 Area { get; set; }

    /// <summary>The middle of that box, seen from the object.</summary>
    public Vector3 Center { get; set; }

    /// <summary>Radius at the beginning and at the end.</summary>
    public Vector2 Size { get; set; } = new(0.1f, 0.3f);

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = new(1, 1, 1, 0);

    /// <summary>Makes colours brighter than white, for sparks and embers.</summary>
    public float Brightness { get; set; } = 1;

    /// <summary>Falling, in units a second each second; negative rises.</summary>
    public float Gravity { get; set; }

    /// <summary>How much of its speed one loses a second, 0 to 1.</summary>
    public float Drag { get; set; }

    /// <summary>How far the wind carries one, in units a second.</summary>
    public float Drift { get; set; }

    /// <summary>How restlessly they fly.</summary>
    public float Swirl { get; set; }

    /// <summary>Draws a streak as long as the way flown in that many seconds.</summary>
    public float Streak { get; set; }

    /// <summary>At this height they end, as drops do on the ground.</summary>
    public float? Floor { get; set; }

    /// <summary>Called with the place where one met a blocker or the floor.</summary>
    public event Action<Vector3>? Hit;

    protected override bool KeepsBounds => false;

    internal override Mesh? Shape => count > 0 ? Disc : null;

    /// <summary>One of up to six colliders that stop particles; none clears the slot.</summary>
    public void SetBlocker(int slot, Collider? collider)
    {
        if ((uint)slot < MostBlockers)
            blockers[slot] = collider;
    }

    protected internal override void OnCreate() => Shadows = ShadowMode.Off;

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Materials = Materials.Length > 0 ? Materials : [new Material("Smoke")];
        (count, sinceStart, owed) = (0, 0, 0);
        Emit(Burst);
    }
}

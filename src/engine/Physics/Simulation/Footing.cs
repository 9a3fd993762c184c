using System.Numerics;

namespace Zelk.Engine;

/// <summary>What a figure lies or stands on when it begins to fall. All its limbs always feel this.</summary>
sealed class Footing
{
    const float Deepest = 8;

    /// <summary>What is so little above the ground carries like the ground.</summary>
    const float Doorstep = 0.5f;

    readonly List<Collider> floors = [];
    readonly float ground;

    public Footing(PhysicsWorld colliders, Vector3 middle)
    {
        // Who has lain down before may have sunk in a little.
        middle += Vector3.UnitY;
        var ray = new Ray(middle, -Vector3.UnitY);
        var nearest = Deepest;
        foreach (Collider collider in colliders.Near(ray, 0, Deepest))
            if (FallingBody.IsLevel(collider) && !collider.Holds(middle) && collider.Ray(ray, out var hit, Deepest))
            {
                nearest = MathF.Min(nearest, hit.Distance);
                floors.Add(collider);
            }
        ground = middle.Y - nearest;
    }

    public bool Has(Collider collider) => floors.Contains(collider);

    /// <summary>Also floors and kerbs of other things.</summary>
    public bool Carries(in Contact contact) => contact.Normal.Y > 0.5f && contact.Point.Y < ground + Doorstep;
}

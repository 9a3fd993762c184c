using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Solid things in which a body was let go. Pushed out of them it would fly through the air, so it doesn't feel them until it
/// has left them.
/// </summary>
sealed class Snags(List<Probe> probes, Footing footing)
{
    /// <summary>Deeper than this it stands in something, and doesn't just touch it.</summary>
    const float Deep = 0.05f;

    /// <summary>Deep in a thick thing no side of it is felt for a while.</summary>
    const float LeavingTime = 0.3f;

    /// <summary>With each stands when the body was last inside.</summary>
    readonly Dictionary<Collider, float> lastInside = [];

    public void Find(PhysicsWorld colliders, Bounds box, Vector3 position, Quaternion rotation, float now)
    {
        foreach (Collider collider in colliders.Near(box))
            if (!footing.Has(collider) && FallingBody.IsLevel(collider) && StandsIn(collider, position, rotation))
                lastInside.Add(collider, now);
    }

    /// <summary>The body still passes through this one.</summary>
    public bool LetsPass(Collider collider, Vector3 position, Quaternion rotation, float now)
    {
        if (!lastInside.TryGetValue(collider, out var last))
            return false;
        if (StandsIn(collider, position, rotation))
            lastInside[collider] = now;
        else if (now - last > LeavingTime)
            lastInside.Remove(collider);
        return true;
    }

    bool StandsIn(Collider collider, Vector3 position, Quaternion rotation)
    {
        Span<Contact> contacts = stackalloc Contact[8];
        foreach (var probe in probes)
        {
            var at = probe.At(position, rotation);
            if (collider.Swallows(at))
                return true;
            var count = collider.Press(at, probe.Radius, contacts);
            for (var i = 0; i < count; i++)
                if (probe.Radius - Vector3.Dot(at - contacts[i].Point, contacts[i].Normal) > Deep && !footing.Carries(contacts[i]))
                    return true;
        }
        return false;
    }
}

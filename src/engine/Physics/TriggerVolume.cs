/*
 * Works out in each Update which colliders overlap one trigger shape, compares them with those of
 * the last step, and calls the enter, stay and exit handlers of the components beside the shape.
 * Two lists swap roles between steps, and exits are told before the rest. Empty tells exits
 * without a new look at the world.
 */
namespace Zelk.Engine;

/// <summary>Who is inside a volume.</summary>
sealed class TriggerVolume(Collider shape)
{
    /// <summary>
    /// A copy for Tell to walk, as handlers may add or remove components.
    /// </summary>
    readonly List<Component> told = [];
    List<Collider> inside = [];
    List<Collider> now = [];

    public Collider Shape { get; } = shape;

    public void Update(PhysicsWorld world)
    {
        now.Clear();
        foreach (var collider in world.Near(Shape.Bounds))
            if (!ReferenceEquals(collider, Shape) && CanEnter(collider, Shape) && Meet(collider, Shape))
                now.Add(collider);
        (inside, now) = (now, inside);
        // Now holds those of the last step. Calls may destroy anything, this volume included.
        foreach (var collider in now)
            if (!inside.Contains(collider))
                Tell(collider, Call.Exit);
        // By index with a fresh count, since a handler may lead to Empty, which clears the list; a
        // foreach would throw.
        for (var i = 0; i < inside.Count; i++)
            Tell(inside[i], now.Contains(inside[i]) ? Call.Stay : Call.Enter);
    }

    /// <summary>The volume was switched off: everyone leaves.</summary>
    public void Empty()
    {
        // Walks a copy, as handlers may change the list.
        foreach (var collider in inside.ToArray())
            Tell(collider, Call.Exit);
        inside.Clear();
    }

    /// <summary>Only what belongs to a body enters: ground, walls and other volumes never do.</summary>
    static bool CanEnter(Collider collider, Collider shape) =>
        !collider.IsTrigger && collider.Body is { Detection: true } body && !ReferenceEquals(body, shape.Body);

    /// <summary>
    /// One of the two must be convex, and the other tests itself against it; two that are not
    /// convex never meet.
    /// </summary>
    static bool Meet(Collider a, Collider b) => a is ConvexCollider convex ? b.Touches(convex) : b is ConvexCollider other && a.Touches(other);

    void Tell(Collider other, Call call)
    {
        told.Clear();
        foreach (var component in Shape.SceneObject.Components)
            told.Add(component);
        for (var i = 0; i < told.Count; i++)
        {
            var component = told[i];
            // Checked just before each call, since an earlier handler may have destroyed or
            // switched off this one. Inactive components still hear exits.
            if (component.IsDestroyed || (call != Call.Exit && !component.IsActive))
                continue;
            try
            {
                if (call == Call.Enter)
                    component.OnTriggerEnter(other);
                else if (call == Call.Stay)
                    component.OnTriggerStay(other);
                else
                    component.OnTriggerExit(other);
            }
            catch (Exception e)
            {
                // A handler that throws doesn't keep the others from being told.
                Log.Exception(e, component);
            }
        }
    }

    enum Call
    {
        Enter,
        Stay,
        Exit,
    }
}

/*
 * Shifts the found object by a fixed vector at each start, so repeated runs add up.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Moves an object along its own axes.</summary>
public sealed class MoveObjectNode : FindObjectNode
{
    Vector3 translate;

    public override void Start()
    {
        var target = GetObject();
        if (target != null)
            target.Move(translate);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        // A record without "pos" gives a zero vector, which leaves the object where it is.
        keys.Vector("pos", ref translate, missing: Vector3.Zero);
    }
}

/*
 * Finds two objects by their paths and answers whether the distance between them is within the
 * radius.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Asks whether two objects are near each other, height included.</summary>
public sealed class PointInsideCircleNode : StateNode
{
    string point1 = "";
    string point2 = "";
    float radius = 1;

    public override void Start()
    {
        var (from, to) = (GameUtils.FindHierarchicalObject(point1), GameUtils.FindHierarchicalObject(point2));
        // Comparing squares spares a root, and the edge counts as inside: offsets of 3 and 4 give
        // 25, which passes with radius 5. If either object is missing the answer is no.
        Done(from != null && to != null && Vector3.DistanceSquared(from.Position, to.Position) <= radius * radius);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("point1", ref point1, always: true);
        keys.Text("point2", ref point2, always: true);
        keys.Number("radius", ref radius, missing: 0);
    }
}

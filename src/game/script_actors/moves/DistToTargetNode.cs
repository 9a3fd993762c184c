/*
 * Measures the straight distance, height included, from the owner to the object that GetObject
 * finds, and reports whether the condition holds. If either is missing, the node cancels instead
 * of answering no.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Is the owner nearer to something than so many units, or farther?</summary>
public sealed class DistToTargetNode : FindObjectNode
{
    DistanceCondition distanceCondition;
    int distance;

    public enum DistanceCondition
    {
        LessThan,
        GreaterThan,
    }

    public override void Start()
    {
        var target = GetObject();
        if (target == null || gameObject == null)
        {
            Cancel();
            return;
        }
        var real = Vector3.Distance(gameObject.Position, target.Position);
        // Both comparisons are strict: at exactly 5 units with distance 5, neither condition
        // holds.
        Done(distanceCondition == DistanceCondition.LessThan ? real < distance : real > distance);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("distanceCondition", ref distanceCondition);
        keys.Number("distance", ref distance, missing: 0);
        base.Keys(keys);
    }
}

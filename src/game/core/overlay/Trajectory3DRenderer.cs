/*
 * Samples a smooth curve between two places and hands it to a LineRenderer; after changing the
 * fields, call Invalidate to see it.
 */
using System.Numerics;

namespace Zelk;

/// <summary>The arc of a throw.</summary>
public sealed class Trajectory3DRenderer : Component
{
    public Vector3 trajectoryStart;
    public Vector3 trajectoryEnd;
    public Vector3 tangentStart;
    public Vector3 tangentEnd;
    public int numberOfPoints = 20;

    [NonSerialized]
    LineRenderer? lineRenderer;

    public void Invalidate()
    {
        if (lineRenderer == null || numberOfPoints <= 0)
            return;
        lineRenderer.PointCount = numberOfPoints;
        for (var i = 0; i < numberOfPoints; i++)
            lineRenderer.SetPoint(i, At(numberOfPoints > 1 ? i / (numberOfPoints - 1f) : 0));
    }

    protected override void OnCreate() => lineRenderer = Get<LineRenderer>();

    /// <summary>
    /// Cubic Hermite curve: t = 0 gives the start and t = 1 the end. Halfway, the places weigh 0.5
    /// each and the tangents 0.125 and -0.125.
    /// </summary>
    Vector3 At(float t)
    {
        var (t2, t3) = (t * t, t * t * t);
        return (((2 * t3) - (3 * t2) + 1) * trajectoryStart) + ((t3 - (2 * t2) + t) * tangentStart)
            + (((-2 * t3) + (3 * t2)) * trajectoryEnd) + ((t3 - t2) * tangentEnd);
    }
}

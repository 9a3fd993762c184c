using System.Numerics;

namespace Zelk;

/// <summary>A camera's move in a cut-scene. Without a target none is under way.</summary>
public sealed class CinematicPoint
{
    public double startTime;
    public float trevelTime;
    public PosRot? startTr;
    public PosRot? targrtTr;

    public sealed class PosRot
    {
        public Vector3 position;
        public Quaternion rotation = Quaternion.Identity;
    }
}

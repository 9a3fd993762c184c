using System.Numerics;

namespace Zelk;

// What the character does depends on how the player looks at it.
public sealed partial class CharacterComponent
{
    const float ViewRange = 50;

    /// <summary>Near enough to where the camera looks for the player to care.</summary>
    internal bool IsInView => Game.World.cameraControl is var camera && camera != null
        && Vector3.DistanceSquared(camera.GetLookAtPostion(), Position) < ViewRange * ViewRange;
}

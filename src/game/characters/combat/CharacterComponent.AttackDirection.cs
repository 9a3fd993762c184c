using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>
    /// Tells the animator from where a blow comes: 0 before, 1 left, 2 right, 3 behind. People are thrown about by some
    /// blows as if they came from elsewhere: a quarter turned (1 and 3) or from the other side (2).
    /// </summary>
    public void SetAttackDirection(Vector3 from, int swapAttack)
    {
        if (_animation == null)
            return;
        var way = Direction(Position, from);
        if (IsHuman)
            way = swapAttack switch
            {
                1 => new Vector3(way.Z, 0, -way.X),
                2 => -way,
                3 => new Vector3(-way.Z, 0, way.X),
                _ => way,
            };
        var angle = SignedAngle(SceneObject.Forward, way);
        _animation.SetInt("AttackDirection", Math.Abs(angle) > 140 ? 3 : angle > 45 ? 2 : angle < -45 ? 1 : 0);
    }
}

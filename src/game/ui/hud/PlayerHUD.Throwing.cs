using System.Numerics;

namespace Zelk;

// Where a throw would land, and how far it would reach.
public sealed partial class PlayerHUD
{
    const float MarkerScale = 3;

    SceneObject? _damageRadius;
    Trajectory3DRenderer? _trajectory;
    BthHUD? _bth;

    [NonSerialized]
    int _damageRadiusValue;

    [NonSerialized]
    Vector3 _damageRadiusPos;

    [NonSerialized]
    Vector3 _damageRadiusPosOffset;

    public BthHUD BTH => Part(ref _bth);

    public void SetDamageRadius(int radius)
    {
        _damageRadiusValue = radius;
        if (_damageRadius != null)
            _damageRadius.LocalScale = new Vector3(radius * MarkerScale);
    }

    public void SetPosDamageRadius(Vector3 pos, Vector3 offset) => (_damageRadiusPos, _damageRadiusPosOffset) = (pos, offset);

    public void ShowDamageAreaAndTrajectory(Vector3 position)
    {
        SetPosDamageRadius(position, Vector3.UnitY);
        var thrower = Game.World.PlayerCharacter;
        if (_damageRadius == null || _trajectory == null || thrower == null)
            return;
        SetAreaShown(true);
        _damageRadius.Position = position;
        (_trajectory.trajectoryStart, _trajectory.trajectoryEnd) = (thrower.GetEyePosition(), position + _damageRadiusPosOffset);
        // The farther it flies, the steeper it falls.
        _trajectory.tangentEnd = new Vector3(0, -0.1f * Vector3.DistanceSquared(_trajectory.trajectoryStart, _trajectory.trajectoryEnd), 0);
        _trajectory.Invalidate();
    }

    public void HideDamageAreaAndTrajectory() => SetAreaShown(false);

    void SetAreaShown(bool shown)
    {
        if (_damageRadius != null)
            _damageRadius.SetActive(shown);
        if (_trajectory != null)
            _trajectory.SceneObject.SetActive(shown);
    }
}

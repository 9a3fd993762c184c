using System.Numerics;

namespace Zelk;

/// <summary>Where a throw would land, and how far it would reach.</summary>
sealed class ThrowMarks
{
    const float MarkerScale = 3;

    SceneObject? _damageRadius;
    Trajectory3DRenderer? _trajectory;
    int _damageRadiusValue;
    Vector3 _damageRadiusPos;
    Vector3 _damageRadiusPosOffset;

    public void Link(SceneObject? damageRadius, Trajectory3DRenderer? trajectory) => (_damageRadius, _trajectory) = (damageRadius, trajectory);

    public void SetRadius(int radius)
    {
        _damageRadiusValue = radius;
        if (_damageRadius != null)
            _damageRadius.LocalScale = new Vector3(radius * MarkerScale);
    }

    public void SetPlace(Vector3 pos, Vector3 offset) => (_damageRadiusPos, _damageRadiusPosOffset) = (pos, offset);

    public void Show(Vector3 position)
    {
        SetPlace(position, Vector3.UnitY);
        var thrower = Game.World.PlayerCharacter;
        if (_damageRadius == null || _trajectory == null || thrower == null)
            return;
        SetShown(true);
        _damageRadius.Position = position;
        (_trajectory.trajectoryStart, _trajectory.trajectoryEnd) = (thrower.GetEyePosition(), position + _damageRadiusPosOffset);
        // The farther it flies, the steeper it falls.
        _trajectory.tangentEnd = new Vector3(0, -0.1f * Vector3.DistanceSquared(_trajectory.trajectoryStart, _trajectory.trajectoryEnd), 0);
        _trajectory.Invalidate();
    }

    public void Hide() => SetShown(false);

    void SetShown(bool shown)
    {
        if (_damageRadius != null)
            _damageRadius.SetActive(shown);
        if (_trajectory != null)
            _trajectory.SceneObject.SetActive(shown);
    }
}

/*
 * Link has to supply both the radius mark and the arc before Show or Follow can move them. Show
 * switches them on and jumps to its place, while SetPlace only changes the goal, towards which
 * repeated calls of Follow then glide. Both move through MoveTo, which keeps the end of the arc
 * over the mark.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Where a throw would land, and how far it would reach.</summary>
sealed class ThrowMarks
{
    const float MarkerScale = 3;

    /// <summary>Of the way that is left, in a second.</summary>
    const float Pace = 5;

    SceneObject? _damageRadius;
    Trajectory3DRenderer? _trajectory;
    int _damageRadiusValue;
    Vector3 _damageRadiusPos;
    Vector3 _damageRadiusPosOffset;

    public void Link(SceneObject? damageRadius, Trajectory3DRenderer? trajectory) => (_damageRadius, _trajectory) = (damageRadius, trajectory);

    /// <summary>
    /// The number is kept beside the scale because Follow does nothing while it is zero or less.
    /// </summary>
    public void SetRadius(int radius)
    {
        _damageRadiusValue = radius;
        if (_damageRadius != null)
            _damageRadius.LocalScale = new Vector3(radius * MarkerScale);
    }

    public void SetPlace(Vector3 pos, Vector3 offset) => (_damageRadiusPos, _damageRadiusPosOffset) = (pos, offset);

    public void Show(Vector3 position)
    {
        // Sets the goal too, so that the next Follow doesn't glide back to an older one.
        SetPlace(position, Vector3.UnitY);
        var thrower = Game.World.PlayerCharacter;
        if (_damageRadius == null || _trajectory == null || thrower == null)
            return;
        SetShown(true);
        MoveTo(position, thrower, _damageRadius, _trajectory);
    }

    /// <summary>Glides on to the place that was set since the marks were shown.</summary>
    public void Follow()
    {
        var thrower = Game.World.PlayerCharacter;
        if (_damageRadius == null || _trajectory == null || thrower == null || !_damageRadius.Active || _damageRadiusValue <= 0)
            return;
        var (at, to) = (_damageRadius.Position, _damageRadiusPos);
        // At 60 frames a second each call covers about a twelfth of the way left; the clamp keeps
        // a frame longer than 0.2 seconds from overshooting. Within 0.01 it jumps to the goal,
        // which ends the gliding and the rebuilding of the arc.
        if (at != to)
            MoveTo(Vector3.DistanceSquared(at, to) < 0.0001f ? to : Vector3.Lerp(at, to, Maths.Clamp01(Pace * Time.Delta)), thrower, _damageRadius, _trajectory);
    }

    public void Hide() => SetShown(false);

    /// <summary>
    /// The end tangent grows with the square of the distance: -10 at 10 units, -40 at 20.
    /// </summary>
    void MoveTo(Vector3 position, CharacterComponent thrower, SceneObject damageRadius, Trajectory3DRenderer arc)
    {
        damageRadius.Position = position;
        (arc.trajectoryStart, arc.trajectoryEnd) = (thrower.GetEyePosition(), position + _damageRadiusPosOffset);
        // The farther it flies, the steeper it falls.
        arc.tangentEnd = new Vector3(0, -0.1f * Vector3.DistanceSquared(arc.trajectoryStart, arc.trajectoryEnd), 0);
        arc.Invalidate();
    }

    void SetShown(bool shown)
    {
        if (_damageRadius != null)
            _damageRadius.SetActive(shown);
        if (_trajectory != null)
            _trajectory.SceneObject.SetActive(shown);
    }
}

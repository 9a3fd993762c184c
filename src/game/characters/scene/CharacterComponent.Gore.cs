using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>The <see cref="BodyPart"/>s that were torn off.</summary>
    [NonSerialized]
    int _gorePartMask;

    /// <summary>This body may still leave blood.</summary>
    [NonSerialized]
    bool _bloodValue = true;

    /// <summary>A pool is due under the body.</summary>
    [NonSerialized]
    bool _showBloodBlob;

    /// <summary>They go with the character.</summary>
    readonly List<SceneObject> _bloods = [];

    /// <summary>The body lies still, and blood gathers under it.</summary>
    public void ShowBloodBlob() => _showBloodBlob = _bloodValue;

    /// <summary>The pool has been loaded.</summary>
    public void OnBlood(Template? template)
    {
    }

    /// <summary>Shows all that was torn off.</summary>
    public void SpawnGoreLimbs(bool showBlood)
    {
        foreach (var part in Enum.GetValues<BodyPart>())
            if ((_gorePartMask & (int)part) != 0)
                SpawnGoreLimb(showBlood, part);
    }

    public void SpawnGoreLimb(bool showBlood, BodyPart part)
    {
    }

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

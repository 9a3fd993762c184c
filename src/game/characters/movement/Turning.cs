using System.Numerics;

namespace Zelk;

/// <summary>Where a character turns to, and how.</summary>
sealed class Turning(CharacterComponent owner)
{
    const float TurnSpeed = 5;

    readonly AnimTurnHelper _turnHelper = new();
    Quaternion _destinationOrientation = Quaternion.Identity;

    public Quaternion Goal
    {
        get => _destinationOrientation;
        set => _destinationOrientation = value;
    }

    /// <summary>The turning object must not turn the body.</summary>
    public bool IsPrevented { get; set; }

    /// <summary>For the animator: which way and how far the body turns, -1 to 1. To be asked once a frame.</summary>
    public float Shown => _turnHelper.RotAnimParam;

    /// <summary>All that the turn needs is known.</summary>
    public void Begin()
    {
        _turnHelper.SetCharacter(owner);
        _turnHelper.Reset(owner.SceneObject.Rotation);
    }

    /// <summary>Looks where it looks.</summary>
    public void Stay() => _destinationOrientation = owner.SceneObject.Rotation;

    public void LookDir(Vector3 dir, bool forceRotate)
    {
        if (owner.IsDead || dir == Vector3.Zero)
            return;
        _destinationOrientation = Rotations.Look(dir);
        if (forceRotate)
            Force();
    }

    /// <summary>The next turn is one of the whole body, however small.</summary>
    public void Force() => _turnHelper.SetForceRotation();

    public void SetCurves(Curve? curve90, Curve? curve180) => _turnHelper.SetCurves(curve90, curve180);

    /// <summary>Turns on in this frame; whoever stands does it with the feet.</summary>
    public void Update(bool stands)
    {
        if (IsPrevented)
        {
            Rest();
            return;
        }
        var rotation = owner.SceneObject.Rotation;
        if (Driving.IsOn)
            owner.SceneObject.Rotation = _destinationOrientation;
        else if (stands)
        {
            _turnHelper.Update(owner.Animation!, rotation, _destinationOrientation);
            owner.SceneObject.Rotation = _turnHelper.CurrenRotation;
            return;
        }
        else if (Rotations.Angle(rotation, _destinationOrientation) > 0)
            owner.SceneObject.Rotation = Quaternion.Slerp(rotation, _destinationOrientation, Maths.Clamp01(Time.Delta * TurnSpeed));
        Rest();
    }

    /// <summary>The feet have nothing to turn.</summary>
    public void Rest() => _turnHelper.Reset(owner.SceneObject.Rotation);
}

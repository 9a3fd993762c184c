using System.Numerics;

namespace Zelk;

/// <summary>
/// Turns a standing character as its feet do: over a moment, along the curves of the turning clips. A small turn is
/// left to the head.
/// </summary>
public sealed class AnimTurnHelper
{
    /// <summary>Degrees that the head manages alone.</summary>
    const float HEADLOOK_ANGLE = 75;

    const float anim1Len = 1.333f;
    const float anim2Len = 2;
    const float SmallestChange = 10;
    const float LookDistance = 10;
    const float Blend = 0.2f;

    CharacterComponent? _character;
    Quaternion startRotation = Quaternion.Identity;
    Quaternion currentRotation = Quaternion.Identity;
    Quaternion desiredRotation = Quaternion.Identity;
    float rotationLen = 1;
    float curAngle;
    double startTime;
    float time;
    float weight;
    float lerpedAngle;
    bool headLook;
    bool _forceRotation;
    Curve? curve1;
    Curve? curve2;

    public Quaternion CurrenRotation => currentRotation;

    /// <summary>For the animator: which way and how far the body turns, -1 to 1.</summary>
    public float RotAnimParam
    {
        get
        {
            var target = !_forceRotation && MathF.Abs(curAngle) < HEADLOOK_ANGLE ? 0 : curAngle / 180;
            return lerpedAngle = Maths.Lerp(lerpedAngle, target, 0.05f);
        }
    }

    /// <summary>How much the turn shows: it fades in and out.</summary>
    public float RotLayerParam => time > rotationLen ? 0
        : time < Blend ? time / Blend
        : rotationLen - time < Blend ? (rotationLen - time) / Blend : 1;

    public void SetCharacter(CharacterComponent character) => _character = character;

    /// <summary>The next turn is one of the whole body, however small.</summary>
    public void SetForceRotation() => _forceRotation = true;

    /// <summary>How far along the feet are at each moment of a turn by 90 and by 180 degrees.</summary>
    public void SetCurves(Curve? curve90, Curve? curve180) => (curve1, curve2) = (curve90, curve180);

    public void Update(Animator animator, Quaternion current, Quaternion desired)
    {
        if (Rotations.Angle(current, currentRotation) > 0)
        {
            // Somebody else has turned it.
            Reset(current);
            return;
        }
        var change = Rotations.Angle(desired, desiredRotation);
        if (change > SmallestChange && animator.CurrentState().Name == "Idle" && !animator.IsInTransition())
            Begin(animator, current, desired, change);
        ProcessRotation();
    }

    public void Reset(Quaternion rotation)
    {
        _forceRotation = false;
        desiredRotation = currentRotation = startRotation = rotation;
        curAngle = 0;
        EndHeadLook();
    }

    void Begin(Animator animator, Quaternion current, Quaternion desired, float change)
    {
        var angle = Rotations.Angle(currentRotation, desired);
        if (angle < HEADLOOK_ANGLE && !_forceRotation)
        {
            headLook = true;
            if (_character != null)
                _character.BeginHeadLook(_character.GetEyePosition() + (Forward(desired) * LookDistance));
        }
        else
        {
            EndHeadLook();
            animator.SetTrigger("StartRotate");
        }
        weight = headLook || change < 90 ? 0 : (change - 90) / 90;
        rotationLen = headLook ? -1 : Maths.Lerp(anim1Len, anim2Len, weight);
        curAngle = Vector3.Cross(Forward(desired), Forward(current)).Y > 0 ? -angle : angle;
        lerpedAngle = curAngle / 180;
        (time, startTime) = (0, Time.Now);
        (startRotation, desiredRotation) = (currentRotation, desired);
    }

    void ProcessRotation()
    {
        if (!_forceRotation && Rotations.Angle(startRotation, desiredRotation) < HEADLOOK_ANGLE)
            return;
        time = (float)(Time.Now - startTime);
        if (time > rotationLen)
        {
            Reset(desiredRotation);
            return;
        }
        if (curve1 is null || curve2 is null)
            return;
        var part = time / rotationLen;
        currentRotation = Quaternion.Slerp(startRotation, desiredRotation, Maths.Clamp01(Maths.Lerp(curve1.At(part), curve2.At(part), weight)));
    }

    void EndHeadLook()
    {
        if (headLook && _character != null)
            _character.EndHeadLook();
        headLook = false;
    }

    static Vector3 Forward(Quaternion rotation) => Vector3.Transform(Vector3.UnitZ, rotation);
}

/*
 * Turns a character's back, neck and head toward a point. Init builds the HeadLook from bones
 * below the hips; until then, or for a body without them, Update does nothing. Begin, End and
 * Allow only state what is wanted, and Update brings the real weight there frame by frame. Drop
 * alone sets both to zero at once.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Where one character looks: its head, neck and back follow, as far as they can.</summary>
sealed class Gaze(CharacterComponent owner)
{
    const float HeadLookSpeed = 2;
    const float LeastHeadLook = 0.01f;
    const float Drawn = 0.1f;
    const string LowerBack = "mixamorig:Spine";
    /// <summary>
    /// Each path contains the one before, since all four are looked up from the hips.
    /// </summary>
    const string UpperBack = LowerBack + "/mixamorig:Spine1/mixamorig:Spine2";
    const string Neck = UpperBack + "/mixamorig:Neck";
    const string Head = Neck + "/mixamorig:Head";

    Vector3 _headLookTarget;
    float _headLookTargetWeight;
    bool _headLookState = true;
    HeadLook? _headLook;

    public Vector3 Target
    {
        get => _headLookTarget;
        set => _headLookTarget = value;
    }

    /// <summary>Something has caught its eye.</summary>
    public bool IsDrawn => _headLookTargetWeight >= Drawn;

    public void Begin(Vector3 position) => (_headLookTarget, _headLookTargetWeight) = (position, 1);

    /// <summary>
    /// The target stays, so the head eases away from the last point instead of jumping to another.
    /// </summary>
    public void End() => _headLookTargetWeight = 0;

    public void Allow(bool value) => _headLookState = value;

    /// <summary>At once, since the body falls.</summary>
    public void Drop()
    {
        _headLookTargetWeight = 0;
        if (_headLook is not null)
            _headLook.Weight = 0;
    }

    /// <summary>Finds the bones that turn; only people have them.</summary>
    public void Init()
    {
        var hips = owner.Skeleton.Exists(out var skeleton) ? skeleton.HipsLink : null;
        if (!owner.IsHuman || hips == null)
            return;
        var (lower, upper, neck, head) = (hips.Find(LowerBack), hips.Find(UpperBack), hips.Find(Neck), hips.Find(Head));
        // One missing bone leaves the whole gaze off, as both segments are needed.
        if (lower == null || upper == null || neck == null || head == null)
            return;
        _headLook = new HeadLook(
            owner.SceneObject,
            new HeadLookSegment(lower, upper) { Responsiveness = 2.5f, Threshold = 30, BendingMultiplier = 0.6f, MaxAngleDifference = 90, MaxBendingAngle = 40 },
            new HeadLookSegment(neck, head) { Responsiveness = 4, Threshold = 0, BendingMultiplier = 0.7f, MaxAngleDifference = 30, MaxBendingAngle = 80 })
        {
            Weight = 0,
        };
    }

    /// <summary>After the animation of each frame.</summary>
    public void Update()
    {
        if (_headLook is null)
            return;
        _headLook.Target = _headLookTarget;
        // At 2 per second, going from 0 to 1 takes half a second. Allow(false) eases to 0 but
        // keeps the wanted weight, so the gaze returns when allowed again.
        _headLook.Weight = Maths.Toward(_headLook.Weight, _headLookState ? _headLookTargetWeight : 0, HeadLookSpeed * Time.Delta);
        if (_headLook.Weight > LeastHeadLook)
            _headLook.Apply(Time.Delta);
    }
}

/*
 * Turns back, neck and head toward a point. InitHeadLook builds _headLook from two chains of
 * bones, and leaves it null for anyone not human or lacking one of them, so that UpdateHeadLook
 * does nothing. BeginHeadLook, EndHeadLook and HeadLookState only record what is wanted;
 * UpdateHeadLook moves the real weight there bit by bit and applies it.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float HeadLookSpeed = 2;
    const float LeastHeadLook = 0.01f;
    const string LowerBack = "mixamorig:Spine";
    /// <summary>
    /// Each path runs from the hips and contains the one above, so a bone renamed in the figure
    /// breaks all paths that pass through it.
    /// </summary>
    const string UpperBack = LowerBack + "/mixamorig:Spine1/mixamorig:Spine2";
    const string Neck = UpperBack + "/mixamorig:Neck";
    const string Head = Neck + "/mixamorig:Head";

    [NonSerialized]
    Vector3 _headLookTarget;

    [NonSerialized]
    float _headLookTargetWeight;

    [NonSerialized]
    bool _headLookState = true;

    [NonSerialized]
    HeadLook? _headLook;

    public Vector3 HeadLookTarget
    {
        get => _headLookTarget;
        // Moves the point only; without the weight from BeginHeadLook nobody starts to look.
        set => _headLookTarget = value;
    }

    /// <summary>Looks at a point, as far as neck and back allow.</summary>
    public void BeginHeadLook(Vector3 position) => (_headLookTarget, _headLookTargetWeight) = (position, 1);

    /// <summary>
    /// The target stays, so the head eases back from where it looked instead of jerking.
    /// </summary>
    public void EndHeadLook() => _headLookTargetWeight = 0;

    /// <summary>Some movements need the head for themselves.</summary>
    public void HeadLookState(bool value) => _headLookState = value;

    /// <summary>From where the character sees.</summary>
    public Vector3 GetEyePosition() => _skeleton == null || _skeleton.HeadLink == null ? Position : _skeleton.HeadLink.Position;

    void InitHeadLook()
    {
        var hips = _skeleton == null ? null : _skeleton.HipsLink;
        if (!IsHuman || hips == null)
            return;
        var (lower, upper, neck, head) = (hips.Find(LowerBack), hips.Find(UpperBack), hips.Find(Neck), hips.Find(Head));
        if (lower == null || upper == null || neck == null || head == null)
            return;
        _headLook = new HeadLook(
            SceneObject,
            new HeadLookSegment(lower, upper) { Responsiveness = 2.5f, Threshold = 30, BendingMultiplier = 0.6f, MaxAngleDifference = 90, MaxBendingAngle = 40 },
            new HeadLookSegment(neck, head) { Responsiveness = 4, Threshold = 0, BendingMultiplier = 0.7f, MaxAngleDifference = 30, MaxBendingAngle = 80 })
        {
            Weight = 0,
        };
    }

    void UpdateHeadLook()
    {
        // The dead look nowhere, and their bones fall.
        if (_headLook is null || _dead)
            return;
        _headLook.Target = _headLookTarget;
        // At a speed of 2 the way from 0 to 1 takes half a second, and a frame of 0.1 seconds
        // moves it by 0.2. A false _headLookState fades the look out but keeps the wanted weight
        // for later.
        _headLook.Weight = Maths.Toward(_headLook.Weight, _headLookState ? _headLookTargetWeight : 0, HeadLookSpeed * Time.Delta);
        if (_headLook.Weight > LeastHeadLook)
            _headLook.Apply(Time.Delta);
    }
}

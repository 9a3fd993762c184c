using System.Numerics;
using JSon;
using static Zelk.CharacterComponent;
using static Zelk.WeaponProto;

namespace Zelk;

/// <summary>
/// How one body falls: a blow gives it a push, its last animation lets it go, and once it has come to rest it costs nothing
/// any more. Saves keep how it lies.
/// </summary>
public sealed class CharacterRagdoll(CharacterComponent owner)
{
    const float FallTime = 10;
    const float HeardFrom = 9.5f;
    const float OutOfTheWayFrom = 8;
    const float Bump = 1;
    const float RestSpeed = 0.05f;
    const int HardestBlow = 50;

    readonly CharacterComponent _owner = owner;

    bool _saveRagdoll;
    string _saveRagdollState = "";

    /// <summary>The bones are let go in the next frame.</summary>
    bool _toRagdoll;

    /// <summary>The living can't walk over it yet.</summary>
    bool _waitMaskRagdoll;

    Vector3 _ragdollForce;
    Vector3 _ragdollVelocity;

    /// <summary>Another bone that feels the blow; 0 is none.</summary>
    BodyPart _applyForcePart;

    bool _simulateRagdoll;
    float _waitRagdollTime;

    /// <summary>Remembers the blow until the body falls.</summary>
    public void Apply(Aim aim, DamageTypeParam dmgType, int damage, Vector3 from)
    {
        _ragdollForce = Maths.Normalize(_owner.Position - from);
        var strength = Math.Min(damage, HardestBlow);
        _ragdollForce = dmgType switch
        {
            DamageTypeParam.Gauge => _ragdollForce * (4 * strength),
            DamageTypeParam.Explosion => (_ragdollForce + Vector3.UnitY) * (10 * strength),
            DamageTypeParam.Normal => _ragdollForce * (2 * strength),
            _ => _ragdollForce,
        };
        _applyForcePart = aim switch
        {
            Aim.Eyes or Aim.Head => BodyPart.Head,
            Aim.Hands => GetDiceBool() ? BodyPart.LeftHand : BodyPart.RightHand,
            Aim.Legs => GetDiceBool() ? BodyPart.LeftLeg : BodyPart.RightLeg,
            _ => 0,
        };
    }

    public void Start() => _toRagdoll = _waitMaskRagdoll = true;

    /// <summary>Keeps the pose of the animation, which is saved like that of a fall.</summary>
    public void Reset()
    {
        _toRagdoll = _simulateRagdoll = false;
        _saveRagdoll = true;
    }

    /// <summary>Each frame.</summary>
    public void Simulate()
    {
        if (_toRagdoll)
            LetGo();
        var hips = _simulateRagdoll ? Hips : null;
        if (hips != null && hips.Get<Body>().Exists(out var body))
            Follow(hips, body);
    }

    /// <summary>Lays the body down as it was saved. With a damaged pose its animation does that.</summary>
    public void Restore()
    {
        if (_saveRagdollState.Length == 0)
            return;
        var hips = Hips;
        if (hips == null || !RagdollLoader.LoadBoneStateV2(hips, _saveRagdollState))
            return;
        StopAnimation();
        _owner.LieDown();
    }

    public void Serialize(JNode node)
    {
        if (!_saveRagdoll)
            return;
        // Whoever is still to be let go was saved falling, and has not been in the scene since.
        node["ragdollSimulate"].AsBool = _simulateRagdoll || _toRagdoll;
        if ((_simulateRagdoll || _saveRagdollState.Length == 0) && Hips.Exists(out var hips))
            _saveRagdollState = RagdollLoader.SaveBoneStateV2(hips);
        node["ragdollStateV2"] = _saveRagdollState;
    }

    /// <summary>Who was saved in the middle of a fall goes on falling.</summary>
    public void Deserialized(JNode node)
    {
        _saveRagdollState = node["ragdollStateV2"].AsString;
        if (node["ragdollSimulate"] != null && node["ragdollSimulate"].AsBool)
            Start();
        _saveRagdoll = _saveRagdollState.Length > 0;
    }

    SceneObject? Hips => _owner.Skeleton.Exists(out var skeleton) ? skeleton.HipsLink : null;

    void LetGo()
    {
        _toRagdoll = false;
        _owner.ResetCachedColliders();
        var setup = _owner.Character.creatureProto.Exists(out var body) ? body.RagdollSetup : null;
        var hips = Hips;
        if (setup == null || hips == null)
            return;
        var capsule = hips.Get<CapsuleCollider>();
        if (capsule == null)
            capsule = _owner.Get<CapsuleCollider>();
        // Nothing is known of this body's bones, so its animation lays it down.
        if (!RagdollLoader.Load(setup.Text, hips, _owner, editor: false, loadBonePose: true))
            return;
        (_waitRagdollTime, _simulateRagdoll, _saveRagdoll) = (FallTime, true, true);
        if (capsule != null)
            capsule.Enabled = false;
        StopAnimation();
        Push(hips);
        if (PartOf(_applyForcePart).Exists(out var part))
            Push(part);
        (_applyForcePart, _ragdollForce) = (0, default);
    }

    void Push(SceneObject bone)
    {
        if (bone.Get<Body>().Exists(out var body))
            body.Push(_ragdollForce);
    }

    void Follow(SceneObject hips, Body body)
    {
        _saveRagdoll = true;
        var velocity = body.Velocity;
        if (_waitRagdollTime > 0)
        {
            _waitRagdollTime -= Time.Delta;
            if (_waitRagdollTime < HeardFrom && Vector3.Distance(velocity, _ragdollVelocity) > Bump)
                _owner.PlayRandomSound(_owner.Character.creatureProto!.Sounds.Fall, 1, AudioSourceType.Character);
            if (_waitRagdollTime < OutOfTheWayFrom && _waitMaskRagdoll)
            {
                _waitMaskRagdoll = false;
                Physics.IgnoreLayers(Layers.Find("Ragdoll"), Layers.Find("Character"));
                hips.SetLayerInChildren(Layers.Find("Ragdoll"));
            }
        }
        else if (velocity.Length() < RestSpeed)
            Freeze();
        _ragdollVelocity = velocity;
    }

    void Freeze()
    {
        _simulateRagdoll = false;
        // A save on the way down has kept a pose that is out of date now.
        _saveRagdollState = "";
        _owner.ShowBloodBlob();
        foreach (var limb in _owner.SceneObject.GetAllInChildren<Body>())
            (limb.Continuous, limb.Kinematic) = (false, true);
    }

    void StopAnimation()
    {
        if (_owner.Animation != null)
            _owner.Animation.Enabled = false;
    }

    SceneObject? PartOf(BodyPart part)
    {
        var skeleton = _owner.Skeleton;
        return skeleton == null ? null : part switch
        {
            BodyPart.Head => skeleton.HeadLink,
            BodyPart.LeftHand => skeleton.LeftHandLink,
            BodyPart.RightHand => skeleton.RightHandLink,
            BodyPart.LeftLeg => skeleton.LeftLegLink,
            BodyPart.RightLeg => skeleton.RightLegLink,
            _ => null,
        };
    }
}

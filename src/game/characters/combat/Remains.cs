using System.Numerics;
using JSon;

namespace Zelk;

/// <summary>The end of one character, and what is left of it then: how it lies, what it lacks, where it bled.</summary>
sealed partial class Remains(CharacterComponent owner)
{
    const float FallTime = 0.25f;

    /// <summary>The pose of the dead has been taken.</summary>
    bool _dead;

    /// <summary>At once: nobody saw it fall.</summary>
    bool _deadForce;

    /// <summary>It came into the level dead.</summary>
    bool _fromDie;

    /// <summary>Made by the blow that kills, by the fall itself, or by a save of somebody fallen.</summary>
    CharacterRagdoll? _ragdoll;

    public bool AreLaid => _dead;

    public bool CameDead => _fromDie;

    /// <summary>Lies in the level from the start.</summary>
    public void LieFromStart()
    {
        _fromDie = true;
        owner.OnDead(true);
    }

    public void Lie(bool force)
    {
        (_dead, _deadForce) = (true, force);
        if (force)
        {
            LeaveBlood();
            ShowTorn(false);
            _ragdoll?.Restore();
        }
        if (owner.Animation.Exists(out var animation))
        {
            animation.Culling = AnimatorCulling.Always;
            if (!force)
                animation.CrossFade(owner.Character.DeadAnim, FallTime);
            else if (animation.Enabled)
                animation.Play(owner.Character.DeadAnim, normalizedTime: 1);
        }
        owner.Controller?.OnDeath();
    }

    /// <summary>Called back to life: it stands, and may die again.</summary>
    public void Rise()
    {
        (_dead, _deadForce, _fromDie) = (false, false, false);
        _ragdoll?.Reset();
        if (owner.Animation.Exists(out var animation))
        {
            animation.Enabled = true;
            animation.Play("Idle");
        }
    }

    /// <summary>Each frame.</summary>
    public void Simulate() => _ragdoll?.Simulate();

    public void LetGo()
    {
        _ragdoll ??= new CharacterRagdoll(owner);
        _ragdoll.Start();
        owner.Gaze.Drop();
    }

    public void Shove(Vector3 force)
    {
        if (owner.Animation.Exists(out var animation))
            animation.Enabled = false;
        if (owner.Skeleton.Exists(out var skeleton) && skeleton.HipsLink.Exists(out var hips) && hips.Get<Body>().Exists(out var body))
            body.Push(force);
        Log.Detail($"RagdollDebugForce:{force}");
    }

    /// <summary>Only what differs from a sound body that stands.</summary>
    public void Serialize(JNode node)
    {
        _ragdoll?.Serialize(node);
        if (!_bloodValue)
            node["bloodValue"].AsBool = false;
        if (_gorePartMask != 0)
            node["gorePartMask"].AsInt = _gorePartMask;
    }

    public void Deserialize(JNode node)
    {
        if (node["ragdollStateV2"] != null)
        {
            _ragdoll = new CharacterRagdoll(owner);
            _ragdoll.Deserialized(node);
        }
        _bloodValue = node.BoolOr("bloodValue", true);
        _gorePartMask = node.IntOr("gorePartMask", 0);
    }
}

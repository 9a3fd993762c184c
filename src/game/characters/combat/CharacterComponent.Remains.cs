using System.Numerics;
using JSon;

namespace Zelk;

public sealed partial class CharacterComponent
{
    internal Remains Remains { get; }

    /// <summary>Where the body bleeds, and what thrown things aim at.</summary>
    internal SceneObject? Heart => _skeleton == null ? null : _skeleton.BloodLink;

    /// <summary>The only way to die. Scripts may leave out the fall, the blood, the line in the log, the cry and what scripts hear of it.</summary>
    public void Dead(CharacterComponent? attacker, KillMode mode) => Remains.Die(attacker, mode);

    /// <summary>Falls, or lies there already.</summary>
    public void OnDead(bool force) => Remains.Lie(force);

    /// <summary>How the character falls when nothing is torn off: by where it was hit, if there is an animation for that.</summary>
    public void SetDeathAnim(Aim aim, bool burst) => Remains.SetDeathAnim(aim, burst);

    /// <summary>From here on the body falls by its own weight.</summary>
    public void ApplyRagdoll() => Remains.LetGo();

    /// <summary>For the console: shoves a fallen body.</summary>
    public void RagdollDebugForce(Vector3 force) => Remains.Shove(force);

    /// <summary>Shows all that was torn off.</summary>
    public void SpawnGoreLimbs(bool showBlood) => Remains.ShowTorn(showBlood);

    /// <summary>The limb vanishes, and a stump takes its place.</summary>
    public void SpawnGoreLimb(bool showBlood, BodyPart part) => Remains.ShowTorn(showBlood, part);

    public void SpawnParticle(Template particle, SceneObject bone, bool child) =>
        _ = child ? particle.Instantiate(bone) : particle.Instantiate(bone.Position, bone.Rotation);

    /// <summary>The body lies still, and blood gathers under it.</summary>
    public void ShowBloodBlob() => Remains.LeaveBlood();

    /// <summary>The pool has been loaded: it spreads, unless the body lay there already.</summary>
    public void OnBlood(Template? template) => Remains.SpreadBlood(template);

    /// <summary>The pumpkin bursts in the place of the head.</summary>
    public bool CheckPumpkinHead() => Remains.BurstPumpkin();

    public override void OnSerialize(JNode node) => Remains.Serialize(node);

    public override void OnDeserialized(JNode node) => Remains.Deserialize(node);
}

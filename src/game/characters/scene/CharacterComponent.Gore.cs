/*
 * Shows lost body parts. _gorePartMask keeps a bit for each, and SpawnGoreLimbs hands the set ones
 * to SpawnGoreLimb, which shrinks the bone, hangs a stump and perhaps blood on its parent joint,
 * and plays a sound. SpawnGoreLimb doesn't write the mask, so a loss that should be shown again
 * needs its bit set as well.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const float Vanished = 0.01f;

    /// <summary>The <see cref="BodyPart"/>s that were torn off.</summary>
    [NonSerialized]
    int _gorePartMask;

    /// <summary>What was shown of this character's blood; it goes when the character does.</summary>
    readonly List<SceneObject> _bloods = [];

    /// <summary>Shows all that was torn off.</summary>
    public void SpawnGoreLimbs(bool showBlood)
    {
        if (_gorePartMask == 0)
            return;
        foreach (var part in Enum.GetValues<BodyPart>())
            if ((_gorePartMask & (int)part) != 0)
                SpawnGoreLimb(showBlood, part);
    }

    /// <summary>The limb vanishes, and a stump takes its place.</summary>
    public void SpawnGoreLimb(bool showBlood, BodyPart part)
    {
        var body = Character.creatureProto;
        if (_skeleton == null || body == null)
            return;
        var (bone, name, sounds) = part switch
        {
            BodyPart.Head => (_skeleton.HeadLink, "head", body.Sounds.BurstHead),
            BodyPart.LeftHand => (_skeleton.LeftHandLink, "arm", body.Sounds.BurstLimb),
            BodyPart.RightHand => (_skeleton.RightHandLink, "arm", body.Sounds.BurstLimb),
            BodyPart.LeftLeg => (_skeleton.LeftLegLink, "leg", body.Sounds.BurstLimb),
            _ => (_skeleton.RightLegLink, "leg", body.Sounds.BurstLimb),
        };
        var joint = bone == null ? null : bone.Parent;
        if (bone == null || joint == null)
            return;
        // The bones below shrink along with this one, so stump and splash must hang on the parent
        // joint to keep their size.
        bone.LocalScale = new Vector3(Vanished);
        if (showBlood && body.BloodSplash.IsValid())
            body.BloodSplash.GetAsync(splash => Splash(splash, joint));
        var stump = ResourceManager.Load<Template>("Models/Bio/" + name + (body.IsMale ? "" : "_female"), ResourceManager.EXT_TEMPLATE);
        // The distance is measured in the world but set locally, hence the division: 0.5 apart
        // under a joint scaled by 2 gives 0.25.
        if (stump != null)
            stump.Instantiate(joint).LocalPosition = new Vector3(0, Vector3.Distance(joint.Position, bone.Position) / joint.WorldScale.Y, 0);
        PlayRandomSound(sounds, 1, AudioSourceType.Character);
    }

    public void SpawnParticle(Template particle, SceneObject bone, bool child)
    {
        // As a child the particle follows the bone; otherwise it stays where the bone was at that
        // moment.
        if (child)
            particle.Instantiate(bone);
        else
            particle.Instantiate(bone.Position, bone.Rotation);
    }

    void Splash(Template? splash, SceneObject joint)
    {
        // The splash is loaded asynchronously, so the joint is tested again when it arrives.
        if (splash != null && joint != null)
            _bloods.Add(splash.Instantiate(joint));
    }
}

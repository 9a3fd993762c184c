/*
 * Makes the parts recorded in _gorePartMask disappear from the model. The mask is filled when the
 * character dies or is loaded; ShowTorn walks through it, shrinks the bone of each lost part and
 * puts a stump and blood on the joint above. Splashes go into _bloods, so that they are wiped
 * together with the pools.
 */
using System.Numerics;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>What is torn off it.</summary>
sealed partial class Remains
{
    const float Vanished = 0.01f;

    /// <summary>The <see cref="BodyPart"/>s that were torn off.</summary>
    int _gorePartMask;

    /// <summary>What was shown of this character's blood; it goes when the character does.</summary>
    readonly List<SceneObject> _bloods = [];

    public void ShowTorn(bool showBlood)
    {
        if (_gorePartMask == 0)
            return;
        foreach (var part in Enum.GetValues<BodyPart>())
            if ((_gorePartMask & (int)part) != 0)
                ShowTorn(showBlood, part);
    }

    /// <summary>
    /// Changes the model but not the mask, so a part shown only through this call is not saved.
    /// </summary>
    public void ShowTorn(bool showBlood, BodyPart part)
    {
        var body = owner.Character.creatureProto;
        var skeleton = owner.Skeleton;
        if (skeleton == null || body == null)
            return;
        var (bone, name, sounds) = part switch
        {
            BodyPart.Head => (skeleton.HeadLink, "head", body.Sounds.BurstHead),
            BodyPart.LeftHand => (skeleton.LeftHandLink, "arm", body.Sounds.BurstLimb),
            BodyPart.RightHand => (skeleton.RightHandLink, "arm", body.Sounds.BurstLimb),
            BodyPart.LeftLeg => (skeleton.LeftLegLink, "leg", body.Sounds.BurstLimb),
            _ => (skeleton.RightLegLink, "leg", body.Sounds.BurstLimb),
        };
        // Stump and splash hang on the parent, since a child of the bone would shrink with it.
        var joint = bone == null ? null : bone.Parent;
        if (bone == null || joint == null)
            return;
        bone.LocalScale = new Vector3(Vanished);
        if (showBlood && body.BloodSplash.IsValid())
            body.BloodSplash.GetAsync(splash => Splash(splash, joint));
        var stump = !owner.IsHuman ? null : ResourceManager.Load<Template>("Models/Bio/" + name + (body.IsMale ? "" : "_female"), ResourceManager.EXT_TEMPLATE);
        // The distance is in world units and LocalPosition is not: 0.3 under a joint scaled by 1.5
        // becomes 0.2.
        if (stump != null)
            stump.Instantiate(joint).LocalPosition = new Vector3(0, Vector3.Distance(joint.Position, bone.Position) / joint.WorldScale.Y, 0);
        owner.PlayRandomSound(sounds, 1, AudioSourceType.Character);
    }

    /// <summary>
    /// Runs when the load completes, by which time the joint may be gone.
    /// </summary>
    void Splash(Template? splash, SceneObject joint)
    {
        if (splash != null && joint != null)
            _bloods.Add(splash.Instantiate(joint));
    }
}

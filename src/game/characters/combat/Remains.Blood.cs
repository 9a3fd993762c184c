/*
 * Shows one character's blood, at the moment of a hit and later as a pool under the corpse.
 * LeaveBlood only raises a request; UpdateBlood waits until the fall is over and loads the
 * template, and SpreadBlood places the pool when the load completes. Pools join the _bloods list
 * shared with the gore code, and WipeBlood empties it.
 */
using System.Numerics;
using static Zelk.CharacterComponent;

namespace Zelk;

/// <summary>What it bleeds, alive and dead.</summary>
sealed partial class Remains
{
    /// <summary>This body may still leave blood.</summary>
    bool _bloodValue = true;

    /// <summary>A pool is due under the body.</summary>
    bool _showBloodBlob;

    public void LeaveBlood() => _showBloodBlob = _bloodValue;

    /// <summary>Each frame: blood gathers under a body that has come to rest.</summary>
    public void UpdateBlood()
    {
        var body = owner.Character.creatureProto;
        if (!_showBloodBlob || body == null || !body.BloodBlob.IsValid())
            return;
        var animation = owner.Animation;
        // At rest means that the animator plays DeadAnim with no transition running; without an
        // active animator the body counts as at rest at once.
        if (animation != null && animation.IsActive && (animation.IsInTransition() || animation.CurrentState().Name != owner.Character.DeadAnim))
            return;
        // Lowered before the load starts, or the next frame would order a second pool. With blood
        // turned off in the settings the request is spent all the same.
        _showBloodBlob = false;
        if (GameSettings.Blood)
            body.BloodBlob.GetAsync(SpreadBlood);
    }

    public void SpreadBlood(Template? template)
    {
        // The load may complete after the owner is gone.
        if (template == null || owner.IsDestroyed)
            return;
        var scale = owner.Character.creatureProto == null ? 1 : owner.Character.creatureProto.BloodBlobScale;
        var pool = template.Instantiate();
        _bloods.Add(pool);
        if (!_deadForce)
            pool.Add<BloodBloobFadeOut>();
        // With a scale of 1.5 the pool starts 6 above the heart, or 3 above the owner's position
        // if there is no heart.
        var wound = owner.Heart;
        // The pool hangs over the body and falls on whatever lies below.
        pool.Position = wound == null ? owner.Position + new Vector3(0, scale * 2, 0) : wound.Position + new Vector3(0, scale * 4, 0);
        pool.SetParent(owner.SceneObject, keepWorld: true);
        if (owner.Animation.Exists(out var animation))
            animation.Culling = AnimatorCulling.SkipBones;
        foreach (var skin in owner.SceneObject.GetAllInChildren<SkinnedRenderer>())
            skin.Values.Set("_EmissionColor", Color.Black);
    }

    /// <summary>Blood where it hit.</summary>
    public void Bleed(Hit hit)
    {
        var skeleton = owner.Skeleton;
        if (skeleton == null)
            return;
        // The fallback for a head or limb without a link of its own.
        var place = skeleton.BloodLink;
        if (IsHeadshot(hit.Aim) && skeleton.HeadLink != null)
            place = skeleton.HeadLink;
        else if (hit.Aim == Aim.Hands)
            place = OneOf(skeleton.LeftHandLink, skeleton.RightHandLink, place);
        else if (hit.Aim == Aim.Legs)
            place = OneOf(skeleton.LeftLegLink, skeleton.RightLegLink, place);
        if (place != null && owner.Character.creatureProto.Exists(out var body))
            Game.World.HUD.ShowHitBlood(place.Position, Rotations.Look(Direction(owner.Position, hit.From)), hit.Damage, hit.IsCritical, body.bloodType);
    }

    /// <summary>
    /// True means that a pumpkin cap was worn and is now off, even if no particle could be shown. A
    /// second call returns false.
    /// </summary>
    public bool BurstPumpkin()
    {
        var cap = owner.Character.Cap?.Prototype;
        if (cap == null || !cap.HasPerk(UniformPerk.PumpkinHead))
            return false;
        owner.Character.Cap = null;
        owner.InvalidateCap();
        var burst = ResourceManager.Load<Template>("Graphics/Particles/PumpkinHead", ResourceManager.EXT_TEMPLATE);
        var head = owner.Skeleton.Exists(out var skeleton) ? skeleton.HeadLink : null;
        if (burst != null && head != null)
            owner.SpawnParticle(burst, head, false);
        return true;
    }

    /// <summary>Blood goes with the body that shed it.</summary>
    public void WipeBlood()
    {
        foreach (var blood in _bloods)
            if (blood != null)
                blood.DestroyNow();
        _bloods.Clear();
    }

    /// <summary>
    /// With both sides present either may come up. If only the right one exists, some draws still
    /// give the fallback.
    /// </summary>
    static SceneObject? OneOf(SceneObject? left, SceneObject? right, SceneObject? otherwise)
    {
        var place = left == null ? otherwise : left;
        return Rand.ForShow.Range(0, 2) == 1 && right != null ? right : place;
    }
}

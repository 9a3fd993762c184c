using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>This body may still leave blood.</summary>
    [NonSerialized]
    bool _bloodValue = true;

    /// <summary>A pool is due under the body.</summary>
    [NonSerialized]
    bool _showBloodBlob;

    /// <summary>The body lies still, and blood gathers under it.</summary>
    public void ShowBloodBlob() => _showBloodBlob = _bloodValue;

    /// <summary>The pool has been loaded: it spreads, unless the body lay there already.</summary>
    public void OnBlood(Template? template)
    {
        if (template == null || IsDestroyed)
            return;
        var scale = Character.creatureProto == null ? 1 : Character.creatureProto.BloodBlobScale;
        var pool = template.Instantiate();
        _bloods.Add(pool);
        if (!_deadForce)
            pool.Add<BloodBloobFadeOut>();
        var wound = _skeleton == null ? null : _skeleton.BloodLink;
        // The pool hangs over the body and falls on whatever lies below.
        pool.Position = wound == null ? Position + new Vector3(0, scale * 2, 0) : wound.Position + new Vector3(0, scale * 4, 0);
        pool.SetParent(SceneObject, keepWorld: true);
        if (_animation != null)
            _animation.Culling = AnimatorCulling.SkipBones;
        foreach (var skin in SceneObject.GetAllInChildren<SkinnedRenderer>())
            skin.Values.Set("_EmissionColor", Color.Black);
    }

    /// <summary>Blood where it hit. A pumpkin over the head takes a blow to the head for its wearer, once.</summary>
    int Bleed(int damage, Vector3 from, Aim aim, bool crit)
    {
        if (_skeleton == null)
            return damage;
        var place = _skeleton.BloodLink;
        if (IsHeadshot(aim) && _skeleton.HeadLink != null)
        {
            place = _skeleton.HeadLink;
            if (CheckPumpkinHead())
                damage = 0;
        }
        else if (aim == Aim.Hands)
            place = OneOf(_skeleton.LeftHandLink, _skeleton.RightHandLink, place);
        else if (aim == Aim.Legs)
            place = OneOf(_skeleton.LeftLegLink, _skeleton.RightLegLink, place);
        if (place != null && Character.creatureProto is var body && body != null)
            Game.World.HUD.ShowHitBlood(place.Position, Rotations.Look(Direction(Position, from)), damage, crit, body.bloodType);
        return damage;
    }

    /// <summary>The pumpkin bursts in the place of the head.</summary>
    public bool CheckPumpkinHead()
    {
        var cap = Character.Cap?.Prototype;
        if (cap == null || !cap.HasPerk(UniformPerk.PumpkinHead))
            return false;
        Character.Cap = null;
        InvalidateCap();
        var burst = ResourceManager.Load<Template>("Graphics/Particles/PumpkinHead", ResourceManager.EXT_TEMPLATE);
        var head = _skeleton == null ? null : _skeleton.HeadLink;
        if (burst != null && head != null)
            SpawnParticle(burst, head, false);
        return true;
    }

    static SceneObject? OneOf(SceneObject? left, SceneObject? right, SceneObject? otherwise)
    {
        var place = left == null ? otherwise : left;
        return Rand.Range(0, 2) == 1 && right != null ? right : place;
    }
}

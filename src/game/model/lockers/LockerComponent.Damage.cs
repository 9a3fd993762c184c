/*
 * Takes the blows and blasts that hit a chest or a door. Both end in ApplyDamage, which adds what
 * the prototype lets through to the locker's damage, tells OnHPChanged how much is left, and calls
 * Break when nothing is.
 */
using System.Numerics;

namespace Zelk;

public partial class LockerComponent
{
    public override bool ProxyDamage(int damageMax)
    {
        ApplyDamage(damageMax);
        return true;
    }

    public override void OnExplosion(Vector3 center, int damage, int r2)
    {
        if (TargetPlaces.IsInBlast(SceneObject, center, r2))
            ApplyDamage(damage);
    }

    public void ApplyDamage(int damage)
    {
        var proto = Proto;
        if (locker is not { } own || proto == null || proto.Suffer(damage, own.damage) is not (> 0 and var taken))
            return;
        own.damage += taken;
        Game.World.Msg(false, "notification.battle.damage_obj", proto.Caption, taken);
        PlayHitSound();
        // Comes before Break, so a door frees its doorway first. With 20 hit points, 15 already
        // suffered and 5 taken, it is told 0 and Break follows.
        OnHPChanged(proto.HitPoints - own.damage);
        if (own.damage >= proto.HitPoints)
            Break(proto);
    }

    void Break(LockerProto proto)
    {
        if (SceneObject.Get<PathBlocker>().Exists(out var blocker))
            blocker.Unlock();
        Game.World.gameEvents.OnDestroyDestructible(this);
        if (SceneObject.Get<ExplosiveLink>().Exists(out var link))
            link.Explosion();
        else
            ShowBoom(proto);
        if (proto.RemoveOnDestroy)
            SceneObject.Destroy(RemoveAfter);
    }

    void ShowBoom(LockerProto proto)
    {
        var boom = proto.Boom.IsValid() ? proto.Boom.Get() : null;
        // Stands in when the prototype has no valid boom of its own.
        if (boom == null)
            boom = ResourceManager.Load<Template>(StandardBoom, ResourceManager.EXT_TEMPLATE);
        if (boom != null)
            boom.Instantiate(Position, SceneObject.Rotation);
    }
}

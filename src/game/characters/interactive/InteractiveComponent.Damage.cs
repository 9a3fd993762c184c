/*
 * Wears the object down and ends it. Hits and blasts meet in ApplyDamage, which adds to the damage
 * kept in the entity and calls Break once it reaches the hit points. Break frees the paths,
 * reports the loss and may start an explosion; a removal waits in _shouldBeDestroyed until
 * TryDestroy is called with no load pending.
 */
using System.Numerics;

namespace Zelk;

public partial class InteractiveComponent
{
    [NonSerialized]
    bool _shouldBeDestroyed;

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
        var proto = interactive?.Prototype;
        if (interactive is not { } own || proto == null || proto.Suffer(damage, own.damage) is not (> 0 and var taken))
            return;
        // With 10 hit points, 7 already lost and 3 taken now, the sum is 10 and the object breaks.
        own.damage += taken;
        Game.World.Msg(false, "notification.battle.damage_obj", proto.Caption, taken);
        if (own.damage >= proto.HitPoints)
            Break(proto);
    }

    /// <summary>Removes the object once what is seen of its end is there.</summary>
    public void TryDestroy(bool isAsync)
    {
        if (!_shouldBeDestroyed || isAsync)
            return;
        // Cleared first, so a later call can't destroy the object twice.
        _shouldBeDestroyed = false;
        SceneObject.Destroy(RemoveAfter);
    }

    void Break(InteractiveProto proto)
    {
        if (SceneObject.Get<PathPoints>().Exists(out var points))
            points.Lock(false);
        if (SceneObject.Get<PathBlocker>().Exists(out var blocker))
            blocker.Unlock();
        _shouldBeDestroyed = proto.RemoveOnDestroy;
        Game.World.gameEvents.OnDestroyDestructible(this);
        var isAsync = false;
        if (SceneObject.Get<ExplosiveLink>().Exists(out var link))
            link.Explosion();
        else if (proto.Boom.IsValid())
        {
            // OnExplosionLoaded now does the removal, so the call at the end of this method must
            // do nothing.
            isAsync = true;
            proto.Boom.GetAsync(OnExplosionLoaded);
        }
        else if (_shouldBeDestroyed)
        {
            isAsync = true;
            ResourceManager.LoadAsync<Template>(StandardBoom, ResourceManager.EXT_TEMPLATE, OnExplosionLoaded);
        }
        TryDestroy(isAsync);
    }

    void OnExplosionLoaded(Template? template)
    {
        if (template != null)
            template.Instantiate(Position, SceneObject.Rotation);
        // Runs even when the template failed to load, or the object would stay.
        TryDestroy(false);
    }
}

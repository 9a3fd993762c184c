namespace Zelk;

/// <summary>An explosive lying in a level.</summary>
public sealed class ExplosiveComponent : ItemComponent
{
    const int StunChance = 100;

    /// <summary>Shows the blast, hurts all around and is gone.</summary>
    public void Explosion(bool inderectDamage, CharacterComponent? attacker)
    {
        if (SceneObject.Get<ExplosiveLink>().Exists(out var link))
            link.Explosion();
        var grid = Pathfinder.Instance;
        if (Entity is Explosive { Prototype: var proto } && proto != null)
            Game.World.ExplosionDamage(grid == null ? null : grid.FindNode(Position), attacker, proto.DamageRadius, proto.DamageMin, proto.DamageMax, inderectDamage, StunChance, WeaponProto.DamageTypeParam.Explosion);
        SceneObject.Destroy();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // One that was placed armed starts to count with the level.
        Touch();
    }
}

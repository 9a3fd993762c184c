/*
 * Finds the object, turns its position into a node of the path grid and has the world deal the
 * damage around that node.
 */
namespace Zelk;

/// <summary>Hurts whoever is near an object, as a blast would.</summary>
public sealed class ExplosionNode : FindObjectNode
{
    int damageRadius;
    int damageMin;
    int damageMax;
    WeaponProto.DamageTypeParam damageType = WeaponProto.DamageTypeParam.Explosion;
    bool attackerIsPlayer = true;

    public override void Start()
    {
        var (target, grid) = (GetObject(), Pathfinder.Instance);
        // Without an object or a loaded grid there is no centre for the blast, so nothing happens.
        if (target != null && grid != null)
            Game.World.ExplosionDamage(grid.FindNode(target.Position), attackerIsPlayer ? Game.World.PlayerCharacter : null, damageRadius, damageMin, damageMax, false, 100, damageType);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("damageRadius", ref damageRadius);
        keys.Number("damageMin", ref damageMin);
        keys.Number("damageMax", ref damageMax);
        keys.Choice("damageType", ref damageType);
        // When this is off the damage is passed on with a null attacker, so the player is not
        // named as its cause.
        keys.Flag("attackerIsPlayer", ref attackerIsPlayer);
        base.Keys(keys);
    }
}

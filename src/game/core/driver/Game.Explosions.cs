using System.Numerics;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>In cells. No level is as wide, and each cell of it is looked at.</summary>
    const int LargestBlast = 500;

    /// <summary>
    /// Hurts and stuns whoever stands around a cell, less with the distance, and tells all other targets of the blast.
    /// True when it hit somebody.
    /// </summary>
    public bool ExplosionDamage(Node? node, CharacterComponent? attacker, int damageRadius, int damageMin, int damageMax, bool inderectDamage, int stunChance, WeaponProto.DamageTypeParam dmgType)
    {
        if (dmgType == WeaponProto.DamageTypeParam.Explosion && cameraControl != null && !cameraControl.HasShake)
            cameraControl.Shake(0.01f, 5, 5);
        damageRadius = Math.Clamp(damageRadius, 0, LargestBlast);
        var mastery = dmgType switch
        {
            WeaponProto.DamageTypeParam.Explosion => Perk.SP_Dynamit,
            WeaponProto.DamageTypeParam.Fire => Perk.SP_Fire,
            _ => Perk.None,
        };
        if (mastery != Perk.None && attacker != null && attacker.HasPerk(mastery))
        {
            damageRadius += (int)MathF.Round(damageRadius * 0.3f);
            damageMin += damageMin * 30 / 100;
            damageMax += damageMax * 30 / 100;
        }
        var grid = Pathfinder.Instance;
        if (node is null || grid == null)
            return false;
        var center = node.GetPosition();
        var edge = damageRadius - 1;
        var hit = false;
        for (var i = -edge; i <= edge; i++)
        {
            for (var j = -edge; j <= edge; j++)
            {
                var distance = (i * i) + (j * j);
                if (distance > edge * edge || grid.FindNodeByCell(node.x + i, node.y + j) is not { } cell)
                    continue;
                var stun = edge == 0 ? 0 : (int)(Maths.Clamp01(1 - (MathF.Sqrt(distance) / edge)) * stunChance);
                // Whoever carries the charge gets all of it.
                var force = inderectDamage && distance == 0 ? 4 : 1;
                hit |= ExplosionNode(center, cell, attacker, damageMin * force, damageMax * force, stun, dmgType);
            }
        }
        foreach (var target in Entities.GetInterfaces<ITargetable>())
            if (Alive(target))
                target.OnExplosion(center, damageMax, edge * edge);
        return hit;
    }

    /// <summary>A large blast under the pointer, as the player's deed.</summary>
    public void DebugExplosion()
    {
        var grid = Pathfinder.Instance;
        if (grid != null)
            ExplosionDamage(grid.FindNode(GetPointOnTerrainByCursor()), PlayerCharacter, 10, 20, 20, false, 100, WeaponProto.DamageTypeParam.Explosion);
    }

    /// <summary>The blast in one cell. What the player does to others makes enemies of them, but nobody fights with themselves.</summary>
    public bool ExplosionNode(Vector3 from, Node center, CharacterComponent? attacker, int damageMin, int damageMax, int stunChance, WeaponProto.DamageTypeParam dmgType)
    {
        var victim = center.busyId == 0 ? null : FindCharacterById(center.busyId);
        if (victim == null)
            return false;
        victim.HotPursuit(attacker);
        if (victim.HasPerk(Perk.SP_DOG_MPC))
            (damageMin, damageMax) = (damageMin / 2, damageMax / 2);
        var threshold = stunChance - (victim.HasPerk(Perk.SP_StunBlock) ? 20 : 0) - (victim.HasPerk(Perk.SP_DOG_StunBlock) ? 20 : 0);
        var stunTurns = Rand.Range(0, 100) < threshold ? Rand.Range(1, 3) : 0;
        // The dead are nobody's companions any more.
        var isOwn = victim.IsPlayerOrTeammate;
        victim.Damage(new Hit(CharacterComponent.GetDice(damageMin, damageMax), from, attacker, CharacterComponent.Aim.Torso) { Type = dmgType, StunTurns = stunTurns, PanicChance = stunChance });
        if (attacker == null || attacker.IsAi || isOwn)
            return true;
        victim.Character.SetRelationship(0);
        victim.TurnFactionAgainst(attacker);
        gameEvents.OnCharacterWantBattle(victim, attacker);
        // It may have ended the battle, or there never was one, and now nobody is left to fight.
        if (victim.IsDead && !battle.InBattle)
            return true;
        battle.ToBattle(victim, true);
        battle.ToBattle(attacker, true);
        return true;
    }
}

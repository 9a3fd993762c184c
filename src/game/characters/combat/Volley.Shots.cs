using static Zelk.CharacterComponent;
using static Zelk.CharacterStats;

namespace Zelk;

sealed partial class Volley
{
    readonly Aim aim = striker.Aim;
    int jamChance = 10;

    /// <summary>The last chance against the target.</summary>
    int chance;

    /// <summary>The target could have been hit, and so notices a miss.</summary>
    bool possible;

    /// <summary>Something left the barrel, or the fist came forward.</summary>
    bool fired;

    void Fire()
    {
        var pellets = ammo == null ? 1 : Math.Max(ammo.Bullet, 1);
        var total = CountPellets(pellets);
        for (var i = 0; i < total; i++)
        {
            striker.AimAt(aim);
            if (i % pellets == 0 && !Discharge(i / pellets))
                return;
            fired = true;
            hit |= Fly(i);
        }
    }

    int CountPellets(int perShot)
    {
        if (shotMode == ShotMode.Burst && proto.HasPerkEx(WeaponPerkEx.KMS) && !attacker.HasPerk(Perk.SP_Sneak))
            return 3;
        return ammo == null ? mode.Shots : Math.Min(weapon.Ammo.Count, mode.Shots) * perShot;
    }

    /// <summary>Spends a cartridge. False when nothing more comes of the attack.</summary>
    bool Discharge(int shot)
    {
        if (ammo != null && weapon.Ammo.Count > 0)
        {
            weapon.Ammo.Count--;
            attacker.Character.results.AddData(CharacterResults.Data.AmmoCount, 1);
        }
        if (proto.HasPerk(WeaponPerk.WoodWeapon))
        {
            attacker.Words.Remark($"notification.battle.woodweapon.{Rand.ForShow.Range(0, 5)}");
            return false;
        }
        // What empties its magazine at one go can't be stopped halfway.
        if (Jams() && (mode.Shots == 1 || mode.Shots != proto.AmmoCapacity))
            return false;
        striker.NoteShot(shot);
        return true;
    }

    bool Jams()
    {
        if (!proto.HasPerk(WeaponPerk.RustWeapon) || attacker.HasPerk(Perk.SP_RustWeapon))
            return false;
        if (Rand.Range(0, Luck + 100) >= jamChance)
        {
            jamChance += 7;
            return false;
        }
        if (!weapon.jam)
            attacker.Words.Jammed();
        attacker.PlayRandomSound(proto.NoAmmoSounds, 1, AudioSourceType.Character);
        weapon.jam = true;
        attacker.Character.shotMode = ShotMode.Jam;
        if (attacker.IsPlayer)
            Game.World.TutorialController.HandleEvent(TutorialEvent.Jam);
        return true;
    }

    /// <summary>The way of one pellet. True when it hit something.</summary>
    bool Fly(int pellet)
    {
        var dice = Rand.Range(0, Math.Max(101 - (2 * Luck), 1));
        if (target is not CharacterComponent victim)
            return ChanceOf(target) - dice > 0 && target.ProxyDamage(proto.DamageMax);
        var spread = pellet == 0 ? 0 : mode.Dispersion + (ammo == null ? 0 : ammo.Dispersion);
        var lane = attacker.GetTargetsOnFireLine(victim, mode.GetRange(attacker.HasPerk(Perk.SP_Throw)), spread);
        if (lane.Count == 0)
        {
            if (!sure)
                return false;
            lane.Add(victim);
        }
        if (victim.IsDead && lane.FindAll(attacker.IsEnemy) is { Count: > 0 } enemies)
            target = victim = enemies[Rand.Range(0, enemies.Count)];
        if (Meet(lane, victim, dice) is not { } met)
            return false;
        var margin = met.Margin + Handicap(met.Who);
        if (margin < 1)
            return false;
        new Blow(this, met.Who, pellet, margin).Land();
        return true;
    }

    /// <summary>Who is in the pellet's way: the target, or somebody beside or behind it when that is missed.</summary>
    (CharacterComponent Who, int Margin)? Meet(List<CharacterComponent> lane, CharacterComponent victim, int dice)
    {
        if (lane.Remove(victim))
        {
            chance = sure ? BestChance : ChanceOf(victim);
            possible |= chance > 0;
            if (chance > dice)
                return (victim, chance - dice);
        }
        // The dead stop what would have hit them.
        if (lane.Count == 0 || (victim.IsDead && chance > dice))
            return null;
        var other = lane[Rand.Range(0, lane.Count)];
        return (other, ChanceOf(other) - dice);
    }

    int Handicap(CharacterComponent victim)
    {
        var sum = 0;
        if (attacker.HasPerk(Perk.NPC_Disease1_1))
            sum -= 20;
        if (attacker.HasPerk(Perk.NPC_Disease1_5))
            sum -= 10;
        if (attacker.HasPerk(Perk.NPC_Disease1_7) && !proto.IsCloseCombat)
            sum -= 40;
        if (!attacker.IsPlayerOrTeammate)
            sum -= Game.World.GetGameDifficult switch { Game.GameDifficult.Normal => 10, Game.GameDifficult.Casual => 20, _ => 0 };
        return IsDuel(victim) ? sum + 10 : sum;
    }

    /// <summary>Pistol against pistol, for those who know how.</summary>
    public bool IsDuel(CharacterComponent victim) => attacker.HasPerk(Perk.SP_Duel) && proto.weaponType == WeaponType.Pistol
        && victim.IsHuman && victim.Character.WeaponProto.Exists(out var other) && other.weaponType == WeaponType.Pistol;

    /// <summary>By the way this attack was begun: a jam changes how the weapon is set, not the shots that are out already.</summary>
    int ChanceOf(ITargetable who)
    {
        var cell = who.TargetCell;
        var bodies = attacker.GetAddChanceByFriendlyFireLine(attacker._cell.X, attacker._cell.Y, cell.X, cell.Y, who.TargetID, 0);
        return attacker.CalcChanceToHit(who, shotMode, GetAimAccuracy(striker.Aim) + bodies, IsHeadshot(striker.Aim));
    }
}

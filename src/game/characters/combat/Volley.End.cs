/*
 * Closes an attack once Fire has settled fired, hit and target. Resolve calls WearOut first, then
 * PutDown for a thrown weapon whose target still lives, and joins both results into one flag.
 * ShowOnWeapon updates the held model before PutAway acts on that flag and removes a lost weapon.
 */
using System.Numerics;
using static Zelk.CharacterComponent;

namespace Zelk;

sealed partial class Volley
{
    /// <summary>How far beside the target a miss is heard.</summary>
    const float MissDistance = 30;

    /// <summary>What is heard and seen of the whole attack. True when the weapon broke.</summary>
    bool WearOut()
    {
        if (!fired)
            return false;
        if (hit || proto.IsRangedCombat)
            PlayShot();
        if (!hit)
        {
            Miss();
            return false;
        }
        return target is CharacterComponent victim && Breaks(victim);
    }

    void Miss()
    {
        var way = target.TargetPosition - attacker.Position;
        // The place shifts along x alone, by the x share of the direction: a way of (3, 0, 4)
        // gives 30 * 3 / 5 = 18. A zero way has no length to divide by, so it gets no shift.
        var place = target.TargetPosition + new Vector3(way == Vector3.Zero ? 0 : MissDistance * way.X / way.Length(), 0, 0);
        striker.NoteMiss(place, proto);
        attacker.PlayRandomSoundAtPosition(proto.MissSounds, place, 1, AudioSourceType.Character);
        attacker.Words.Missed();
        if (possible && target is CharacterComponent victim)
            victim.Dodge(attacker, 0);
    }

    bool Breaks(CharacterComponent victim)
    {
        var risk = proto.HasPerk(WeaponPerk.RustBlade) ? 10 : proto.HasPerkEx(WeaponPerkEx.RustBlade5) ? 5 : 0;
        // Armour adds 10 only where there is a risk already: RustBlade breaks on 20 of 100 rolls
        // against armour, on 10 without.
        var broken = risk > 0 && Rand.Range(0, 100) < risk + (victim.Character.Armor is null ? 0 : 10);
        if (broken)
            attacker.Words.Broken();
        if (!proto.HasPerkEx(WeaponPerkEx.BreakingItem))
            return broken;
        weapon.Count--;
        attacker.Words.Broken();
        return broken || weapon.Count <= 0;
    }

    /// <summary>What was thrown lies somewhere now, or is kept when it can't. True when it was the last one.</summary>
    bool PutDown()
    {
        Item thrown = weapon;
        var last = weapon.Count <= 1;
        // From a stack of 3, a clone with Count 1 is dropped and 2 stay; if the drop fails, the
        // count goes back to 3.
        if (!last)
        {
            thrown = weapon.Clone()!;
            thrown.Count = 1;
            weapon.Count--;
        }
        var kept = !proto.HasPerkEx(WeaponPerkEx.RemoveProjectile) && !attacker.DropItemAtPosition(thrown, LandingPlace());
        striker.LetGoOfThrown();
        if (kept && !last)
            weapon.Count++;
        return last && !kept;
    }

    Vector3 LandingPlace()
    {
        var projectile = striker.Thrown;
        if (projectile != null)
            return projectile.Position;
        return hit ? target.TargetPosition : Vector3.Lerp(attacker.Position, target.TargetPosition, Rand.Value);
    }

    void ShowOnWeapon()
    {
        var model = attacker.Hands.Held;
        if (model == null)
            return;
        if (fired)
            model.Shot();
        model.UpdateVisual(weapon.Ammo.Count == 0);
    }

    void PutAway(bool lost)
    {
        if (lost)
            attacker.Character.RemoveMainItem();
        if (lost || IsThrown)
            attacker.InvalidateWeapon(false, null);
        // Only an empty ranged weapon whose single attack uses its full capacity goes on to
        // Reload, which also replaces a Jam set while it fired.
        if (lost || !proto.IsRangedCombat || weapon.Ammo.Count > 0 || proto.AmmoCapacity != mode.Shots)
            return;
        attacker.Character.shotMode = ShotMode.Reload;
        weapon.jam = false;
    }
}

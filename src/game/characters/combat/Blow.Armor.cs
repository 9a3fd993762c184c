/*
 * Gathers what protects the victim from this blow and how likely the blow is to ignore it. Land
 * calls MeetArmor first because it overwrites the fields that MeetShield and Pierce then add to.
 * RollDamage uses the sums afterwards.
 */
using static Zelk.CharacterComponent;
using static Zelk.CharacterStats;

namespace Zelk;

sealed partial class Blow
{
    void MeetArmor()
    {
        (threshold, resistance) = IsHead ? (its.DamageThresholdHead, its.DamageResistanceHead) : (its.DamageThreshold, its.DamageResistance);
        // A percentage built up in steps: 50 for SP_IA in close combat, 10 for SP_DOG_AI and 30
        // for a stunned victim make 90.
        ignoreArmor = close && attacker.HasPerk(Perk.SP_IA) ? 50 : 0;
        if (attacker.HasPerk(Perk.SP_DOG_AI))
            ignoreArmor += 10;
        if (attacker.HasPerk(Perk.SP_DOG_FirstAttack) && !victim.HasHurt)
            ignoreArmor = 100;
        if (victim.HasStun)
            ignoreArmor += 30;
        blind = proto.HasPerkEx(WeaponPerkEx.Blind100) ? 100 : 0;
    }

    /// <summary>A shield in the hand helps against what comes from the front, one on the back against the rest.</summary>
    void MeetShield()
    {
        if (victim.HasStun || !victim.Character.HasShield)
            return;
        // Two-handed weapons leave no hand free, so the shield counts as worn on the back.
        var onBack = victim.Character.WeaponProto.Exists(out var held) && held.BothHands;
        if (!onBack)
            direction = 0;
        // Durability 70 against a blow at the eyes, with PastShield 20, helps only on rolls below
        // 50. A held shield has already cleared the direction, even if it fails here.
        if (attacker.DiceLuck(0, 100, 2, true) >= DurabilityOf(victim.Character.Rucksack) - AimedPart.Of(aim).PastShield)
            return;
        // Compares where both look: 180 is face to face, 0 is a blow from behind. A held shield
        // gives 100% at 150, 50% at 90 and nothing at 30; one on the back gives 50% up to 60.
        var angle = Math.Abs(SignedAngle(attacker.SceneObject.Forward, victim.SceneObject.Forward));
        var share = onBack ? (angle > 60 ? 0 : 50) : angle > 120 ? 100 : angle > 60 ? 50 : 0;
        // Adds 15% of the share itself: 50 becomes 57, and 100 stays 100.
        if (victim.HasPerk(Perk.SP_MeleeShieldArmor))
            share = Math.Min(share + (share * 15 / 100), 100);
        threshold += its.DamageThresholdShield * share / 100;
        resistance += its.DamageResistanceShield * share / 100;
        Log.Detail($"Shield DEBUG: {share}%");
    }

    void Pierce()
    {
        // Piercing perks don't add up: the first one found in this order sets the chance.
        var chance = proto.HasPerkEx(WeaponPerkEx.Pierce50) ? 50
            : proto.HasPerkEx(WeaponPerkEx.Pierce15) ? 15
            : proto.HasPerk(WeaponPerk.Pierce10) ? 10
            : proto.HasPerk(WeaponPerk.Pierce20) ? 20 : 0;
        if (chance > 0 && Rand.Range(0, 100) < chance)
            ignoreArmor += 100;
        if (aimed)
            ignoreArmor += 5;
    }

    /// <summary>
    /// Nothing worn, or nothing known about it, counts as 0.
    /// </summary>
    static int DurabilityOf(Uniform? worn) => (worn?.Prototype).Exists(out var proto) ? proto.ArmorDurability : 0;
}

/*
 * Takes a hit off the character's hit points and settles what follows. Damage first adjusts the
 * amount, then reports it, subtracts it and chooses between death and stun, with AiBehavior having
 * a say in the stun. Dead takes the character out of battle and tells of the kill.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Where a hit was aimed.</summary>
    public enum Aim
    {
        None,
        Torso,
        Eyes,
        Head,
        Hands,
        Legs,
    }

    /// <summary>Somebody or something decides for it: it takes part in the game.</summary>
    public bool IsInited => Controller is not null;

    /// <summary>What it does in battle: its own orders, or else those of its kind.</summary>
    public CharacterProto.AIBehavior AiBehavior
    {
        get
        {
            // A stored value that is not a number is passed over, and the prototype decides;
            // without one the character is aggressive.
            if (Character.HasKey("__AI_BEHAVIOR") && int.TryParse(Character.GetValue("__AI_BEHAVIOR"), out var own))
                return (CharacterProto.AIBehavior)own;
            var proto = Character.CharProto;
            return proto == null ? CharacterProto.AIBehavior.Aggressive : proto.aiBehavior;
        }
    }

    /// <summary>One hit, already rolled: it hurts, may stun, and may kill.</summary>
    public void Damage(int damage, Vector3 from, CharacterComponent? attacker, Aim aim, bool burst, bool ops, bool swapAttackDir, bool crit, int stunTurn, WeaponProto.DamageTypeParam dmgType, bool ignoreArmor, int panicChance, int dropChance, int blindChance)
    {
        // With 30 HP, no ReceivedDamage and a hit of 25, only 5 would remain, so damage becomes
        // 20, 10 HP are left and the stun grows by one turn.
        if (damage > 0 && HasPerk(CharacterStats.Perk.Prologue) && Character.HP - damage <= 10)
            (damage, stunTurn) = (Math.Max(0, Character.HP - Character.ReceivedDamage.Value - 10), stunTurn + 1);
        var body = Character.creatureProto;
        if (dmgType == WeaponProto.DamageTypeParam.Fire && body != null && body.HasAbility(CreatureProto.CreatureAbility.DragonSkin))
            damage = 0;
        // Told even for zero damage, while the popup needs more than that.
        Game.World.Msg(false, (ops ? "notification.battle.opsdamage" : "notification.battle.damage") + GetGenderPostID(), GetShortName(), damage);
        if (damage > 0)
            WhoopPopup("-" + damage, PlayerHUD.RedWhoopColor, 0, 1);
        Character.HP -= damage;
        if (Character.HP <= 0)
            Dead(attacker);
        else if (stunTurn > 0 && !HasStun && AiBehavior != CharacterProto.AIBehavior.Passive)
        {
            // A stunTurn of 2 stores 3. Someone already stunned never gets here, so a running stun
            // is not prolonged.
            Character.StunLeft = stunTurn + 1;
            Character.AP = 0;
            Game.World.gameEvents.OnStun();
        }
    }

    /// <summary>The one way to die.</summary>
    public void Dead(CharacterComponent? attacker)
    {
        // A second call ends here, so one death is told once.
        if (Character.InDead)
            return;
        Game.World.StopState(SceneObject);
        Game.World.Msg(false, "notification.battle.dead" + GetGenderPostID(), GetShortName());
        Game.World.battle.UnRegister(this);
        // Set before the kill is told, so listeners find the character dead and a further call to
        // Dead from them does nothing.
        Character.InDead = true;
        Game.World.gameEvents.OnCharacterKill(this, attacker);
    }
}

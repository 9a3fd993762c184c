/*
 * Runs a character's part in a battle: TurnBegin hands out action points, TurnUpdate drives the
 * controller each frame, and TurnEnd takes the remaining points away. Stun is counted in StunLeft,
 * which Rouse lowers once at the start of each turn. The controller hears of each stage after the
 * character's own state has been set, except at the end of the battle, when it hears first.
 */
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Turns that only a script gives, to keep somebody down.</summary>
    const int LastingStun = 100;

    /// <summary>The battle gives the character its turn.</summary>
    public void TurnBegin()
    {
        var character = Character;
        var points = Math.Max(0, character.Stats.ActionPoints);
        var bonus = HasPerk(Perk.SP_Sequence) && !character.BonusTurn;
        // A bonus turn gives half, rounded down, so 9 points become 4. It also leaves SaveAP as it
        // was.
        character.AP = bonus ? points / 2 : points;
        if (bonus)
            Log.Detail($"Bonus TurnBegin {GetShortName()} {character.AP}");
        else
            character.SaveAP = 0;
        // Each perk heals on its own, and the second looks at the HP the first left. With 20 of 60
        // points, the first gives 15 and the second, at 35, another 10.
        if (HasPerk(Perk.SP_MeleeHeal))
            Recover();
        if (HasPerk(Perk.SP_DOG_Heal))
            Recover();
        // Comes after healing, so somebody lifted to half health gets no extra points. A stunned
        // character never gets them.
        if (HasStun)
            Rouse();
        else if (character.HP < character.Stats.HitPoints / 2)
            character.AP += (HasPerk(Perk.SP_DOG_AP) ? 2 : 0) + (HasPerk(Perk.SP_MeleeAP) ? 2 : 0);
        Controller?.OnTurnBegin();
        if (IsPlayer && Game.World.battle.HasPlayerEnemy)
            Game.World.TutorialController.HandleEvent(TutorialEvent.PlayerTurnBegin);
    }

    /// <summary>Each frame of the turn. Nothing goes on while a movement still plays.</summary>
    public void TurnUpdate()
    {
        if (!_spawn)
            Spawn();
        Wakeup(false);
        if (!Motions.IsIdle)
            return;
        Controller?.OnTurnUpdate();
        // Asked again because the controller may just have started a movement.
        if (!Motions.IsBusy)
            Game.World.battle.InvalidateTurn(this);
    }

    public void TurnEnd()
    {
        Character.AP = 0;
        Controller?.OnTurnEnd();
        if (Character.PanicLeft > 0)
            Character.PanicLeft--;
    }

    public void OnBattleEnd()
    {
        Controller?.OnBattleEnd();
        if (!IsDead && HasStun)
        {
            ResetStun(true);
            Motions.Trigger("Wakeup");
        }
        Character.SaveAP = 0;
        if (IsPlayer)
            Game.World.CircleSavesController.Save();
    }

    public void OnCollectBattleExp(int exp) => Controller?.OnCollectBattleExp(exp);

    public void OnCollectExp(int exp) => Controller?.OnCollectExp(exp);

    /// <summary>Outside battles nobody runs out of action points or stays down.</summary>
    void RestOutOfBattle()
    {
        Character.AP = Character.Stats.ActionPoints;
        // A stun of 1 to 99 ends here, while one of 100 or more is left for the script that gave
        // it.
        if (Character.StunLeft is <= 0 or >= LastingStun)
            return;
        Motions.ForgetBattle();
        Character.StunLeft = 0;
        Motions.Trigger("Wakeup");
    }

    void Rouse()
    {
        // While turns remain, the points just handed out are taken back. On the turn of waking,
        // getting up costs 2.
        if (--Character.StunLeft > 0)
        {
            Character.AP = 0;
            return;
        }
        Character.AP -= 2;
        Motions.Trigger("Wakeup");
    }

    void Recover()
    {
        var (now, most) = (Character.HP, Character.Stats.HitPoints);
        // With a maximum of 60, HP below 30 gains 15, from 30 to 39 gains 10, and from 40 on
        // nothing.
        var gain = now < most / 2 ? 15 : now < 2 * most / 3 ? 10 : 0;
        if (gain > 0)
            Regain(gain);
    }
}

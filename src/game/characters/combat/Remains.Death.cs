/*
 * Turns a fatal hit into a death. Fall chooses the death animation and any part torn off, prepares
 * the ragdoll and then calls Die, which takes the character out of behaviour, pathing and battle
 * and marks it dead. DeadAnim and the ragdoll must be ready before Die, because Die may lay the
 * body down through Lie, which fades to DeadAnim. Die can also be called by itself, and its mode
 * flags choose which effects follow.
 */
using System.Numerics;
using static Zelk.CharacterComponent;
using static Zelk.WeaponProto;

namespace Zelk;

/// <summary>How the character comes by its end.</summary>
sealed partial class Remains
{
    /// <summary>What is torn off flies fast.</summary>
    const float TornSpeed = 3;

    public void Die(CharacterComponent? attacker, KillMode mode)
    {
        // Dying twice would pay the reward and send the events again.
        if (owner.Character.InDead)
            return;
        var world = Game.World;
        world.SendAnalyticEvent("character_killed", new Dictionary<string, object> { ["dead_id"] = owner.Name, ["attacker_id"] = attacker == null ? "none" : attacker.Name }, true, true, true);
        owner.StopLoopSound();
        owner.CloseCommunication();
        owner.Words.Cease();
        owner.Striker.GiveUp();
        // Read before the caps are cleared and the behaviour is stopped, since the reward check
        // below needs the standing the character had in life.
        var wasMate = owner.IsTeamMate;
        if (wasMate)
            owner.Character.Caps.Set(Character.CharacterCaps.None);
        world.StopState(owner.SceneObject);
        // Else what they listened for goes on happening to them, such as ambushes on whoever rests.
        owner.StopPrevBehavior();
        owner.Character.BehaviorID = null;
        owner.UnCell();
        Game.World.Player?.Selection.StopHighlight(owner);
        // No experience for losing a teammate or the player, nor for a character that killed
        // itself. A death without any attacker still pays for damage the party did earlier.
        if (!wasMate && !owner.IsPlayer && attacker != owner)
            RewardParty();
        owner.StopPath(true);
        owner.ToIdle(false);
        if (mode.HasFlag(KillMode.Ragdoll))
            Lie(false);
        else
            _ragdoll?.Reset();
        // Clearing _bloodValue too makes later LeaveBlood calls ask for nothing, and Serialize
        // saves that.
        if (!mode.HasFlag(KillMode.Blood))
            _showBloodBlob = _bloodValue = false;
        if (mode.HasFlag(KillMode.Log))
            owner.Words.Died();
        world.battle.UnRegister(owner);
        owner.Character.InDead = true;
        // An exact comparison, not a flag test: SetAsDead combined with another flag does not
        // count.
        owner.Character.SecialDeadMode = mode == KillMode.SetAsDead;
        if (owner.Character.CharProto.Exists(out var person))
            world.notebook.AddNote(person.DeathNote);
        if (mode.HasFlag(KillMode.Sound) && owner.Character.creatureProto.Exists(out var body))
            owner.PlayRandomSound(body.Sounds.Dead, 1, AudioSourceType.Character);
        // Raised last, so listeners find the character already marked dead and out of the battle.
        if (mode.HasFlag(KillMode.ScriptEvent))
            world.gameEvents.OnCharacterKill(owner, attacker);
    }

    /// <summary>The hit that took the last hit point decides how the character falls.</summary>
    public void Fall(Hit hit)
    {
        // Copied out because an explosion replaces the aim and the critical flag below, for the
        // tearing and for the ragdoll alike.
        var (attacker, aim, crit) = (hit.Attacker, hit.Aim, hit.IsCritical);
        if (attacker != null && attacker.IsPlayerOrTeammate)
        {
            Game.World.Services.CheckKillAchievement(owner.Character, attacker.IsPlayer);
            attacker.Character.results.Kill(owner.Character.creatureProto == null ? "" : owner.Character.creatureProto.StatisticsID, 1);
        }
        var fatality = FatalityOf(attacker);
        if (hit.Type == DamageTypeParam.Explosion)
        {
            // This part is lost whatever TearOff decides; TearOff may add a second one.
            _gorePartMask |= 1 << Rand.Range(0, 5);
            (aim, crit, fatality) = (Rand.Range(0, 2) == 0 ? Aim.Legs : Aim.Hands, true, 100);
        }
        // Zero fatality skips the tearing altogether, so the bonuses for head and eyes count only
        // on top of a weapon or perk that has some.
        var torn = fatality >= 1 && TearOff(fatality, aim, crit, attacker);
        if (_gorePartMask != 0)
            owner.Motions.Speed = TornSpeed;
        // A successful TearOff has already set DeadAnim, which this would overwrite.
        if (!torn)
            SetDeathAnim(aim, hit.IsBurst);
        _ragdoll ??= new CharacterRagdoll(owner);
        _ragdoll.Apply(aim, hit.Type, hit.Damage, hit.From);
        owner.FallSilent();
        Die(attacker, regularKillMode);
    }

    /// <summary>
    /// A weapon of 15 with the close combat perk gives 115, and bare hands with the perk give 100.
    /// </summary>
    static int FatalityOf(CharacterComponent? attacker)
    {
        if (attacker == null)
            return 0;
        var weapon = attacker.Character.WeaponProto;
        return (weapon == null ? 0 : weapon.Fatality) + (attacker.HasPerk(CharacterStats.Perk.CloseCombat) ? 100 : 0);
    }

    /// <summary>A cruel end, where weapon, aim and luck allow it and there is an animation for it.</summary>
    bool TearOff(int fatality, Aim aim, bool crit, CharacterComponent? attacker)
    {
        // With a fatality of 20, a hit on the head rolls against 35 and one on the eyes against
        // 50. The guards on hands and legs make the roll themselves; if it fails, the default case
        // returns false.
        switch (aim)
        {
            case Aim.Torso when crit: return BurstHead(fatality, attacker);
            case Aim.Eyes: return BurstHead(fatality + 30, attacker);
            case Aim.Head: return BurstHead(fatality + 15, attacker);
            case Aim.Hands when CanDieBy("DieHand", fatality): return Lose(Rand.Range(0, 2) == 0 ? BodyPart.LeftHand : BodyPart.RightHand, "DieHand");
            case Aim.Legs when CanDieBy("DieLeg", fatality): return Lose(Rand.Range(0, 2) == 0 ? BodyPart.LeftLeg : BodyPart.RightLeg, "DieLeg");
            default: return false;
        }
    }

    bool BurstHead(int fatality, CharacterComponent? attacker)
    {
        // Drawn before the check, because the check must ask for this very clip.
        var state = $"DieHeadshot{Rand.Range(0, 2)}";
        if (!CanDieBy(state, fatality))
            return false;
        if (attacker != null && !attacker.IsAi)
            Game.World.Services.ApplyAchievement("HEAD_BURST_1", 1);
        return Lose(BodyPart.Head, state);
    }

    /// <summary>
    /// A fatality of 35 passes on rolls below 35. Stunned characters are never torn, and neither
    /// are those whose animator lacks the clip.
    /// </summary>
    bool CanDieBy(string state, int fatality) => Rand.Range(0, 100) < fatality && HasDeathState(state) && !owner.HasStun;

    /// <summary>
    /// Only records the loss; ShowTorn makes it visible from the mask.
    /// </summary>
    bool Lose(BodyPart part, string state)
    {
        _gorePartMask |= (int)part;
        owner.Character.DeadAnim = state;
        return true;
    }

    public void SetDeathAnim(Aim aim, bool burst)
    {
        // Gives names such as "DieLegs2", or "DieBurst2" for a burst, whatever the aim. "Die"
        // stands in when the animator lacks the state.
        var state = owner.HasStun ? "Stun_Death" : $"Die{(burst ? "Burst" : aim)}{Rand.Range(0, 4)}";
        owner.Character.DeadAnim = HasDeathState(state) ? state : "Die";
    }

    bool HasDeathState(string state) => owner.Animation.Exists(out var animation) && animation.HasState(state, 0);

    /// <summary>The party earns its share of the damage, whoever struck last.</summary>
    void RewardParty()
    {
        if (owner.Character.DamageFromPlayer <= 0 || owner.Character.GetProtoStats() is not { } stats)
            return;
        // If the party did 30 damage to a character with 120 hit points, the share is 0.25, and 50
        // experience points yield 12 after truncation. The clamp keeps damage beyond the hit
        // points from paying more than the full amount.
        var share = Maths.Clamp01(owner.Character.DamageFromPlayer / (float)owner.Character.Stats.HitPoints);
        Game.World.AddExp((int)(share * stats.ExperiencePointsObservable.Value), true);
    }
}

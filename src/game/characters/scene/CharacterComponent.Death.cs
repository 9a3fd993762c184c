/*
 * Carries out a character's death: Dead lets a character through only while InDead is unset, then
 * frees its cell, stops and drops it, takes it out of the battle and announces the kill. On the
 * way RewardParty pays the party for the damage it did, unless the dead was a mate, the player or
 * its own killer.
 */
namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>The one way to die.</summary>
    public void Dead(CharacterComponent? attacker)
    {
        if (Character.InDead)
            return;
        var world = Game.World;
        world.SendAnalyticEvent("character_killed", new Dictionary<string, object> { ["dead_id"] = Name, ["attacker_id"] = attacker == null ? "none" : attacker.Name }, true, true, true);
        // Kept from before the caps are cleared, because the test for the reward below needs the
        // answer as it was at the start.
        var wasMate = IsTeamMate;
        if (wasMate)
            Character.Caps.Set(Character.CharacterCaps.None);
        world.StopState(SceneObject);
        Character.BehaviorID = null;
        UnCell();
        if (!wasMate && !IsPlayer && attacker != this)
            RewardParty();
        Stop(false);
        PlayAnim(Character.DeadAnim);
        Controller?.OnDeath();
        world.Msg(false, "notification.battle.dead" + GetGenderPostID(), GetShortName());
        world.battle.UnRegister(this);
        Character.InDead = true;
        if (Character.creatureProto is var body && body != null)
            PlayRandomSound(body.Sounds.Dead, 1, AudioSourceType.Character);
        world.gameEvents.OnCharacterKill(this, attacker);
    }

    /// <summary>The party earns its share of the damage, whoever struck last.</summary>
    void RewardParty()
    {
        if (Character.DamageFromPlayer <= 0 || Character.GetProtoStats() is not { } stats)
            return;
        // With 30 of 120 hit points taken by the player the share is 0.25, so 50 points of
        // experience pay 12 after the cut to int.
        var share = Maths.Clamp01(Character.DamageFromPlayer / (float)Character.Stats.HitPoints);
        Game.World.AddExp((int)(share * stats.ExperiencePointsObservable.Value), true);
    }
}

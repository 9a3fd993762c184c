/*
 * Passes news from the code that causes it to whoever has subscribed. Callers use the On and Do
 * methods, since only this class can raise its events; most of these just forward their arguments,
 * and without subscribers nothing happens. Two methods gather answers instead, and OnCharacterKill
 * and OnBattleEnd do work of their own around the event. ResetEvents drops the subscribers of most
 * events at once; subscribers to the rest stay until they remove themselves.
 */
namespace Zelk;

/// <summary>
/// What happens in play, for whoever reacts to it: mostly the event nodes of a level's scripts, which is why most
/// events lose their subscribers with the level.
/// </summary>
public sealed partial class GameEvents
{
    /// <summary>
    /// Not cleared by ResetEvents, so a subscriber that ends with its level has to unsubscribe
    /// itself, or it is kept alive and still called.
    /// </summary>
    public event OnInvetoryOpenEvent? onInvetoryOpen;

    public event OnStunEvent? onStun;

    public event OnPlayerTakeItemEvent? onPlayerTakeItem;

    public event OnTakeItemEvent? onTakeItem;

    public event OnPlayerConsumableApplyEvent? onPlayerConsumableApply;

    public event OnDestroyDestructibleEvent? onDestroyDestructible;

    public event OnCharacterKillEvent? onCharacterKillEvent;

    public event OnCharacterWantBattleEvent? onCharacterWantBattleEvent;

    public event OnDialogEvent? onDialogEvent;

    public event OnLockInteractEvent? onLockInteractEvent;

    public event OnMinuteTimeEvent? onMinuteTimeEvent;

    /// <summary>
    /// Outlives ResetEvents as well.
    /// </summary>
    public event OnChangeDaytime? onChangeDaytime;

    public event OnTryStealEvent? onTryStealEvent;

    /// <summary>Somebody has seen the player steal, and said so.</summary>
    public event OnThiefCaughtEvent? onThiefCaught;

    public event OnVehicleFuelFinishedEvent? onVehicleFuelFinished;

    public event OnBattleBeginEvent? onBattleBegin;

    public event OnBattleEndEvent? onBattleEnd;

    /// <summary>
    /// Outlives ResetEvents as well, so a handler left behind by an old level would still have a
    /// say in the answer.
    /// </summary>
    public event OnCharacterCommunicationCommandEvent? onCharacterCommunicationCommandEvent;

    public void OnInvetoryOpen() => onInvetoryOpen?.Invoke();

    public void OnStun() => onStun?.Invoke();

    public void OnPlayerTakeItem(Item item) => onPlayerTakeItem?.Invoke(item);

    public void OnTakeItem(string ownerName, Item item) => onTakeItem?.Invoke(ownerName, item);

    public void OnPlayerConsumableApply(Item item, CharacterComponent participant) => onPlayerConsumableApply?.Invoke(item, participant);

    public void OnDestroyDestructible(EntityComponent destructible) => onDestroyDestructible?.Invoke(destructible);

    public void OnCharacterWantBattle(CharacterComponent victim, CharacterComponent? aggressor) => onCharacterWantBattleEvent?.Invoke(victim, aggressor);

    public void OnDialog(EntityComponent entity, DialogEventType type) => onDialogEvent?.Invoke(entity, type);

    public void OnLockInteract(LockerComponent lockObj, LockInteractEventType interactType) => onLockInteractEvent?.Invoke(lockObj, interactType);

    public void OnMinuteTime() => onMinuteTimeEvent?.Invoke();

    public void DoChangeDaytime() => onChangeDaytime?.Invoke();

    public void OnThiefCaught(CharacterComponent witness) => onThiefCaught?.Invoke(witness);

    public void OnVehicleFuelFinished() => onVehicleFuelFinished?.Invoke();

    public void OnBattleBegin() => onBattleBegin?.Invoke();

    public void OnCharacterKill(CharacterComponent victim, CharacterComponent? attacker)
    {
        // Only kills by the player start a highlight; a null attacker skips it, but subscribers
        // hear of the kill all the same.
        if (attacker != null && attacker.IsPlayer)
            Game.World.Services.NvidiaHightlightBegin("ZELK_GROUP2", "EVENT_2", true);
        onCharacterKillEvent?.Invoke(victim, attacker);
    }

    /// <summary>Asks everybody, and is true when anybody agrees.</summary>
    public bool OnTrySteal(CharacterComponent victim, Item item)
    {
        // Invoking the event directly would return only the last subscriber's answer, so each is
        // called by itself. With answers false, true, false the result is true. The |= does not
        // stop at the first true, so later subscribers still get to react. Without subscribers the
        // loop does not run and the answer is false.
        var answer = false;
        foreach (var subscriber in Delegate.EnumerateInvocationList(onTryStealEvent))
            answer |= subscriber(victim, item);
        return answer;
    }

    /// <summary>Asks everybody, and is true when anybody agrees.</summary>
    public bool OnCharacterCommunicationCommand(CommunicationEventType command, CharacterComponent? target, CharacterComponent? initiator)
    {
        // Gathered as in OnTrySteal: one true is enough, everybody is called, and nobody there
        // means false.
        var answer = false;
        foreach (var subscriber in Delegate.EnumerateInvocationList(onCharacterCommunicationCommandEvent))
            answer |= subscriber(command, target, initiator);
        return answer;
    }

    public void OnBattleEnd()
    {
        // Experience, player, team mates and controls end the battle before the event is raised,
        // so subscribers find them already out of it. A step added after the event would come too
        // late for them.
        var world = Game.World;
        world.experienceDataHolder.OnBattleEnd();
        var player = world.PlayerCharacter;
        // The player's character may be missing; the team mates and the subscribers are still
        // told.
        if (player != null)
            player.OnBattleEnd();
        foreach (var mate in world.GetAllTeamMates())
            mate.OnBattleEnd();
        world.Player?.OnEndBattle();
        onBattleEnd?.Invoke();
        // The closing sound is left out while the HUD has a wait state.
        if (!world.HUD.HasWaitState)
            world.HUD.PlayUISound(world.HUD.m_Sounds.m_BattleEnd);
        // Counted after the event, so a subscriber that reads the results does not yet find this
        // battle in them.
        if (player != null)
            player.Character.results.AddData(CharacterResults.Data.Battles, 1);
    }

    /// <summary>Forgets the subscribers that belong to the level that is left.</summary>
    public void ResetEvents()
    {
        // Setting an event to null drops all its subscribers, whoever they are, so anything that
        // outlives the level must subscribe again afterwards. A new event keeps its subscribers
        // across levels unless it is added to this list.
        onCharacterWantBattleEvent = null;
        onCharacterKillEvent = null;
        onLockInteractEvent = null;
        onDestroyDestructible = null;
        onPlayerTakeItem = null;
        onTakeItem = null;
        onStun = null;
        onPlayerConsumableApply = null;
        onDialogEvent = null;
        onMinuteTimeEvent = null;
        onVehicleFuelFinished = null;
        onTryStealEvent = null;
        onThiefCaught = null;
        onBattleBegin = null;
        onBattleEnd = null;
    }
}

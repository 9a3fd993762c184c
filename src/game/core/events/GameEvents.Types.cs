/*
 * Gives the signatures of the events that GameEvents raises, and the enums that some of them
 * carry. Most handlers are only told that something happened; the two that return bool are asked a
 * question, and GameEvents joins their answers. Where a parameter is nullable, a handler has to
 * cope with null.
 */
namespace Zelk;

public sealed partial class GameEvents
{
    public delegate void OnInvetoryOpenEvent();

    public delegate void OnStunEvent();

    public delegate void OnPlayerTakeItemEvent(Item item);

    public delegate void OnTakeItemEvent(string ownerName, Item item);

    public delegate void OnPlayerConsumableApplyEvent(Item item, CharacterComponent participant);

    public delegate void OnDestroyDestructibleEvent(EntityComponent destructible);

    /// <summary>
    /// The attacker may be null, so a handler has to check it before it asks who did the killing.
    /// </summary>
    public delegate void OnCharacterKillEvent(CharacterComponent victim, CharacterComponent? attacker);

    public delegate void OnCharacterWantBattleEvent(CharacterComponent victim, CharacterComponent? aggressor);

    public delegate void OnDialogEvent(EntityComponent entity, DialogEventType type);

    public delegate void OnLockInteractEvent(LockerComponent lockObj, LockInteractEventType interactType);

    public delegate void OnMinuteTimeEvent();

    public delegate void OnChangeDaytime();

    /// <summary>
    /// True means agreement. One true is enough for the whole, yet the remaining subscribers are
    /// still called.
    /// </summary>
    public delegate bool OnTryStealEvent(CharacterComponent victim, Item item);

    public delegate void OnThiefCaughtEvent(CharacterComponent witness);

    public delegate void OnVehicleFuelFinishedEvent();

    public delegate void OnBattleBeginEvent();

    public delegate void OnBattleEndEvent();

    public delegate bool OnCharacterCommunicationCommandEvent(CommunicationEventType command, CharacterComponent? target, CharacterComponent? initiator);

    public enum DialogEventType
    {
        DialogBegin,
        DialogEnd,
    }

    public enum LockInteractEventType
    {
        LockOpen,
        LockClose,
        LockCrack,
        LockPick,
    }

    public enum CommunicationEventType
    {
        None,
        Close,
        Connect,
        Talk,
    }
}

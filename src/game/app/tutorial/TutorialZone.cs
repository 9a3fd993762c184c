/*
 * Sends its event to the tutorial controller when the player enters the trigger. If _outOfBattle
 * is set and a battle is on, entering only raises _waitBattleEnd, and OnTriggerStay sends the
 * event once the battle is over with the player still inside. Leaving the zone or enabling it anew
 * drops the wait.
 */
namespace Zelk;

/// <summary>A volume of a level whose visitor has something to learn.</summary>
public sealed class TutorialZone : Component
{
    TutorialEvent _event;

    /// <summary>Nobody listens while being shot at.</summary>
    bool _outOfBattle = true;

    [NonSerialized]
    bool _waitBattleEnd;

    protected override void OnEnable() => _waitBattleEnd = false;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsPlayer(other))
            return;
        if (_outOfBattle && Game.World.battle.InBattle)
            _waitBattleEnd = true;
        else
            Tell();
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (!_waitBattleEnd || Game.World.battle.InBattle || !IsPlayer(other))
            return;
        // Cleared before telling, so that further stay calls during the same visit don't send the
        // event again.
        _waitBattleEnd = false;
        Tell();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (IsPlayer(other))
            _waitBattleEnd = false;
    }

    static bool IsPlayer(Collider other) => other != null && other.Get<CharacterComponent>().Exists(out var character) && character.IsPlayer;

    void Tell() => Game.World.TutorialController.HandleEvent(_event);
}

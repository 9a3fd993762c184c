namespace Zelk;

public sealed partial class Battle
{
    /// <summary>In milliseconds of world time.</summary>
    const long TurnTime = 5000;

    /// <summary>The step of each frame.</summary>
    public void Update()
    {
        var player = Game.World.PlayerCharacter;
        if (!InBattle || player == null || player.IsDead || mQueue.Count == 0)
            return;
        if (mRestoreBattle)
        {
            Register(player);
            mQueueIndex = mQueue.IndexOf(player);
            mRestoreBattle = false;
            PlaySoundBattle();
            RefreshOwnTurn();
            return;
        }
        if (mQueue.Count == 1)
        {
            var last = mQueue[0];
            last.TurnEnd();
            TickTurnTime();
            last.Character._inBattle = false;
            Reset();
            EndBattle();
            return;
        }
        if (mQueueIndex < 0)
            NextTurn();
        if (GetCurrentCharacter.Exists(out var holder))
            holder.TurnUpdate();
    }

    public void NextTurn()
    {
        if (GetCurrentCharacter.Exists(out var holder))
        {
            holder.TurnEnd();
            TickTurnTime();
            // Poison may have ended it meanwhile, and with it its turn or the battle.
            if (!InBattle || !IsOwnTurn(holder))
                return;
            if (holder.HasPerk(CharacterStats.Perk.SP_Sequence) && !(holder.Character.BonusTurn = !holder.Character.BonusTurn))
            {
                holder.TurnBegin();
                return;
            }
        }
        if (mQueue.Count > 0)
            Begin((mQueueIndex + 1) % mQueue.Count);
    }

    /// <summary>Passes the turn of a character that has no action points left.</summary>
    public void InvalidateTurn(CharacterComponent character)
    {
        if (IsOwnTurn(character) && character.Character.AP == 0)
            NextTurn();
    }

    /// <summary>Lets a character go, which may pass the turn or end the battle.</summary>
    public void UnRegister(CharacterComponent control)
    {
        var place = mQueue.IndexOf(control);
        if (place < 0)
            return;
        control.Character._inBattle = false;
        // The whole scene may be going. The end of a turn would ask for an interface, and get a new one that stays.
        var isOver = Game.World == null || Game.World.SceneObject.IsLeaving;
        var hadTurn = place == mQueueIndex;
        if (hadTurn && !isOver)
            control.TurnEnd();
        mQueue.RemoveAt(place);
        if (place < mQueueIndex)
            mQueueIndex--;
        if (isOver)
            return;
        if (mQueue.TrueForAll(x => x.IsPlayerOrTeammate))
            Finish();
        else if (hadTurn)
            Begin(place % mQueue.Count);
    }

    public void UnRegisterAll()
    {
        mQueueIndex = -1;
        while (mQueue.Count > 0)
            UnRegister(mQueue[0]);
    }

    public void EndBattle()
    {
        if (!InBattle)
            return;
        InBattle = false;
        StopSoundBattle();
        Game.World.gameEvents.OnBattleEnd();
    }

    public void Reset()
    {
        StopSoundBattle();
        mQueueIndex = -1;
        mQueue.Clear();
        _all.Clear();
        RefreshOwnTurn();
    }

    /// <summary>Every turn that ends costs some time.</summary>
    public void TickTurnTime() => Game.World.worldTime.ScrollTime(TurnTime);

    void Begin(int place)
    {
        mQueueIndex = place;
        mQueue[place].TurnBegin();
        RefreshOwnTurn();
    }

    void Finish()
    {
        foreach (var character in mQueue.ToArray())
        {
            character.Character._inBattle = false;
            character.Controller?.OnTurnEnd();
        }
        Reset();
        EndBattle();
    }
}

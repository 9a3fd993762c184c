using JSon;

namespace Zelk;

/// <summary>The characters that fight, and whose turn it is.</summary>
public sealed class Battle
{
    const long TurnTime = 5000;

    readonly List<CharacterComponent> mQueue = [];
    int mQueueIndex = -1;
    bool mInBattle;
    bool mRestoreBattle;

    /// <summary>The player's character may act.</summary>
    public ObservableProperty<bool> IsPlayerOwnTurn { get; } = new(false);

    public bool InBattle
    {
        get => mInBattle;
        set
        {
            mInBattle = value;
            Game.World.HUD.EnablePlayerPathVisualizer(value);
        }
    }

    public CharacterComponent? GetCurrentCharacter => mQueueIndex >= 0 && mQueueIndex < mQueue.Count ? mQueue[mQueueIndex] : null;

    public bool IsOwnTurn(CharacterComponent character) => GetCurrentCharacter == character;

    public bool InBattleQueue(CharacterComponent character) => mQueue.Contains(character);

    /// <summary>Begins a battle with the character, or draws it into the running one.</summary>
    public void ToBattle(CharacterComponent initiator, bool playSound)
    {
        if (initiator.IsDead)
            return;
        if (!InBattle)
        {
            InBattle = true;
            Game.World.Msg(false, "notification.battle.start");
            if (playSound)
                Game.World.HUD.PlayUISound(Game.World.HUD.m_Sounds.m_BattleBegin);
            Game.World.gameEvents.OnBattleBegin();
            mQueueIndex = 0;
        }
        Register(initiator);
        IsPlayerOwnTurn.Set(GetCurrentCharacter is var holder && holder != null && holder.IsPlayer);
        if (initiator.IsPlayer)
            Game.World.TutorialController.HandleEvent(TutorialEvent.BattleBegin);
    }

    public void Register(CharacterComponent control)
    {
        if (mQueue.Contains(control))
            return;
        control.Character._inBattle = true;
        mQueue.Add(control);
    }

    public void UnRegister(CharacterComponent control)
    {
        if (!mQueue.Remove(control))
            return;
        control.Character._inBattle = false;
        if (mQueue.TrueForAll(x => x.IsPlayerOrTeammate))
            EndBattle();
    }

    public void EndBattle()
    {
        if (!InBattle)
            return;
        foreach (var character in mQueue)
            character.Character._inBattle = false;
        Reset();
        InBattle = false;
        Game.World.gameEvents.OnBattleEnd();
    }

    public void Reset()
    {
        mQueueIndex = -1;
        mQueue.Clear();
    }

    /// <summary>Every turn that ends costs some time.</summary>
    public void TickTurnTime() => Game.World.worldTime.ScrollTime(TurnTime);

    public void Serialize(JNode node) => node["inbattle"].AsBool = InBattle;

    public void Deserialize(JNode node)
    {
        InBattle = node["inbattle"] is var saved && saved != null && saved.AsBool;
        mRestoreBattle |= InBattle;
    }
}

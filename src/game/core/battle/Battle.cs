using JSon;

namespace Zelk;

/// <summary>
/// The characters that fight, in the order of their turns. What each does in its turn is up to it; a battle lasts as
/// long as somebody outside the player's party takes part.
/// </summary>
public sealed partial class Battle
{
    readonly List<CharacterComponent> mQueue = [];

    /// <summary>Also those who have left.</summary>
    readonly List<CharacterComponent> _all = [];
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

    public IReadOnlyList<CharacterComponent> Fighters => mQueue;

    public CharacterComponent? GetCurrentCharacter => mQueueIndex >= 0 && mQueueIndex < mQueue.Count ? mQueue[mQueueIndex] : null;

    public bool HasPlayerEnemy =>
        Game.World.PlayerCharacter.Exists(out var player) && mQueue.Exists(x => !x.IsPlayerOrTeammate && x.IsEnemy(player));

    public bool IsOwnTurn(CharacterComponent character) => GetCurrentCharacter == character;

    public bool InBattleQueue(CharacterComponent character) => mQueue.Contains(character);

    public bool InBattleFraction(Character other)
    {
        // Everybody asks in every frame.
        foreach (var character in mQueue)
            if (character.Character.FractionIdx == other.FractionIdx)
                return true;
        return false;
    }

    /// <summary>Begins a battle, in which the initiator acts first, or draws it into the running one.</summary>
    public void ToBattle(CharacterComponent initiator, bool playSound)
    {
        if (initiator.IsDead)
            return;
        if (InBattle)
            Register(initiator);
        else
            Begin(initiator, playSound);
        RefreshOwnTurn();
        if (initiator.IsPlayer)
            Game.World.TutorialController.HandleEvent(TutorialEvent.BattleBegin);
    }

    /// <summary>Takes a character in; those who have not acted yet are ordered anew.</summary>
    public void Register(CharacterComponent control)
    {
        if (mQueue.Contains(control))
            return;
        // Nobody wonders in a fight why they can't reach what they were on the way to.
        control.StopAction();
        control.Stop(false);
        control.CloseCommunication();
        control.Character._inBattle = control.ToBattle = true;
        if (!mRestoreBattle)
        {
            control.Character.AP = 0;
            control.Character.BonusTurn |= control.HasPerk(CharacterStats.Perk.SP_Sequence);
        }
        // Nobody reads on, or looks for a fork, while others strike. Before the first points are given out, what is closed costs none.
        if (control.IsPlayer)
            Game.World.HUD.CloseScreens();
        if (mQueueIndex >= 0 && _all.Contains(control))
        {
            // Who comes back waits until all others have acted.
            mQueue.Insert(mQueueIndex++, control);
            return;
        }
        mQueue.Add(control);
        _all.Add(control);
        mQueue.Sort(mQueueIndex + 1, mQueue.Count - mQueueIndex - 1, Comparer<CharacterComponent>.Create(Compare));
    }

    /// <summary>The quicker first; names decide between equals, so that every run has the same order.</summary>
    public static int Compare(CharacterComponent lhs, CharacterComponent rhs)
    {
        var order = rhs.Character.Stats.Sequence.CompareTo(lhs.Character.Stats.Sequence);
        return order != 0 ? order : string.CompareOrdinal(lhs.Name, rhs.Name);
    }

    public void Serialize(JNode node) => node["inbattle"].AsBool = InBattle;

    /// <summary>Those who fought join again by themselves; the next step then gives the turn to the player.</summary>
    public void Deserialize(JNode node)
    {
        InBattle = node.BoolOr("inbattle", false);
        mRestoreBattle = InBattle;
    }

    void Begin(CharacterComponent initiator, bool playSound)
    {
        var world = Game.World;
        InBattle = true;
        world.HUD.Log.Fold();
        world.Msg(false, "notification.battle.start");
        if (playSound)
            world.HUD.PlayUISound(world.HUD.m_Sounds.m_BattleBegin);
        PlaySoundBattle();
        world.gameEvents.OnBattleBegin();
        if (world.PlayerCharacter.Exists(out var player))
            world.HUD.highlightedMovePoint.SetPosition(player.TargetPosition);
        Register(initiator);
        initiator.Controller?.OnSummon();
        mQueueIndex = mQueue.IndexOf(initiator);
        initiator.TurnBegin();
    }

    /// <summary>The music of a fight in place of that of the road.</summary>
    public void PlaySoundBattle()
    {
        Game.World.HUD.PlayBattleMusic();
        Game.World.HUD.SoundMixToBattle();
    }

    public void StopSoundBattle() => Game.World.HUD.SoundMixOutBattle();

    void RefreshOwnTurn() => IsPlayerOwnTurn.Set(GetCurrentCharacter.Exists(out var holder) && holder.IsPlayer);
}

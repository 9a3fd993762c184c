using Zelk.SaveLoad;

namespace Zelk;

/// <summary>Saves some time after something was achieved, into a few slots by turns: always the one that is oldest.</summary>
public sealed class CircleSavesController : Component
{
    /// <summary>The one save of a player who has but one life.</summary>
    public const int SurviveSlot = -2;

    /// <summary>Written on entering a level.</summary>
    public const int LevelSlot = -1;

    /// <summary>No save is written meanwhile.</summary>
    [NonSerialized]
    public bool Blocked;

    /// <summary>Seconds of real time.</summary>
    float _timeout = 60;

    /// <summary>Below 0, where no player saves by hand.</summary>
    List<int> _slots = [-3, -4, -5];

    [NonSerialized]
    bool _inited;

    [NonSerialized]
    Routine? _timeoutCoroutine;

    [NonSerialized]
    int _currentSlotIdx;

    /// <summary>It may be the player's first.</summary>
    [NonSerialized]
    bool _isNewGame;

    internal float Timeout
    {
        get => _timeout;
        set => _timeout = value;
    }

    /// <summary>A save is due.</summary>
    public bool Waiting => _timeoutCoroutine is { Ended: false };

    /// <summary>Waits anew, whatever it waited for before.</summary>
    public void Save()
    {
        if (!_inited)
            Init();
        Reset();
        _timeoutCoroutine = StartRoutine(SaveLater());
    }

    public void Reset()
    {
        _timeoutCoroutine?.Stop();
        _timeoutCoroutine = null;
    }

    public void Init()
    {
        _slots.Sort(new SlotTimeComparer());
        _inited = true;
    }

    /// <summary>The menu goes on with the last game until this one has a save.</summary>
    public void BeginGame() => _isNewGame = true;

    /// <summary>On entering a level. False when nothing was saved.</summary>
    public bool SaveLevel()
    {
        if (IsOtherGame(SaveGameLogic.GetSaveGameMetaInfo(LevelSlot)))
            KeepLastGame();
        return SaveGameLogic.SaveGame(Game.World, LevelSlot, false);
    }

    /// <summary>
    /// What lies in <see cref="LevelSlot"/> may be all that the player has of the game before, so it takes the place of the
    /// oldest of the others. Who has but one life never writes there.
    /// </summary>
    public void KeepLastGame()
    {
        if (Game.World.GetGameDifficult == Game.GameDifficult.Survive || !SaveGameLogic.SaveExist(LevelSlot))
            return;
        Init();
        _currentSlotIdx = 0;
        SaveGameLogic.MoveSave(LevelSlot, NextInRing());
    }

    protected override void OnDisable() => Reset();

    /// <summary>Somebody else's, or one that is further on: then the player went back to an older save.</summary>
    static bool IsOtherGame(SaveGameLogic.SaveGameMeta save)
    {
        var world = Game.World;
        return !save.IsEmpty && (GameOf(save) != (world.PlayerName, world.PlayerAva) || save.time > world.worldTime.Time);
    }

    static (string Name, int Ava) GameOf(SaveGameLogic.SaveGameMeta save) => (save.playerName, save.ava);

    IEnumerator<Wait> SaveLater()
    {
        do
            yield return Wait.RealSeconds(_timeout);
        while (!IsQuiet());
        _timeoutCoroutine = null;
        var world = Game.World;
        if (SaveGameLogic.SaveGame(world, NextSlot(world), false))
            world.Msg(true, "notification.autosaved");
    }

    /// <summary>Nothing goes on that a save would catch in the middle.</summary>
    bool IsQuiet()
    {
        var (world, camera) = (Game.World, Game.World.cameraControl);
        return !Blocked && !world.battle.InBattle && !world.HUD.HasWindowModal && !world.HUD.HasWaitState
            && (camera == null || !camera.cinematicMode) && MathF.Abs(Time.Scale - 1) < 1e-5f;
    }

    int NextSlot(Game world)
    {
        if (world.GetGameDifficult == Game.GameDifficult.Survive)
            return SurviveSlot;
        // The menu offers to continue only if there is more than the saves that go round.
        if (_isNewGame && !SaveGameLogic.SaveExist(LevelSlot))
            return LevelSlot;
        return NextInRing();
    }

    /// <summary>The next slot in which no other game has got farthest; if all are such, one of them has to go.</summary>
    int NextInRing()
    {
        var kept = _slots.Append(LevelSlot).Select(x => (Slot: x, Save: SaveGameLogic.GetSaveGameMetaInfo(x)))
            .Where(x => IsOtherGame(x.Save)).GroupBy(x => GameOf(x.Save)).Select(x => x.MaxBy(y => y.Save.time).Slot).ToList();
        for (var tried = 0; tried < _slots.Count && kept.Contains(_slots[_currentSlotIdx]); tried++)
            Advance();
        var slot = _slots[_currentSlotIdx];
        Advance();
        return slot;

        void Advance() => _currentSlotIdx = (_currentSlotIdx + 1) % _slots.Count;
    }

    /// <summary>The slot written longest ago comes first; one never written is older than all.</summary>
    public sealed class SlotTimeComparer : IComparer<int>
    {
        public int Compare(int x, int y)
        {
            SaveGameLogic.GetSaveMetaSlotWriteTime(x, out var first);
            SaveGameLogic.GetSaveMetaSlotWriteTime(y, out var second);
            return first.CompareTo(second);
        }
    }
}

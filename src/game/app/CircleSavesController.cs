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

    protected override void OnDisable() => Reset();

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
        return !Blocked && world.Player is { LockInput: false } && !world.battle.InBattle && !world.HUD.HasWindowModal && !world.HUD.HasWaitState
            && (camera == null || !camera.cinematicMode) && MathF.Abs(Time.Scale - 1) < 1e-5f;
    }

    int NextSlot(Game world)
    {
        if (world.GetGameDifficult == Game.GameDifficult.Survive)
            return SurviveSlot;
        var slot = _slots[_currentSlotIdx];
        _currentSlotIdx = (_currentSlotIdx + 1) % _slots.Count;
        return slot;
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

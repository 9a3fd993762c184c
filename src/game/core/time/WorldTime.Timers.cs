namespace Zelk;

public sealed partial class WorldTime
{
    // A level needs a few frames until all who hold timers stand where they belong.
    const int FramesBeforeTimers = -2;

    readonly List<Timer> _timers = [];
    readonly List<Timer> pass = [];
    int _updateTimersDelay = FramesBeforeTimers;

    /// <summary>Calls back once the clock has reached a time.</summary>
    public void AddTimer(long time, Action handler) => _timers.Add(new Timer(time, handler));

    public void ClearTimers()
    {
        _timers.Clear();
        _updateTimersDelay = FramesBeforeTimers;
    }

    /// <summary>The step of each frame, as long as there is a player.</summary>
    public void UpdateTimers()
    {
        var step = FrameStep();
        _worldTime += (int)(step * 1000);
        OnTimer.Raise(step);
        if (_timers.Count > 0)
            RunTimers();
        if (_currentMinutes == Minutes)
            return;
        _currentMinutes = Minutes;
        Game.World.gameEvents.OnMinuteTime();
    }

    float FrameStep()
    {
        var step = TimeScale == 1 ? Engine.Time.Delta : Engine.Time.Delta * TimeScale;
        var player = Game.World.PlayerCharacter;
        // The farewell to a dead player runs on this clock.
        if (player != null && player.IsDead)
            return step;
        if (Game.World.battle.InBattle)
            return 0;
        return player != null && Game.World.IsOnWorldMap && !player.IsMoving ? 0 : step;
    }

    void RunTimers()
    {
        if (_updateTimersDelay <= 0)
        {
            _updateTimersDelay++;
            return;
        }
        pass.Clear();
        pass.AddRange(_timers);
        for (var i = 0; i < pass.Count; i++)
        {
            // A handler may move the clock on, add timers or clear them all: each runs once, and none is lost.
            var timer = pass[i];
            if (timer.Due > _worldTime || !_timers.Remove(timer))
                continue;
            try
            {
                timer.Handler();
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
        pass.Clear();
    }

    sealed class Timer(long due, Action handler)
    {
        public long Due => due;

        public Action Handler => handler;
    }
}

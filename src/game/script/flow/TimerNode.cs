namespace Zelk;

/// <summary>Goes on after some seconds, which don't pass while the game is paused.</summary>
public abstract class TimerNode : StateNode
{
    float timer;
    bool redurant;

    public override void Start()
    {
        timer = GetTime();
        Wait();
    }

    /// <summary>When played again, every second time takes one step longer, and so a loop always comes to rest.</summary>
    protected override void OnUpdate()
    {
        timer -= Time.Delta;
        if (timer >= 0)
            return;
        redurant = !redurant;
        if (redurant)
            DoneAll(false);
    }

    protected abstract float GetTime();
}

namespace Zelk;

/// <summary>Turns the screen black for a moment, so that something can change unseen.</summary>
public sealed class FlashSplashNode : StateNode
{
    bool waitEnd;
    float waitTime = 1.5f;

    public override void Start()
    {
        Game.World.HUD.ShowFlashSplash(waitTime);
        if (waitEnd)
            Wait();
    }

    protected override void OnUpdate()
    {
        if (IsWaiting && !Game.World.HUD.HasWaitState)
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Flag("waitEnd", ref waitEnd);
        keys.Number("waitTime", ref waitTime);
    }
}

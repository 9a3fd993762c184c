namespace Zelk;

/// <summary>Waits by the clock of the world, which in battle moves on with the turns.</summary>
public sealed class BattleWaitTimeNode : StateNode
{
    int waitTimeMinSec;
    int waitTimeMaxSec;
    long timer;

    public override void Start()
    {
        timer = Game.World.worldTime.Time + (CharacterComponent.GetDice(waitTimeMinSec, waitTimeMaxSec) * 1000L);
        Wait();
    }

    protected override void OnUpdate()
    {
        if (Game.World.worldTime.Time >= timer)
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Number("waitTimeMin", ref waitTimeMinSec);
        keys.Number("waitTimeMax", ref waitTimeMaxSec);
    }
}

namespace Zelk;

/// <summary>Goes on when the player has put away what there was to read.</summary>
public sealed class MemoWaitNode : StateNode
{
    public override void Start() => Wait();

    protected override void OnUpdate()
    {
        if (!Game.World.HUD.Memo.IsShown)
            DoneAll(false);
    }
}

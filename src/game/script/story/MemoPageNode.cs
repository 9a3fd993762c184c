namespace Zelk;

/// <summary>The text to read, on as many pages as it takes.</summary>
public sealed class MemoPageNode : TextStateNode
{
    public override void Start()
    {
        Game.World.HUD.Memo.SetText(GameUtils.ToStyleText(Prepare(Text)));
        DoneAll(false);
    }
}

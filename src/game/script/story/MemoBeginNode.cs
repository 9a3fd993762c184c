/*
 * Shows the memo window, or cancels when a memo is already being read.
 */
namespace Zelk;

/// <summary>Opens something to read.</summary>
public sealed class MemoBeginNode : StateNode
{
    public override void Start()
    {
        var memo = Game.World.HUD.Memo;
        if (memo.InMemo)
            Cancel();
        else
            memo.Show();
    }
}

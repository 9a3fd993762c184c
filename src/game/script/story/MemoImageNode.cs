/*
 * Loads a PNG sprite by name from the memo folder, adds it to the memo and goes on at once.
 */
namespace Zelk;

/// <summary>Shows a picture in place of text.</summary>
public sealed class MemoImageNode : StateNode
{
    string ImageName = "";

    public override void Start()
    {
        Game.World.HUD.Memo.AddImage(ResourceManager.Load<Sprite>("Entities/Memo/" + ImageName, ".png"));
        DoneAll(false);
    }

    protected override void Keys(NodeKeys keys) => keys.Text("img", ref ImageName, always: true);
}

/*
 * Hands the group, the event and the show flag from the script to the game's services when the
 * node starts.
 */
namespace Zelk;

/// <summary>Marks a moment that is worth a recording.</summary>
public sealed class GameHighlightNode : StateNode
{
    string group = "";
    string evnt = "";
    bool show = true;

    public override void Start() => Game.World.Services.NvidiaHightlightBegin(group, evnt, show);

    protected override void Keys(NodeKeys keys)
    {
        keys.Text("group", ref group, always: true);
        keys.Text("evnt", ref evnt, always: true);
        keys.Flag("show", ref show);
    }
}

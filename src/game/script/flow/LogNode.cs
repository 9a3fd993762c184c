/*
 * Translates its text each time it starts and passes the result to the world's log.
 */
namespace Zelk;

/// <summary>Tells the player something.</summary>
public sealed class LogNode : StateNode
{
    string text = "";

    public override void Start() => Game.World.Log(Localization.Translate(text), true);

    protected override void Keys(NodeKeys keys) => keys.Text("text", ref text);
}

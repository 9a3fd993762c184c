/*
 * Adds an answer to the dialog window and then cancels itself; choosing that answer later calls
 * OnAnswer, which finishes the node.
 */
namespace Zelk;

/// <summary>The player listens on.</summary>
public sealed class DialogContinueNode : StateNode
{
    const string Text = "dialogmenu.continue";

    public override void Start()
    {
        Game.World.HUD.Dialog.AddAnswer(Localization.Localize(Text), false, OnAnswer, Text);
        Cancel();
    }

    void OnAnswer() => DoneAll(false);
}

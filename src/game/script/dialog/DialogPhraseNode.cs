namespace Zelk;

/// <summary>The partner says something. What can be answered follows.</summary>
public sealed class DialogPhraseNode : TextStateNode
{
    public override void Start() => Game.World.HUD.Dialog.Phrase(StageDirections.StyleWithin(Prepare(Text)), Text);
}

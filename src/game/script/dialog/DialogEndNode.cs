/*
 * Clears the sexappeal of the player's perk effect, tells the partner and then the player that the
 * talk is over, and closes the dialog window last.
 */
namespace Zelk;

/// <summary>Ends the talk and closes its window.</summary>
public sealed class DialogEndNode : StateNode
{
    public override void Start()
    {
        var player = Game.World.PlayerCharacter;
        if (player != null)
            player.Character.PerkEffect?.SetSexappeal(0);
        var partner = OwnerComponent;
        // A character gets OnDialogEnd; for any other partner the DialogEnd event is raised here
        // directly.
        if (partner is CharacterComponent character)
            character.OnDialogEnd();
        else if (partner != null)
            Game.World.gameEvents.OnDialog(partner, GameEvents.DialogEventType.DialogEnd);
        if (player != null)
            player.OnDialogEnd();
        Game.World.HUD.Dialog.End();
    }
}

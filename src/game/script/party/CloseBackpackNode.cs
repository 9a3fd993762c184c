/*
 * Sets a flag on the found character, then closes the inventory and barter windows if they are
 * shown.
 */
namespace Zelk;

/// <summary>Keeps somebody's pockets closed, and closes what is open.</summary>
public sealed class CloseBackpackNode : FindObjectNode
{
    public override void Start()
    {
        if (GetObject().Exists(out var target) && target.Get<CharacterComponent>().Exists(out var character))
            character.CloseBackpackByScript = true;
        // This part runs even when no character was found, so the windows close in any case.
        var hud = Game.World.HUD;
        if (hud.Inventory.IsShown)
            hud.Inventory.Close();
        if (hud.Barter.IsShown)
            hud.Barter.Close();
    }
}

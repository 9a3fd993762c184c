namespace Zelk;

/// <summary>Keeps somebody's pockets closed, and closes what is open.</summary>
public sealed class CloseBackpackNode : FindObjectNode
{
    public override void Start()
    {
        if (GetObject() is var target && target != null && target.Get<CharacterComponent>() is var character && character != null)
            character.CloseBackpackByScript = true;
        var hud = Game.World.HUD;
        if (hud.Inventory.IsShown)
            hud.Inventory.Close();
        if (hud.Barter.IsShown)
            hud.Barter.Close();
    }
}

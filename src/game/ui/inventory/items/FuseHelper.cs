namespace Zelk;

/// <summary>Asks when an explosive is to go off. Of a stack one piece is lit, and the others keep for another time.</summary>
static class FuseHelper
{
    /// <param name="goods">Where the explosive lies.</param>
    /// <param name="panel">Shows those goods.</param>
    public static void Ask(InventorySlot slot, Inventory goods, BackpackHUD panel)
    {
        if (slot.Item is Explosive { IsArmed: false } bomb)
            Game.World.HUD.m_BombTimer.Show(bomb, seconds => Light(bomb, seconds, goods, panel));
    }

    static void Light(Explosive bomb, int seconds, Inventory goods, BackpackHUD panel)
    {
        if (seconds < 0)
            return;
        if (bomb.Count == 1 || bomb.Clone() is not Explosive one)
        {
            bomb.SetTimer(seconds);
            return;
        }
        bomb.Count--;
        one.Count = 1;
        one.SetTimer(seconds);
        goods.Add(one, false);
        goods.InvalidateWeight();
        panel.AddSlot(one);
        panel.Invalidate();
    }
}

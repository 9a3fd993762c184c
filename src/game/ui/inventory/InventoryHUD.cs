namespace Zelk;

/// <summary>The screen of the party's goods.</summary>
public sealed class InventoryHUD : Component
{
    public bool IsShown => false;

    public void InvalidateRecipes()
    {
    }
}

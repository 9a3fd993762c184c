namespace Zelk;

/// <summary>The switch that marks loot all around.</summary>
public sealed class HighlightToggle : Component
{
    public void OnToggleChanged(bool changed) => Game.World.HUD.SetHighlightLoot(changed);
}

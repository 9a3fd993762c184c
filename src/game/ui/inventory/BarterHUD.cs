namespace Zelk;

/// <summary>Two inventories side by side, to trade or to take.</summary>
public sealed class BarterHUD : Component
{
    public bool IsShown => SceneObject.Active;

    public void Close() => SceneObject.SetActive(false);
}

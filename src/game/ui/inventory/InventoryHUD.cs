namespace Zelk;

/// <summary>The screen of the party's goods.</summary>
public sealed partial class InventoryHUD : Component
{
    public bool IsShown => SceneObject.Active;

    public void Show(CharacterComponent character) => SceneObject.SetActive(true);

    public void Close() => SceneObject.SetActive(false);

    public void InvalidateRecipes()
    {
    }
}

namespace Zelk;

/// <summary>Asks how many pieces are to be moved.</summary>
public sealed class MoveItemHUD : Component
{
    public bool IsShown => SceneObject.Active;
}

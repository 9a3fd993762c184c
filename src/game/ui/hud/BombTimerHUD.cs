namespace Zelk;

/// <summary>Asks in how many seconds something is to go off.</summary>
public sealed class BombTimerHUD : Component
{
    public bool IsShown => SceneObject.Active;
}

namespace Zelk;

/// <summary>A sheet of paper to read.</summary>
public sealed class MemoHUD : Component
{
    public bool IsShown => SceneObject.Active;
}

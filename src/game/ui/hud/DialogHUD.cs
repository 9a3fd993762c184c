namespace Zelk;

/// <summary>The window in which the player talks with somebody.</summary>
public sealed class DialogHUD : Component
{
    [NonSerialized]
    public bool mInDialog;

    public bool InDialog => mInDialog;

    public void End()
    {
        mInDialog = false;
        SceneObject.SetActive(false);
        Game.World.CircleSavesController.Save();
    }
}

namespace Zelk;

public sealed partial class PlayerHUD
{
    TextureView? _blurImage;

    internal Backdrop Backdrop { get; } = new();

    public bool IsBlurEnabled => Backdrop.IsShown;

    public Texture? GetBlurTexture => Backdrop.Source;

    /// <param name="onBlurClick">Runs when the player clicks beside the window.</param>
    /// <param name="isChangePlayerUI">Hides the interface of play meanwhile.</param>
    public void SetBlur(bool enabled, Action? onBlurClick, bool isChangePlayerUI)
    {
        if (Backdrop.Show(enabled))
        {
            if (_whoopCanvas != null)
                _whoopCanvas.Enabled = !enabled;
            if (isChangePlayerUI)
                SetPlayerUIEnabled(!enabled, true, false);
        }
        if (enabled)
            Backdrop.Listen(onBlurClick);
        else
            Backdrop.Forget();
    }

    /// <summary>Takes the picture anew: the world behind the window has changed, or somebody else wants to show it.</summary>
    public void UpdateBlur() => Backdrop.Update();

    /// <summary>Draws nothing of the world while something hides all of it.</summary>
    public void SetCovered(bool covered) => Backdrop.Cover(covered);

    protected override void OnDestroy() => Backdrop.Destroy();
}

namespace Zelk;

/// <summary>Two inventories side by side, to trade or to take.</summary>
public sealed partial class BarterHUD : Component
{
    BarterPocketContext _context = new();

    public bool IsShown => SceneObject.Active;

    public Mode GetMode() => _context.mode;

    /// <summary>Says what the screen shows when it opens next.</summary>
    public void Prepare(BarterPocketContext context) => _context = context;

    /// <param name="enableCanvas">Brings its own canvas up. Whoever opens it out of another window has one up already.</param>
    public void Show(bool enableCanvas) => SceneObject.SetActive(true);

    /// <summary>Gives back what still lies between the two sides.</summary>
    public void Close()
    {
        SceneObject.SetActive(false);
        if (_context is not PocketContext { onPocketEnded: { } ended, rightInventory: { } rest } pocket)
            return;
        pocket.onPocketEnded = null;
        ended(rest);
    }

    /// <summary>Percent off every price of the other side.</summary>
    public void SetDiscount(int discount)
    {
    }

    /// <summary>How well the other side haggles.</summary>
    public void SetTreaderLevel(int level)
    {
    }
}

namespace Zelk;

/// <summary>
/// Opens what somebody or something holds, to take from without paying. The trading screen shows it, with its tables between:
/// what lies there has not changed hands yet.
/// </summary>
public sealed class PocketHUD : BaseTeamHUD
{
    [NonSerialized]
    bool _steal;

    public delegate void PocketEnded(Inventory inventory);

    static BarterHUD Screen => Game.World.HUD.Barter;

    public bool IsShown() => Screen.IsShown && Screen.GetMode() == BarterHUD.Mode.Pocket;

    public bool IsStealMode() => _steal;

    /// <param name="fraction">Whose members mind.</param>
    /// <param name="notify">Hears once what is left there, when the screen closes.</param>
    public void Show(Inventory leftInventory, Inventory rightInventory, bool steal, string fraction, PocketEnded? notify) =>
        Show(leftInventory, rightInventory, steal, fraction, notify is null ? null : notify.Invoke, null, "");

    /// <param name="picture">Of who or what that is.</param>
    public void Show(Inventory leftInventory, Inventory rightInventory, bool steal, string fraction, Action<Inventory>? notify, Sprite? picture, string name)
    {
        _steal = steal;
        Screen.Prepare(new BarterHUD.PocketContext
        {
            mode = BarterHUD.Mode.Pocket,
            leftInventory = leftInventory,
            rightInventory = rightInventory,
            steal = steal,
            fraction = fraction,
            onPocketEnded = notify,
            npcSprite = picture,
            npcName = name,
        });
        Screen.Show(true);
    }

    public void Close()
    {
        if (IsShown())
            Screen.Close();
    }

    /// <summary>Out of a pocket things are taken one by one.</summary>
    public void TakeAll()
    {
        if (IsShown() && !_steal)
            Screen.TakeAll();
    }

    public void SortLeft(int mode) => Screen.SortLeft(mode);

    public void SortRight(int mode) => Screen.SortRight(mode);

    /// <summary>The trading screen turns to another member itself.</summary>
    protected override void OnAfterStep()
    {
    }
}

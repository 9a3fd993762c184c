using System.Numerics;
using static Zelk.InventorySlot.LocationType;

namespace Zelk;

// A click chooses the cell in its list, a double click does with the item what is most likely wanted.
public partial class InventorySlot
{
    const double DoubleClickSeconds = 0.3;

    /// <summary>Pixels, squared, that a hand may move between two presses.</summary>
    const float DoubleClickReach = 25;

    [NonSerialized]
    double _lastPress = double.NegativeInfinity;

    [NonSerialized]
    Vector2 _lastPressPosition;

    public void OnClick()
    {
        if (_isHighlighted)
            RequestDeselection();
        else
            OnItemSelected();
    }

    public void OnDoubleClick()
    {
        if (_item is null)
            return;
        if (Game.World.HUD.Inventory.IsShown)
            Game.World.HUD.InHand.DoObviousAction(this);
        else
            OnItemStatusChangeClick(_item.Count, false);
    }

    public void OnLongPress()
    {
        OnMouseDown(true);
        if (_slotInfoPhone != null)
            _slotInfoPhone.ShowInfo();
    }

    public void OnItemStatusChangeClick(int count) => OnItemStatusChangeClick(count, true);

    /// <summary>Moves pieces to the other side of a trade.</summary>
    public void OnItemStatusChangeClick(int count, bool showDialog)
    {
        var barter = Game.World.HUD.Barter;
        // A cell of another screen must not fill the tables of a trade that nobody sees.
        if (_item is null || !barter.IsShown)
            return;
        switch (Location)
        {
            case Backpack:
                barter.OnDropLeftTradeZone(this, count, showDialog);
                break;
            case BackpackSecond:
                barter.OnDropRightTradeZone(this, count, showDialog);
                break;
            case BackpackTrade:
                barter.OnDropLeftZone(this, count, showDialog);
                break;
            case BackpackTradeSecond:
                barter.OnDropRightZone(this, count, showDialog);
                break;
        }
    }

    bool IsSecondPress(PointerEvent e)
    {
        var isSecond = Time.RealNow - _lastPress < DoubleClickSeconds && Vector2.DistanceSquared(e.Position, _lastPressPosition) < DoubleClickReach;
        (_lastPress, _lastPressPosition) = (isSecond ? double.NegativeInfinity : Time.RealNow, e.Position);
        return isSecond;
    }
}

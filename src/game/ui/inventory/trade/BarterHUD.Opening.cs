using Zelk.UI.Utils;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

public sealed partial class BarterHUD
{
    /// <summary>Says what the screen shows when it opens next. What it shows now is given back first.</summary>
    public void Prepare(BarterPocketContext context)
    {
        if (IsShown)
            Close();
        (_data, _mode) = (DataFactory(context), context.mode);
        SetTradeButtonText(_settings[(int)_mode].buttonText);
        (_leftInventory, _rightInventory) = (context.leftInventory, context.rightInventory);
        GetStateMachine().SwitchState(_mode, _data, this, _data);
    }

    /// <summary>Nothing opens when there is nobody to deal with, or nothing to show it in.</summary>
    /// <param name="enableCanvas">Brings its own canvas up. Whoever opens it out of another window has one up already.</param>
    public void Show(bool enableCanvas)
    {
        if (IsShown)
            return;
        if (LeftBackpack == null || State is not { } state || _leftInventory is null || _rightInventory is null)
        {
            Log.Error("There is nobody to trade with, or nothing to show it in.");
            return;
        }
        OnShow();
        _enableCanvas = enableCanvas;
        Hud.DeactivateInventory();
        Hud.DeactivateQuests();
        Hud.DeactivatePDA();
        CharacterSelectorHUD.Reset();
        SceneObject.SetActive(true);
        Hud.SetBlur(true, null, true);
        (_leftTradeInventory, _rightTradeInventory) = (new Inventory(null), new Inventory(null));
        ShowAll();
        state.onShow(_data, this);
        TradeBoxText.Text = "";
        Game.World.slotSelector.Clear();
        foreach (var backpack in Backpacks)
            Game.World.slotSelector.AddLeft(backpack);
        // Whoever opens a crate wants what lies in it, and gives nothing away with the first press.
        if (_mode == Mode.Pocket)
            Game.World.slotSelector.SelectFirstItem(RightBackpack);
        else
            Game.World.slotSelector.SelectFirstItem(true);
        Hud.PlayUISound(_audioBarterShow.Get());
        if (enableCanvas)
            Hud.GetCanvasesStackedSwitcher.Push(CanvasKind.UI);
    }

    /// <summary>Gives both sides back what still lies on the tables.</summary>
    public void Close()
    {
        if (_leftTradeInventory is not { } offered || _rightTradeInventory is not { } wanted)
            return;
        OnClose();
        // Whoever hears of the moves below may close the screen again.
        (_leftTradeInventory, _rightTradeInventory) = (null, null);
        Hud.TopWindows.CancelAll();
        foreach (var item in wanted.GetItems())
            Give(item, _rightInventory!);
        GiveToParty(offered.GetItems());
        _leftInventory = CurrentCharacter.Character.Inventory;
        foreach (var backpack in Backpacks)
            backpack.Clear();
        State?.onClose(_data, this);
        SceneObject.SetActive(false);
        Game.World.slotSelector.Clear();
        Hud.PlayUISound(_audioBarterClose.Get());
        if (_enableCanvas && Hud.GetCanvasesStackedSwitcher.Top() != CanvasKind.None)
            Hud.GetCanvasesStackedSwitcher.Pop(CanvasKind.UI);
        Hud.SetBlur(false, null, true);
    }
}

namespace Zelk;

/// <summary>Asks how many pieces of a stack are to be moved.</summary>
public sealed class MoveItemHUD : Component
{
    const int MostDigits = 5;

    InventorySlot m_Slot = null!;
    Slider _slider = null!;
    InputField _inputCount = null!;

    [NonSerialized]
    Item? _item;

    [NonSerialized]
    int _count;

    [NonSerialized]
    MoveItemFunction? _action;

    [NonSerialized]
    CancelFunction? _cancelFunction;

    public delegate void MoveItemFunction(int count);

    public delegate void CancelFunction();

    public bool IsShown => SceneObject.Active;

    /// <param name="promptOne">A single piece goes at once, without a question.</param>
    /// <param name="count">What the question begins with.</param>
    public void Show(Item item, bool promptOne, int count, MoveItemFunction action, CancelFunction? cancelFunction = null)
    {
        if (promptOne && item.Count == 1)
        {
            action(1);
            return;
        }
        SceneObject.SetActive(true);
        // What is told about the stack would lie over the question until the pointer moves.
        Game.World.HUD.HideItemSlotInfo();
        m_Slot.Setup(item, InventorySlot.LocationType.Backpack);
        (_item, _action, _cancelFunction) = (item, action, cancelFunction);
        _slider.Max = item.Count;
        OnValueChanged(count);
    }

    public void Done()
    {
        _action?.Invoke(_count);
        Dismiss();
    }

    public void Cancel()
    {
        _cancelFunction?.Invoke();
        Dismiss();
    }

    public void Dismiss()
    {
        (_item, _action, _cancelFunction) = (null, null, null);
        SceneObject.SetActive(false);
        Game.World.slotSelector.SelectionAfterAction();
    }

    public void OnValueChanged(int value)
    {
        if (_item is null)
            return;
        _count = Math.Clamp(value, 1, _item.Count);
        _inputCount.SetSilently($"{_count}");
        _slider.SetSilently(_count);
    }

    public void OnSliderChanged() => OnValueChanged((int)_slider.Value);

    /// <summary>Return also answers the question, unless another number had to take the place of the one typed: that one is shown first.</summary>
    public void OnInputFinished()
    {
        var isNumber = int.TryParse(_inputCount.Text, out var typed);
        OnValueChanged(isNumber ? typed : _count);
        if (!Engine.Input.Down(KeyCode.Return) && !Engine.Input.Down(KeyCode.KeypadEnter))
            return;
        if (typed == _count)
        {
            Done();
            return;
        }
        _inputCount.Activate();
        _inputCount.SelectAll();
    }

    /// <summary>Begins with as many as the other side still owes.</summary>
    public void SetPriceDifference(float characterCost, float dealerCost, BarterHUD.DropLocation location)
    {
        var difference = location switch
        {
            BarterHUD.DropLocation.RightTradeBackpack or BarterHUD.DropLocation.LeftBackpack => dealerCost - characterCost,
            BarterHUD.DropLocation.RightBackpack or BarterHUD.DropLocation.LeftTradeBackpack => characterCost - dealerCost,
            _ => 0,
        };
        if (difference > 0)
            _slider.Value = difference;
    }

    protected override void OnStart() => (_inputCount.DigitsOnly, _inputCount.Limit) = (true, MostDigits);
}

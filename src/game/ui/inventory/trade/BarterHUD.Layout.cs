namespace Zelk;

// The two modes need room for different things.
public sealed partial class BarterHUD
{
    /// <summary>Its height is what the grid beside it gives up.</summary>
    public RectNode? _takeAllButton;

    /// <summary>By mode.</summary>
    BarterSettings[] _settings = [new(), new(), new()];

    SceneObject? _tradeButton;

    /// <summary>The totals; the tables take its room where nothing is paid.</summary>
    RectNode? _costPanel;

    /// <summary>Who or what is on the other side.</summary>
    SceneObject? _npcPanel;

    SceneObject? _horSeparator;

    [NonSerialized]
    Label? _tradeButtonText;

    public sealed class BarterSettings
    {
        public string buttonText = "";
    }

    internal bool IsTakeAllShown => _takeAllButton != null && _takeAllButton.SceneObject.Active;

    BackpackHUD[] Backpacks => [LeftBackpack, LeftTradeBackpack, RightTradeBackpack, RightBackpack];

    public Label? GetTradeButtonText() => _tradeButton == null ? null : GetCachedComponent(ref _tradeButtonText, _tradeButton);

    internal void SetTradeButtonText(string key)
    {
        if (GetTradeButtonText().Exists(out var label))
            label.Text = Localization.Localize(key);
    }

    internal void ShowTakeAll(bool shown)
    {
        if (_takeAllButton == null)
            return;
        _takeAllButton.SceneObject.SetActive(shown);
        RightBackpack.SetRightBackpackScrollSize(shown ? -_takeAllButton.Size.Y : _takeAllButton.Size.Y);
        RightBackpack.InvalidateSizeBound();
    }

    internal void ShowPrices(bool shown)
    {
        if (_horSeparator != null)
            _horSeparator.SetActive(shown);
        if (_costPanel == null)
            return;
        _costPanel.SceneObject.SetActive(shown);
        var height = shown ? -_costPanel.Size.Y : _costPanel.Size.Y;
        LeftTradeBackpack.SetTradeBackpackScrollSize(height);
        RightTradeBackpack.SetTradeBackpackScrollSize(height);
    }

    internal void ShowPartner(bool shown)
    {
        if (_npcPanel != null)
            _npcPanel.SetActive(shown);
    }

    /// <param name="w">Grams that the other side can carry; -1 when nobody asks.</param>
    internal void SetRightLimit(int w)
    {
        if (RightBackpack != null)
            RightBackpack.SetMaxWeight(w);
    }

    internal void InvalidateCosts(BarterData data)
    {
        if (_leftTradeInventory is { } offered && _rightTradeInventory is { } wanted)
            BarterState.InvalidateCost(offered, wanted, LeftCostText, RightCostText, data);
    }
}

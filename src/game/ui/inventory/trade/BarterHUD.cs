using StateMachine = Zelk.Utils.SimpleStateMachine<Zelk.BarterPocketState, Zelk.BarterHUD.BarterPocketData, Zelk.BarterHUD, Zelk.BarterHUD.Mode>;

namespace Zelk;

/// <summary>
/// Where things change hands: four grids, from left to right what the party has, offers and wants, and what the other side
/// has. Nothing on the two tables in the middle has changed hands yet.
/// </summary>
public sealed partial class BarterHUD : BaseTeamHUD
{
    /// <summary>Action points that a look into somebody's or something's pocket costs.</summary>
    public const int AP_LOOT_COST = 4;

    public BackpackHUD LeftBackpack = null!;
    public BackpackHUD LeftTradeBackpack = null!;
    public BackpackHUD RightTradeBackpack = null!;
    public BackpackHUD RightBackpack = null!;

    public InventoryDropZone LeftDropZone = null!;
    public InventoryDropZone LeftTradeDropZone = null!;
    public InventoryDropZone RightDropZone = null!;
    public InventoryDropZone RightTradeDropZone = null!;

    /// <summary>How the last trade went.</summary>
    public Label TradeBoxText = null!;

    public Label LeftCostText = null!;
    public Label RightCostText = null!;

    AudioClipRef _audioBarterShow = new();
    AudioClipRef _audioBarterClose = new();

    [NonSerialized]
    Inventory? _leftInventory;

    [NonSerialized]
    Inventory? _rightInventory;

    /// <summary>The tables exist while the screen is open.</summary>
    [NonSerialized]
    Inventory? _leftTradeInventory;

    [NonSerialized]
    Inventory? _rightTradeInventory;

    [NonSerialized]
    Mode _mode;

    [NonSerialized]
    BarterPocketData _data = new();

    [NonSerialized]
    StateMachine? _stateMachine;

    [NonSerialized]
    bool _enableCanvas;

    public bool IsShown => SceneObject.Active;

    internal Inventory RightInventory => _rightInventory!;

    internal int RightWeight => _rightInventory!.TotalWeight;

    /// <summary>What the party offers, and what it wants.</summary>
    internal (Inventory Left, Inventory Right) Tables => (_leftTradeInventory!, _rightTradeInventory!);

    static PlayerHUD Hud => Game.World.HUD;

    bool IsPaid => _data is BarterData { teamMateMode: false };

    BarterPocketState? State => GetStateMachine().GetCurrentState();

    public Mode GetMode() => _mode;

    public StateMachine GetStateMachine() => _stateMachine ??= new StateMachine([new BarterState(), new PocketState()]);

    /// <summary>Percent off every price of the other side.</summary>
    public void SetDiscount(int discount) => State?.setDiscount(_data, this, discount);

    /// <summary>How well the other side haggles.</summary>
    public void SetTreaderLevel(int level) => State?.setTraderLevel(_data, this, level);

    /// <summary>The first component of a kind below an object, looked for only once.</summary>
    public static T? GetCachedComponent<T>(ref T? cached, SceneObject root) where T : Component
    {
        if (cached == null)
            cached = root.GetInChildren<T>(inactiveToo: true);
        return cached;
    }

    protected override void OnStart()
    {
        if (teammateTabMob != null)
        {
            teammateTabMob.tabAction.Add(InvalidateCharacter);
            teammateTabMob.tabActionItemDrop.Add(OnTeammateTabItemDrop);
            teammateTabMob.SceneObject.SetActive(true);
        }
        LeftDropZone.OnDrop = OnDropLeftZone;
        LeftTradeDropZone.OnDrop = OnDropLeftTradeZone;
        RightDropZone.OnDrop = OnDropRightZone;
        RightTradeDropZone.OnDrop = OnDropRightTradeZone;
        foreach (var backpack in Backpacks)
            backpack.OnItemSelected += OnBackpackItemSelection;
    }

    protected override void OnDestroy()
    {
        foreach (var backpack in Backpacks)
            if (backpack != null)
                backpack.OnItemSelected -= OnBackpackItemSelection;
        _stateMachine?.Clear(_data, this);
    }
}

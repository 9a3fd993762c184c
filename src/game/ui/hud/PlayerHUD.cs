using System.Numerics;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>The interface of play: messages, sounds, floating texts and the way to all its screens.</summary>
public sealed partial class PlayerHUD : Component
{
    /// <summary>The canvas of the windows as large as the screen. While it is off, the keys of play work.</summary>
    public Canvas m_Canvas = null!;

    public GameLog Log = null!;
    public InventoryHUD Inventory = null!;
    public DialogHUD Dialog = null!;
    public BarterHUD Barter = null!;
    public MoveItemHUD moveItem = null!;
    public ItemMenuHUD itemMenu = null!;
    public ItemInfoHUD itemInfo = null!;
    public PinMenuHUD pinMenu = null!;
    public ContextMenuHUD ContextMenu = null!;
    public BombTimerHUD m_BombTimer = null!;
    public MemoHUD m_Memo = null!;

    readonly JournalNews journalNews = new();
    bool _notifyInventoryUpdate;

    public PlayerHUD()
    {
        InHand = new ItemInHand(this);
        InterfaceSound = new InterfaceSound(this);
        Keys = new PlayKeys(this);
        TopWindows = new TopWindows(this);
    }

    public MemoHUD Memo => m_Memo;

    /// <summary>A screen is open that wants the player's whole attention.</summary>
    public bool HasWindowModal =>
        Inventory.IsShown || Dialog.mInDialog || Barter.IsShown || m_Menu.Active || TopWindows.AnyShown;

    public bool HasUIModal => HasWindowModal || ContextMenu.IsShown;

    /// <summary>The player gives no orders to the world now.</summary>
    public bool HasModal => HasUIModal || HasWaitState || TutorialOverlay.IsShown;

    /// <inheritdoc cref="PlayKeys.TakesPad"/>
    public bool TakesPad => Keys.TakesPad;

    /// <inheritdoc cref="PlayKeys.IsReleased"/>
    public bool IsReleased(InputManager.GamepadAction button) => Keys.IsReleased(button);

    internal PlayKeys Keys { get; }

    internal TopWindows TopWindows { get; }

    /// <summary>Tells the player soon that something new is in the bag.</summary>
    public void NotifyInventoryUpdate() => _notifyInventoryUpdate = true;

    /// <summary>Tells the player soon what has become of a quest.</summary>
    public void NotifyQuestUpdate(string quest) => journalNews.Add(quest);

    public void ResetNotifications()
    {
        _notifyInventoryUpdate = false;
        journalNews.Clear();
    }

    /// <summary>The level is left.</summary>
    public void Reset()
    {
        ResetHighlightButton();
        if (GameSettings.ClearLogOnLoad)
            Log.Clear();
    }

    protected override void OnCreate()
    {
        AddMissing();
        InHand.Link(_dragSlot, _inputBlocker);
        InterfaceSound.Link(_battleMusic, _musicOverride);
        ThrowMarks.Link(_damageRadius, _trajectory);
        Backdrop.Link(_blurImage);
        Curtain.Link(m_LoadingSplash, m_LoadingSplashPicture, m_LoadingSplashText, m_LoadingSplashCenterText);
        _canvasesStackedSwitcher.Init(_canvasesSwitcher);
        foreach (var window in new Component[] { Inventory, Dialog, Barter, ContextMenu, moveItem, itemMenu, itemInfo, pinMenu, m_BombTimer, m_Memo, m_CharStats, _infoMessage })
            window.SceneObject.SetActive(false);
        m_Menu.SetActive(false);
        m_MsgBox.Hide();
        _menuSlidingPanel = m_Menu.GetOrAdd<SlidingPanelHUD>();
        // A window that held the game may have gone with the last scene.
        Game.World.SetPaused(false);
    }

    protected override void OnStart() => TutorialOverlay.SetupButton();

    protected override void OnStep()
    {
        InHand.Follow();
        if (Game.World.IsLevelLoading)
            return;
        _waitState?.Update();
        if (Game.World.Player is not { } player || player.CharacterComponent == null)
        {
            ShowInstruments(false);
            if (!Game.World.IsMainMenuMode)
                Keys.Check(null);
            return;
        }
        // A loading picture that fades away uncovers them, so they are right by then.
        if (!HasWaitState || IsSendingMate || !HasInstruments)
            RefreshBoard();
        if (!HasWaitState)
        {
            DeliverNotifications();
            NoticeLevelUp();
        }
        InvalidateCursor(player);
        Game.World.PadInHand.Follow();
        if (TutorialOverlay.IsShown)
        {
            TutorialOverlay.CheckKeys();
            Keys.LosePad();
            return;
        }
        Keys.Check(player);
    }

    void DeliverNotifications()
    {
        if (_notifyInventoryUpdate)
        {
            _notifyInventoryUpdate = false;
            PlayUISound(m_Sounds.inventoryUpdated);
            Game.World.Msg(true, "notification.you.inventory.update");
        }
        // A talk covers the messages.
        if (!journalNews.IsEmpty && !Dialog.mInDialog)
            journalNews.Tell(this);
    }
}

/*
 * Decides in each step whether the GamepadHelp beside it may be seen, by comparing _mode with the
 * state of the game. OnStart fetches that row, and OnStep passes the verdict to it through
 * SetVisible. GetSelectedItemMode and ShowUIMenu are static, and only the second has a part in
 * this verdict.
 */
namespace Zelk;

/// <summary>Shows a row of hints only while it is about what the player sees.</summary>
public sealed class GamepadHelpController : Component
{
    Mode _mode;

    [NonSerialized]
    GamepadHelp _link = null!;

    public enum Mode
    {
        None,
        InventoryEquip,
        InventoryCraft,
        InGame,
        InBattle,
        PDAMap,
        PDA,
        CharMenu,
        CharMenuPerkTree,
        Pocket,
        PocketSteal,
        PocketUse,
        PocketUnload,
        InventoryEquipUse,
        InventoryEquipUnload,
        Barter,
        BarterUnload,
        InRing,
        InOpenRing,
        OnTheWay,
    }

    public enum ItemMode
    {
        None,
        Use,
        Unload,
    }

    static ContextMenuHUD Ring => Game.World.HUD.ContextMenu;

    /// <summary>
    /// Needs OnStart to have set _link. What a caller sets here lasts only until the next OnStep
    /// decides again.
    /// </summary>
    public void SetVisible(bool visible) => _link.SetVisible(visible);

    /// <summary>What the chosen item is for, other than to be carried.</summary>
    public static ItemMode GetSelectedItemMode()
    {
        var slot = InventorySlot.GetLastSelected();
        // An empty or inactive slot is matched as null and gives None, and so does a weapon that
        // can't be unloaded.
        return (slot != null && slot.IsActive ? slot.Item : null) switch
        {
            Weapon { CanUnload: true } => ItemMode.Unload,
            Consumable or Memo or Explosive => ItemMode.Use,
            Uniform { Prototype: var clothes } when clothes != null && clothes.HasPerk(UniformPerk.Switchable) => ItemMode.Use,
            _ => ItemMode.None,
        };
    }

    /// <summary>A question or a note lies over the screen.</summary>
    public static bool ShowUIMenu()
    {
        var hud = Game.World.HUD;
        return hud.moveItem.IsShown || hud.Memo.IsShown || hud.m_BombTimer.IsShown;
    }

    protected override void OnStart() => _link = Get<GamepadHelp>()!;

    /// <summary>
    /// A question or note hides the row in every mode. Modes without a case of their own, such as
    /// PDA or PocketUse, are otherwise shown, so whatever holds the row must hide it with itself.
    /// Barter and Pocket are opposites, told apart by IsTakeAllShown, as ShowOnClick tells the two
    /// ring modes apart.
    /// </summary>
    protected override void OnStep() => SetVisible(!ShowUIMenu() && _mode switch
    {
        Mode.InRing => Ring.IsShown && !Ring.ShowOnClick,
        Mode.InOpenRing => Ring.IsShown && Ring.ShowOnClick,
        Mode.OnTheWay => !Game.World.HUD.HasModal,
        Mode.InGame => !Game.World.IsOnWorldMap && !Game.World.battle.InBattle && !Game.World.HUD.HasModal,
        Mode.InBattle => Game.World.battle.InBattle && !Game.World.HUD.HasModal,
        Mode.InventoryEquip => !Game.World.HUD.Inventory.IsCraftMode,
        Mode.InventoryCraft => Game.World.HUD.Inventory.IsCraftMode,
        Mode.Barter => !Game.World.HUD.Barter.IsTakeAllShown,
        Mode.Pocket => Game.World.HUD.Barter.IsTakeAllShown,
        _ => true,
    });
}

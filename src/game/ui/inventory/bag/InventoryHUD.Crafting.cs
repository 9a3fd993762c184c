/*
 * Runs the crafting page and hands the work on recipes to CraftLogic. ShowCraft loads the recipes
 * and swaps the page in for the player's, and OnCraftDone turns the outcome into a picture that a
 * routine hides again. Items in the crafting cells belong to no inventory meanwhile, so they have
 * to be returned before the cells are emptied: ReturnToCrafter does it when another member is
 * shown, GiveCraftItemsBack when the screen is cleaned up, and ResetCraftItem for the result
 * alone.
 */
using static Zelk.CraftLogic;

namespace Zelk;

// The page on which things are made.
public sealed partial class InventoryHUD
{
    public SceneObject CraftView = null!;

    /// <summary>Holds the recipes.</summary>
    public SceneObject CraftContent = null!;

    public Template CraftItemTemplate = null!;
    public Label? CraftChance;

    /// <summary>The ingredients.</summary>
    public CraftInfoHUD CraftInfo = null!;

    /// <summary>What the chosen recipe makes.</summary>
    public CraftInfoView? CraftInfoPanel;

    /// <summary>Says what the mouse does.</summary>
    LocalizedText? _help;

    // What the cell of the result shows: nothing yet, or how it went.
    Graphic? _defaultImage;
    Graphic? _successImage;
    Graphic? _failureImage;

    /// <summary>Seconds for which it shows how it went.</summary>
    int delayTime = 2;

    /// <summary>
    /// The running countdown, kept so that a newer picture can stop it.
    /// </summary>
    [NonSerialized]
    Routine? _pictures;

    /// <summary>Whose things lie in the crafting cells.</summary>
    [NonSerialized]
    CharacterComponent? _crafter;

    public CraftLogic CraftLogic { get; } = new();

    public InventorySlot? CraftItemSlot => CraftItem.Cell;

    /// <summary>
    /// Asks the scene instead of a flag, so it is also false while a parent of the page is hidden.
    /// </summary>
    public bool IsCraftMode => CraftView.ActiveInHierarchy;

    /// <summary>Hands fill the cells. A recipe takes what it wants by itself.</summary>
    public bool IsExperimenting => IsCraftMode && Ingredient1.Enabled;

    public void ShowCraft()
    {
        CraftLogic.LoadCrafts(this, true);
        CraftView.SetActive(true);
        PlayerView.SetActive(false);
        Game.World.TutorialController.HandleEvent(TutorialEvent.CraftOpened);
        CraftInfo.ReportToTutorial();
        // Has to follow the switch of views, because the help text depends on IsCraftMode.
        TellDoubleClick();
    }

    /// <summary>For the tab of this page.</summary>
    public void TurnPage(bool toCraft)
    {
        if (toCraft)
            ShowCraft();
        else
            ShowPlayer();
        // The gamepad's list holds either the crafting cells or the worn ones, so it is rebuilt
        // once the page has changed.
        ListCells();
    }

    public void CloseCraft()
    {
        CraftLogic.Disable(this);
        CraftContent.DestroyChildren();
    }

    public void InvalidateRecipes() => CraftLogic.InvalidateRecipes();

    public int[] OnCraftItemSelect(CraftProto? craft)
    {
        var variants = CraftLogic.OnCraftItemSelect(this, craft, false);
        TellDoubleClick();
        return variants;
    }

    public void OnCraftItemDeselected(CraftProto? craft)
    {
        CraftLogic.ClearCraftSlots(this);
        // True also sends a finished item, still lying in the result cell, to the backpack.
        InvalidateInfo(true);
    }

    public void OnItemChanged(int ingredientId, int variantId) => CraftLogic.OnItemChanged(this, ingredientId, variantId);

    public void MakeCraft() => CraftLogic.MakeCraft(this);

    public void SortCraft(int mode) => CraftLogic.SortCraft(mode, this);

    public bool CheckTeammateOverweightEx(Item? item) => CheckTeammateOverweight(item);

    /// <param name="addCraftSlots">Also what lies among the ingredients.</param>
    public InventoryItemsIndexer GetItemsIndexer(bool addCraftSlots)
    {
        var index = new InventoryItemsIndexer();
        index.Add(Backpack.GetAllSlots());
        index.Add(Ground.GetAllSlots());
        if (addCraftSlots)
            index.Add(CraftLogic.GetCraftInventorySlots);
        return index;
    }

    /// <summary>Puts a crafted thing into the backpack.</summary>
    public void ResetCraftItem()
    {
        var cell = CraftItem.Cell!;
        var item = cell.Item;
        // The cell is emptied before the item moves on, so that the item is never in two places;
        // the reference taken above keeps it.
        cell.Setup(null, InventorySlot.LocationType.CraftItem);
        DropItemToBackpack(item);
        OnCraftDone(null, CraftStatus.NONE);
    }

    public void OnCraftDone(Item? item, CraftStatus status)
    {
        switch (status)
        {
            case CraftStatus.NONE:
                HideCraftPictures();
                SetEnabled(_defaultImage, true);
                break;
            case CraftStatus.SUCCESS:
                // False means that the success picture is still up, and then the tutorial isn't
                // told a second time.
                if (ShowCraftPicture(_successImage, _failureImage))
                {
                    SetEnabled(_defaultImage, false);
                    Game.World.TutorialController.HandleEvent(TutorialEvent.CraftSuccess);
                }
                break;
            // Missing ingredients look the same as a failed attempt.
            case CraftStatus.FAILURE or CraftStatus.NOT_ENOUGH_INGREDIENTS:
                ShowCraftPicture(_failureImage, _successImage);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(status), status, "Nothing ends like this.");
        }
    }

    public void OnCraftItemDragged(InventorySlot slot)
    {
        // The default picture returns only once the result has really left the cell.
        if (!slot.HasItem())
            SetEnabled(_defaultImage, true);
    }

    void TellDoubleClick()
    {
        if (_help != null)
            _help.Text = IsExperimenting ? "inventorymenu.help_experiment" : "inventorymenu.help";
    }

    static void SetEnabled(Component? part, bool enabled)
    {
        if (part != null)
            part.Enabled = enabled;
    }

    bool ShowCraftPicture(Graphic? picture, Graphic? other)
    {
        // A picture already on show keeps its countdown, so repeated results don't prolong it.
        if (picture != null && picture.Enabled)
            return false;
        SetEnabled(other, false);
        SetEnabled(picture, true);
        // The countdown of the other picture would otherwise hide this one too early.
        _pictures?.Stop();
        _pictures = StartRoutine(HideCraftPicturesLater());
        return true;
    }

    IEnumerator<Wait> HideCraftPicturesLater()
    {
        yield return Wait.Seconds(delayTime);
        HideCraftPictures();
    }

    void HideCraftPictures()
    {
        SetEnabled(_successImage, false);
        SetEnabled(_failureImage, false);
    }

    void HideCraft()
    {
        if (CraftInfoPanel != null)
            CraftInfoPanel.SceneObject.SetActive(false);
        CraftView.SetActive(false);
    }

    /// <summary>Looking at somebody else's things must not give them those of the member before.</summary>
    void ReturnToCrafter()
    {
        // The crafter is replaced before the early return, so the first call only remembers the
        // member and later calls for the same member move nothing.
        var before = _crafter;
        _crafter = CurrentCharacter;
        if (before == null || before == _crafter)
            return;
        foreach (var (zone, location) in CraftCells())
        {
            if (zone.Cell!.Item is not { } item)
                continue;
            // The item goes straight into the former crafter's inventory, because the backpack on
            // show may already be that of the new member.
            zone.Cell.Setup(null, location);
            before.Character.Inventory.Add(item, false);
        }
        // Clears any result picture and brings the default one back, as the result cell is empty
        // now.
        OnCraftDone(null, CraftStatus.NONE);
    }

    /// <summary>What a team mate can't carry goes to the player, who is told of it.</summary>
    void GiveCraftItemsBack()
    {
        // Stays set once raised: after the selection has been reset, the items from the remaining
        // cells go to the same backpack and are announced too.
        var announce = false;
        foreach (var (zone, location) in CraftCells())
        {
            var cell = zone.Cell!;
            if (cell.Item is not { } item)
                continue;
            if (CheckTeammateOverweight(item))
            {
                // The selection is reset and the backpack shown anew before the item is dropped,
                // or it would land with the overloaded team mate.
                CharacterSelectorHUD.Reset();
                Backpack.Show(CurrentCharacter.Character.Inventory);
                announce = true;
            }
            cell.Setup(null, location);
            if (announce)
                Hud.NotifyPlayerItemAdded(item);
            DropItemToBackpack(item);
        }
    }
}

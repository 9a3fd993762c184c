using static Zelk.InventorySlot;

namespace Zelk;

// The party member on show: what the cells hold is what the member wears and holds.
public sealed partial class InventoryHUD
{
    Picture? _avatar;
    Label? _name;
    Label? _level;

    /// <summary>Whom the views of the screen follow.</summary>
    CharacterComponetStorage? _storage;

    /// <summary>Whose things the cells show.</summary>
    [NonSerialized]
    CharacterComponent? _shown;

    /// <summary>A team mate who was shown has died or left, and the player stands in.</summary>
    bool IsMemberGone => _shown != CurrentCharacter;

    /// <summary>What a cell still shows has left the hand by itself: a fuse burnt down, or a script took it.</summary>
    bool HasLetGo
    {
        get
        {
            var hands = CurrentCharacter.Character.MainItem;
            return (hands[0] is null && MainItem.Cell!.HasItem()) || (hands[1] is null && SecondItem.Cell!.HasItem());
        }
    }

    public override void InvalidateCharacter()
    {
        LoadInventory();
        Game.World.slotSelector.SelectFirstItem(true);
    }

    public void LoadInventory()
    {
        ReturnToCrafter();
        _shown = CurrentCharacter;
        if (_storage != null)
            _storage.CharacterComponent.Set(_shown);
        // One who dressed in a fight changes after it.
        _invalidateClothes = true;
        InvalidateBackpack();
        SetupPerson(CurrentCharacter.Character);
        ShowWhoItIs(CurrentCharacter);
        InvalidateInfo(false);
        if (!PadSelection.IsUsed)
            return;
        ListCells();
        Game.World.slotSelector.SelectFirstItem(true);
    }

    public void InvalidateBackpack() => Backpack.Show(CurrentCharacter.Character.Inventory);

    /// <summary>The member now wears and holds what the cells show. There is no other way from the cells to the person.</summary>
    public void ApplySlots()
    {
        if (IsMemberGone)
        {
            LoadInventory();
            return;
        }
        var component = CurrentCharacter;
        var member = component.Character;
        (member.MainItem[0], member.MainItem[1]) = (MainItem.Cell!.Item, SecondItem.Cell!.Item);
        (member.Rucksack, member.Cap) = (RucksackItem.Cell!.Item as Uniform, CapItem.Cell!.Item as Uniform);
        (member.Mask, member.Armor) = (MaskItem.Cell!.Item as Uniform, ArmorItem.Cell!.Item as Uniform);
        foreach (var item in member.UpdateItems())
            if (item is not null)
                item.EntityComponent = component;
        Hud.Board.Invalidate();
        component.InvalidateAllSlots(true);
        InvalidateInfo(false);
        _invalidateClothes = true;
    }

    void SetupPerson(Character? member)
    {
        MainItem.Cell!.Setup(member?.MainItem[0], LocationType.MainItem);
        SecondItem.Cell!.Setup(member?.MainItem[1], LocationType.SecondItem);
        RucksackItem.Cell!.Setup(member?.Rucksack, LocationType.RucksackItem);
        ArmorItem.Cell!.Setup(member?.Armor, LocationType.ArmorItem);
        CapItem.Cell!.Setup(member?.Cap, LocationType.CapItem);
        MaskItem.Cell!.Setup(member?.Mask, LocationType.MaskItem);
    }

    void ShowWhoItIs(CharacterComponent member)
    {
        if (_avatar != null)
            HUDHelper.AssignAvaImage(_avatar, member);
        if (_name != null)
            _name.Text = member.GetShortName();
        if (_level != null)
            _level.Text = Fill("inventorymenu.level", member.Character.Stats.Level);
    }

    /// <summary>For the gamepad, from left to right.</summary>
    void ListCells()
    {
        var cells = Game.World.slotSelector;
        cells.Clear();
        cells.AddLeft(Backpack);
        if (IsCraftMode)
            cells.AddLeft([Ingredient1.Cell!, Ingredient2.Cell!, Ingredient3.Cell!, Ingredient4.Cell!, CraftItem.Cell!]);
        else
        {
            cells.AddLeft(MainItem.Cell!);
            cells.AddLeft(SecondItem.Cell!);
            cells.AddLeft([CapItem.Cell!, MaskItem.Cell!, ArmorItem.Cell!, RucksackItem.Cell!]);
        }
        cells.AddLeft(Ground);
    }
}

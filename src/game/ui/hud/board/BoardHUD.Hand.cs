/*
 * Shows what the active hand holds: icon, name, cost, supply and way of use. Invalidate calls
 * ShowHand, which sets the hand and mode pictures each time but rebuilds the rest only when the
 * Held snapshot differs from the last one. Whatever new value the texts come to depend on must
 * therefore join Held, or its changes stay unseen.
 */
namespace Zelk;

// What is in the hand.
public sealed partial class BoardHUD
{
    /// <summary>Which of the two hands acts.</summary>
    public Picture activeWeaponIndicator = null!;
    public Sprite[] activeWeaponIndicatorSprites = [];

    public Picture ItemIcon = null!;
    public Label? ItemName;
    public Label APCost = null!;
    public Label Ammo = null!;
    public Label WeaponMode = null!;

    /// <summary>Stands beside the number of cartridges; other things are counted without it.</summary>
    SceneObject? _ammoSign;

    /// <summary>The button with the caption; things without a use have none.</summary>
    SceneObject? _modeButton;

    Picture _shotMode = null!;

    /// <summary>One for each way of using a weapon.</summary>
    Sprite[] _shotModeSprite = [];

    [NonSerialized]
    Held shown;

    void ShowHand(Character character)
    {
        // Indexes both the held items and the indicator sprites, so there must be a sprite for
        // each hand. An empty hand falls back to the character's Weapon.
        var hand = character.MainItemIndex;
        var item = character.MainItem[hand] ?? character.Weapon;
        var weapon = item as Weapon;
        var proto = weapon?.Prototype;
        var mode = character.shotMode;
        activeWeaponIndicator.SetSprite(activeWeaponIndicatorSprites[hand]);
        // The number of the mode is the index of its sprite, so _shotModeSprite must follow the
        // order of ShotMode up to Jam. Without a weapon, or outside that range, sprite 0 is shown.
        var known = weapon is not null && mode is >= ShotMode.Single and <= ShotMode.Jam;
        _shotMode.SetSprite(_shotModeSprite[known ? (int)mode : 0]);
        int? cost = proto != null ? proto.GetAPCost(character, mode) : item is Consumable ? CONSUMABLE_AP_COST : null;
        // Texts are put together only when they change.
        var now = new Held(item, item?.Count ?? 0, weapon?.Ammo.Count ?? 0, mode, cost, character.GetUnarmedWeaponProto(0), character.HasPerk(CharacterStats.Perk.SP_Sneak), Localization.Language);
        // Records compare member by member. The counts are listed beside the item because the same
        // object can change: a shot that takes the cartridges from 8 to 7 leaves Item equal but
        // Loaded different, so the texts are rebuilt.
        if (now == shown)
            return;
        shown = now;
        ItemIcon.SetSprite((item?.Prototype).Exists(out var kind) ? kind.Icon.Get() : null);
        if (ItemName != null)
            ItemName.Text = kind != null ? kind.Caption : "";
        if (_ammoSign != null)
            _ammoSign.SetActive(proto != null && proto.AmmoCapacity > 0);
        if (_modeButton != null)
            _modeButton.SetActive(item is Weapon or Consumable);
        APCost.Text = cost is { } points ? GetApCostText(points) : "";
        if (weapon is not null && proto != null)
        {
            Ammo.Text = SupplyOf(weapon, proto);
            WeaponMode.Text = CaptionOf(character, weapon, proto, mode) ?? WeaponMode.Text;
            return;
        }
        Ammo.Text = item is null ? "" : $"x{item.Count}";
        WeaponMode.Text = item is Consumable ? Localization.Localize("boardhud.use") : "";
    }

    /// <summary>
    /// With 5 cartridges in a weapon that takes 8 this gives "5/8", and for a stack of 3 throwing
    /// knives without ammunition "x3". What neither loads nor stacks gets the endless sign.
    /// </summary>
    static string SupplyOf(Weapon weapon, WeaponProto proto) =>
        proto.AmmoCapacity > 0 ? $"{weapon.Ammo.Count}/{proto.AmmoCapacity}" : proto.Stack ? $"x{weapon.Count}" : "∞";

    readonly record struct Held(Item? Item, int Count, int Loaded, ShotMode Mode, int? Cost, WeaponProto? Fist, bool Sneaks, string Language);
}

/*
 * Finds the caption for the current way of attacking, which ShowHand puts on the mode button.
 * CaptionOf builds a localization key from the shot mode, and leaves fists, kicks and weapons worn
 * on the fist to UnarmedCaption. Null means that there is no caption for the mode, and ShowHand
 * then keeps the text it had.
 */
using static Zelk.WeaponProto;

namespace Zelk;

// How an attack is called.
public sealed partial class BoardHUD
{
    static string? CaptionOf(Character character, Weapon weapon, WeaponProto proto, ShotMode mode)
    {
        var type = proto.GetMode(mode).ModeType;
        if (proto.IsUnarmed || proto.IsUnarmedWeapon)
            return UnarmedCaption(character, weapon, proto, mode, type);
        // Melee and thrown weapons take their key from the name of the ModeType member in lower
        // case, so renaming a member changes the key that is looked up. That arm must stand before
        // the plain Single and Burst ones, which would otherwise catch them.
        var key = mode switch
        {
            ShotMode.Aimed => "aimed",
            ShotMode.Reload => "reload",
            ShotMode.Jam => "jam",
            ShotMode.Single or ShotMode.Burst when proto.IsMeleeWeapon || proto.IsThrowWeapon => type.ToString().ToLowerInvariant(),
            ShotMode.Single => type is ModeType.Burst or ModeType.Burst_2 ? "shortburst" : "single",
            ShotMode.Burst => "burst",
            _ => null,
        };
        return key is null ? null : Localization.Localize("boardhud." + key);
    }

    static string? UnarmedCaption(Character character, Weapon weapon, WeaponProto proto, ShotMode mode, ModeType type)
    {
        // Compares by the order of the enum, so modes with a caption must stay between Single and
        // Jam.
        if (mode is < ShotMode.Single or > ShotMode.Jam)
            return null;
        if (mode == ShotMode.Aimed)
            return Localization.Localize("boardhud.aimed");
        if (weapon.shotMode == ShotMode.Reload)
            return Localization.Localize("boardhud.reload");
        if (proto.IsUnarmedWeapon)
        {
            // Knuckles follow the fist that wears them.
            var fist = character.GetUnarmedWeaponProto(0);
            if (fist == null)
                return proto.Caption;
            // The mode type of the fist decides here, not that of the worn weapon passed in as
            // type.
            return fist.GetMode(mode).ModeType is ModeType.Punch_4 or ModeType.Punch_5 or ModeType.Punch_6
                ? Localization.Localize("weapon.punch_hammer.short")
                : fist.Caption;
        }
        // Comes before the switch, so the perk wins over the kick and punch captions for Burst.
        if (mode == ShotMode.Burst && character.HasPerk(CharacterStats.Perk.SP_Sneak))
            return Localization.Localize("boardhud.nindzuku");
        return type switch
        {
            ModeType.Kick_4 => Localization.Localize("boardhud.kick4"),
            ModeType.Kick_5 => Localization.Localize("boardhud.kick5"),
            ModeType.Kick_6 => Localization.Localize("boardhud.kick6"),
            ModeType.Punch_4 => Localization.Localize("boardhud.punch4"),
            ModeType.Punch_5 => Localization.Localize("boardhud.punch5"),
            ModeType.Punch_6 => Localization.Localize("boardhud.punch6"),
            _ => proto.Caption,
        };
    }
}

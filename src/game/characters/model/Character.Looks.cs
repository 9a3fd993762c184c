/*
 * Lists the choices for a character's appearance and holds the chosen ones. Random is 0 in hair,
 * colour, beard and skin alike, so a property that was never set means Random.
 */
namespace Zelk;

public sealed partial class Character
{
    /// <summary>What a character is to the player's party.</summary>
    public enum CharacterCaps
    {
        None,
        Player,
        TeamMate,
    }

    public enum Hair
    {
        Random,
        Hairless,
        Businessman,
        Facon,
        Tail,
        Girl_Wavy,
        Girl_Braids,
        Girl_Bouffant,
        Girl_Bob,
        Girl_PonyTail,
        Girl_HighBangs,
        Girl_MediumBangs,
        Girl_PartedBangs,
        UniqueShort,
    }

    /// <summary>
    /// Bounds within Hair, where 1 to 4 runs from Hairless to Tail. A style inserted there shifts
    /// the numbers, and these must follow.
    /// </summary>
    public enum Hair_Man
    {
        Start = 1,
        End = 4,
    }

    /// <summary>
    /// Here 5 to 12 runs from Girl_Wavy to Girl_PartedBangs; UniqueShort, 13, is in neither range.
    /// </summary>
    public enum Hair_Girl
    {
        Start = 5,
        End = 12,
    }

    public enum HairColor
    {
        Random,
        Dark,
        Brown,
        Gray,
        Blond,
        Blond_2,
        Foxy,
        DarkGray,
    }

    public enum Beard
    {
        Random,
        Shaved,
        Whiskers,
        Mustache,
        Beard,
        ShortBeard,
        BeardAndMustache,
        ShortBeardAndMustache,
        LongBeardAndMustache,
    }

    public enum Skin
    {
        Unique4 = -4,
        Unique3,
        Unique2,
        Unique1,
        Random,
        NoSkin,
        /// <summary>
        /// NoSkin takes 1, so Skin_1 is 2 and Skin_5 is 6.
        /// </summary>
        Skin_1,
        Skin_2,
        Skin_3,
        Skin_4,
        Skin_5,
    }

    public Hair _hair { get; set; }

    public HairColor _hairColor { get; set; }

    public Beard _beard { get; set; }

    public Skin _skin { get; set; }
}

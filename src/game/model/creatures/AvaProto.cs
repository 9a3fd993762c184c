using System.Globalization;

namespace Zelk;

/// <summary>How the player looks who chose the picture of the same name.</summary>
public class AvaProto : DataAsset
{
    public const string AvaFolder = "Entities/Ava/ava";

    public Character.HairColor hairColor;

    public Character.Hair hair;

    public Character.Beard beard;

    public CreatureProto.GenderType gender;

    /// <summary>Of the faces that players choose from, which count from 0.</summary>
    public static AvaProto? Find(int index) => ResourceManager.Load<AvaProto>(PathOf(index), ResourceManager.EXT_ASSET);

    public static Sprite? FindPicture(int index) => ResourceManager.Load<Sprite>(PathOf(index), ResourceManager.EXT_TEXTURE);

    public static bool IsWoman(AvaProto? looks) => looks != null && looks.gender == CreatureProto.GenderType.Female;

    /// <summary>One of the names that are proposed to players.</summary>
    public static string NameFor(AvaProto? looks, int number) =>
        Localization.Localize(string.Create(CultureInfo.InvariantCulture, $"names.{(IsWoman(looks) ? "female" : "male")}.{number}"));

    static string PathOf(int index) => string.Create(CultureInfo.InvariantCulture, $"{AvaFolder}{index + 1}");
}

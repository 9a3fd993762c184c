using System.Globalization;

namespace Zelk;

/// <summary>How the player looks who chose the picture of the same name.</summary>
public class AvaProto : DataAsset
{
    public const string AvaFolder = "Entities/Ava/ava";

    public Character.HairColor hairColor;

    public Character.Hair hair;

    public Character.Beard beard;

    /// <summary>Of a new character; whoever is on the way keeps the one it has.</summary>
    public Character.Skin skin;

    public CreatureProto.GenderType gender;

    /// <summary>Of the faces that players choose from, which count from 0.</summary>
    public static AvaProto? Find(int index) => ResourceManager.Load<AvaProto>(PathOf(index), ResourceManager.EXT_ASSET);

    /// <param name="has">Says which past the player has, whose clothes the portrait wears.</param>
    public static Sprite? FindPicture(int index, Func<CharacterStats.Perk, bool> has)
    {
        var dressed = PathOf(index) + Game.ClothesOf(has);
        return ResourceManager.Load<Sprite>(ResourceManager.Has<Sprite>(dressed, ResourceManager.EXT_TEXTURE) ? dressed : PathOf(index), ResourceManager.EXT_TEXTURE);
    }

    public static bool IsWoman(AvaProto? looks) => looks != null && looks.gender == CreatureProto.GenderType.Female;

    /// <summary>One of the names that are proposed to players.</summary>
    public static string NameFor(AvaProto? looks, int number) =>
        Localization.Localize(string.Create(CultureInfo.InvariantCulture, $"names.{(IsWoman(looks) ? "female" : "male")}.{number}"));

    /// <summary>For somebody who is being made up.</summary>
    public void GiveTo(Character character) =>
        (character._hairColor, character._hair, character._beard, character._skin) = (hairColor, hair, beard, skin);

    static string PathOf(int index) => string.Create(CultureInfo.InvariantCulture, $"{AvaFolder}{index + 1}");
}

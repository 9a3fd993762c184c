namespace Zelk;

/// <summary>How the player looks who chose the picture of the same name.</summary>
public class AvaProto : DataAsset
{
    public const string AvaFolder = "Entities/Ava/ava";

    public Character.HairColor hairColor;

    public Character.Hair hair;

    public Character.Beard beard;

    public CreatureProto.GenderType gender;
}

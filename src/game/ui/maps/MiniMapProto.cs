namespace Zelk;

/// <summary>What is written on the map of a level.</summary>
public sealed class MiniMapProto : DataAsset
{
    public const string MiniMapFolder = "Entities/MiniMap/";

    public Place[] places = [];

    /// <summary>How far the map of the world reaches, in cells.</summary>
    public int[] worldSize = [150, 150];

    public enum PlaceType
    {
        Location,
        Small_Location,
    }

    public static MiniMapProto? Load(string level) => ResourceManager.Load<MiniMapProto>(MiniMapFolder + level, ResourceManager.EXT_ASSET);

    public struct Place
    {
        /// <summary>The place as the map of the world knows it.</summary>
        public string id;
        public PlaceType placeType;

        // Where the name stands on the picture, from its middle, and how much room it has.
        public float x;
        public float y;
        public float w;
        public float h;

        /// <summary>The text of the name.</summary>
        public string localization;
    }
}

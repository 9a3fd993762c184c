namespace Zelk;

public sealed partial class Game
{
    public const int FogOfWarMapX = 64;
    public const int FogOfWarMapY = 64;

    /// <summary>What the player has not seen of the level, row by row: 255 where it is covered, 0 where it was revealed.</summary>
    public byte[] FogOfWar => Fog.Bytes;

    public EventList OnFoWChanged => Fog.Changed;

    internal Fog Fog { get; } = new();

    public static void FogOfWarClear(byte[] fow) => Fog.Cover(fow);

    /// <summary>Reveals a disc around a cell of the grid; the radius counts in cells of the fog.</summary>
    public static void FogOfWarStep(int cellX, int cellY, int radius, byte[]? fow) => World.Fog.Reveal(cellX, cellY, radius, fow);

    /// <summary>What is stored for a level. Whatever a file lacks is covered.</summary>
    public byte[] LoadFogOfWar(string level) => Fog.Read(level);
}

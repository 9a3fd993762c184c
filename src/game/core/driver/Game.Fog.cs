using Zelk.SaveLoad;

namespace Zelk;

public sealed partial class Game
{
    public const int FogOfWarMapX = 64;
    public const int FogOfWarMapY = 64;

    const byte Unseen = 255;

    [NonSerialized]
    byte[] _fogOfWar = new byte[FogOfWarMapX * FogOfWarMapY];

    /// <summary>What the player has not seen of the level, row by row: 255 where it is covered, 0 where it was revealed.</summary>
    public byte[] FogOfWar => _fogOfWar;

    public EventList OnFoWChanged { get; } = new();

    public static void FogOfWarClear(byte[] fow) => fow.AsSpan().Fill(Unseen);

    /// <summary>Reveals a disc around a cell of the grid; the radius counts in cells of the fog.</summary>
    public static void FogOfWarStep(int cellX, int cellY, int radius, byte[]? fow)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        fow ??= World._fogOfWar;
        var row = (int)((float)cellY / grid.Height * FogOfWarMapY);
        var column = (int)((float)cellX / grid.Width * FogOfWarMapX);
        var changed = false;
        for (var i = -Math.Min(radius, row); i <= Math.Min(radius, FogOfWarMapY - 1 - row); i++)
        {
            var width = (int)MathF.Sqrt((radius * radius) - (i * i));
            var (from, to) = (column - Math.Min(width, column), column + Math.Min(width, FogOfWarMapX - 1 - column));
            if (to < from)
                continue;
            var part = fow.AsSpan(((row + i) * FogOfWarMapX) + from, to - from + 1);
            if (!part.ContainsAnyExcept((byte)0))
                continue;
            part.Clear();
            changed = true;
        }
        if (changed)
            World.OnFoWChanged.Raise();
    }

    /// <summary>What is stored for a level. Whatever a file lacks is covered.</summary>
    public byte[] LoadFogOfWar(string level)
    {
        var fow = new byte[FogOfWarMapX * FogOfWarMapY];
        FogOfWarClear(fow);
        if (Files.ReadBytes(WorkFolder.FileAt(level + ".fog")) is { } stored)
            stored.AsSpan(0, Math.Min(stored.Length, fow.Length)).CopyTo(fow);
        return fow;
    }

    /// <summary>Lets the next visit to a level be like the first.</summary>
    public static void ResetLevel(string level)
    {
        Files.Delete(WorkFolder.FileAt(level + ".dat"));
        Files.Delete(WorkFolder.FileAt(level + ".fog"));
    }
}

using Zelk.SaveLoad;

namespace Zelk;

/// <summary>What the player has not seen of the level, row by row: 255 where it is covered, 0 where it was revealed.</summary>
sealed class Fog
{
    const byte Unseen = 255;

    public byte[] Bytes { get; private set; } = new byte[Game.FogOfWarMapX * Game.FogOfWarMapY];

    public EventList Changed { get; } = new();

    public static void Cover(byte[] fow) => fow.AsSpan().Fill(Unseen);

    /// <summary>What is stored for a level. Whatever a file lacks is covered.</summary>
    public static byte[] Read(string level)
    {
        var fow = new byte[Game.FogOfWarMapX * Game.FogOfWarMapY];
        Cover(fow);
        if (Files.ReadBytes(WorkFolder.FileAt(level + ".fog")) is { } stored)
            stored.AsSpan(0, Math.Min(stored.Length, fow.Length)).CopyTo(fow);
        return fow;
    }

    /// <summary>Rounds off the steps of the rim, for maps: each cell becomes the mean of those around it.</summary>
    public static void Soften(ReadOnlySpan<byte> fow, Span<byte> soft)
    {
        const int Reach = 2;
        for (var row = 0; row < Game.FogOfWarMapY; row++)
            for (var column = 0; column < Game.FogOfWarMapX; column++)
            {
                var (sum, count) = (0, 0);
                for (var y = Math.Max(row - Reach, 0); y <= Math.Min(row + Reach, Game.FogOfWarMapY - 1); y++)
                    for (var x = Math.Max(column - Reach, 0); x <= Math.Min(column + Reach, Game.FogOfWarMapX - 1); x++)
                    {
                        sum += fow[(y * Game.FogOfWarMapX) + x];
                        count++;
                    }
                soft[(row * Game.FogOfWarMapX) + column] = (byte)(sum / count);
            }
    }

    /// <summary>For a level that nobody has seen yet.</summary>
    public void Reset()
    {
        Cover(Bytes);
        Changed.Raise();
    }

    /// <summary>For a level to which the party comes back.</summary>
    public void Load(string level)
    {
        Bytes = Read(level);
        Changed.Raise();
    }

    public void Reveal(int cellX, int cellY, int radius, byte[]? fow)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return;
        fow ??= Bytes;
        var row = (int)((float)cellY / grid.Height * Game.FogOfWarMapY);
        var column = (int)((float)cellX / grid.Width * Game.FogOfWarMapX);
        var changed = false;
        for (var i = -Math.Min(radius, row); i <= Math.Min(radius, Game.FogOfWarMapY - 1 - row); i++)
        {
            var width = (int)MathF.Sqrt((radius * radius) - (i * i));
            var (from, to) = (column - Math.Min(width, column), column + Math.Min(width, Game.FogOfWarMapX - 1 - column));
            if (to < from)
                continue;
            var part = fow.AsSpan(((row + i) * Game.FogOfWarMapX) + from, to - from + 1);
            if (!part.ContainsAnyExcept((byte)0))
                continue;
            part.Clear();
            changed = true;
        }
        if (changed)
            Changed.Raise();
    }
}

using System.IO.Compression;
using Zelk.Engine;

namespace Zelk;

/// <summary>
/// An archive or a folder with assets below "assets/resources/". While it is open its files also answer the links
/// between assets, so that an add-on's door finds the add-on's handle.
/// </summary>
public sealed class AssetBundle : EngineObject, IAssetSource
{
    const string Root = "assets/resources/";

    /// <summary>Many times the game's largest asset. A small archive can claim to hold more than any machine does.</summary>
    const int LargestFile = 256 << 20;

    static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(x => RemainderOf((uint)x))];

    readonly ZipArchive? archive;
    readonly Dictionary<string, (string Name, Func<byte[]> Read)> files = new(StringComparer.OrdinalIgnoreCase);

    AssetBundle(ZipArchive archive)
    {
        this.archive = archive;
        foreach (var entry in archive.Entries)
            if (entry.Name.Length > 0)
                Add(entry.FullName, () => Read(archive, entry));
    }

    AssetBundle(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            Add(Path.GetRelativePath(folder, file).Replace('\\', '/'), () => File.ReadAllBytes(file));
    }

    /// <summary>None when it is neither.</summary>
    public static AssetBundle? Open(string fileName)
    {
        try
        {
            var bundle = Directory.Exists(fileName) ? new AssetBundle(fileName) : new AssetBundle(ZipFile.OpenRead(fileName));
            bundle.Name = Path.GetFileName(fileName);
            App.Current.Assets.Add(bundle);
            return bundle;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The add-on {Path.GetFileName(fileName)} could not be opened: {e.Message}");
            return null;
        }
    }

    public bool Contains(string name) => name.StartsWith(Root, StringComparison.OrdinalIgnoreCase) && files.ContainsKey(name[Root.Length..]);

    public string[] GetAllAssetNames() => [.. files.Keys.Select(x => (Root + x).ToLowerInvariant())];

    public EngineObject? Load(string name, Type type)
    {
        if (!Contains(name))
            return null;
        // Through the store, so that a link in a file and a path in a save give the same object.
        var file = files[name[Root.Length..]].Name;
        return App.Current.Assets.Load(file[..^Path.GetExtension(file).Length], type);
    }

    /// <summary>None where the file is missing or damaged.</summary>
    public byte[]? ReadFile(string name)
    {
        try
        {
            return Contains(name) ? files[name[Root.Length..]].Read() : null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"{Name}, {name}: {e.Message}");
            return null;
        }
    }

    public void Unload(bool unloadAllLoadedObjects)
    {
        files.Clear();
        archive?.Dispose();
    }

    bool IAssetSource.Has(string name) => files.ContainsKey(name);

    byte[]? IAssetSource.Read(string name) => files.TryGetValue(name, out var file) ? file.Read() : null;

    /// <summary>Folders are listed by <see cref="GetAllAssetNames"/>, where an add-on's names replace the game's.</summary>
    IEnumerable<string> IAssetSource.List(string folder) => [];

    void Add(string name, Func<byte[]> read)
    {
        if (name.StartsWith(Root, StringComparison.OrdinalIgnoreCase))
            files[name[Root.Length..]] = (name[Root.Length..], read);
    }

    static byte[] Read(ZipArchive archive, ZipArchiveEntry entry)
    {
        // No more is read than is claimed.
        if (entry.Length > LargestFile)
            throw new InvalidDataException($"It would take {entry.Length >> 20} MB.");
        // Assets are also loaded in the background, and an archive reads one file at a time.
        lock (archive)
        {
            using var stream = entry.Open();
            using var bytes = new MemoryStream();
            stream.CopyTo(bytes);
            var content = bytes.ToArray();
            return Checksum(content) == entry.Crc32 ? content : throw new InvalidDataException("The archive is damaged here.");
        }
    }

    /// <summary>The archive keeps one of each file, and leaves it to the reader to compare.</summary>
    static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var value in bytes)
            sum = Remainders[(byte)(sum ^ value)] ^ (sum >> 8);
        return ~sum;
    }

    static uint RemainderOf(uint value)
    {
        for (var bit = 0; bit < 8; bit++)
            value = (value & 1) == 0 ? value >> 1 : (value >> 1) ^ 0xEDB88320;
        return value;
    }
}

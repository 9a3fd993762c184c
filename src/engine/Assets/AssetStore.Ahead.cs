using System.Collections.Concurrent;

namespace Zelk.Engine;

/// <summary>Files that other threads read and decode before the game asks for them.</summary>
public sealed partial class AssetStore
{
    const int Threads = 3;

    readonly ConcurrentDictionary<string, Lazy<ReadyFile?>> ahead = [];

    /// <summary>A file is decoded, by the name that <see cref="DecodeAhead"/> wants.</summary>
    public event Action<string>? Decoding;

    /// <summary>
    /// Begins with files by their full names, in the order in which they will be wanted. What is asked for before its turn is
    /// decoded at once, by whoever asks.
    /// </summary>
    public void DecodeAhead(IEnumerable<string> names)
    {
        Lazy<ReadyFile?>[] all = [.. names.Select(x => ahead[x] = new Lazy<ReadyFile?>(() => Prepare(x)))];
        Task.Run(() => Parallel.ForEach(
            Partitioner.Create(all, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = Threads }, x => _ = x.Value));
    }

    ReadyFile? Prepare(string name)
    {
        var extension = Path.GetExtension(name);
        if (FirstFor(extension) is not { } loader || ReadFile(name) is not { } bytes)
            return null;
        var file = new AssetFile(name[..^extension.Length], extension, bytes);
        try
        {
            return new ReadyFile(loader, file, loader.Decode(file));
        }
        catch (Exception)
        {
            // Whoever asks for it decodes it again, and tells what is wrong.
            return null;
        }
    }

    AssetLoader? FirstFor(string extension) => loaders.Find(x => x.Extensions.Contains(extension));

    AssetFile? Find(string path, string extension)
    {
        if (ahead.TryGetValue(path + extension, out var begun) && begun.Value is { } ready)
            return ready.File;
        return ReadFile(path + extension) is { } bytes ? new AssetFile(path, extension, bytes) : null;
    }

    object? Decode(AssetLoader loader, AssetFile file)
    {
        if (Decoding is { } tell && ReferenceEquals(FirstFor(file.Extension), loader))
            tell(file.FullName);
        // Given away once: assets keep and change what they are made of.
        return ahead.TryGetValue(file.FullName, out var begun) && begun.Value is { } ready && ReferenceEquals(ready.Loader, loader) && ahead.TryRemove(file.FullName, out _)
            ? ready.Data
            : loader.Decode(file);
    }

    sealed record ReadyFile(AssetLoader Loader, AssetFile File, object? Data);
}

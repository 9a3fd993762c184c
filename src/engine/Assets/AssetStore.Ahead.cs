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
    /// decoded at once, by whoever asks. What is loaded already is left out.
    /// </summary>
    public void DecodeAhead(IEnumerable<string> names) => _ = Begin(names);

    /// <summary>
    /// The same for templates, with those that they are made of, in the background of a loading picture: calls back in a later
    /// frame. Without a window nothing waits for it.
    /// </summary>
    /// <param name="names">Looked through on another thread.</param>
    /// <param name="complete">Does more with what was decoded, by its name, before anybody else has it.</param>
    public void DecodeAhead(IEnumerable<string> names, Action<string, object?> complete, Action done)
    {
        HashSet<string> known = [.. entries.Where(x => x.Value.Exists(x => x.Asset is Template)).Select(x => x.Key)];
        pending.Add(new PendingLoad(Task.Run(() => DecodeAll(Unfold(names, known, complete))), done));
    }

    static void DecodeAll(IEnumerable<Lazy<ReadyFile?>> files) => Parallel.ForEach(
        Partitioner.Create(files, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = Threads }, x => _ = x.Value);

    static string PathOf(string name) => Path.ChangeExtension(name, null);

    /// <summary>Ends when all are ready.</summary>
    Task Begin(IEnumerable<string> names)
    {
        Lazy<ReadyFile?>[] all = [.. names.Where(x => !IsLoaded(x)).Select(x => ahead[x] = new Lazy<ReadyFile?>(() => Prepare(x)))];
        return Task.Run(() => DecodeAll(all));
    }

    /// <summary>Each file, and after a template those that it names.</summary>
    IEnumerable<Lazy<ReadyFile?>> Unfold(IEnumerable<string> names, HashSet<string> known, Action<string, object?> complete)
    {
        foreach (var name in names)
        {
            if (!known.Add(PathOf(name)))
                continue;
            var file = ahead[name] = new Lazy<ReadyFile?>(() => Prepare(name, complete));
            yield return file;
            if (name.EndsWith(TemplateLoader.Extension, StringComparison.Ordinal) && file.Value?.Data is DataFile template)
                foreach (var part in Unfold(template.Root.Templates().SelectMany(FilesOf), known, complete))
                    yield return part;
        }
    }

    IEnumerable<string> FilesOf(string template) => LoadersFor(typeof(Template)).SelectMany(x => x.Extensions).Select(x => template + x).Where(HasFile).Take(1);

    bool IsLoaded(string name) => entries.TryGetValue(PathOf(name), out var atPath) && atPath.Exists(x => x.Asset is not null);

    ReadyFile? Prepare(string name, Action<string, object?>? complete = null)
    {
        var (path, kind) = name.Split('|') is [var before, var after] ? (before, after) : (name, "");
        var extension = Path.GetExtension(path);
        if (LoadersOf(extension).FirstOrDefault(x => kind.Length == 0 || x.AssetType.Name == kind) is not { } loader || ReadFile(path) is not { } bytes)
            return null;
        var file = new AssetFile(path[..^extension.Length], extension, bytes);
        try
        {
            var data = loader.Decode(file);
            complete?.Invoke(name, data);
            return new ReadyFile(file, data);
        }
        catch (Exception)
        {
            // Whoever asks for it decodes it again, and tells what is wrong.
            return null;
        }
    }

    IEnumerable<AssetLoader> LoadersOf(string extension) => loaders.Where(x => x.Extensions.Contains(extension));

    /// <summary>Where several loaders take a file, all but the first add what they make of it.</summary>
    string NameFor(AssetLoader loader, AssetFile file) =>
        ReferenceEquals(LoadersOf(file.Extension).First(), loader) ? file.FullName : $"{file.FullName}|{loader.AssetType.Name}";

    AssetFile? Find(string path, string extension)
    {
        if (ahead.TryGetValue(path + extension, out var begun) && begun.Value is { } ready)
            return ready.File;
        return ReadFile(path + extension) is { } bytes ? new AssetFile(path, extension, bytes) : null;
    }

    object? Decode(AssetLoader loader, AssetFile file)
    {
        var name = NameFor(loader, file);
        Decoding?.Invoke(name);
        // Given away once: assets keep and change what they are made of.
        return ahead.TryRemove(name, out var begun) && begun.Value is { } ready ? ready.Data : loader.Decode(file);
    }

    sealed record ReadyFile(AssetFile File, object? Data);
}

namespace Zelk.Engine;

/// <summary>
/// Finds assets by path (no extension) and type. The same path and type always give the same object,
/// for as long as anything still refers to it.
/// </summary>
public sealed partial class AssetStore : IDisposable
{
    readonly Dictionary<string, List<Entry>> entries = [];
    readonly List<AssetLoader> loaders = [];
    readonly List<IAssetSource> sources = [];
    readonly List<Making> making = [];

    /// <summary>Counts the places that the game has been to.</summary>
    int age;

    internal AssetStore(string contentFolder)
    {
        sources.Add(new FolderSource(contentFolder));
        Add(new TemplateLoader());
        Add(new DataAssetLoader(typeof(DataAsset), ".asset"));
        Add(new AssetLoader<TextAsset>(file => new TextAsset(file.Bytes), ".json", ".txt"));
    }

    /// <summary>Mistakes in data files, as they are read. They are in the log too.</summary>
    public event Action<DataProblem>? ProblemFound;

    public IReadOnlyList<AssetLoader> Loaders => loaders;

    /// <summary>Reports stored paths that lead nowhere already when their file is read.</summary>
    public bool ChecksLinks { get; set; }

    public void Add(AssetLoader loader) => loaders.Add(loader);

    /// <summary>Asked in the order in which they came, and before the game's own content, which they can so replace.</summary>
    public void Add(IAssetSource source)
    {
        sources.Insert(sources.Count - 1, source);
        ahead.Clear();
    }

    public T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    public EngineObject? Load(string path, Type type)
    {
        path = Varied(OneName(path));
        if (Cached(path, type) is { } known)
            return known;
        return Locate(path, type) is var (loader, file) ? Keep(path, Make(loader, file, () => Decode(loader, file), type)) : null;
    }

    /// <summary>There is a file that could be such an asset; it is not opened.</summary>
    public bool Has(string path, Type type) =>
        FolderSource.IsSafe(path) && LoadersFor(type).SelectMany(x => x.Extensions).Any(x => HasFile(path + x));

    /// <summary>All assets of a type in a folder and below, by name.</summary>
    public List<T> LoadAll<T>(string folder) where T : EngineObject =>
        [.. PathsOf(typeof(T), folder).Select(x => Load<T>(x)).OfType<T>()];

    /// <summary>Where files lie that could be such assets, in order.</summary>
    public IEnumerable<string> PathsOf(Type type, string folder = "")
    {
        var extensions = LoadersFor(type).SelectMany(x => x.Extensions).ToHashSet();
        return sources.SelectMany(x => x.List(folder)).Where(x => extensions.Contains(Path.GetExtension(x)))
            .Select(x => x[..^Path.GetExtension(x).Length]).Distinct().Order(StringComparer.Ordinal);
    }

    /// <summary>Gives back the caller's hold. Whoever still refers to the asset keeps it whole.</summary>
    public void Release(EngineObject? asset)
    {
        if (asset is null)
            return;
        foreach (var atPath in entries.Values)
            foreach (var entry in atPath)
                if (ReferenceEquals(entry.Asset, asset))
                    entry.Loosen();
    }

    /// <summary>
    /// Another place begins. Models and pictures that were last asked for longer ago than in the given number of places
    /// before are held no longer, so that an evening of travels takes no more room than its last stations.
    /// </summary>
    public void GrowOld(int keptPlaces)
    {
        age++;
        foreach (var atPath in entries.Values)
            foreach (var entry in atPath)
                entry.GrowOld(age - keptPlaces);
    }

    /// <summary>Forgets released assets that nobody refers to any more; for level changes.</summary>
    public void DropUnused()
    {
        ahead.Clear();
        // Returns the room of pictures too, which otherwise stays with the program. Where nobody looks there are hardly any.
        GC.Collect(GC.MaxGeneration, Texture.ReadsAhead ? GCCollectionMode.Aggressive : GCCollectionMode.Forced, blocking: true, compacting: true);
        foreach (var atPath in entries.Values)
            atPath.RemoveAll(static x => x.Asset is null);
    }

    /// <summary>The bytes of a file by its full name, for loaders whose files refer to others.</summary>
    public byte[]? ReadFile(string name)
    {
        foreach (var source in sources)
            if (TryRead(source, name) is { } bytes)
                return bytes;
        return null;
    }

    /// <summary>The game's own, also where an add-on has another in its place.</summary>
    public byte[]? ReadOwnFile(string name) => TryRead(sources[^1], name);

    public bool HasFile(string name) => sources.Exists(x => x.Has(name));

    public IEnumerable<string> ListFiles(string folder = "") => sources.SelectMany(x => x.List(folder)).Distinct().Order(StringComparer.Ordinal);

    public void Report(DataFile file)
    {
        file.LogProblems();
        foreach (var problem in file.Problems)
            ProblemFound?.Invoke(problem);
    }

    public void Dispose() => entries.Clear();

    /// <summary>Makes an asset known before its fields are read, since those may lead back to it.</summary>
    internal void Announce(EngineObject asset)
    {
        if (making.Count > 0)
            making[^1].Asset = asset;
    }

    /// <summary>A damaged file of an add-on gives way to the game's own.</summary>
    static byte[]? TryRead(IAssetSource source, string name)
    {
        try
        {
            return source.Read(name);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"'{name}' could not be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Paths put together from parts may have a slash too many; they mean the same asset all the same.</summary>
    static string OneName(string path)
    {
        while (path.Contains("//", StringComparison.Ordinal))
            path = path.Replace("//", "/", StringComparison.Ordinal);
        return path;
    }

    EngineObject? Make(AssetLoader loader, AssetFile file, Func<object?> decode, Type type)
    {
        if (making.Exists(x => x.Path == file.Path && ReferenceEquals(x.Loader, loader)))
        {
            Log.Error($"{file.FullName} contains itself.");
            return null;
        }
        making.Add(new Making(file.Path, loader));
        try
        {
            var asset = loader.Create(file, decode(), type, this);
            if (asset is null || !type.IsInstanceOfType(asset))
                return null;
            if (asset.Name.Length == 0)
                asset.Name = file.Name;
            return asset;
        }
        catch (Exception e)
        {
            Log.Error($"{file.FullName} could not be read: {e.Message}");
            ProblemFound?.Invoke(new DataProblem(file.FullName, 1, "", e.Message));
            return null;
        }
        finally
        {
            making.RemoveAt(making.Count - 1);
        }
    }

    EngineObject? Cached(string path, Type type)
    {
        if (entries.TryGetValue(path, out var atPath))
            foreach (var entry in atPath)
                if (entry.Asset is { IsDestroyed: false } asset && type.IsInstanceOfType(asset))
                {
                    entry.Hold(asset, age);
                    return asset;
                }
        foreach (var begun in making)
            if (begun.Path == path && type.IsInstanceOfType(begun.Asset))
                return begun.Asset;
        return null;
    }

    EngineObject? Keep(string path, EngineObject? asset)
    {
        if (asset is null)
            return null;
        if (!entries.TryGetValue(path, out var atPath))
            entries[path] = atPath = [];
        atPath.Add(new Entry(asset, age));
        return asset;
    }

    (AssetLoader Loader, AssetFile File)? Locate(string path, Type type)
    {
        if (!FolderSource.IsSafe(path))
            return null;
        foreach (var loader in LoadersFor(type))
            foreach (var extension in loader.Extensions)
                if (Find(path, extension) is { } file)
                    return (loader, file);
        return null;
    }

    IEnumerable<AssetLoader> LoadersFor(Type type) =>
        loaders.Where(x => x.AssetType.IsAssignableFrom(type) || type.IsAssignableFrom(x.AssetType));

    sealed record Making(string Path, AssetLoader Loader)
    {
        public EngineObject? Asset { get; set; }
    }

    sealed class Entry(EngineObject asset, int age)
    {
        readonly WeakReference<EngineObject> loose = new(asset);
        EngineObject? held = asset;
        int asked = age;

        public EngineObject? Asset => held ?? (loose.TryGetTarget(out var asset) ? asset : null);

        public void Hold(EngineObject asset, int now) => (held, asked) = (asset, now);

        /// <summary>What only shows or tells something can be read anew at any time, and takes nearly all the room.</summary>
        public void GrowOld(int oldest)
        {
            if (asked < oldest && held is Texture or Sprite or Template or Mesh or TextAsset)
                Loosen();
        }

        public void Loosen() => held = null;
    }
}

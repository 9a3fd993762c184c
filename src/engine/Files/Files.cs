namespace Zelk.Engine;

/// <summary>The player's own folder and safe ways to write files. Names are relative to that folder unless rooted.</summary>
public static class Files
{
    /// <summary>Where saves, settings and add-ons lie.</summary>
    public static string DataFolder => App.Current.Host.DataFolder;

    public static bool Exists(string name) => File.Exists(Place(name));

    /// <summary>UTF-8; a mark at the beginning of the file is honoured. None when the file cannot be read.</summary>
    public static string? ReadText(string name) => Try(name, () => File.ReadAllText(Place(name)));

    public static byte[]? ReadBytes(string name) => Try(name, () => File.ReadAllBytes(Place(name)));

    /// <summary>Writes UTF-8 without a mark and makes missing folders.</summary>
    public static bool WriteText(string name, string text, bool lasting = true) => WriteBytes(name, System.Text.Encoding.UTF8.GetBytes(text), lasting);

    /// <summary>
    /// The old file stays whole until the new one is complete, also when the machine stops in between. A file that nobody
    /// needs after this run is not lasting, and spares the player the wait for the disk.
    /// </summary>
    public static bool WriteBytes(string name, ReadOnlySpan<byte> bytes, bool lasting = true)
    {
        var path = Place(name);
        var temporary = path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = new FileStream(temporary, FileMode.Create, FileAccess.Write))
            {
                file.Write(bytes);
                if (lasting)
                    DiskFlush.Flush(file);
            }
            File.Move(temporary, path, overwrite: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"'{name}' could not be written: {e.Message}");
            TryDelete(temporary);
            return false;
        }
    }

    /// <summary>A file that is not there is no error.</summary>
    public static void Delete(string name)
    {
        if (Exists(name))
            File.Delete(Place(name));
    }

    /// <summary>Puts a finished file in the place of another in one step.</summary>
    public static void Replace(string finished, string name) => File.Move(Place(finished), Place(name), overwrite: true);

    /// <summary>In universal time, which never repeats an hour.</summary>
    public static DateTime LastWrite(string name) => File.GetLastWriteTimeUtc(Place(name));

    public static void SetLastWrite(string name, DateTime value) => File.SetLastWriteTimeUtc(Place(name), value);

    public static void SetReadOnly(string name, bool value) => new FileInfo(Place(name)).IsReadOnly = value;

    public static void CopyFolder(string from, string to)
    {
        Directory.CreateDirectory(Place(to));
        foreach (var file in new DirectoryInfo(Place(from)).EnumerateFiles())
            file.CopyTo(Path.Combine(Place(to), file.Name), overwrite: true);
        foreach (var folder in new DirectoryInfo(Place(from)).EnumerateDirectories())
            CopyFolder(PathOf(folder), Path.Combine(Place(to), folder.Name));
    }

    /// <summary>Removes a folder with all in it. A linked folder inside goes as a link; what it points to stays.</summary>
    public static void DeleteFolder(string name)
    {
        var folder = new DirectoryInfo(Place(name));
        if (!folder.Exists)
            return;
        if (folder.LinkTarget is null)
        {
            foreach (var file in folder.EnumerateFiles())
            {
                file.IsReadOnly = false;
                file.Delete();
            }
            foreach (var inner in folder.EnumerateDirectories())
                DeleteFolder(PathOf(inner));
        }
        folder.Delete();
    }

    /// <summary>What lies too deep to be named may come without a path, and that would mean the player's own folder.</summary>
    static string PathOf(DirectoryInfo inner) =>
        inner.FullName.Length > 0 ? inner.FullName : throw new PathTooLongException($"The folder '{inner.Name}' lies too deep.");

    static string Place(string name) => Path.IsPathRooted(name) ? name : Path.Combine(DataFolder, name);

    static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The same fault again, which is logged already.
        }
    }

    static T? Try<T>(string name, Func<T> read) where T : class
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (e is not (FileNotFoundException or DirectoryNotFoundException))
                Log.Error($"'{name}' could not be read: {e.Message}");
            return null;
        }
    }
}

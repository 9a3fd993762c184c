namespace Zelk.Engine;

/// <summary>An asset's file while it is being loaded.</summary>
public sealed record AssetFile(string Path, string Extension, byte[] Bytes)
{
    /// <summary>The asset's name: the file's, without folder and extension.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public string FullName => Path + Extension;
}

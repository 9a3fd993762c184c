namespace Zelk.Engine;

/// <summary>Where asset files come from. Names are relative, with "/" and the extension.</summary>
public interface IAssetSource
{
    bool Has(string name);

    byte[]? Read(string name);

    /// <summary>All files below a folder, in a stable order.</summary>
    IEnumerable<string> List(string folder);
}

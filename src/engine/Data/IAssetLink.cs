namespace Zelk.Engine;

/// <summary>A stored path whose asset is loaded later. The content check looks whether it leads anywhere.</summary>
public interface IAssetLink : ITextForm
{
    string AssetPath { get; }

    Type AssetType { get; }
}

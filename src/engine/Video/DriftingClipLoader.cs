/*
 * Turns the data of a film file into a DriftingClip with its sounds; data with problems gives
 * null, while a missing picture is only reported and the clip still returned.
 */
namespace Zelk.Engine;

/// <summary>Reads { "picture": "UI/World/Tide", "seconds": 9, "from": [1, 0.5, 0.5], "to": [1.16, 0.62, 0.42] }.</summary>
sealed class DriftingClipLoader() : DataFileLoader(typeof(VideoClip), ".film")
{
    protected override EngineObject? Read(DataFile data, string name, AssetStore assets)
    {
        if (data.Problems.Count > 0)
            return null;
        var clip = new DriftingClip();
        new DataReader(data, assets).Fill(clip, data.Root);
        if (!assets.Has(clip.Picture, typeof(Texture)))
            data.Report(data.Root["picture"] ?? data.Root, "picture", $"there is no picture '{clip.Picture}'");
        // Without its extension, "a/b.film" leads to "a/b_0.ogg".
        clip.FindTracks(data.Name[..^Path.GetExtension(data.Name).Length], assets);
        return clip;
    }
}

/*
 * Builds an AnimationClip from a .clip file, either from keys written in it or from an animation
 * in a model file. Mistakes in the source or animation name are reported at their place in the
 * data and give null.
 */
namespace Zelk.Engine;

sealed class ClipLoader() : DataFileLoader(typeof(AnimationClip), ".clip")
{
    protected override EngineObject? Read(DataFile data, string name, AssetStore assets)
    {
        if (data.Problems.Count > 0)
            return null;
        var written = new ClipFile();
        new DataReader(data, assets).Fill(written, data.Root);
        var clip = new AnimationClip { Loop = written.Loop, Events = [.. written.Events.OrderBy(x => x.Time)] };
        if (written.Source.Length == 0)
        {
            // Length comes first because OwnTracks bakes as many steps as it asks for.
            clip.Length = written.OwnLength();
            clip.Tracks = [.. written.OwnTracks(clip.Length)];
            return clip;
        }
        // The set is asked for without its extension: "props/door.abc" becomes "props/door".
        if (assets.Load<AnimationSet>(Path.ChangeExtension(written.Source, null)) is not { } set)
        {
            data.Report(data.Root["source"]!, "source", $"there is no model file '{written.Source}'");
            return null;
        }
        if (set.Read(written.Animation) is not var (length, tracks))
        {
            data.Report(data.Root["animation"] ?? data.Root, "animation", $"the file has no animation '{written.Animation}'; {NearNames.Suggest(written.Animation, set.Names)}");
            return null;
        }
        (clip.Length, clip.Tracks) = (length, tracks);
        // Late events are only reported; the clip still loads with them. The margin lets rounding
        // pass: with a length of 1 s, 1.0005 is accepted and 1.01 reported.
        foreach (var late in written.Events.Where(x => x.Time > length + 0.001f))
            data.Report(data.Root["events"]!, "events", $"'{late.Call}' at {late.Time:0.00} s comes after the clip's end at {length:0.00} s");
        return clip;
    }
}

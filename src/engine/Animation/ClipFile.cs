using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// A clip as people write it: an animation of a model file, or keys of its own for simple things such as lids.
/// </summary>
sealed class ClipFile
{
    /// <summary>The model file, with its extension.</summary>
    public string Source { get; set; } = "";

    public string Animation { get; set; } = "";

    public bool Loop { get; set; }

    public ClipEvent[] Events { get; set; } = [];

    /// <summary>By the name of the object that moves; "" for the animator's own.</summary>
    public Dictionary<string, Keys> Moves { get; set; } = [];

    public IEnumerable<BoneTrack> OwnTracks(float length)
    {
        var steps = (int)MathF.Ceiling(length * AnimationClip.Rate) + 1;
        foreach (var (bone, keys) in Moves)
        {
            yield return new BoneTrack(bone)
            {
                Positions = Bake(keys.Position, steps, x => x),
                Rotations = Bake(keys.Rotation, steps, Rotations.Euler),
                Scales = Bake(keys.Scale, steps, x => x),
            };
            foreach (var (name, values) in keys.Values)
                yield return new BoneTrack(bone, name) { Positions = Bake([.. values.Select(x => new Key { Time = x.Time, Value = new Vector3(x.Value, 0, 0) })], steps, x => x) };
        }
    }

    public float OwnLength() => Moves.Values
        .SelectMany(x => x.Position.Concat(x.Rotation).Concat(x.Scale).Select(key => key.Time).Concat(x.Values.Values.SelectMany(keys => keys).Select(key => key.Time)))
        .DefaultIfEmpty().Max();

    static T[] Bake<T>(Key[] keys, int steps, Func<Vector3, T> form)
    {
        if (keys.Length == 0)
            return [];
        var curves = new Curve[3];
        for (var axis = 0; axis < 3; axis++)
            curves[axis] = new Curve([.. keys.Select(x => new CurveKey(x.Time, x.Value[axis]))]);
        return [.. Enumerable.Range(0, steps).Select(x => x / AnimationClip.Rate).Select(x => form(new Vector3(curves[0].At(x), curves[1].At(x), curves[2].At(x))))];
    }

    public sealed class Keys
    {
        public Key[] Position { get; set; } = [];

        /// <summary>Pitch, yaw and roll in degrees.</summary>
        public Key[] Rotation { get; set; } = [];

        public Key[] Scale { get; set; } = [];

        /// <summary>Numbers and flags by "Component.Property", such as "UiGroup.Alpha", or "Active".</summary>
        public Dictionary<string, ValueKey[]> Values { get; set; } = [];
    }

    public sealed class ValueKey
    {
        public float Time { get; set; }

        public float Value { get; set; }
    }

    public sealed class Key
    {
        public float Time { get; set; }

        public Vector3 Value { get; set; }
    }
}

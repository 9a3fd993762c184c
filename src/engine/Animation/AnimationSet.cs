using System.Numerics;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Zelk.Engine;

/// <summary>All animations of one model file, by name.</summary>
sealed class AnimationSet : EngineObject
{
    readonly Dictionary<string, Animation> animations = [];

    public AnimationSet(byte[] file)
    {
        using var stream = new MemoryStream(file);
        var model = ModelRoot.ReadGLB(stream, new ReadSettings { Validation = ValidationMode.Skip });
        foreach (var animation in model.LogicalAnimations)
            animations[animation.Name ?? ""] = animation;
    }

    public IEnumerable<string> Names => animations.Keys;

    public (float Length, BoneTrack[] Tracks)? Read(string name) =>
        animations.TryGetValue(name, out var animation) ? (animation.Duration, [.. ReadTracks(animation)]) : null;

    static IEnumerable<BoneTrack> ReadTracks(Animation animation)
    {
        var steps = (int)MathF.Ceiling(animation.Duration * AnimationClip.Rate) + 1;
        foreach (var node in animation.Channels.Select(x => x.TargetNode).Distinct())
        {
            var track = new BoneTrack(node.Name ?? "");
            if (animation.FindTranslationChannel(node)?.GetTranslationSampler() is { } places)
                track.Positions = Steady(Bake(steps, places, Vector3.Lerp, MeshReader.Mirror));
            if (animation.FindRotationChannel(node)?.GetRotationSampler() is { } turns)
                track.Rotations = Steady(SameSide(Bake(steps, turns, Quaternion.Slerp, MeshReader.Mirror)));
            if (animation.FindScaleChannel(node)?.GetScaleSampler() is { } scales)
                track.Scales = Steady(Bake(steps, scales, Vector3.Lerp, x => x));
            // Model programs write a size for every bone. One that never changes would undo what code does to a limb.
            if (track.Scales is [var size] && Vector3.Distance(size, node.LocalTransform.GetDecomposed().Scale) < 0.001f)
                track.Scales = [];
            yield return track;
        }
    }

    static T[] Bake<T>(int steps, IAnimationSampler<T> sampler, Func<T, T, float, T> mix, Func<T, T> mirror)
    {
        var values = new T[steps];
        if (sampler.InterpolationMode != AnimationInterpolationMode.LINEAR)
        {
            var curve = sampler.CreateCurveSampler(true);
            for (var i = 0; i < steps; i++)
                values[i] = mirror(curve.GetPoint(i / AnimationClip.Rate));
            return values;
        }
        // Nearly all are of this kind, and a model has thousands: walking along the keys is much quicker than searching each time.
        var keys = sampler.GetLinearKeys().ToArray();
        for (var (i, at) = (0, 0); i < steps; i++)
        {
            var time = i / AnimationClip.Rate;
            while (at < keys.Length - 2 && keys[at + 1].Key <= time)
                at++;
            var (from, to) = (keys[at], keys[Math.Min(at + 1, keys.Length - 1)]);
            values[i] = mirror(mix(from.Value, to.Value, Maths.InverseLerp(from.Key, to.Key, time)));
        }
        return values;
    }

    /// <summary>A bone that keeps its place needs one value.</summary>
    static T[] Steady<T>(T[] values) => Array.TrueForAll(values, x => x!.Equals(values[0])) ? [values[0]] : values;

    /// <summary>A rotation and its negative are the same turn, but what lies between them is not.</summary>
    static Quaternion[] SameSide(Quaternion[] turns)
    {
        for (var i = 1; i < turns.Length; i++)
            if (Quaternion.Dot(turns[i], turns[i - 1]) < 0)
                turns[i] = -turns[i];
        return turns;
    }
}

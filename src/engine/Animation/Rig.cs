namespace Zelk.Engine;

/// <summary>The bones below an object, found by name, and the pose they had at first.</summary>
sealed class Rig
{
    readonly Dictionary<string, int> byName = [];
    readonly Dictionary<AnimationClip, int[]> byClip = [];
    readonly List<SceneObject> bones = [];
    readonly List<int> parents = [];
    readonly Channels[] moved;

    public Rig(SceneObject root)
    {
        Collect(root, -1);
        Rest = [.. bones.Select(x => new BonePose { Position = x.LocalPosition, Rotation = x.LocalRotation, Scale = x.LocalScale })];
        moved = new Channels[Rest.Length];
    }

    [Flags]
    enum Channels : byte
    {
        None = 0,
        Position = 1,
        Rotation = 2,
        Scale = 4,
    }

    public BonePose[] Rest { get; }

    /// <summary>For each track of a clip the bone it moves, or -1.</summary>
    public int[] BonesOf(AnimationClip clip)
    {
        if (byClip.TryGetValue(clip, out var found))
            return found;
        byClip[clip] = found = [.. clip.Tracks.Select(x => byName.GetValueOrDefault(x.Bone, -1))];
        for (var i = 0; i < found.Length; i++)
            if (found[i] >= 0)
                moved[found[i]] |= ChannelsOf(clip.Tracks[i]);
        return found;
    }

    /// <summary>Which bones hang from one; all when there is none of that name.</summary>
    public bool[] Below(string bone)
    {
        var below = new bool[bones.Count];
        var from = bone.Length == 0 ? -1 : byName.GetValueOrDefault(bone, -1);
        for (var i = 0; i < below.Length; i++)
            below[i] = from < 0 || i == from || (parents[i] >= 0 && below[parents[i]]);
        return below;
    }

    /// <summary>Writes only what some clip moves: the rest belongs to others, such as the size of a torn-off limb.</summary>
    public void Apply(ReadOnlySpan<BonePose> pose)
    {
        for (var i = 0; i < pose.Length; i++)
        {
            var bone = bones[i];
            if (moved[i] == Channels.None || bone.IsDestroyed)
                continue;
            if ((moved[i] & Channels.Position) != 0)
                bone.LocalPosition = pose[i].Position;
            if ((moved[i] & Channels.Rotation) != 0)
                bone.LocalRotation = pose[i].Rotation;
            if ((moved[i] & Channels.Scale) != 0)
                bone.LocalScale = pose[i].Scale;
        }
    }

    static Channels ChannelsOf(BoneTrack track) =>
        (track.Positions.Length > 0 ? Channels.Position : 0) | (track.Rotations.Length > 0 ? Channels.Rotation : 0) | (track.Scales.Length > 0 ? Channels.Scale : 0);

    void Collect(SceneObject at, int parent)
    {
        foreach (var child in at.Children)
        {
            // What hangs on a figure and moves by itself, such as a weapon, is not its bone.
            if (child.Get<Animator>() is not null)
                continue;
            byName.TryAdd(child.Name, bones.Count);
            bones.Add(child);
            parents.Add(parent);
            Collect(child, bones.Count - 1);
        }
    }
}

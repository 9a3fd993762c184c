using System.Numerics;

namespace Zelk.Engine;

/// <summary>The bones below an object, found by name, the values that clips change there, and how all were at first.</summary>
sealed class Rig
{
    readonly Dictionary<string, int> byName = [];
    readonly Dictionary<(string, string), int> slotsByName = [];
    readonly Dictionary<AnimationClip, int[]> byClip = [];
    readonly List<SceneObject> bones = [];
    readonly List<int> parents = [];
    readonly List<ValueSlot> slots = [];
    readonly Channels[] moved;

    public Rig(SceneObject root)
    {
        byName[""] = -1;
        Collect(root, -1);
        Rest = [.. bones.Select(x => new BonePose { Position = x.LocalPosition, Rotation = x.LocalRotation, Scale = x.LocalScale })];
        moved = new Channels[Rest.Length];
        Root = root;
    }

    [Flags]
    enum Channels : byte
    {
        None = 0,
        Position = 1,
        Rotation = 2,
        Scale = 4,
    }

    /// <summary>Bones first, then values, each as the x of a position. It grows when a clip changes a value for the first time.</summary>
    public BonePose[] Rest { get; private set; }

    SceneObject Root { get; }

    /// <summary>For each track of a clip the place in a pose that it moves, or -1.</summary>
    public int[] PlacesOf(AnimationClip clip)
    {
        if (byClip.TryGetValue(clip, out var found))
            return found;
        byClip[clip] = found = [.. clip.Tracks.Select(x => x.Value.Length > 0 ? SlotOf(x) : byName.GetValueOrDefault(x.Bone, -1))];
        for (var i = 0; i < found.Length; i++)
            if (found[i] >= 0 && found[i] < bones.Count)
                moved[found[i]] |= ChannelsOf(clip.Tracks[i]);
        return found;
    }

    /// <summary>Which parts of a pose belong to a bone and those that hang from it; all when there is none of that name.</summary>
    public bool[] Below(string bone)
    {
        var below = new bool[Rest.Length];
        var from = bone.Length == 0 ? -1 : byName.GetValueOrDefault(bone, -1);
        for (var i = 0; i < below.Length; i++)
            below[i] = from < 0 || i == from || (i < bones.Count && parents[i] >= 0 && below[parents[i]]);
        return below;
    }

    /// <summary>Writes only what some clip moves: the rest belongs to others, such as the size of a torn-off limb.</summary>
    public void Apply(ReadOnlySpan<BonePose> pose)
    {
        for (var i = 0; i < bones.Count; i++)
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
        for (var i = 0; i < slots.Count; i++)
            slots[i].Show(pose[bones.Count + i].Position.X);
    }

    static Channels ChannelsOf(BoneTrack track) =>
        (track.Positions.Length > 0 ? Channels.Position : 0) | (track.Rotations.Length > 0 ? Channels.Rotation : 0) | (track.Scales.Length > 0 ? Channels.Scale : 0);

    int SlotOf(BoneTrack track)
    {
        if (slotsByName.TryGetValue((track.Bone, track.Value), out var known))
            return known;
        var place = -1;
        var at = track.Bone.Length == 0 ? Root : byName.GetValueOrDefault(track.Bone, -1) is >= 0 and var bone ? bones[bone] : null;
        if (at is not null && ValueSlot.Find(at, track.Value) is { } slot)
        {
            place = Rest.Length;
            slots.Add(slot);
            Rest = [.. Rest, new BonePose { Position = new Vector3(slot.Rest, 0, 0), Rotation = Quaternion.Identity, Scale = Vector3.One }];
        }
        return slotsByName[(track.Bone, track.Value)] = place;
    }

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

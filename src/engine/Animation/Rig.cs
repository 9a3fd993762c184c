namespace Zelk.Engine;

/// <summary>The bones below an animator, found by name, and the pose they had at first.</summary>
sealed class Rig
{
    readonly Dictionary<string, int> byName = [];
    readonly Dictionary<AnimationClip, int[]> byClip = [];
    readonly List<SceneObject> bones = [];
    readonly List<int> parents = [];

    public Rig(SceneObject root)
    {
        Collect(root, -1);
        Rest = [.. bones.Select(x => new BonePose { Position = x.LocalPosition, Rotation = x.LocalRotation, Scale = x.LocalScale })];
    }

    public BonePose[] Rest { get; }

    /// <summary>For each track of a clip the bone it moves, or -1.</summary>
    public int[] BonesOf(AnimationClip clip)
    {
        if (!byClip.TryGetValue(clip, out var found))
            byClip[clip] = found = [.. clip.Tracks.Select(x => byName.GetValueOrDefault(x.Bone, -1))];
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

    public void Apply(ReadOnlySpan<BonePose> pose)
    {
        for (var i = 0; i < pose.Length; i++)
        {
            var bone = bones[i];
            if (bone.IsDestroyed)
                continue;
            bone.LocalPosition = pose[i].Position;
            bone.LocalRotation = pose[i].Rotation;
            bone.LocalScale = pose[i].Scale;
        }
    }

    void Collect(SceneObject at, int parent)
    {
        foreach (var child in at.Children)
        {
            // What hangs on a figure and moves by itself, such as a weapon, is not its bone.
            if (child.Get<Animator>() is not null || !byName.TryAdd(child.Name, bones.Count))
                continue;
            bones.Add(child);
            parents.Add(parent);
            Collect(child, bones.Count - 1);
        }
    }
}

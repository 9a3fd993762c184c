namespace Zelk.Engine;

/// <summary>
/// Groups that sources play through, parameters in decibels (-80 is silence) that code or a snapshot sets,
/// and snapshots that fade from one set of levels to another.
/// </summary>
public sealed class AudioMixer : DataAsset
{
    public const float Silence = -80;

    [NonSerialized]
    readonly Dictionary<string, float> byCode = [];

    [NonSerialized]
    Snapshot? from;

    [NonSerialized]
    Snapshot? to;

    [NonSerialized]
    double fadeStart;

    [NonSerialized]
    float fadeSeconds;

    public Group[] Groups { get; set; } = [];

    public Snapshot[] Snapshots { get; set; } = [];

    /// <summary>The first one until another was asked for.</summary>
    public string? CurrentSnapshot => Current?.Name;

    Snapshot? Current => to ?? (Snapshots.Length > 0 ? Snapshots[0] : null);

    /// <summary>Holds a parameter at a level, whatever the snapshots say.</summary>
    public void Set(string parameter, float decibels) => byCode[parameter] = decibels;

    /// <summary>Lets the snapshots govern the parameter again.</summary>
    public void Clear(string parameter) => byCode.Remove(parameter);

    public float Get(string parameter) => byCode.TryGetValue(parameter, out var held) ? held : Level(parameter);

    public void FadeTo(string snapshot, float seconds)
    {
        var wanted = Array.Find(Snapshots, x => x.Name == snapshot);
        if (wanted is null)
        {
            Log.Warning($"The mixer '{Name}' has no snapshot '{snapshot}'.");
            return;
        }
        // A fade that is cut short goes on from the levels it had reached.
        from = new Snapshot { Levels = Groups.Select(x => x.Parameter).Where(x => x.Length > 0).Distinct().ToDictionary(x => x, Level) };
        to = wanted;
        fadeStart = Time.RealNow;
        fadeSeconds = seconds;
    }

    /// <summary>The volume factor of a group and all groups above it.</summary>
    public float Gain(string group)
    {
        var decibels = 0f;
        // A group that names itself as its parent must not hang the sound.
        for (var depth = 0; group.Length > 0 && depth < 16; depth++)
        {
            if (Find(group) is not { } found)
                break;
            decibels += found.Volume + (found.Parameter.Length > 0 ? Get(found.Parameter) * found.Share : 0);
            group = found.Parent;
        }
        return decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
    }

    // Asked for every sound in every frame, so it makes no closure.
    Group? Find(string name)
    {
        foreach (var group in Groups)
            if (group.Name == name)
                return group;
        return null;
    }

    float Level(string parameter)
    {
        var target = Level(Current, parameter);
        return fadeSeconds <= 0 ? target : Maths.Lerp(Level(from, parameter), target, (float)(Time.RealNow - fadeStart) / fadeSeconds);
    }

    static float Level(Snapshot? snapshot, string parameter) => snapshot?.Levels.GetValueOrDefault(parameter) ?? 0;

    public sealed class Group
    {
        public string Name { get; set; } = "";

        public string Parent { get; set; } = "";

        /// <summary>Decibels.</summary>
        public float Volume { get; set; }

        /// <summary>The parameter that moves this group's volume, if any.</summary>
        public string Parameter { get; set; } = "";

        /// <summary>How much of the parameter counts; below 0 the group grows quieter as the parameter rises.</summary>
        public float Share { get; set; } = 1;
    }

    public sealed class Snapshot
    {
        public string Name { get; set; } = "";

        /// <summary>Parameters and their decibels; those left out are at 0.</summary>
        public Dictionary<string, float> Levels { get; set; } = [];
    }
}

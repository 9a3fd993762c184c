namespace Zelk.Engine;

/// <summary>What a layer is playing.</summary>
public readonly record struct AnimatorStateInfo(string Name, string Tag, float NormalizedTime, float Length);

public sealed partial class Animator
{
    static readonly Dictionary<string, int> Hashes = [];
    static readonly List<string> HashNames = [""];

    /// <summary>Parameters in the controller's order; flags and triggers are 0 or 1.</summary>
    [field: NonSerialized]
    internal float[] Values { get; private set; } = [];

    public IReadOnlyList<AnimatorParameter> Parameters => controller == null ? [] : controller.Parameters;

    public int LayerCount => layers.Length;

    /// <summary>A number that stands for a parameter's name, never 0.</summary>
    public static int Hash(string name)
    {
        if (Hashes.TryGetValue(name, out var hash))
            return hash;
        HashNames.Add(name);
        return Hashes[name] = HashNames.Count - 1;
    }

    public bool HasParameter(string name) => controller != null && controller.FindParameter(name) >= 0;

    public void SetFloat(string name, float value) => Set(name, value);

    public void SetInt(string name, int value) => Set(name, value);

    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);

    /// <summary>Stays set until a transition uses it or <see cref="ResetTrigger(string)"/> takes it back.</summary>
    public void SetTrigger(string name) => Set(name, 1);

    public void ResetTrigger(string name) => Set(name, 0);

    public void SetFloat(int hash, float value) => Set(NameOf(hash), value);

    public void SetInt(int hash, int value) => Set(NameOf(hash), value);

    public void SetBool(int hash, bool value) => Set(NameOf(hash), value ? 1 : 0);

    public void SetTrigger(int hash) => Set(NameOf(hash), 1);

    public void ResetTrigger(int hash) => Set(NameOf(hash), 0);

    public float GetFloat(string name)
    {
        var at = controller == null ? -1 : controller.FindParameter(name);
        return at < 0 || at >= Values.Length ? 0 : Values[at];
    }

    public int GetInt(string name) => (int)GetFloat(name);

    public bool GetBool(string name) => GetFloat(name) != 0;

    public bool HasState(string name, int layer = 0) => Prepare() && layer < layers.Length && layers[layer].Layer.Find(name) >= 0;

    /// <summary>Goes to a state at once. A point other than the start fires none of the events before it.</summary>
    public void Play(string state, int layer = 0, float normalizedTime = 0) => CrossFade(state, 0, layer, normalizedTime);

    /// <summary>Goes to a state over a fixed number of seconds.</summary>
    public void CrossFade(string state, float seconds, int layer = 0, float normalizedTime = 0)
    {
        if (!Prepare() || layer >= layers.Length || layers[layer].Layer.Find(state) is not (>= 0 and var found))
            return;
        layers[layer].Go(this, found, normalizedTime, seconds);
    }

    /// <summary>The state that plays; during a change, the one that is being left.</summary>
    public AnimatorStateInfo CurrentState(int layer = 0) => Describe(layer, next: false);

    /// <summary>The state a change leads to; without one, a nameless state.</summary>
    public AnimatorStateInfo NextState(int layer = 0) => Describe(layer, next: true);

    public bool IsInTransition(int layer = 0) => layer < layers.Length && layers[layer].InTransition;

    static string NameOf(int hash) => hash > 0 && hash < HashNames.Count ? HashNames[hash] : "";

    AnimatorStateInfo Describe(int layer, bool next)
    {
        if (!Prepare() || layer >= layers.Length)
            return new AnimatorStateInfo("", "", 0, 0);
        var player = next ? layers[layer].Next : layers[layer].Current;
        return player.State is { } state ? new AnimatorStateInfo(state.Name, state.Tag, player.Time, player.Length) : new AnimatorStateInfo("", "", 0, 0);
    }

    void Set(string name, float value)
    {
        if (Prepare() && controller!.FindParameter(name) is >= 0 and var at)
            Values[at] = value;
    }

    void KeepValues(AnimationController? old, AnimationController now)
    {
        var before = Values;
        Values = [.. now.Parameters.Select(x => old != null && old.FindParameter(x.Name) is >= 0 and var at && at < before.Length ? before[at] : x.Value)];
    }
}

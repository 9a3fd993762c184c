namespace Zelk.Engine;

public sealed partial class Animator
{
    const int AnyLayer = -1;

    static readonly Dictionary<string, int> Hashes = [];

    /// <summary>Parameters in the controller's order; flags and triggers are 0 or 1.</summary>
    [field: NonSerialized]
    internal float[] Values { get; private set; } = [];

    public IReadOnlyList<AnimatorParameter> Parameters => controller == null ? [] : controller.Parameters;

    public int LayerCount => Prepare() ? layers.Length : 0;

    /// <summary>Seconds into the current state's clip. Setting it calls none of the events on the way.</summary>
    public float PlaybackTime
    {
        get => CurrentState() is var state ? state.NormalizedTime * state.Length : 0;
        set
        {
            if (!Prepare() || layers.Length == 0)
                return;
            layers[0].Current.JumpTo(this, value);
            ordered = true;
        }
    }

    /// <summary>A number that stands for a parameter's name, never 0; for those who set it every frame.</summary>
    public static int Hash(string name)
    {
        if (!Hashes.TryGetValue(name, out var hash))
            Hashes[name] = hash = Hashes.Count + 1;
        return hash;
    }

    public bool HasParameter(string name) => controller != null && controller.FindParameter(name) >= 0;

    public void SetFloat(string name, float value) => Set(Find(name), value);

    public void SetInt(string name, int value) => Set(Find(name), value);

    public void SetBool(string name, bool value) => Set(Find(name), value ? 1 : 0);

    /// <summary>Stays set until a transition uses it or <see cref="ResetTrigger(string)"/> takes it back.</summary>
    public void SetTrigger(string name) => Set(Find(name), 1);

    public void ResetTrigger(string name) => Set(Find(name), 0);

    public void SetFloat(int hash, float value) => Set(Find(hash), value);

    public void SetInt(int hash, int value) => Set(Find(hash), value);

    public void SetBool(int hash, bool value) => Set(Find(hash), value ? 1 : 0);

    public void SetTrigger(int hash) => Set(Find(hash), 1);

    public void ResetTrigger(int hash) => Set(Find(hash), 0);

    public float GetFloat(string name) => Find(name) is >= 0 and var at ? Values[at] : 0;

    public int GetInt(string name) => (int)GetFloat(name);

    public bool GetBool(string name) => GetFloat(name) != 0;

    public bool HasState(string name, int layer = AnyLayer) => layer == AnyLayer
        ? FindLayer(name) >= 0
        : Prepare() && layer >= 0 && layer < layers.Length && layers[layer].Layer.Find(name) >= 0;

    /// <summary>The first layer that has a state, or -1.</summary>
    public int FindLayer(string state)
    {
        var count = LayerCount;
        for (var i = 0; i < count; i++)
            if (HasState(state, i))
                return i;
        return -1;
    }

    /// <summary>
    /// Goes to a state at once, in the first layer that has it or the given one.
    /// A point other than the start fires none of the events before it.
    /// </summary>
    public void Play(string state, int layer = AnyLayer, float normalizedTime = 0) => CrossFade(state, 0, layer, normalizedTime);

    /// <summary>Goes to a state over a fixed number of seconds.</summary>
    public void CrossFade(string state, float seconds, int layer = AnyLayer, float normalizedTime = 0)
    {
        if (layer == AnyLayer)
            layer = FindLayer(state);
        if (layer < 0 || !HasState(state, layer))
            return;
        ordered = true;
        layers[layer].Go(this, layers[layer].Layer.Find(state), normalizedTime, seconds);
        calls.Tell();
    }

    /// <summary>The state that plays; during a change, the one that is being left.</summary>
    public AnimatorStateInfo CurrentState(int layer = 0) => Player(layer) is { } player ? player.Current.Info : Nothing;

    /// <summary>The state a change leads to; without one, a nameless state.</summary>
    public AnimatorStateInfo NextState(int layer = 0) => Player(layer) is { } player ? player.Next.Info : Nothing;

    public bool IsInTransition(int layer = 0) => Player(layer) is { InTransition: true };

    static AnimatorStateInfo Nothing => new("", "", 0, 0);

    LayerPlayer? Player(int layer) => Prepare() && layer >= 0 && layer < layers.Length ? layers[layer] : null;

    int Find(string name) => Prepare() ? controller!.FindParameter(name) : -1;

    int Find(int hash) => Prepare() ? controller!.FindParameter(hash) : -1;

    void Set(int parameter, float value)
    {
        if (parameter >= 0)
            Values[parameter] = value;
    }

    void KeepValues(AnimationController? old, AnimationController now)
    {
        var before = Values;
        Values = [.. now.Parameters.Select(x => old != null && old.FindParameter(x.Name) is >= 0 and var at && at < before.Length ? before[at] : x.Value)];
    }
}

namespace Zelk.Engine;

/// <summary>Which clip plays when: states, and the transitions between them that parameters open.</summary>
public sealed class AnimationController : DataAsset
{
    readonly Dictionary<string, int> byName = [];
    readonly Dictionary<int, int> byHash = [];

    public AnimatorParameter[] Parameters { get; set; } = [];

    public AnimatorLayer[] Layers { get; set; } = [];

    /// <summary>The parameter's place, or -1.</summary>
    public int FindParameter(string name) => byName.GetValueOrDefault(name, -1);

    internal int FindParameter(int hash) => byHash.GetValueOrDefault(hash, -1);

    /// <summary>For controllers made by code: call it when all is set.</summary>
    protected internal override void OnLoaded()
    {
        byName.Clear();
        byHash.Clear();
        for (var i = 0; i < Parameters.Length; i++)
            byHash[Animator.Hash(Parameters[i].Name)] = byName[Parameters[i].Name] = i;
        foreach (var layer in Layers)
            layer.Prepare(this);
    }

    protected internal override IEnumerable<string> FindFaults() => Layers.SelectMany(x => x.FindFaults(this));
}

using System.Collections.Concurrent;

namespace Zelk.Engine;

/// <summary>
/// A way of drawing surfaces, known by its name. Those of ordinary things have "Standard" in theirs:
/// <c>Find("Skin")</c> gives "Standard Skin".
/// </summary>
public sealed class Shader : EngineObject
{
    const string Ordinary = "Standard";

    static readonly ConcurrentDictionary<string, Shader> Known = new();

    Shader(string kind) => (Kind, Name) = (kind, kind.Contains(Ordinary) || ShaderTable.HasOwnLook(kind) ? kind : $"{Ordinary} {kind}");

    /// <summary>What a material has that sets nothing itself.</summary>
    public ShaderValues Defaults { get; } = new();

    /// <summary>The queue of materials that name none: 2000 solid, 2450 cut-out, 3000 blended.</summary>
    public int Queue { get; internal set; } = 2000;

    internal string Kind { get; }

    /// <summary>The same name always gives the same shader. One that is not known draws an ordinary surface.</summary>
    public static Shader Find(string name) =>
        Known.GetOrAdd(name.StartsWith(Ordinary + " ", StringComparison.Ordinal) ? name[(Ordinary.Length + 1)..] : name, static x => ShaderTable.SetUp(new Shader(x)));
}

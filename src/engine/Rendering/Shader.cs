using System.Collections.Concurrent;

namespace Zelk.Engine;

/// <summary>A way of drawing surfaces, known by its name. Ordinary surfaces have "Standard" in theirs.</summary>
public sealed class Shader : EngineObject
{
    static readonly ConcurrentDictionary<string, Shader> Known = new();

    Shader(string name) => Name = name;

    /// <summary>What a material has that sets nothing itself.</summary>
    public ShaderValues Defaults { get; } = new();

    /// <summary>The queue of materials that name none: 2000 solid, 2450 cut-out, 3000 blended.</summary>
    public int Queue { get; internal set; } = 2000;

    /// <summary>The same name always gives the same shader.</summary>
    public static Shader Find(string name) => Known.GetOrAdd(name, static x => ShaderTable.SetUp(new Shader(x)));
}

namespace Zelk.Engine;

/// <summary>
/// How a surface is drawn: a shader with its values. Materials are shared assets; to change one object's look,
/// write to <see cref="Renderer.Values"/> or to the copy from <see cref="Renderer.OwnMaterial"/>.
/// </summary>
public sealed class Material : EngineObject
{
    readonly HashSet<string> keywords = [];
    int queue = -1;
    Shader shader;

    public Material(Shader shader)
    {
        this.shader = shader;
        Values = new ShaderValues(shader.Defaults);
    }

    public Material(string shaderName)
        : this(Shader.Find(shaderName)) => Name = shaderName;

    /// <summary>Counts changes of everything but the values, which count their own.</summary>
    internal int Version { get; private set; }

    /// <summary>What the window's renderer worked out from it.</summary>
    internal object? Twin { get; set; }

    /// <summary>The renderer that made this copy for itself; none for shared assets.</summary>
    internal Renderer? Owner { get; set; }

    public Shader Shader
    {
        get => shader;
        set
        {
            if (ReferenceEquals(shader, value))
                return;
            shader = value;
            Version++;
            Values.Defaults = value.Defaults;
        }
    }

    public ShaderValues Values { get; }

    public Color Color
    {
        get => Values.Color("_Color");
        set => Values.Set("_Color", value);
    }

    public Texture? MainTexture
    {
        get => Values.Texture("_MainTex");
        set => Values.Set("_MainTex", value);
    }

    /// <summary>Solid things are drawn at 2000, cut-outs at 2450, blended ones at 3000; -1 takes the shader's own.</summary>
    public int Queue
    {
        get => queue < 0 ? shader.Queue : queue;
        set
        {
            queue = value;
            Version++;
        }
    }

    public Dictionary<string, string> Tags { get; } = [];

    public IReadOnlyCollection<string> Keywords => keywords;

    public bool Has(string property) => Values.Has(property);

    public bool HasKeyword(string keyword) => keywords.Contains(keyword);

    public void SetKeyword(string keyword, bool on)
    {
        if (on)
            keywords.Add(keyword);
        else
            keywords.Remove(keyword);
        Version++;
    }

    public Material Copy()
    {
        var copy = new Material(shader) { Name = Name, queue = queue };
        copy.Values.CopyFrom(Values);
        foreach (var keyword in keywords)
            copy.keywords.Add(keyword);
        foreach (var (name, value) in Tags)
            copy.Tags[name] = value;
        return copy;
    }

    public void Destroy() => MarkDestroyed();
}

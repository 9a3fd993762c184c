/*
 * Keeps shader properties in three dictionaries, one each for vectors, matrices and textures;
 * floats and colours are stored as vectors. A name that isn't set here is looked up in the
 * defaults, which may have defaults of their own. Writing touches only this object's dictionaries
 * and raises Version, by which a reader can tell that its copy is old.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>Numbers, colours, matrices and textures by property name ("_Color"): a material's, one renderer's or everyone's.</summary>
public sealed class ShaderValues
{
    // Not readonly: copies of an object take them over.
    Dictionary<string, Vector4> vectors = [];
    Dictionary<string, Matrix4x4> matrices = [];
    Dictionary<string, Texture?> textures = [];

    [NonSerialized]
    ShaderValues? defaults;

    public ShaderValues()
    {
    }

    internal ShaderValues(ShaderValues defaults) => this.defaults = defaults;

    /// <summary>Counts changes; setting an equal value is none.</summary>
    internal int Version { get; private set; }

    /// <summary>What counts where nothing is set: those of a material's shader.</summary>
    internal ShaderValues? Defaults
    {
        set
        {
            defaults = value;
            // Counts even when the same defaults are given again. Later changes inside the
            // defaults raise only their own Version.
            Version++;
        }
    }

    /// <summary>
    /// Looks only at what is set here; Has asks the defaults too.
    /// </summary>
    public bool IsEmpty => vectors.Count + matrices.Count + textures.Count == 0;

    public bool Has(string name) =>
        vectors.ContainsKey(name) || matrices.ContainsKey(name) || textures.ContainsKey(name) || defaults?.Has(name) == true;

    /// <summary>
    /// A float lies in X: 0.5 is stored as (0.5, 0, 0, 0). Asking a colour for its float gives its
    /// red.
    /// </summary>
    public float Float(string name) => Vector(name).X;

    /// <summary>
    /// The cast cuts the fraction off: 2.9 gives 2.
    /// </summary>
    public int Int(string name) => (int)Vector(name).X;

    /// <summary>
    /// Zero in all four parts when neither this object nor its defaults have the name.
    /// </summary>
    public Vector4 Vector(string name) => TryVector(name, out var value) ? value : default;

    public Color Color(string name)
    {
        var v = Vector(name);
        return new Color(v.X, v.Y, v.Z, v.W);
    }

    public Matrix4x4 Matrix(string name) =>
        matrices.TryGetValue(name, out var value) ? value : defaults?.Matrix(name) ?? Matrix4x4.Identity;

    /// <summary>
    /// A texture set to null counts as set and hides the one in the defaults; Remove lets that one
    /// through again.
    /// </summary>
    public Texture? Texture(string name) => textures.TryGetValue(name, out var value) ? value : defaults?.Texture(name);

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    public void Set(string name, Vector4 value)
    {
        if (vectors.TryGetValue(name, out var old) && old == value)
            return;
        vectors[name] = value;
        Version++;
    }

    public void Set(string name, Matrix4x4 value)
    {
        if (matrices.TryGetValue(name, out var old) && old == value)
            return;
        matrices[name] = value;
        Version++;
    }

    public void Set(string name, Texture? value)
    {
        if (textures.TryGetValue(name, out var old) && ReferenceEquals(old, value))
            return;
        textures[name] = value;
        Version++;
    }

    public void Remove(string name)
    {
        // The single bars matter: one name may be in several dictionaries, and a double bar would
        // stop at the first that had it.
        if (vectors.Remove(name) | matrices.Remove(name) | textures.Remove(name))
            Version++;
    }

    public void Clear()
    {
        vectors.Clear();
        matrices.Clear();
        textures.Clear();
        Version++;
    }

    /// <summary>
    /// Lays the other's own values over these: equal names are overwritten, the rest stay. The
    /// other's defaults aren't taken along, and Version rises once for the whole copy.
    /// </summary>
    public void CopyFrom(ShaderValues other)
    {
        foreach (var (name, value) in other.vectors)
            vectors[name] = value;
        foreach (var (name, value) in other.matrices)
            matrices[name] = value;
        foreach (var (name, value) in other.textures)
            textures[name] = value;
        Version++;
    }

    internal bool TryVector(string name, out Vector4 value) =>
        vectors.TryGetValue(name, out value) || (defaults is not null && defaults.TryVector(name, out value));
}

using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zelk.Engine;

/// <summary>
/// What of a class is data: every field that is neither read-only, static nor marked [NonSerialized],
/// private ones too, and every property with a public setter. Data files may leave out a leading "_" or "m_".
/// </summary>
sealed class DataShape
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, DataShape> Known = [];

    readonly Dictionary<string, DataMember> byName = new(StringComparer.OrdinalIgnoreCase);
    readonly Type type;

    DataShape(Type type)
    {
        this.type = type;
        var copied = new List<FieldInfo>();
        for (var at = type; at is not null && at != typeof(object) && at != typeof(EngineObject) && at != typeof(Component); at = at.BaseType)
        {
            foreach (var property in at.GetProperties(Own))
                if (property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0)
                    byName.TryAdd(property.Name, new DataMember(property));
            foreach (var field in at.GetFields(Own))
                if (IsData(field))
                {
                    copied.Add(field);
                    if (!field.IsDefined(typeof(CompilerGeneratedAttribute)))
                        byName.TryAdd(field.Name, new DataMember(field));
                }
        }
        if (type.IsSubclassOf(typeof(Component)))
            byName.TryAdd(nameof(Component.Enabled), new DataMember(typeof(Component).GetProperty(nameof(Component.Enabled))!));
        foreach (var member in byName.Values.ToArray())
            byName.TryAdd(ShortName(member.Name), member);
        Copied = [.. copied];
    }

    /// <summary>What a copy of an object takes over.</summary>
    public FieldInfo[] Copied { get; }

    public IEnumerable<string> Names => byName.Values.Distinct().Select(x => x.Name);

    public static DataShape Of(Type type)
    {
        if (!Known.TryGetValue(type, out var shape))
            Known[type] = shape = new DataShape(type);
        return shape;
    }

    public DataMember? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>There is something of that name, but data cannot set it.</summary>
    public bool IsReadOnly(string name) =>
        type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase) is not null;

    static bool IsData(FieldInfo field) =>
        !field.IsInitOnly && !field.IsDefined(typeof(NonSerializedAttribute), false) && !typeof(Delegate).IsAssignableFrom(field.FieldType);

    static string ShortName(string name) =>
        name.StartsWith("m_", StringComparison.Ordinal) ? name[2..] : name.TrimStart('_');
}

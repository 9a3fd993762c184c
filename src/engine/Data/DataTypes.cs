using System.Reflection;

namespace Zelk.Engine;

/// <summary>Finds component and data asset classes by the plain names that data files use.</summary>
public static class DataTypes
{
    static readonly Dictionary<string, Type> ByName = [];
    static readonly HashSet<Assembly> Known = [];

    static DataTypes() => Add(typeof(DataTypes).Assembly);

    /// <summary>Makes an assembly's components and data assets known; the program does this once at start.</summary>
    public static void Add(Assembly assembly)
    {
        if (!Known.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
            if (!type.IsAbstract && !type.IsGenericTypeDefinition && (type.IsSubclassOf(typeof(Component)) || type.IsSubclassOf(typeof(DataAsset))))
                ByName.TryAdd(type.Name, type);
    }

    public static Type? Find(string name, Type kind) => ByName.TryGetValue(name, out var type) && kind.IsAssignableFrom(type) ? type : null;

    public static IEnumerable<string> NamesOf(Type kind) => ByName.Where(x => kind.IsAssignableFrom(x.Value)).Select(x => x.Key).Order();
}

using System.Reflection;

namespace Zelk;

/// <summary>Makes objects from the class names in saves and script graphs, and only of the kinds meant for that.</summary>
public static class ClassCreator
{
    static readonly Dictionary<string, Type> typeCache = [];

    static ClassCreator() => Add(typeof(ClassCreator).Assembly);

    /// <summary>Makes the storable kinds of an assembly known; add-ons bring theirs.</summary>
    public static void Add(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            if (!type.IsAbstract && !type.IsGenericTypeDefinition && type.IsDefined(typeof(StorableAttribute), inherit: true))
                typeCache.TryAdd(type.Name, type);
    }

    public static Type? TypeGetType(string typeName) => typeCache.GetValueOrDefault(typeName);

    /// <summary>An unknown name is an error, which the reader of the record reports.</summary>
    public static object Create(string className) =>
        TypeGetType(className) is { } type
            ? Activator.CreateInstance(type, nonPublic: true)!
            : throw new ArgumentException($"There is no class '{className}' that a record may name.", nameof(className));
}

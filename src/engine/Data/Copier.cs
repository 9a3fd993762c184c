/*
 * Copies values deeply by reflection and remembers in one map which copy belongs to which
 * original. The caller pairs the root objects first and then copies their fields, so that links to
 * a paired object are turned to its copy. Copy calls itself for the contents of containers and
 * records. One instance serves one copying job, as the map lasts as long as it does.
 */
using System.Collections;

namespace Zelk.Engine;

/// <summary>
/// Copies the data of objects. Links to objects inside the copied tree lead into the copy;
/// assets and objects outside stay shared; lists and plain records become separate.
/// </summary>
sealed class Copier
{
    /// <summary>
    /// Compared by identity: two separate records with equal contents get two copies, while one
    /// record linked from two places gets one.
    /// </summary>
    readonly Dictionary<object, object> made = new(ReferenceEqualityComparer.Instance);

    public void Pair(object original, object copy) => made[original] = copy;

    public void CopyFields(object from, object to)
    {
        foreach (var field in DataShape.Of(from.GetType()).Copied)
            field.SetValue(to, Copy(field.GetValue(from)));
    }

    public object? Copy(object? value)
    {
        if (value is null or string || value.GetType() is { IsPrimitive: true } or { IsEnum: true })
            return value;
        // Has to stand before the case for EngineObject, which would otherwise return a paired
        // object itself instead of its copy.
        if (made.TryGetValue(value, out var known))
            return known;
        var type = value.GetType();
        switch (value)
        {
            case EngineObject or Type or Delegate or Curve:
                return value;
            case EventListBase events:
                return Remember(value, events.CopyWith(Copy));
            case Array array:
                return CopyArray(array);
            case IDictionary map when type.IsGenericType:
                // Remembered while still empty, so that a map that contains itself finds its copy
                // instead of recursing without end.
                var newMap = (IDictionary)Remember(value, Activator.CreateInstance(type)!);
                foreach (DictionaryEntry entry in map)
                    newMap[Copy(entry.Key)!] = Copy(entry.Value);
                return newMap;
            case IList list when type.IsGenericType:
                var newList = (IList)Remember(value, Activator.CreateInstance(type)!);
                foreach (var item in list)
                    newList.Add(Copy(item));
                return newList;
        }
        if (type.IsValueType)
            return type.Namespace == "System.Numerics" || type == typeof(Color) ? value : CopyRecord(value, type);
        // Classes from System namespaces, and those without a parameterless constructor, stay
        // shared.
        return type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true || type.GetConstructor(AnyConstructor, Type.EmptyTypes) is null
            ? value
            : CopyRecord(value, type);
    }

    const System.Reflection.BindingFlags AnyConstructor =
        System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.NonPublic;

    object CopyRecord(object value, Type type)
    {
        // This works for structs too: the new one sits in a box, and setting its fields by
        // reflection changes that box.
        var copy = Remember(value, Activator.CreateInstance(type, nonPublic: true)!);
        CopyFields(value, copy);
        return copy;
    }

    Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        made[array] = copy;
        // The clone already holds the values of primitives. Arrays of several dimensions also stop
        // here, so their elements stay shared.
        if (array.GetType().GetElementType() is { IsPrimitive: true } || array.Rank > 1)
            return copy;
        for (var i = 0; i < copy.Length; i++)
            copy.SetValue(Copy(array.GetValue(i)), i);
        return copy;
    }

    object Remember(object original, object copy) => made[original] = copy;
}

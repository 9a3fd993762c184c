using System.Globalization;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>A call that a template stores: a method of an object or of one of its components, and its argument.</summary>
public sealed class EventBinding
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    EngineObject? owner;
    MethodInfo? method;

    /// <summary>"Method", or "Component.Method" where several components have one of that name.</summary>
    public string Call { get; set; } = "";

    public SceneObject? Target { get; set; }

    /// <summary>What the method is given if <see cref="HasArgument"/> says so; else it gets the event's own value.</summary>
    public object? Argument { get; set; }

    public bool HasArgument { get; set; }

    internal void Raise(object? value, bool hasValue)
    {
        if (Target == null || (owner == null && !Find(hasValue)))
            return;
        var parameters = method!.GetParameters();
        var arguments = parameters.Length == 0 ? null : new[] { Convert(HasArgument ? Argument : value, parameters[0].ParameterType) };
        method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, CultureInfo.InvariantCulture);
    }

    /// <summary>What the method takes, or none; false when there is no such method.</summary>
    internal bool TryFind(bool hasValue, out Type? takes)
    {
        takes = null;
        if (!Find(hasValue))
            return false;
        if (method!.GetParameters() is [var parameter])
            takes = parameter.ParameterType;
        return true;
    }

    /// <summary>Says what could be called instead.</summary>
    internal string Explain()
    {
        var methods = Owners().SelectMany(x => x.GetType().GetMethods().Where(m => m.GetParameters().Length < 2 && m.DeclaringType != typeof(object)).Select(m => m.Name));
        return $"nothing on '{Target!.Name}' can be called '{Call}'; {NearNames.Suggest(Call, methods.Distinct())}";
    }

    /// <summary>The first component that has the method; of several of one name, that which suits the argument.</summary>
    bool Find(bool hasValue)
    {
        var dot = Call.IndexOf('.');
        var (component, name) = dot < 0 ? ("", Call) : (Call[..dot], Call[(dot + 1)..]);
        var count = HasArgument || hasValue ? 1 : 0;
        foreach (var candidate in Owners())
        {
            if (component.Length > 0 && !IsNamed(candidate.GetType(), component))
                continue;
            MethodInfo? found = null;
            for (var type = candidate.GetType(); type is not null; type = type.BaseType)
                foreach (var one in type.GetMethods(Own))
                    if (one.Name == name && !one.IsGenericMethod && one.GetParameters().Length < 2
                        && (found is null || (found.GetParameters().Length != count && one.GetParameters().Length == count)))
                        found = one;
            if (found is null)
                continue;
            (owner, method) = (candidate, found);
            return true;
        }
        return false;
    }

    IEnumerable<EngineObject> Owners() => Target!.Components.Cast<EngineObject>().Append(Target);

    static bool IsNamed(Type? type, string name)
    {
        for (; type is not null; type = type.BaseType)
            if (type.Name == name)
                return true;
        return false;
    }

    static object? Convert(object? value, Type type)
    {
        if (value is null)
            return type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(value))
            return value;
        if (value is SceneObject sceneObject)
            return typeof(Component).IsAssignableFrom(type) ? sceneObject.Get(type) : null;
        if (type.IsEnum)
            return Enum.Parse(type, value.ToString()!, ignoreCase: true);
        return System.Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }
}

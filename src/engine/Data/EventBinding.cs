using System.Globalization;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>A call that a template stores: a method of an object or of one of its components, and its argument.</summary>
public sealed class EventBinding
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>"Method", or "Component.Method" where several components have one of that name.</summary>
    public string Call { get; set; } = "";

    public SceneObject? Target { get; set; }

    /// <summary>A text, an object, or none: then the event's own value is passed.</summary>
    public object? Argument { get; set; }

    public bool HasArgument { get; set; }

    internal void Raise(object? own)
    {
        if (Target == null || Find() is not var (owner, method))
            return;
        if (!Absence.Alive(owner))
            return;
        var parameters = method.GetParameters();
        var arguments = parameters.Length == 0 ? null : new[] { Convert(HasArgument ? Argument : own, parameters[0].ParameterType) };
        method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, CultureInfo.InvariantCulture);
    }

    /// <summary>Says what is wrong with the binding, or nothing.</summary>
    internal string? Explain()
    {
        if (Find() is not null)
            return null;
        var methods = Owners().SelectMany(x => x.GetType().GetMethods().Where(m => m.GetParameters().Length < 2 && m.DeclaringType != typeof(object)).Select(m => m.Name));
        return $"nothing on '{Target!.Name}' can be called '{Call}'; {DataReader.Suggest(Call, methods.Distinct())}";
    }

    (object Owner, MethodInfo Method)? Find()
    {
        var dot = Call.IndexOf('.');
        var (component, name) = dot < 0 ? ("", Call) : (Call[..dot], Call[(dot + 1)..]);
        foreach (var owner in Owners())
        {
            if (component.Length > 0 && !IsNamed(owner.GetType(), component))
                continue;
            for (var type = owner.GetType(); type is not null; type = type.BaseType)
                foreach (var method in type.GetMethods(Any | BindingFlags.DeclaredOnly))
                    if (method.Name == name && method.GetParameters().Length < 2 && !method.IsGenericMethod)
                        return (owner, method);
        }
        return null;
    }

    IEnumerable<object> Owners() => Target!.Components.Cast<object>().Append(Target);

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

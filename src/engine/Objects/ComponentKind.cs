using System.Reflection;

namespace Zelk.Engine;

/// <summary>What a component class overrides, so that frames visit only those with something to do.</summary>
sealed class ComponentKind
{
    static readonly Dictionary<Type, ComponentKind> Known = [];

    ComponentKind(Type type)
    {
        Steps = Overrides(type, nameof(Component.OnStep));
        StepsAfter = Overrides(type, nameof(Component.OnAfterStep));
        Order = type.GetCustomAttribute<RunOrderAttribute>()?.Order ?? 0;
    }

    public bool Steps { get; }

    public bool StepsAfter { get; }

    public int Order { get; }

    public static ComponentKind Of(Component component)
    {
        var type = component.GetType();
        if (!Known.TryGetValue(type, out var kind))
            Known[type] = kind = new ComponentKind(type);
        return kind;
    }

    static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)!
            .DeclaringType != typeof(Component);
}

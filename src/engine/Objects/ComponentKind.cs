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

    /// <summary>Nearly always nothing has an order of its own; a stable insertion keeps the components' places for the rest.</summary>
    public static void SortByOrder(List<Component> components, int from, int to)
    {
        for (var i = from + 1; i < to; i++)
        {
            var moving = components[i];
            var order = Of(moving).Order;
            var place = i;
            while (place > from && Of(components[place - 1]).Order > order)
            {
                components[place] = components[place - 1];
                place--;
            }
            components[place] = moving;
        }
    }

    static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)!
            .DeclaringType != typeof(Component);
}

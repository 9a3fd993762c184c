/*
 * Turns a property name into a compiled setter, so that repeated writes need no reflection. Find
 * picks the owner, the scene object itself or one of its components, and Make checks the property
 * and reads its present value into Rest. Setters are shared through a static cache by owner type
 * and property; Show then writes through the one its slot holds.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>A number or flag of an object that clips change, such as the opacity of a part of the interface.</summary>
sealed class ValueSlot
{
    /// <summary>
    /// Null is kept as well, so a property whose type Compile turns down is not tried again.
    /// </summary>
    static readonly Dictionary<(Type, string), Action<EngineObject, float>?> Setters = [];

    readonly EngineObject owner;
    readonly Action<EngineObject, float> set;

    ValueSlot(EngineObject owner, Action<EngineObject, float> set, float rest) => (this.owner, this.set, Rest) = (owner, set, rest);

    /// <summary>The value before any clip touched it.</summary>
    public float Rest { get; }

    /// <summary>By "Component.Property", or a property of the object itself such as "Active".</summary>
    public static ValueSlot? Find(SceneObject at, string name)
    {
        // Without a dot this is -1, so member starts at 0 and is the whole name.
        var dot = name.IndexOf('.');
        var member = name[(dot + 1)..];
        if (dot < 0)
            return Make(at, member);
        // Base classes match too. The first match decides, even if Make then gives null.
        foreach (var component in at.Components)
            for (var type = component.GetType(); type is not null; type = type.BaseType)
                if (name.AsSpan(0, dot).Equals(type.Name, StringComparison.OrdinalIgnoreCase))
                    return Make(component, member);
        return null;
    }

    public void Show(float value)
    {
        if (!owner.IsDestroyed)
            set(owner, value);
    }

    static ValueSlot? Make(EngineObject owner, string name)
    {
        var property = owner.GetType().GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
        if (property is not { CanRead: true, SetMethod.IsPublic: true })
            return null;
        // Keyed by the property's own name, so spellings that differ in case share one setter.
        if (!Setters.TryGetValue((owner.GetType(), property.Name), out var set))
            Setters[(owner.GetType(), property.Name)] = set = Compile(property);
        return set is null ? null : new ValueSlot(owner, set, Convert.ToSingle(property.GetValue(owner), System.Globalization.CultureInfo.InvariantCulture));
    }

    static Action<EngineObject, float>? Compile(PropertyInfo property)
    {
        var (owner, value) = (Expression.Parameter(typeof(EngineObject)), Expression.Parameter(typeof(float)));
        // A flag is on from 0.5 up; a whole number loses its fraction, so 2.9 sets 2.
        Expression? converted = property.PropertyType == typeof(float) ? value
            : property.PropertyType == typeof(bool) ? Expression.GreaterThanOrEqual(value, Expression.Constant(0.5f))
            : property.PropertyType == typeof(int) ? Expression.Convert(value, typeof(int))
            : null;
        if (converted is null)
            return null;
        return Expression.Lambda<Action<EngineObject, float>>(
            Expression.Assign(Expression.Property(Expression.Convert(owner, property.DeclaringType!), property), converted), owner, value).Compile();
    }
}

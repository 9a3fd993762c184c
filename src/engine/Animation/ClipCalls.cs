/*
 * Turns the method name in a clip event into a compiled delegate and calls it on the components of
 * one object. Raise asks Find for each component's class, and Find answers from Known or lets Make
 * search by reflection. Make relies on Argument to say which part of the event fits a parameter.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Zelk.Engine;

/// <summary>Finds and calls the methods that clip events name. Each is looked up once for each class.</summary>
static class ClipCalls
{
    /// <summary>
    /// Reflection on a derived class leaves out the private methods of its bases, so Make walks up
    /// the classes and asks each for its own.
    /// </summary>
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// A null value means that the class was searched and has no fitting method, which spares a
    /// second search.
    /// </summary>
    static readonly Dictionary<(Type, string), Action<Component, ClipEvent>?> Known = [];

    /// <summary>Calls every component of an object that has the method; with none, nothing happens.</summary>
    public static void Raise(SceneObject at, ClipEvent e)
    {
        var components = at.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (Find(component.GetType(), e.Call) is not { } call)
                continue;
            // One component's exception is logged, and those after it still get the event.
            try
            {
                call(component, e);
            }
            catch (Exception problem)
            {
                Log.Exception(problem, component);
            }
        }
    }

    static Action<Component, ClipEvent>? Find(Type type, string name)
    {
        if (!Known.TryGetValue((type, name), out var call))
            Known[(type, name)] = call = Make(type, name);
        return call;
    }

    static Action<Component, ClipEvent>? Make(Type type, string name)
    {
        // The most derived class comes first, so its method wins over one of the same name further
        // up. The walk stops before Component, whose own methods no clip can call.
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            foreach (var method in at.GetMethods(Own))
            {
                if (method.Name != name || method.IsGenericMethod || method.GetParameters().Length > 1)
                    continue;
                var (component, e) = (Expression.Parameter(typeof(Component)), Expression.Parameter(typeof(ClipEvent)));
                var arguments = method.GetParameters().Select(x => Argument(x.ParameterType, e)).ToArray();
                // An overload whose parameter cannot be filled is passed over and the search goes
                // on. A method without parameters gives an empty array and fits.
                if (!arguments.Contains(null))
                    return Expression.Lambda<Action<Component, ClipEvent>>(
                        Expression.Call(Expression.Convert(component, at), method, arguments!), component, e).Compile();
            }
        return null;
    }

    static Expression? Argument(Type type, Expression e)
    {
        if (type == typeof(ClipEvent))
            return e;
        if (type == typeof(int) || type.IsEnum)
            return Expression.Convert(Expression.Property(e, nameof(ClipEvent.Int)), type);
        if (type == typeof(bool))
            return Expression.NotEqual(Expression.Property(e, nameof(ClipEvent.Int)), Expression.Constant(0));
        if (type == typeof(float))
            return Expression.Property(e, nameof(ClipEvent.Float));
        if (type == typeof(string))
            return Expression.Property(e, nameof(ClipEvent.Text));
        // A clip can name an asset but nothing of a scene, so Use(someone) is not what its "Use" means.
        if (typeof(Component).IsAssignableFrom(type) || type == typeof(SceneObject))
            return null;
        // TypeAs hands over null when the event holds an asset of another type, where a cast would
        // throw.
        return typeof(EngineObject).IsAssignableFrom(type) ? Expression.TypeAs(Expression.Property(e, nameof(ClipEvent.Object)), type) : null;
    }
}

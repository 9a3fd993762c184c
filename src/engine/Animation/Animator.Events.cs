/*
 * Delivers clip events to methods found by name, through reflection, on the components of the
 * animator's object. Call keeps the delegates for each method name in a cache, which Bind fills at
 * the first event of that name. With adapts methods that take just one value of the event.
 */
using System.Reflection;

namespace Zelk.Engine;

public sealed partial class Animator
{
    readonly Dictionary<string, List<Action<ClipEvent>>> calls = [];
    int knownComponents;

    /// <summary>Calls the event's method on every component beside the animator that has it.</summary>
    internal void Call(ClipEvent e)
    {
        if (IsDestroyed)
            return;
        // Cached delegates are bound to component instances, so a changed number of components
        // discards them all.
        if (knownComponents != SceneObject.Components.Count)
        {
            calls.Clear();
            knownComponents = SceneObject.Components.Count;
        }
        // A name that no component answers to is kept as an empty list, which spares repeating the
        // search.
        if (!calls.TryGetValue(e.Call, out var found))
            calls[e.Call] = found = [.. SceneObject.Components.Select(x => Bind(x, e.Call)).OfType<Action<ClipEvent>>()];
        for (var i = 0; i < found.Count; i++)
        {
            // Caught one by one, so that a failing method does not keep the event from the
            // components after it.
            try
            {
                found[i](e);
            }
            catch (Exception problem)
            {
                Log.Exception(problem, this);
            }
        }
    }

    static Action<ClipEvent>? Bind(Component component, string name)
    {
        // Goes from the most derived class up and stops before Component, so the lowest
        // declaration that fits wins. One with an unsupported parameter is passed over and the
        // search goes on in the base class.
        for (var type = component.GetType(); type is not null && type != typeof(Component); type = type.BaseType)
        {
            var method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly);
            if (method is null)
                continue;
            var parameter = method.GetParameters() is [var only] ? only.ParameterType : null;
            if (parameter is null && method.GetParameters().Length == 0)
            {
                var plain = method.CreateDelegate<Action>(component);
                return _ => plain();
            }
            if (parameter == typeof(ClipEvent))
                return method.CreateDelegate<Action<ClipEvent>>(component);
            if (parameter == typeof(int))
                return With(method.CreateDelegate<Action<int>>(component), x => x.Int);
            if (parameter == typeof(float))
                return With(method.CreateDelegate<Action<float>>(component), x => x.Float);
            if (parameter == typeof(string))
                return With(method.CreateDelegate<Action<string>>(component), x => x.Text);
        }
        return null;
    }

    static Action<ClipEvent> With<T>(Action<T> call, Func<ClipEvent, T> argument) => e => call(argument(e));
}

namespace Zelk.Engine;

public sealed partial class SceneObject
{
    readonly List<Component> components = [];

    public IReadOnlyList<Component> Components => components;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type, nonPublic: true)!);

    /// <summary>The object's first component of a class, base class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T match)
                return match;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() is { } found ? found : Add<T>();

    /// <summary>The first match on this object or below, in hierarchy order.</summary>
    public T? GetInChildren<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !ActiveInHierarchy && InScene)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if (child.GetInChildren<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    /// <summary>The nearest match on this object or above.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>A copy: what is made or destroyed while it is walked does not disturb it.</summary>
    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var component in components)
            if (component is T match)
                found.Add(match);
        return found;
    }

    /// <summary>Every match on this object and below, in hierarchy order.</summary>
    public List<T> GetAllInChildren<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, inactiveToo);
        return found;
    }

    /// <summary>Fills the caller's list, which allocates nothing once it has grown.</summary>
    public void CollectInChildren<T>(List<T> into, bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !ActiveInHierarchy && InScene)
            return;
        foreach (var component in components)
            if (component is T match)
                into.Add(match);
        foreach (var child in children)
            child.CollectInChildren(into, inactiveToo);
    }

    internal Component Add(Component component)
    {
        component.SceneObject = this;
        components.Add(component);
        component.Attached();
        if (IsDestroyed)
            component.Bury();
        else if (ActiveInHierarchy)
            Lifecycle.Activate(component);
        return component;
    }

    internal void Remove(Component component) => components.Remove(component);
}

namespace Zelk;

public static partial class GameUtils
{
    /// <summary>
    /// Looks among the roots, then among all active objects, then below the roots, inactive ones too. An empty name, as of
    /// a step that leaves it out, finds nothing.
    /// </summary>
    public static SceneObject? FindHierarchicalObject(string name)
    {
        if (name.Length == 0)
            return null;
        var scene = App.Current.Scene;
        foreach (var root in scene.Roots)
            if (root.Name == name)
                return root;
        if (scene.Find(name).Exists(out var active))
            return active;
        foreach (var root in scene.Roots)
            if (root.Find(name).Exists(out var inner))
                return inner;
        return null;
    }

    /// <summary>An active object of the level. People and things stand at the top, and so come before parts of the interface that are called the same.</summary>
    public static SceneObject? FindInLevel(string name)
    {
        var scene = App.Current.Scene;
        var top = name.StartsWith('/') ? null : scene.Find("/" + name);
        return top == null ? scene.Find(name) : top;
    }

    public static EntityComponent? GetEntityFromObject(SceneObject? sceneObject) => EntityComponentUtils.GetEntityFromObject(sceneObject);

    /// <summary>The topmost components of a kind in each branch; branches under the names to ignore are left out.</summary>
    public static List<T> FindAllComponentsInObjects<T>(IReadOnlyList<string> ignore) where T : class
    {
        var found = new List<T>();
        foreach (var root in App.Current.Scene.Roots)
            Collect(root, ignore, found);
        return found;
    }

    /// <summary>At once nothing is below the object any more; the children end with the frame.</summary>
    public static void DestroyChildren(SceneObject transform) => transform.DestroyChildren();

    static void Collect<T>(SceneObject at, IReadOnlyList<string> ignore, List<T> found) where T : class
    {
        if (ignore.Contains(at.Name))
            return;
        if (at.Get<T>() is var own && Alive(own))
        {
            found.Add(own);
            return;
        }
        foreach (var child in at.Children)
            Collect(child, ignore, found);
    }
}

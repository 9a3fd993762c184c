namespace Zelk.Engine;

/// <summary>All objects that live: those of the active scene and those that survive scene loads.</summary>
public sealed class SceneTree
{
    readonly HashSet<SceneObject> survivors = [];
    bool rootsNumbered;

    internal SceneTree(App app) => App = app;

    /// <summary>The roots in a stable order: it decides which of several equal names is found, and the order of saves.</summary>
    public IReadOnlyList<SceneObject> Roots => RootList;

    internal App App { get; }

    internal List<SceneObject> RootList { get; } = [];

    internal NameIndex Names { get; } = new();

    internal StepLists Steps { get; } = new();

    internal Graveyard Graveyard { get; } = new();

    /// <summary>
    /// An active object by name, or by a path of names that ends with it ("Doors/Gate"; "/Level/Doors/Gate" from a root on).
    /// Of several the first in root and hierarchy order.
    /// </summary>
    public SceneObject? Find(string path) => Names.Find(path);

    public T? FindFirst<T>(bool inactiveToo = false) where T : class
    {
        foreach (var root in RootList)
            if (root.GetInChildren<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    /// <summary>All components of a class or interface, in hierarchy order; a copy that later changes don't touch.</summary>
    public List<T> FindAll<T>(bool inactiveToo = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList)
            root.CollectInChildren(found, inactiveToo);
        return found;
    }

    /// <summary>Scene loads leave the object (its whole tree, from the root down) alone.</summary>
    public void KeepAcrossScenes(SceneObject sceneObject) => survivors.Add(sceneObject.Root);

    internal void Adopt(SceneObject root)
    {
        RootList.Add(root);
        rootsNumbered = false;
        if (!ReferenceEquals(root.Tree, this))
            root.EnterTree(this);
        root.MarkMoved();
        root.RefreshActive();
    }

    /// <summary>Adds several roots as one: all are created before the first is enabled.</summary>
    internal void Adopt(List<SceneObject> roots)
    {
        foreach (var root in roots)
        {
            RootList.Add(root);
            root.EnterTree(this);
            root.MarkMoved();
        }
        rootsNumbered = false;
        Lifecycle.SwitchOn(roots);
    }

    internal void Hide(SceneObject sceneObject)
    {
        sceneObject.LeaveSiblings();
        sceneObject.EnterTree(null);
        sceneObject.RefreshActive();
    }

    internal void ForgetRoot(SceneObject root)
    {
        RootList.Remove(root);
        survivors.Remove(root);
        rootsNumbered = false;
    }

    internal void RootsChanged() => rootsNumbered = false;

    internal void NumberRoots()
    {
        if (rootsNumbered)
            return;
        for (var i = 0; i < RootList.Count; i++)
            RootList[i].SetSiblingIndex(i);
        rootsNumbered = true;
    }

    internal void Clear(bool survivorsToo)
    {
        foreach (var root in RootList.ToArray())
            if (survivorsToo || !survivors.Contains(root))
                root.DestroyNow();
    }
}

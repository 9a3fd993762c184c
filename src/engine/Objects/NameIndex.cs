/*
 * Files the objects of a scene under their names, so that Find compares only namesakes. The lists
 * do not follow the hierarchy, so First works out at each search which active candidate comes
 * first. An entry stays under the name it was added with, so a renamed object must pass through
 * Rename with its old name.
 */
namespace Zelk.Engine;

/// <summary>Finds objects of a scene by name without walking it. Scripts ask all the time.</summary>
sealed class NameIndex
{
    readonly Dictionary<string, List<SceneObject>> byName = [];

    public void Add(SceneObject sceneObject)
    {
        if (!byName.TryGetValue(sceneObject.Name, out var list))
            byName[sceneObject.Name] = list = new List<SceneObject>(1);
        list.Add(sceneObject);
    }

    public void Remove(SceneObject sceneObject) => Remove(sceneObject, sceneObject.Name);

    public void Rename(SceneObject sceneObject, string old)
    {
        Remove(sceneObject, old);
        Add(sceneObject);
    }

    /// <summary>The first active one in root and hierarchy order whose ancestors bear the names before it in the path.</summary>
    public SceneObject? Find(string path)
    {
        // A name may itself contain a slash, so the whole path is tried as a name first; if that
        // name is filed, its result stands, even when it is null.
        if (byName.TryGetValue(path, out var list))
            return First(list, default, isPath: false);
        // For "Body/Arm/Hand", "Hand" picks the list and "Body/Arm" is checked against the
        // ancestors.
        var cut = path.LastIndexOf('/');
        return cut >= 0 && byName.TryGetValue(path[(cut + 1)..], out list) ? First(list, path.AsSpan(0, cut), isPath: true) : null;
    }

    static SceneObject? First(List<SceneObject> list, ReadOnlySpan<char> above, bool isPath)
    {
        SceneObject? first = null;
        foreach (var candidate in list)
            if (candidate.ActiveInHierarchy && (!isPath || IsBelow(candidate, above)) && (first is null || IsBefore(candidate, first)))
                first = candidate;
        return first;
    }

    void Remove(SceneObject sceneObject, string name)
    {
        if (!byName.TryGetValue(name, out var list))
            return;
        list.Remove(sceneObject);
        if (list.Count == 0)
            byName.Remove(name);
    }

    /// <summary>
    /// Compares from the nearest ancestor upwards: for "Body/Arm" the parent must be "Arm" and its
    /// parent "Body", whatever lies above.
    /// </summary>
    static bool IsBelow(SceneObject at, ReadOnlySpan<char> path)
    {
        for (var above = at.Parent; path.Length > 0; above = above.Parent)
        {
            var cut = path.LastIndexOf('/');
            if (above is null || !path[(cut + 1)..].SequenceEqual(above.Name))
                return false;
            if (cut < 0)
                return true;
            path = path[..cut];
            at = above;
        }
        // The path began with "/": from a root on.
        return at.Parent is null;
    }

    /// <summary>
    /// Lifts the deeper object to the other's depth, then both until they share a parent; two roots
    /// share null. If they meet in one object, one is the other's ancestor, and the shallower comes
    /// first.
    /// </summary>
    static bool IsBefore(SceneObject a, SceneObject b)
    {
        var (depthA, depthB) = (Depth(a), Depth(b));
        var (x, y) = (a, b);
        for (var i = depthA; i > depthB; i--)
            x = x.Parent!;
        for (var i = depthB; i > depthA; i--)
            y = y.Parent!;
        if (ReferenceEquals(x, y))
            return depthA < depthB;
        while (!ReferenceEquals(x.Parent, y.Parent))
            (x, y) = (x.Parent!, y.Parent!);
        return x.SiblingIndex < y.SiblingIndex;
    }

    static int Depth(SceneObject at)
    {
        var depth = 0;
        for (var above = at.Parent; above is not null; above = above.Parent)
            depth++;
        return depth;
    }
}

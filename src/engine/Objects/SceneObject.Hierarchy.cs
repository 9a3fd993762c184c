/*
 * Keeps an object's parent link and its parent's list of children in agreement. SetParent takes
 * the object out with LeaveSiblings, then puts it under the new parent with Attach or among the
 * roots with the tree's Adopt. EnterTree keeps the name index in step when a subtree changes
 * trees. Sibling indices are a cache: SiblingsChanged only marks them stale, and the next read of
 * SiblingIndex renumbers them all in one pass.
 */
namespace Zelk.Engine;

public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    SceneObject? parent;
    int siblingIndex;
    bool childrenNumbered;

    public SceneObject? Parent
    {
        get => parent;
        set => SetParent(value, keepWorld: true);
    }

    public IReadOnlyList<SceneObject> Children => children;

    public SceneObject Root => parent is null ? this : parent.Root;

    /// <summary>The object's place among its siblings, which decides drawing, layout and searches.</summary>
    public int SiblingIndex
    {
        get
        {
            if (parent is not null)
                parent.NumberChildren();
            else if (Tree is not null)
                Tree.NumberRoots();
            return siblingIndex;
        }
        set
        {
            // An object with neither parent nor tree has no siblings, and setting its index does
            // nothing.
            var siblings = parent is null ? Tree?.RootList : parent.children;
            if (siblings is null)
                return;
            var old = siblings.IndexOf(this);
            // Among four siblings, 9 becomes 3 and -1 becomes 0.
            var place = Math.Clamp(value, 0, siblings.Count - 1);
            if (old == place)
                return;
            // The index counts in the finished list: moving A to 2 in A, B, C, D gives B, C, A, D.
            siblings.RemoveAt(old);
            siblings.Insert(place, this);
            SiblingsChanged();
        }
    }

    public event Action? ChildrenChanged;

    public void SetParent(SceneObject? value, bool keepWorld = true)
    {
        // A destroyed parent is none.
        if (value == null)
            value = null;
        if (ReferenceEquals(parent, value) || IsDestroyed || going)
            return;
        // The walk starts at the new parent itself, so an object cannot become its own child
        // either. It comes before any change, so the exception leaves the hierarchy as it was.
        for (var above = value; above is not null; above = above.parent)
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"'{name}' cannot become a child of its own descendant '{value!.name}'.");

        // Read while the old parent still applies, since LeaveSiblings cuts the link.
        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        var tree = Tree;
        LeaveSiblings();
        if (value is not null)
            Attach(value);
        else if (tree is not null)
            tree.Adopt(this);
        if (keepWorld)
            RestoreWorld(position, rotation, scale);
    }

    public bool IsBelow(SceneObject other)
    {
        // Starts at the object itself, so an object counts as below itself.
        for (var above = this; above is not null; above = above.parent)
            if (ReferenceEquals(above, other))
                return true;
        return false;
    }

    /// <summary>A descendant by a path of names ("Body/Head"), inactive ones included.</summary>
    public SceneObject? Find(string path)
    {
        // Each part takes the first child of that name and never goes back: of two children named
        // "Body", only the first is searched for "Head". An empty path gives this object.
        var rest = path.AsSpan();
        var at = this;
        while (rest.Length > 0)
        {
            var cut = rest.IndexOf('/');
            var step = cut < 0 ? rest : rest[..cut];
            rest = cut < 0 ? default : rest[(cut + 1)..];
            at = at.Child(step);
            if (at is null)
                return null;
        }
        return at;
    }

    /// <summary>The first object of that name anywhere below this one, in hierarchy order, inactive ones included.</summary>
    public SceneObject? FindDeep(string wanted)
    {
        // Goes depth first: a match deep under the first child wins over the second child itself.
        foreach (var child in children)
        {
            if (child.name == wanted)
                return child;
            if (child.FindDeep(wanted) is { } found)
                return found;
        }
        return null;
    }

    SceneObject? Child(ReadOnlySpan<char> wanted)
    {
        foreach (var child in children)
            if (wanted.SequenceEqual(child.name))
                return child;
        return null;
    }

    /// <summary>Takes the object out of its place and switches nothing off: the next place decides that.</summary>
    internal void LeaveSiblings()
    {
        if (parent is null)
        {
            Tree?.ForgetRoot(this);
            return;
        }
        parent.children.Remove(this);
        // Must run before parent is cleared, as it finds the list to mark through it. Handlers of
        // ChildrenChanged therefore still see the old parent here.
        SiblingsChanged();
        parent = null;
    }

    void Attach(SceneObject to)
    {
        parent = to;
        to.children.Add(this);
        SiblingsChanged();
        MovedByParent();
        if (!ReferenceEquals(Tree, to.Tree))
            EnterTree(to.Tree);
        // Comes after EnterTree, because a component being enabled registers with the Steps of its
        // object's Tree.
        RefreshActive();
    }

    internal void EnterTree(SceneTree? tree)
    {
        // The old index must let go before Tree is overwritten; a null tree leaves the subtree in
        // no index.
        if (Tree is not null)
            Tree.Names.Remove(this);
        Tree = tree;
        if (tree is not null)
            tree.Names.Add(this);
        foreach (var child in children)
            child.EnterTree(tree);
    }

    internal void SetSiblingIndex(int value) => siblingIndex = value;

    void SiblingsChanged()
    {
        if (parent is null)
        {
            Tree?.RootsChanged();
            return;
        }
        parent.childrenNumbered = false;
        parent.ChildrenChanged?.Invoke();
    }

    void NumberChildren()
    {
        if (childrenNumbered)
            return;
        for (var i = 0; i < children.Count; i++)
            children[i].siblingIndex = i;
        childrenNumbered = true;
    }
}

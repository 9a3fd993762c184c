namespace Zelk.Engine;

/// <summary>
/// A named node of the scene: a place in space, children and components. An object outside any scene
/// (the root of a template) keeps its data and runs none of its components' steps.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    string name;
    bool active = true;
    bool going;
    bool detached;

    /// <summary>Makes an empty object in the running scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
        : this(name, App.Current.Scene, parent)
    {
    }

    internal SceneObject(string name, SceneTree? tree, SceneObject? parent)
    {
        this.name = name;
        if (parent != null)
            Attach(parent);
        else if (tree is not null)
            tree.Adopt(this);
    }

    public override string Name
    {
        get => name;
        set
        {
            if (name == value)
                return;
            var old = name;
            name = value;
            if (Tree is not null)
                Tree.Names.Rename(this, old);
        }
    }

    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    /// <summary>The scene this object is in; none for a template's own objects.</summary>
    internal SceneTree? Tree { get; set; }

    public bool InScene => Tree is not null;

    /// <summary>The object's own flag; it may still be off because of a parent.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            RefreshActive();
        }
    }

    public bool ActiveInHierarchy { get; internal set; }

    /// <summary>Somebody has asked for the object's end, now or after a delay.</summary>
    public bool IsLeaving => IsDestroyed || going || (Tree is not null && Tree.Graveyard.Has(this));

    /// <summary>The object is being destroyed, or one above it.</summary>
    internal bool IsGoing => going || (parent is not null && parent.IsGoing);

    /// <summary>After the present call nobody will find out any more where the object belonged.</summary>
    internal bool IsLosingItsPlace => going || detached || (parent is not null && parent.IsLosingItsPlace);

    /// <summary>For event lists, which call methods.</summary>
    public void SetActive(bool value) => Active = value;

    /// <summary>Sets the layer of this object and all below it.</summary>
    public void SetLayerInChildren(int layer)
    {
        Layer = layer;
        foreach (var child in children)
            child.SetLayerInChildren(layer);
    }

    /// <summary>Removes the object at the end of this frame, or the given seconds of game time later.</summary>
    public void Destroy(float after = 0)
    {
        if (Tree is not null && !IsDestroyed)
            Tree.Graveyard.Add(this, after);
    }

    /// <summary>Removes the object, its children and their components before the call returns.</summary>
    public void DestroyNow()
    {
        if (!IsDestroyed && !IsGoing)
            Lifecycle.Destroy(this);
    }

    /// <summary>Takes all children out of the scene at once; they are destroyed when the frame ends.</summary>
    public void DestroyChildren()
    {
        // A child's disable step may destroy its siblings.
        var all = children.ToArray();
        for (var i = all.Length - 1; i >= 0; i--)
            all[i].DetachAndDestroy();
    }

    /// <summary>From now on no search finds the object; it is destroyed when the frame ends.</summary>
    public void DetachAndDestroy()
    {
        var tree = Tree;
        if (tree is null || IsDestroyed)
            return;
        tree.Graveyard.Add(this, 0);
        detached = true;
        Active = false;
        tree.Hide(this);
    }

    internal void Condemn(bool withChildren)
    {
        going = true;
        if (withChildren)
            foreach (var child in children)
                child.Condemn(true);
    }

    internal void FinishDestroy()
    {
        MarkDestroyed();
        foreach (var late in components)
            late.Bury();
        components.Clear();
        children.Clear();
    }

    internal void RefreshActive()
    {
        var now = active && !going && Tree is not null && (parent is null || parent.ActiveInHierarchy);
        if (now != ActiveInHierarchy)
            Lifecycle.Switch(this, now);
    }
}

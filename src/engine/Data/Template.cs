using System.Numerics;

namespace Zelk.Engine;

/// <summary>A tree of objects to make copies of: a door, a level, a window of the interface.</summary>
public sealed class Template : EngineObject
{
    /// <summary>Takes over a tree that is in no scene.</summary>
    public Template(SceneObject root)
    {
        if (root.InScene)
            throw new ArgumentException("A template's tree must not be in a scene.", nameof(root));
        Root = root;
    }

    /// <summary>The original: read its name, scale and components here; its components never run.</summary>
    public SceneObject Root { get; }

    public override string Name
    {
        get => Root.Name;
        set => Root.Name = value;
    }

    /// <summary>A root of the scene at the template's own place.</summary>
    public SceneObject Instantiate() => Enter(TreeCopy.Of(Root), null);

    public SceneObject Instantiate(Vector3 position, Quaternion rotation)
    {
        var copy = TreeCopy.Of(Root);
        copy.LocalPosition = position;
        copy.LocalRotation = rotation;
        return Enter(copy, null);
    }

    /// <summary>A child at the template's own place within the parent.</summary>
    public SceneObject Instantiate(SceneObject parent) => Enter(TreeCopy.Of(Root), parent);

    internal void OpenAsScene(SceneTree scene)
    {
        var copy = TreeCopy.Of(Root);
        var roots = copy.Children.ToList();
        foreach (var root in roots)
            root.LeaveSiblings();
        scene.Adopt(roots);
    }

    internal static SceneObject Enter(SceneObject copy, SceneObject? parent)
    {
        if (parent == null)
            App.Current.Scene.Adopt(copy);
        else
            copy.SetParent(parent, keepWorld: false);
        return copy;
    }
}

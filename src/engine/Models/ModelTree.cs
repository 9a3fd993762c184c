/*
 * Build lets Make turn the nodes of the default scene into scene objects, recursively, and then
 * has Show give a renderer to those with a mesh. The renderers wait for a second pass because a
 * skin looks up its joints in made, and a joint may sit in a later branch than the mesh. A model
 * without a default scene gives a bare root.
 */
using SharpGLTF.Schema2;

namespace Zelk.Engine;

/// <summary>Builds the objects of a model: bones are objects too, under their names in the file.</summary>
sealed class ModelTree(ModelData data, AssetStore assets)
{
    readonly Dictionary<Node, SceneObject> made = [];

    public SceneObject Build(string name)
    {
        var roots = data.Root.DefaultScene?.VisualChildren.ToArray() ?? [];
        SceneObject root;
        // A single node becomes the template's root, unless it is a bone that must keep its own name.
        if (roots.Length == 1 && !data.Root.LogicalSkins.Any(x => x.Joints.Contains(roots[0])))
        {
            root = Make(roots[0], null);
            root.Name = name;
        }
        else
        {
            root = new SceneObject(name, null, null);
            foreach (var node in roots)
                Make(node, root);
        }
        foreach (var (node, sceneObject) in made)
            if (node.Mesh is not null)
                Show(node, sceneObject);
        return root;
    }

    SceneObject Make(Node node, SceneObject? parent)
    {
        var place = node.LocalTransform.GetDecomposed();
        var sceneObject = new SceneObject(node.Name ?? "", null, parent)
        {
            LocalPosition = MeshReader.Mirror(place.Translation),
            LocalRotation = MeshReader.Mirror(place.Rotation),
            LocalScale = place.Scale,
        };
        made[node] = sceneObject;
        foreach (var child in node.VisualChildren)
            Make(child, sceneObject);
        return sceneObject;
    }

    /// <summary>
    /// Bones keep the order of the skin's joints; a joint outside the default scene has no entry in
    /// made and leaves a null in its place.
    /// </summary>
    void Show(Node node, SceneObject sceneObject)
    {
        var renderer = node.Skin is null ? sceneObject.Add<MeshRenderer>() : sceneObject.Add<SkinnedRenderer>();
        renderer.Mesh = data.Meshes[node.Mesh];
        // One material for each primitive, in their order; a primitive without a material asks for
        // a single-sided "Standard".
        renderer.Materials = [.. node.Mesh.Primitives.Select(x => Materials.Named(assets, x.Material?.Name ?? "Standard", x.Material?.DoubleSided == true))];
        if (renderer is SkinnedRenderer skinned)
            skinned.Bones = [.. node.Skin!.Joints.Select(x => made.GetValueOrDefault(x))];
    }
}

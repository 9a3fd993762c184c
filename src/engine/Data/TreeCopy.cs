namespace Zelk.Engine;

/// <summary>Copies a tree of objects without running anything; the copy is in no scene yet.</summary>
static class TreeCopy
{
    public static SceneObject Of(SceneObject source)
    {
        var copier = new Copier();
        var copy = Shell(source, null, copier);
        Fill(source, copy, copier);
        return copy;
    }

    static SceneObject Shell(SceneObject source, SceneObject? parent, Copier copier)
    {
        var copy = new SceneObject(source.Name, null, parent)
        {
            Active = source.Active,
            Tag = source.Tag,
            Layer = source.Layer,
        };
        copier.Pair(source, copy);
        for (var i = 0; i < source.Components.Count; i++)
        {
            var component = source.Components[i];
            // Some components bring others along when they join, in the same order as they did in the source.
            var twin = i < copy.Components.Count
                ? copy.Components[i]
                : copy.Add((Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!);
            copier.Pair(component, twin);
            twin.Enabled = component.Enabled;
        }
        foreach (var child in source.Children)
            Shell(child, copy, copier);
        return copy;
    }

    static void Fill(SceneObject source, SceneObject copy, Copier copier)
    {
        for (var i = 0; i < source.Components.Count; i++)
            copier.CopyFields(source.Components[i], copy.Components[i]);
        if (copy.Placement is null)
            copy.LocalPosition = source.LocalPosition;
        copy.LocalRotation = source.LocalRotation;
        copy.LocalScale = source.LocalScale;
        for (var i = 0; i < source.Children.Count; i++)
            Fill(source.Children[i], copy.Children[i], copier);
    }
}

namespace Zelk;

/// <summary>Stands in a level for a template that is made when the place is shown. No level has one yet: it waits for authors.</summary>
public sealed class TemplateProxy : Component
{
    public SceneTemplateRef template = new();

    /// <summary>The copy stands by itself instead of below this object.</summary>
    public bool unpack;

    protected override void OnEnable()
    {
        var source = template.Get();
        if (source == null)
            return;
        var copy = unpack ? source.Instantiate(Position, SceneObject.Rotation) : source.Instantiate(SceneObject);
        copy.Name = source.Name;
        if (!unpack)
            copy.LocalPosition = default;
    }

    protected override void OnStart()
    {
        if (unpack)
            Destroy();
    }
}

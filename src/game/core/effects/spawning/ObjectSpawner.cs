namespace Zelk;

/// <summary>Makes things where it stands; clips call it too. No level has one yet: it waits for authors.</summary>
public sealed class ObjectSpawner : Component
{
    public void Spawn(ClipEvent e)
    {
        if (e.Object is Template template && template != null)
            Spawn(template);
    }

    public void Spawn(Template template) => template.Instantiate(Position, SceneObject.Rotation);
}

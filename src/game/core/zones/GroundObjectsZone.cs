namespace Zelk;

/// <summary>Knows what lies inside, for scripts that wait until something was put there. No level has one yet: it waits for authors.</summary>
public sealed class GroundObjectsZone : Component
{
    /// <summary>One entry for each collider that is inside.</summary>
    [field: NonSerialized]
    public List<SceneObject> Objects { get; } = [];

    protected override void OnTriggerEnter(Collider other) => Objects.Add(other.SceneObject);

    protected override void OnTriggerExit(Collider other)
    {
        if (other == null)
            Objects.RemoveAll(static x => x == null);
        else
            Objects.Remove(other.SceneObject);
    }
}

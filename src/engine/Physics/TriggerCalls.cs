namespace Zelk.Engine;

/// <summary>Finds out each step who entered and left the volumes.</summary>
sealed class TriggerCalls
{
    readonly List<TriggerVolume> volumes = [];

    public void Add(Collider collider)
    {
        if (collider.IsTrigger)
            volumes.Add(collider.Volume = new TriggerVolume(collider));
    }

    public void Remove(Collider collider)
    {
        if (collider.Volume is not { } volume)
            return;
        collider.Volume = null;
        volumes.Remove(volume);
        // Disable steps run before destruction too; a volume that goes for good tells nobody.
        if (!collider.SceneObject.IsGoing)
            volume.Empty();
    }

    public void Step(PhysicsWorld world)
    {
        for (var i = 0; i < volumes.Count; i++)
            volumes[i].Update(world);
    }
}

/*
 * Doses each character inside by rate, elapsed time and a share that falls with distance; without
 * a sphere collider the share is 1. The zone is listed in the world's RadiationZones only while
 * enabled.
 */
namespace Zelk;

/// <summary>Radiates on whoever is inside; a round zone the more, the nearer its middle.</summary>
public sealed class RadiationZone : Zone
{
    public const float WORLD_MAP_DISTANCE_SCALE = 750;

    /// <summary>The distance at which a round zone has its nominal strength.</summary>
    const float NominalDistance = 10;

    [NonSerialized]
    SphereCollider? sphere;

    public override void GameUpdate(float delta)
    {
        foreach (var character in _characters)
        {
            if (character == null)
                continue;
            var share = sphere == null ? 1 : ShareAt(character);
            if (share > 0)
                character.Character.ApplyRadiation(_valuePerSec * delta * share, _threshold);
        }
    }

    protected override void OnEnable()
    {
        sphere = Get<SphereCollider>();
        Game.World.RadiationZones.Add(this);
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        Game.World.RadiationZones.Remove(this);
        base.OnDisable();
    }

    float ShareAt(CharacterComponent character)
    {
        var offset = character.Position - Position;
        var squared = (offset.X * offset.X) + (offset.Z * offset.Z);
        // The factor applies to the squared distance, so lengths grow by its root, about 27.4.
        if (Game.World.IsOnWorldMap)
            squared *= WORLD_MAP_DISTANCE_SCALE;
        // Distance 5 gives 2, 10 gives 1 and 20 gives 0.5. Height is left out, and zero distance
        // returns 0 rather than dividing by it.
        return squared > 0 ? NominalDistance / MathF.Sqrt(squared) : 0;
    }
}

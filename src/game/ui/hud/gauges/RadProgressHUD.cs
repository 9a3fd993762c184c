using System.Numerics;

namespace Zelk;

/// <summary>The dose that the player has taken, as a bar, with the clicks of a counter that hears zones from afar. For windows of add-ons.</summary>
public sealed class RadProgressHUD : GeigerClicks
{
    public float InRadius(Vector3 position, out float power)
    {
        var nearest = -1f;
        power = 0;
        foreach (var zone in Game.World.RadiationZones)
            if (Vector3.DistanceSquared(position, zone.Position) is var squared && _geiger != null && squared < _geiger.SqrRadius)
                Consider(zone, squared, ref nearest, ref power);
        return nearest;
    }

    protected override float FindZone(CharacterComponent player, out float power) => InRadius(player.Position, out power);

    protected override void OnStep()
    {
        if (Game.World.PlayerCharacter.Exists(out var player))
            SceneObject.LocalScale = new Vector3(DoseOf(player), 1, 1);
        UpdateActive(Time.Delta);
    }
}

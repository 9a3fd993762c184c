/*
 * Shows the party on the map as a marker above the walking character, or as a vehicle in its place
 * while it drives. OnAfterStep calls this last, once the party may have left a dry vehicle.
 */
using System.Numerics;

namespace Zelk;

// How the party is seen from so far above.
public sealed partial class WorldMapView
{
    const float MarkerHeight = 4;
    const float TurnSpeed = 5;

    SceneObject? _marker;
    SceneTemplateRef _vehicleTemplate = new();

    [NonSerialized]
    SceneObject? _markerVehicle;

    void PlaceMarkers()
    {
        var player = Game.World.PlayerCharacter;
        if (_marker == null || player == null)
            return;
        var drives = Game.World.IsDriveVehicle;
        player.SetVisible(!drives);
        _marker.SetActive(!drives);
        _marker.Position = player.Position + new Vector3(0, MarkerHeight, 0);
        if (_markerVehicle == null)
            return;
        _markerVehicle.SetActive(drives);
        // A step of 0.02 seconds turns the vehicle by a tenth of the remaining angle; the clamp
        // keeps a long one from overshooting.
        if (drives)
            _markerVehicle.Place(player.Position, Quaternion.Slerp(_markerVehicle.Rotation, player.DestinationOrientation, Maths.Clamp01(Time.Delta * TurnSpeed)));
    }
}

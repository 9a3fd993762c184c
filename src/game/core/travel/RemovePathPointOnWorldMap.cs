namespace Zelk;

/// <summary>On the map of the world things are too small for places to stand at.</summary>
public sealed class RemovePathPointOnWorldMap : Component
{
    protected override void OnStart()
    {
        if (Game.World.IsOnWorldMap && Get<PlacePoints>().Exists(out var places))
            places.Destroy();
    }
}

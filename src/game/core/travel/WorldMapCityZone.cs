using System.Numerics;

namespace Zelk;

/// <summary>A place with several ways in: the party takes the nearest. No level has one yet: it waits for authors.</summary>
public sealed class WorldMapCityZone : WorldMapZone
{
    public Entrance[] Entrances = [];

    protected override void OnStep()
    {
        var player = Game.World.PlayerCharacter;
        if (!inZone || player == null)
            return;
        var best = float.MaxValue;
        foreach (var entrance in Entrances)
        {
            var distance = Vector3.DistanceSquared(entrance.transform.Position, player.Position);
            if (distance >= best)
                continue;
            best = distance;
            Offer(entrance.EnterPoint);
        }
    }

    public sealed class Entrance
    {
        /// <summary>Where it lies on the map of the world.</summary>
        public SceneObject transform = null!;

        public string EnterPoint = "EnterPoint";
    }
}

using System.Numerics;

namespace Zelk;

/// <summary>
/// The outermost cells of a place lead out as its nearest road with a sign does, so that nobody who walks round the posts
/// stands in nothing. Doors and drains lead elsewhere. Not in a fight: whoever runs from one takes the road.
/// </summary>
public sealed class LevelEdge : Component
{
    /// <summary>The player has been further inside since the last fight or errand out here.</summary>
    [NonSerialized]
    bool armed;

    protected override void OnStep()
    {
        var (player, grid) = (Game.World.PlayerCharacter, Pathfinder.Instance);
        if (Game.World.IsLevelLoading || player == null || player.IsDead || grid == null)
            return;
        if (!IsAtEdge(grid, player.Position))
        {
            armed = true;
            return;
        }
        // Whoever came for somebody or something wants to stay for it.
        if (Game.World.battle.InBattle || player.HasAction)
            armed = false;
        // A way that only passes there leads on inside.
        if (!armed || (player.HasPath && !IsAtEdge(grid, player.Path[^1].GetPosition())))
            return;
        armed = false;
        TakeNearestRoad(player.Position);
    }

    /// <summary>By itself: what a search captures would be made anew in every frame, searched or not.</summary>
    static void TakeNearestRoad(Vector3 from)
    {
        var road = App.Current.Scene.FindAll<WaySign>().MinBy(x => Vector3.DistanceSquared(x.Position, from));
        if (road != null)
            road.Way.Enter();
    }

    static bool IsAtEdge(Pathfinder grid, Vector3 place)
    {
        var (x, y) = Pathfinder.GetCell(place);
        return x <= 0 || y <= 0 || x >= grid.Width - 1 || y >= grid.Height - 1;
    }
}

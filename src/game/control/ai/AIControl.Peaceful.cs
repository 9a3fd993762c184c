namespace Zelk;

// What those do in a battle who never fight.
public sealed partial class AIControl
{
    /// <summary>Has struck at it since its last turn.</summary>
    CharacterComponent? striker;

    /// <summary>Runs from a blow as far as the points reach, and then has no part in the battle any more.</summary>
    void GetAway()
    {
        var path = CharacterComponent.Path;
        // Not behind the next wall: the way there may lead past the striker.
        if (path.Count == 0 && striker != null && !striker.IsDead && CharacterComponent.IsTimid && !CharacterComponent.HasStun
            && Pathfinder.Instance.Exists(out var grid) && FindFarthest(grid, striker) is { } refuge)
        {
            // The steps into a battle are free, and who begins it would run twice as far.
            CharacterComponent.ToBattle = false;
            MoveTo(refuge.GetPosition(), 0, true, false);
        }
        if (path.Count > 0 && Own.AP >= (path[0].diagonal ? 2 : 1) && !IsShut(path))
            return;
        striker = null;
        ClearPath();
        Leave();
    }
}

/*
 * Draws one child of the place called NAME.waypoints and sends the owner there without running or
 * waiting. At night nothing happens; a missing place is logged, while one without children is
 * passed over silently.
 */
namespace Zelk;

/// <summary>By day the owner walks to any of its waypoints.</summary>
public sealed class CharacterPatrolNode : StateNode
{
    public override void Start()
    {
        if (!Game.World.Weather.IsDay || !TryGetCharacter(gameObject, out var who))
            return;
        var name = who.Name + ".waypoints";
        var points = GameUtils.FindInLevel(name);
        if (points == null)
            Log.Error($"[CharacterPatrolNode] waypoints node not found: {name}");
        else if (points.Children.Count > 0)
            who.MoveTo(points.Children[Rand.Range(0, points.Children.Count)].Position, 0, false);
    }
}

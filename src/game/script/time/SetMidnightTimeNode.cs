namespace Zelk;

/// <summary>Lets time pass until the first hour of the next day.</summary>
public sealed class SetMidnightTimeNode : StateNode
{
    public override void Start() =>
        Game.World.ScrollTime(WorldTime.ToTime(24 - Game.World.worldTime.Hours24, WorldTime.TimeMode.Hour), true);
}

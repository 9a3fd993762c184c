namespace Zelk;

/// <summary>Asks whether it is day.</summary>
public sealed class DayNightNode : StateNode
{
    public override void Start() => Done(Game.World.Weather.IsDay);
}

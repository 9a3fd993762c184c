namespace Zelk;

public sealed class DayNightNode : StateNode
{
    public override void Start() => Done(Game.World.Weather.IsDay);
}

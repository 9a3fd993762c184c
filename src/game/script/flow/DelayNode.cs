namespace Zelk;

/// <summary>Lets whoever started the script finish first.</summary>
public sealed class DelayNode : StateNode
{
    public override void Start() => DoneAll(true);
}

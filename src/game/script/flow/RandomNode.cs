namespace Zelk;

/// <summary>One of the next steps, each as likely as the others.</summary>
public sealed class RandomNode : StateNode
{
    public override void Start() => Done(Rand.Range(0, SubStates.Length));
}

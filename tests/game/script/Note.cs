/*
 * Supplies small state nodes that test scripts call by class name. They leave their traces in the
 * shared list ScriptWorld.Steps, or finish late, keep waiting or throw, so that a test can tell
 * from outside which steps ran and in what order.
 */
namespace Zelk.Tests;

/// <summary>Writes its text down.</summary>
public sealed class Note : TextStateNode
{
    public override void Start() => ScriptWorld.Steps.Add(Expand(Text));
}

/// <summary>Hands over to somebody who answers later.</summary>
public sealed class Ask : StateNode
{
    public static Action<int>? Answer { get; private set; }

    public override void Start()
    {
        Cancel();
        // Static, so that a test can answer from outside the script; a later Ask replaces it.
        Answer = Done;
    }
}

/// <summary>Goes on one step later.</summary>
public sealed class Later : StateNode
{
    public override void Start() => DoneAll(true);
}

public sealed class Forever : StateNode
{
    public override void Start()
    {
        ScriptWorld.Steps.Add("begin");
        Wait();
    }

    protected override void OnUpdate() => ScriptWorld.Steps.Add("wait");
}

public sealed class Broken : StateNode
{
    public override void Start() => throw new InvalidOperationException("no luck");
}

namespace Zelk;

/// <summary>Takes an object out of the level, and its script with it.</summary>
public sealed class ObjectRemoveNode : StateNode
{
    string objName = "";

    public override void Start()
    {
        var target = FindNamed(Expand(objName));
        if (target == null)
            return;
        if (target.Get<BehaviorComponent>().Exists(out var behavior))
            behavior.Deactivate();
        target.DestroyNow();
    }

    protected override void Keys(NodeKeys keys) => keys.Text("objName", ref objName, always: true);
}

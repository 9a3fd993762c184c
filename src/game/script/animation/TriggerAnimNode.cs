namespace Zelk;

/// <summary>Sets off a movement of somebody: a trigger of the animation controller.</summary>
public sealed class TriggerAnimNode : FindObjectNode
{
    string trigger = "";

    public override void Start()
    {
        if (TryGetCharacter(out var who))
            who.SetAnimTrigger(trigger);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("trigger", ref trigger);
    }
}

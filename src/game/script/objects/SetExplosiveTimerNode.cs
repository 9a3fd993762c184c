/*
 * Sets the same timer value on each explosive in the inventory of an owner that is a character.
 */
namespace Zelk;

/// <summary>Arms all explosives that the owner carries.</summary>
public sealed class SetExplosiveTimerNode : StateNode
{
    int value;

    public override void Start()
    {
        if (Owner is not Character character)
            return;
        // The loop runs over a copy, so the inventory may change while timers are set.
        foreach (var item in character.Inventory.GetItems().ToArray())
            if (item is Explosive explosive)
                explosive.SetTimer(value);
    }

    protected override void Keys(NodeKeys keys) => keys.Number("value", ref value);
}

/*
 * Finds the object, stops its behavior if it is to be hidden, then switches it on or off.
 */
namespace Zelk;

/// <summary>Shows or hides an object. What is hidden stops acting.</summary>
public class ActiveObjectNode : FindObjectNode
{
    bool active = true;

    public override void Start()
    {
        var target = GetObject();
        if (target == null)
        {
            Log.Error("ActiveObjectNode null object:" + objectName);
            return;
        }
        // Runs before the object is switched off. Showing it again does not restart the behavior
        // here.
        if (!active && target.Get<BehaviorComponent>().Exists(out var behavior))
            behavior.Deactivate();
        target.SetActive(active);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        // A record without this key hides the object, although the field itself starts as true.
        keys.Flag("active", ref active, missing: false);
    }
}

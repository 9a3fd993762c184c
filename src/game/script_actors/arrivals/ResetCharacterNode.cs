/*
 * Gives the target object's entity component a clone of the scripted character, while the object
 * itself stays. Without a target or a clone the step does nothing; a missing component is logged.
 */
namespace Zelk;

/// <summary>Makes somebody anew, as the script describes them.</summary>
public sealed class ResetCharacterNode : FindObjectNode
{
    Character? character;

    public override void Start()
    {
        var target = GetObject();
        if (target == null || Entity.Clone(character) is not { } copy)
            return;
        if (ComponentOf(target).Exists(out var component))
            component.SetEntity(copy);
        else
            Log.Error($"{target.Name}: eComp is null");
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Thing("item", ref character);
    }
}

/*
 * Asks the behaviour of the object found to update, with stopState passed along. Any
 * BehaviorComponent will do, but a character that isn't initialised yet is left alone.
 */
namespace Zelk;

/// <summary>Somebody's behaviour begins anew.</summary>
public sealed class CharacterNeedUpdateNode : FindObjectNode
{
    bool stopState = true;

    public override void Start()
    {
        if (ComponentOf(GetObject()) is BehaviorComponent who and not CharacterComponent { IsInited: false })
            who.NeedUpdate(stopState);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("stopState", ref stopState, missing: false);
    }
}

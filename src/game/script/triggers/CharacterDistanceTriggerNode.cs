/*
 * Start looks the object up once, keeps it in cacheObject, hands a BehaviorComponent to EndWith if
 * it finds one, and waits. OnUpdate then measures the distance to the living player and calls
 * DoneAll when the condition holds. A missing object cancels the node in either step.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Goes on once the player is near an object, or far from it.</summary>
public sealed class CharacterDistanceTriggerNode : FindObjectNode
{
    DistanceCondition distanceCondition;
    int distance;
    bool outOfBattle = true;
    bool checkVisibility;
    bool forceAssignToScriptOwner;
    SceneObject? cacheObject;

    public enum DistanceCondition
    {
        LessThan,
        GreaterThan,
    }

    public override void Start()
    {
        cacheObject = GetObject();
        if (cacheObject == null)
        {
            Cancel();
            return;
        }
        // The object's own behavior is preferred, then that of gameObject; the flag skips the
        // first. With neither, the node warns and still waits.
        var behavior = forceAssignToScriptOwner ? null : cacheObject.Get<BehaviorComponent>();
        if (behavior == null && gameObject != null)
            behavior = gameObject.Get<BehaviorComponent>();
        if (behavior == null)
            Log.Warning("CharacterDistanceTriggerNode::BehaviorComponent not found");
        else
            EndWith(behavior);
        Wait();
    }

    protected override void OnUpdate()
    {
        if (outOfBattle && Game.World.battle.InBattle)
            return;
        if (cacheObject == null)
        {
            Cancel();
            return;
        }
        var player = Game.World.PlayerCharacter;
        if (player != null && !player.IsDead && IsFulfilled(player))
            DoneAll(false);
    }

    protected override void Keys(NodeKeys keys)
    {
        keys.Choice("distanceCondition", ref distanceCondition);
        keys.Number("distance", ref distance, missing: 0);
        keys.Flag("checkVisibility", ref checkVisibility, usual: false);
        keys.Flag("outofbattle", ref outOfBattle, usual: true);
        keys.Flag("forceAssignToScriptOwner", ref forceAssignToScriptOwner, usual: false);
        base.Keys(keys);
    }

    bool IsFulfilled(CharacterComponent player)
    {
        var square = Vector3.DistanceSquared(player.Position, cacheObject!.Position);
        // Both sides are squared, which spares a root: distance 5 gives 25, and a player exactly 5
        // away meets neither condition. The cast comes first, so the product is not taken in int,
        // where it could overflow.
        var limit = (float)distance * distance;
        if (!(distanceCondition == DistanceCondition.LessThan ? square < limit : square > limit))
            return false;
        // With checkVisibility on, an object without a CharacterComponent cannot see, so the
        // condition fails.
        return !checkVisibility || (cacheObject.Get<CharacterComponent>().Exists(out var watcher) && watcher.CheckVisibility(player));
    }
}

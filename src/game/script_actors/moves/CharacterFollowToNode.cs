/*
 * Sends the follower after a target that is 6 units or more away, and waits until the gap closes.
 * Start decides whether to go at all and Follow orders the walk; OnUpdate then stops it when the
 * follower is near, has no path left, loses the target or is queued in battle. Start must fill
 * follower and cacheObject first, since IsFarBehind and OnUpdate read them.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Catches up with somebody or something that has got too far ahead.</summary>
public sealed class CharacterFollowToNode : FindObjectNode
{
    const float distance = 6;
    const int LongestDetour = 10;

    string pointName = "";
    CharacterComponent? follower;
    SceneObject? cacheObject;

    /// <summary>
    /// Both fields must be set, so callers test them for null first. Height is ignored and squares
    /// are compared: 3 by 4 units gives 25, below 36, and is near, while exactly 6 is far.
    /// </summary>
    bool IsFarBehind => ((follower!.Position - cacheObject!.Position) with { Y = 0 }).LengthSquared() >= distance * distance;

    public override void Start()
    {
        TryGetCharacter(out follower);
        cacheObject = FindActive(GameUtils.ParseValue(follower, pointName));
        if (follower == null || cacheObject == null || !CanGo(follower) || !IsFarBehind)
            DoneAll(false);
        else if (!(TryGetCharacter(cacheObject, out var leader) && !leader._canFollowThis) && Follow(follower, cacheObject.Position))
            Wait();
        else
            Stop(follower);
    }

    protected override void OnUpdate()
    {
        if (!IsWaiting)
            return;
        // Under a special order the node ends without calling Stop, so it leaves the follower's
        // movement to that order.
        if (follower == null)
            Cancel();
        else if (follower.IsSpecialOrderActive)
            DoneAll(false);
        else if (cacheObject == null || !follower.HasPath || !IsFarBehind || Game.World.battle.InBattleQueue(follower))
            Stop(follower);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("pointName", ref pointName, always: true);
    }

    void Stop(CharacterComponent who)
    {
        who.Stop(false);
        DoneAll(false);
    }

    static bool CanGo(CharacterComponent who)
    {
        var world = Game.World;
        if (world.cameraControl.Exists(out var camera) && camera.WorldViewMode)
            return false;
        var hides = world.battle.InBattle && who.AiBehavior == CharacterProto.AIBehavior.Avoiding;
        return !hides && !who.IsSpecialOrderActive && !world.battle.InBattleQueue(who);
    }

    /// <summary>Goes to the near side of the other, unless that takes a long way round those who stand between.</summary>
    static bool Follow(CharacterComponent who, Vector3 target)
    {
        var grid = Pathfinder.Instance;
        if (grid == null)
            return false;
        // Searched from the target back to the follower, so the first cell lies at the target's
        // end.
        var direct = FindPath(target, bypass: false);
        who.MoveTo(direct.Count == 0 ? target : direct[0].GetPosition(), 0, true);
        if (!who.HasPath)
            return true;
        var real = FindPath(who.Path[^1].GetPosition(), bypass: true);
        // With 12 cells in the direct path, a real one of up to 22 is accepted; a longer or empty
        // one makes Start stop the walk.
        return real.Count > 0 && real.Count <= direct.Count + LongestDetour;

        List<Node> FindPath(Vector3 from, bool bypass)
        {
            List<Node> found = [];
            grid.FindPath(who.GetPathId(), from, who.Position, path => found = [.. path], true, bypass, !who.InBattle);
            return found;
        }
    }
}

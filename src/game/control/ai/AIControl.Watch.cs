using System.Globalization;
using static Zelk.CharacterProto;

namespace Zelk;

// Each frame, whether there is a battle or not: looks out for enemies, and otherwise keeps to its post.
public sealed partial class AIControl
{
    const float SummonedSight = 35;
    const float Sight = 25;

    /// <summary>Who fights already looks out once in so many frames, others in each.</summary>
    const int FightersPause = 5;

    /// <summary>Seconds between two tries to get back to a post that is taken.</summary>
    const double PostPause = 1;

    /// <summary>Looking out changes nothing about a throw that was planned.</summary>
    static readonly AIGreandeRequest noThrow = new();

    double nextWayToPost;

    /// <summary>Frames until it looks out again.</summary>
    int pause;

    /// <summary>Was called into a battle.</summary>
    bool _summon;

    public override void OnUpdate()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null || player.IsDead || CharacterComponent.IsDead || CharacterComponent.HasStun)
            return;
        TryOutPanic();
        var inBattle = InBattle();
        if (Behavior == AIBehavior.Passive || (Behavior == AIBehavior.Clawed && !inBattle))
            return;
        var target = IsWatchful(inBattle) && LooksOut() ? FindTarget() : null;
        if (!inBattle && CheckDropWeapon())
            return;
        if (target != null)
            Face(target, player, inBattle);
        if (InBattle())
            turnBegin &= !tree.Follow();
        else if (Own.CharProto.Exists(out var proto) && proto.BackToPosition && Own.GetValue("_ENTITY_STATE").Length == 0)
            KeepPost();
    }

    /// <summary>Companions leave it to the player to begin a battle, and friends of the player have nobody to look out for.</summary>
    bool IsWatchful(bool inBattle) =>
        inBattle || (!CharacterComponent.IsTeamMate && (Own.GetRelationshipToPlayer <= 0 || Game.World.HasEnemyAround(Own)));

    /// <summary>Counts the frames in which it is asked.</summary>
    bool LooksOut()
    {
        pause = CharacterComponent.InBattle && pause > 0 ? pause - 1 : FightersPause - 1;
        return pause == FightersPause - 1;
    }

    CharacterComponent? FindTarget()
    {
        var proto = Own.CharProto;
        if (proto == null || !proto.Summon || !Game.World.battle.InBattleFraction(Own))
            return GetBestTarget(Sight, true, false, noThrow);
        var target = GetBestTarget(SummonedSight, false, false, noThrow);
        if (_summon)
            CharacterComponent.HotPursuit(null);
        _summon = false;
        return target;
    }

    void Face(CharacterComponent target, CharacterComponent player, bool inBattle)
    {
        var panic = HasPanic;
        if (!inBattle && panic)
        {
            GoOut(target);
            return;
        }
        if ((!inBattle || panic) && (isCornered || !CharacterComponent.CheckVisibility(target)))
            return;
        if (!Game.World.battle.InBattle)
            Game.World.gameEvents.OnCharacterWantBattle(target, CharacterComponent);
        Join(CharacterComponent);
        if (target.Controller is not AIControl { isCornered: true })
            Join(target);
        Join(player);
    }

    static void Join(CharacterComponent who)
    {
        if (!Game.World.battle.InBattleQueue(who))
            Game.World.battle.ToBattle(who, true);
    }

    /// <summary>Where it first stood is where it belongs.</summary>
    void KeepPost()
    {
        var cell = CharacterComponent._cell;
        if (!Own.HasKey("_INIT_X"))
        {
            Own.AddKeyValue("_INIT_X", cell.X.ToString(CultureInfo.InvariantCulture));
            Own.AddKeyValue("_INIT_Y", cell.Y.ToString(CultureInfo.InvariantCulture));
            Own.AddKeyValue("_INIT_R", CharacterComponent.SceneObject.Euler.Y.ToString(CultureInfo.InvariantCulture));
        }
        var (x, y) = ((int)Read("_INIT_X"), (int)Read("_INIT_Y"));
        if ((cell.X, cell.Y) == (x, y))
        {
            if (Rotations.Yaw(Read("_INIT_R")) is var turned && CharacterComponent.DestinationOrientation != turned)
                CharacterComponent.DestinationOrientation = turned;
        }
        else if (!CharacterComponent.IsMoving && Time.Now >= nextWayToPost && Pathfinder.Instance.Exists(out var grid) && grid.FindNodeByCell(x, y) is { } post)
        {
            nextWayToPost = Time.Now + PostPause;
            MoveTo(post.GetPosition(), 0, false, false);
        }
    }

    float Read(string key) => float.TryParse(Own.GetValue(key), CultureInfo.InvariantCulture, out var value) ? value : 0;
}

/*
 * Plays a character's turn in battle, from its first flags to giving up what is left of it.
 * OnTurnBegin resets the flags and takes up arms, then OnTurnUpdate goes one step further on each
 * call: wait, flee, prepare or fight. Fight finds a foe, may send the character back to the player
 * or ready its weapon, and hands over to Act, which walks on or strikes. The foe found is kept in
 * _foe, whose distance OnTurnEnd reports to the patience.
 */
using System.Numerics;
using static Zelk.CharacterProto;

namespace Zelk;

// A turn is played in steps, each begun only when the one before has come to rest.
public sealed partial class AIControl
{
    const float FarFromPlayer = 10;
    const int LongestPath = 150;

    /// <summary>A companion who stays near the player.</summary>
    bool Defends => CharacterComponent.IsTeamMate && Behavior == AIBehavior.Defence && CharacterComponent.AiCapturePointID < 0;

    public override void OnTurnBegin()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.SetSnap(CharacterComponent);
        turnBegin = _checkDefence = true;
        hasThoughtBetter = false;
        tree.BeginTurn();
        base.OnTurnBegin();
        _highlight = Game.World.Player?.Selection.ShowTargetHighlight(CharacterComponent) == true;
        // Stunned characters take up no arms, evaluate nothing, and keep their count of pursuit.
        if (CharacterComponent.HasStun)
            return;
        if (CharacterComponent.IsHuman)
            TakeUpArms();
        // Counts the character's own turns; while it is above zero, FindFoe searches the wider
        // radius.
        if (Own.HotPursuit > 0)
            Own.HotPursuit--;
        Evaluate();
    }

    public override void OnTurnEnd()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.ResetSnapedCharacter();
        tree.EndTurn();
        StopHighlight();
        if (_foe != null)
            patience.EndTurn((int)GetTargetDistance(_foe.Position));
    }

    public override void OnTurnUpdate()
    {
        // Nothing has been changed yet, so the next call simply tries the same step again.
        if (MustWait())
            return;
        if (patience.IsOver)
            LosePatience();
        // A tree is followed from OnUpdate, so here its owner is only checked for foes. Stun leads
        // past both tree and preparations into Fight, which skips the turn and leaves the
        // preparation flags set.
        if (Behavior == AIBehavior.Passive)
            GetAway();
        else if (tree.HasTree && !CharacterComponent.HasStun)
            LeaveWithoutFoes();
        else if (CharacterComponent.HasStun || !PreparesItself())
            Fight();
    }

    /// <summary>Nobody acts while the player looks elsewhere or still walks.</summary>
    internal static bool MustWait()
    {
        var (world, player) = (Game.World, Game.World.PlayerCharacter);
        var cinema = world.cameraControl.Exists(out var camera) && camera.cinematicMode;
        // In a cinematic the waiting HUD holds nobody up, but a walking player still does.
        return (world.HUD.HasWaitState && !cinema) || (player != null && player.IsMoving);
    }

    /// <summary>A tree knows how to fight, but not when there is nobody left to.</summary>
    void LeaveWithoutFoes()
    {
        if (FindFoe() == null)
            Leave();
    }

    /// <summary>Heals, picks up or changes weapons; each takes one step of the turn.</summary>
    bool PreparesItself()
    {
        if (_checkConsumable)
        {
            // Cleared first, so healing is considered once; the step counts as taken even if
            // nothing was healed.
            _checkConsumable = false;
            CheckHeal();
            return true;
        }
        // This raises _checkNewWeapon, so the step after it weighs what was picked up.
        if (CheckDropWeapon())
            return true;
        if (!_checkNewWeapon)
            return false;
        _checkNewWeapon = false;
        _unarmedOnly = !CharacterComponent.CheckBestWeapon();
        return true;
    }

    void Fight()
    {
        // Comes before the search because a capture point keeps the character in battle even
        // without a foe.
        var captures = GoToCapturePoint();
        var target = FindFoe();
        if (target == null && !captures)
        {
            Leave();
            return;
        }
        // The search itself leaves out the dead, but the fixed target of a planned throw may have
        // died since.
        if (CharacterComponent.HasStun || (target != null && target.IsDead))
        {
            Skip();
            return;
        }
        // The way back is considered once a turn. With a foe at hand the flag stays up, so the
        // question comes again in a later step.
        var defends = Defends;
        // A foe at hand would only follow.
        if (defends && _checkDefence && (target == null || !IsAtHand(target)))
        {
            ReturnToPlayer();
            _checkDefence = false;
        }
        if (target != null && HasPanic)
        {
            ProcessPanic(target);
            return;
        }
        // Only without a path, since a change of foe halfway would leave the walk leading to the
        // former one.
        if (target != null && CharacterComponent.IsTeamMate && CharacterComponent.Path.Count == 0)
            target = _foe = PreferInSight(target);
        // A defender does not go after a foe more than 10 units from the player: at 12 units, 144
        // exceeds 100.
        var approaches = target != null && !captures && CharacterComponent.Path.Count == 0 && !(defends && IsFarFromPlayer(target));
        if (PrepareWeapon(target, approaches))
            return;
        Act(target, captures);
    }

    bool GoToCapturePoint()
    {
        var id = CharacterComponent.AiCapturePointID;
        if (id < 0)
            return false;
        if (Pathfinder.Instance.Exists(out var grid) && grid.FindNodeByID(id) is { } point)
        {
            MoveTo(point.GetPosition(), 0, true, false);
            return true;
        }
        // An id that leads to no node is dropped, or it would be looked up again in each step.
        CharacterComponent.RemoveAICapturePoint();
        return false;
    }

    CharacterComponent? FindFoe()
    {
        const float Near = 40;
        const float Pursuit = 60;
        var proto = Own.CharProto;
        var radius = (Own.HotPursuit > 0 ? Pursuit : Near) + (proto == null ? 0 : proto.BattleAddDist);
        var target = GetBestTarget(radius, false, false);
        // GetBestTarget lowers the flag when no throw pays; if it is still up, the target fixed in
        // the request takes precedence.
        if (mGrenadeRequest.needToThrow)
            target = mGrenadeRequest.target;
        // Companions who find nobody around themselves search once more around the player.
        return _foe = target == null && CharacterComponent.IsTeamMate ? GetBestTarget(radius, false, true) : target;
    }

    /// <summary>Who defends the player does not stray, unless it was sent against somebody.</summary>
    void ReturnToPlayer()
    {
        var ordered = Game.World.FindCharacterByName(CharacterComponent.AiBestTarget);
        // Without a player IsFarFromPlayer is false, so the position is read only when there is
        // one.
        if ((ordered == null || ordered.IsDead) && IsFarFromPlayer(CharacterComponent))
            MoveTo(Game.World.PlayerCharacter!.Position, 3, true, true);
    }

    /// <summary>Fists, blades and teeth reach it without a step.</summary>
    bool IsAtHand(CharacterComponent target) => !IsRanged && CharacterComponent.ChanceToHit(target, 0, false) > 0;

    static bool IsFarFromPlayer(CharacterComponent who) => IsFarFromPlayer(who.Position);

    static bool IsFarFromPlayer(Vector3 place) =>
        Game.World.PlayerCharacter.Exists(out var player) && Vector3.DistanceSquared(place, player.Position) > FarFromPlayer * FarFromPlayer;

    /// <summary>Walks on, or strikes from where it stands; whoever can do neither gives up its turn.</summary>
    void Act(CharacterComponent? target, bool captures)
    {
        var path = CharacterComponent.Path;
        if (path.Count > 0)
        {
            // A straight step needs 1 point and a diagonal one 2: with 1 point left and a diagonal
            // ahead, the turn is given up.
            if (Own.AP < (path[0].diagonal ? 2 : 1) || path.Count > LongestPath || IsShut(path))
                Skip();
            return;
        }
        // Reached only when no path is left, so a walk already begun is finished first.
        if (Behavior == AIBehavior.Suicidal)
        {
            Own.AddKeyValue("_ENTITY_STATE", "BOOM");
            CharacterComponent.NeedUpdate(false);
            Skip();
            return;
        }
        if (target != null)
            Strike(target);
        // Without this, a character resting at its capture point with points to spare would keep
        // the turn open.
        if (captures && path.Count == 0 && Own.AP > 0)
            Skip();
    }

    /// <summary>
    /// Tests only the last cell of a way; longer ones are walked until a single cell remains.
    /// </summary>
    bool IsShut(IReadOnlyList<Node> path) =>
        path.Count == 1 && Pathfinder.Instance.Exists(out var grid)
        && grid.FindNodeByCell(path[0].x, path[0].y) is { } cell && cell.isLockable(CharacterComponent.GetPathId());
}

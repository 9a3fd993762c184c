/*
 * Sends a character to a point and, if asked, holds the script until they have arrived. Start
 * picks the point, from MoveMemory or by ChoosePoint, which subclasses may override, and Send
 * orders the walk. OnUpdate acts only once the path is gone: it gives up, sends again, waits for
 * the turn or finishes. A subclass that wants the point remembered sets saveLoadProtection before
 * calling this Start.
 */
namespace Zelk;

/// <summary>Sends somebody to a place, and may wait for the arrival.</summary>
public class CharacterMoveToNode : PointNode
{
    const float RetryPause = 1;
    const float MostTurnedAway = 10;

    protected bool saveLoadProtection;
    bool waitEnd;
    bool run;
    bool keepCourse;
    bool useRotation;
    float _cooldownFindPath;
    CharacterComponent? mover;
    SceneObject? finalPoint;

    public override void Start()
    {
        // Keeping course implies waiting, because only OnUpdate can send the mover again.
        waitEnd |= keepCourse;
        // Only an arrival that somebody waits for makes it forget the place.
        saveLoadProtection &= waitEnd;
        _cooldownFindPath = 0;
        if (!TryGetCharacter(out mover))
            return;
        // A remembered point comes before a new choice, so a random draw isn't repeated after
        // loading.
        finalPoint = (saveLoadProtection ? MoveMemory.Recall(mover.Character) : null).Exists(out var saved) ? saved : ChoosePoint(mover);
        if (finalPoint == null)
        {
            Log.Error("Final point cannot find: " + pointName);
            return;
        }
        Send(mover, finalPoint);
        if (waitEnd)
            Wait();
    }

    /// <summary>
    /// An absolute name is looked up as it stands, without the ParseValue step in FindPoint.
    /// </summary>
    protected virtual SceneObject? ChoosePoint(CharacterComponent who) => relative ? FindPoint(who) : GameUtils.FindInLevel(pointName);

    protected override void OnUpdate()
    {
        if (!IsWaiting || (mover != null && mover.HasPath))
            return;
        if (mover == null || finalPoint == null || mover.IsDead || Game.World.battle.InBattleQueue(mover))
        {
            Cancel();
            return;
        }
        if (_cooldownFindPath > 0)
        {
            _cooldownFindPath -= Time.Delta;
            return;
        }
        // The path has ended short of the point's cell, so try again; if no path comes of it,
        // RetryPause keeps the next updates from searching each time.
        if (keepCourse && !StandsOn(mover, finalPoint))
        {
            Send(mover, finalPoint);
            if (!mover.HasPath)
                _cooldownFindPath = RetryPause;
            return;
        }
        if (useRotation && !Faces(mover, finalPoint))
            return;
        MoveMemory.Forget(mover.Character);
        DoneAll(false);
    }

    protected override void OnCancel()
    {
        if (mover != null)
            MoveMemory.Forget(mover.Character);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Text("pointName", ref pointName, always: true);
        keys.Flag("waitEnd", ref waitEnd);
        keys.Flag("relative", ref relative);
        keys.Flag("run", ref run);
        keys.Flag("keepCourse", ref keepCourse);
        keys.Flag("useRotation", ref useRotation, usual: false);
    }

    void Send(CharacterComponent who, SceneObject point)
    {
        who.MoveTo(point.Position, 0, run);
        if (saveLoadProtection)
            MoveMemory.Remember(who.Character, point);
    }

    /// <summary>
    /// Not just a test: it also sets the orientation to turn to, so the wait can end. A difference
    /// of exactly 10 passes.
    /// </summary>
    static bool Faces(CharacterComponent who, SceneObject point)
    {
        who.DestinationOrientation = point.Rotation;
        return Rotations.Angle(who.SceneObject.Rotation, point.Rotation) <= MostTurnedAway;
    }
}

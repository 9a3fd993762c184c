using System.Numerics;

namespace Zelk;

/// <summary>
/// How somebody in a level passes the time: at work, on a log, on watch or in bed, always and at their post, or at some
/// hours and at a place of its own.
/// </summary>
public sealed class Pastime : Component
{
    const float PostSize = 0.5f;

    /// <summary>World time that never passes within a frame: it was slept through, or the level has just begun.</summary>
    const long Leap = 5 * 60 * 1000;

    /// <summary>Seconds that somebody stays up who was woken, or has to get somewhere.</summary>
    const float Patience = 30;

    /// <summary>The character's name.</summary>
    public string Who = "";

    /// <summary>The state of its animator that shows it. "Bed" sleeps in a bed on the left, "Bed2" on the right.</summary>
    public string Pose = "";

    /// <summary>What it works with.</summary>
    public Template? Tool;

    /// <summary>Whoever keeps watch has the weapon in hand; others put it away.</summary>
    public bool Armed;

    /// <summary>The hours between which it is done; the same twice for all day.</summary>
    public int From;

    public int To;

    /// <summary>Where, if not at the first post.</summary>
    public Vector3 At;

    public float Yaw;

    [NonSerialized]
    CharacterComponent? who;

    [NonSerialized]
    bool met;

    [NonSerialized]
    Vector3? post;

    [NonSerialized]
    long lastTime = -Leap;

    [NonSerialized]
    double waitsUntil;

    /// <summary>It poses because of this, not of another row.</summary>
    [NonSerialized]
    bool began;

    [NonSerialized]
    bool occupied;

    /// <summary>Has left the seat for somebody it is wary of.</summary>
    [NonSerialized]
    bool hasRisen;

    bool Sleeps => Pose is "Bed" or "Bed2";

    Quaternion Facing => Rotations.Euler(0, Yaw, 0);

    protected override void OnStep()
    {
        // People come a little later than the place, and some levels lack some of them.
        if (who == null)
            who = Game.World.FindCharacterByName(Who);
        if (who == null || !who.IsInited || who.IsDead || who.Animation == null)
            return;
        // In its first frame the character takes a cell of its own.
        if (!met)
        {
            met = true;
            return;
        }
        var time = Game.World.worldTime.Time;
        var leapt = time - lastTime >= Leap;
        lastTime = time;
        // Nobody fights, walks or comes along sitting, and a battle waits for whoever is busy.
        var wary = IsWary(who);
        var free = !who.InBattle && !who.HasPath && !who.IsTeamMate && !who.IsStartled && !wary && IsTime();
        if (!free)
            Leave(who, leapt);
        else if (At == Vector3.Zero || Reach(who, leapt))
            Begin(who, leapt);
        Occupy(who, free && began && IsPosing(who));
        if (!wary)
            hasRisen = false;
        else if (!hasRisen && who.IsIdle && !who.InBattle)
            Rise(who);
    }

    /// <summary>Those who don't fight an enemy of theirs have no peace to work either.</summary>
    static bool IsWary(CharacterComponent who) => who.IsTimid && Game.World.PlayerCharacter.Exists(out var player) && who.IsEnemy(player);

    /// <summary>Steps behind the seat. Standing up for a moment may happen in it, but nobody stays there.</summary>
    void Rise(CharacterComponent who)
    {
        hasRisen = true;
        if (Pose.StartsWith("Sit", StringComparison.Ordinal) && At != Vector3.Zero && Distances.Flat(who.Position - At).Length() < PostSize)
            who.MoveTo(At - Vector3.Transform(new Vector3(0, 0, Pathfinder.CellSize), Facing), 0, false);
    }

    bool IsTime()
    {
        var hour = Game.World.worldTime.Hours24;
        return From == To || (From < To ? hour >= From && hour < To : hour >= From || hour < To);
    }

    void Leave(CharacterComponent who, bool leapt)
    {
        if (Sleeps)
            who.Wakeup(leapt);
        else if (began && IsPosing(who))
            who.SetAnimTrigger("StopAnimation");
        began = false;
    }

    /// <summary>Whoever could be seen walks as near as possible; the last step is onto a seat or beside a bed.</summary>
    bool Reach(CharacterComponent who, bool leapt)
    {
        if (Distances.Flat(who.Position - At).Length() < PostSize)
            return true;
        if (!leapt && (!who.IsIdle || Time.Now < waitsUntil))
            return false;
        if (leapt || waitsUntil > 0)
        {
            who.Wakeup(true);
            who.Teleport(At, align: false, checkForObstacles: false);
            who.SceneObject.Rotation = Facing;
            waitsUntil = 0;
            return true;
        }
        waitsUntil = Time.Now + 1;
        who.MoveTo(At, 2, false);
        return false;
    }

    void Begin(CharacterComponent who, bool leapt)
    {
        if (Sleeps)
        {
            Sleep(who, leapt);
            return;
        }
        if (IsPosing(who) || !who.IsIdle || (At == Vector3.Zero && Vector3.Distance(who.Position, post ??= who.Position) >= PostSize))
            return;
        who.PlayAnim(Pose);
        began = true;
    }

    void Sleep(CharacterComponent who, bool leapt)
    {
        if (who.InSleepState)
            return;
        // Somebody has woken them, and may want to talk.
        if (began || who.InDialog)
            (began, waitsUntil) = (false, Time.Now + Patience);
        if (!leapt && Time.Now < waitsUntil)
            return;
        who.ToSleep(Facing, leapt, Pose == "Bed2");
        began = true;
    }

    void Occupy(CharacterComponent who, bool now)
    {
        if (Armed || now == occupied)
            return;
        occupied = now;
        if (now)
            who.Hands.Hold(Tool);
        else
            who.InvalidateWeapon(false, null);
    }

    bool IsPosing(CharacterComponent who) => who.Animation!.CurrentState().Name == Pose;
}

using System.Numerics;

namespace Zelk;

/// <summary>How somebody in a level passes the time at its post: at work, on a log, on watch.</summary>
public sealed class Pastime : Component
{
    const float PostSize = 0.5f;

    /// <summary>The character's name.</summary>
    public string Who = "";

    /// <summary>The state of its animator that shows it.</summary>
    public string Pose = "";

    [NonSerialized]
    CharacterComponent? who;

    [NonSerialized]
    Vector3? post;

    protected override void OnStep()
    {
        // People come a little later than the place, and some levels lack some of them.
        if (who == null)
            who = Game.World.FindCharacterByName(Who);
        if (who == null || who.IsDead || who.Animation == null)
            return;
        var poses = who.Animation.CurrentState().Name == Pose;
        // Nobody fights or walks sitting, and a battle waits for whoever is busy.
        var busy = who.InBattle || who.HasPath;
        if (poses && busy)
            who.SetAnimTrigger("StopAnimation");
        else if (!poses && !busy && who.IsIdle && Vector3.Distance(who.Position, post ??= who.Position) < PostSize)
            who.PlayAnim(Pose);
    }
}

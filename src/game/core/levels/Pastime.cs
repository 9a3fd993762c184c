namespace Zelk;

/// <summary>How somebody in a level passes the time until something happens: at work, on a log, on watch.</summary>
public sealed class Pastime : Component
{
    /// <summary>The character's name.</summary>
    public string Who = "";

    /// <summary>The state of its animator that shows it. Whoever walks off or is hit leaves that by itself.</summary>
    public string Pose = "";

    protected override void OnStep()
    {
        var who = Game.World.FindCharacterByName(Who);
        if (who == null || !who.IsIdle)
            return;
        who.PlayAnim(Pose);
        Enabled = false;
    }
}

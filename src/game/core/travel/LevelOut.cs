namespace Zelk;

/// <summary>Always leads to the same level. Who has entered it leaves, whatever comes next.</summary>
public sealed class LevelOut : LevelExit
{
    public string LevelPath = "";

    protected override void Leave() => Game.World.NextLevel(LevelPath, EnterPoint, true, true);

    /// <summary>It has to be entered anew.</summary>
    protected override void OnDeadPlayer() => Forget();
}

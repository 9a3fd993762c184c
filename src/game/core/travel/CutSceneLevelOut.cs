namespace Zelk;

/// <summary>Shows a video on the way, once. No level has one yet: it waits for authors.</summary>
public sealed class CutSceneLevelOut : LevelExit
{
    public string CutScene = "";
    public string LevelPath = "";

    /// <summary>Save after the arrival.</summary>
    public bool RequestAutoSave = true;

    protected override bool CanLeave => true;

    protected override void Leave()
    {
        Enabled = false;
        Game.World.HUD.ShowVideo(CutScene, LevelPath, EnterPoint, true, RequestAutoSave);
    }

    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        if (IsPlayer(other))
            Forget();
    }
}

using static Zelk.EntityComponent;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>From the beginning of a change until the party stands in the new level.</summary>
    public bool IsLevelLoading => LevelChange.IsLoading;

    internal LevelChange LevelChange { get; }

    public static bool CheckIsInLevel(SceneObject transform) => transform.Root.Name == LevelChange.LevelObject;

    /// <summary>Destroys at once all that a save keeps under a mask.</summary>
    public static void ClearItems(SaveMask mask) => LevelChange.ClearItems(mask);

    /// <summary>Lets the next visit to a level be like the first.</summary>
    public static void ResetLevel(string level) => LevelChange.Forget(level);

    /// <summary>Asks for a level; of several requests in one frame the last one counts.</summary>
    public void NextLevel(string levelName, string entrance, bool levelOut, bool canAutoSave) =>
        LevelChange.Request(levelName, entrance, levelOut, canAutoSave);

    /// <summary>Called once a saved game lies in the work folder; the next frame takes it up.</summary>
    public void ClearDataOnLoad() => LevelChange.RequestSave();

    /// <summary>Clears the level away before the main scene is loaded anew. Nothing is stored.</summary>
    public void ReleaseCurrentLevel() => LevelChange.ReleaseCurrentLevel();

    public void ReleaseLevel() => LevelChange.ReleaseLevel();

    public void ReleaseLevelResources() => LevelChange.ReleaseLevelResources();
}

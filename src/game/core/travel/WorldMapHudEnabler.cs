namespace Zelk;

/// <summary>Shows a part of the interface on the map of the world only. No level has one yet: it waits for authors.</summary>
public sealed class WorldMapHudEnabler : Component
{
    SceneObject _content = null!;

    public void Invalidate() => Show(Game.World.LevelName);

    public void HandleLevel(string levelName) => StartRoutine(ShowSoon(levelName));

    protected override void OnEnable()
    {
        GlobalEvents.AddListener<LevelLoaded>(HandleLevelLoaded);
        GlobalEvents.AddListener<PrepareNextLevel>(HandleNextLevel);
    }

    protected override void OnDisable()
    {
        GlobalEvents.RemoveListener<LevelLoaded>(HandleLevelLoaded);
        GlobalEvents.RemoveListener<PrepareNextLevel>(HandleNextLevel);
    }

    void HandleLevelLoaded(LevelLoaded loaded) => HandleLevel(loaded.levelName);

    void HandleNextLevel(PrepareNextLevel next) => HandleLevel(next.levelName);

    IEnumerator<Wait> ShowSoon(string levelName)
    {
        yield return Wait.NextFrame;
        Show(levelName);
    }

    void Show(string? levelName) => _content.SetActive(levelName == Game.World.GetWorldMapName);
}

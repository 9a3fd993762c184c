namespace Zelk;

/// <summary>An object that is there only from a level of quality on. For levels of add-ons.</summary>
public sealed class QualityCheck : Component
{
    public GameQualityLevel qualityLevel = GameQualityLevel.Fantastic;

    protected override void OnStart()
    {
        if (Screen.Quality < (int)qualityLevel)
            SceneObject.SetActive(false);
    }
}

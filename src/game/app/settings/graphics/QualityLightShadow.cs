namespace Zelk;

/// <summary>A light that casts shadows only from a level of quality on. For levels of add-ons.</summary>
public sealed class QualityLightShadow : Component
{
    public GameQualityLevel qualityLevel = GameQualityLevel.Fantastic;

    protected override void OnStart()
    {
        if (Screen.Quality < (int)qualityLevel && Get<Light>().Exists(out var light))
            light.Shadows = false;
    }
}

namespace Zelk;

/// <summary>Names the place that the way out around it leads to.</summary>
public sealed class WaySign : Component
{
    public LevelOut Way => SceneObject.GetInParents<LevelOut>()!;

    protected override void OnStart()
    {
        if (SceneObject.GetInChildren<LocalizedText>().Exists(out var name))
            name.Text = "location." + Way.LevelPath.ToLowerInvariant();
    }
}

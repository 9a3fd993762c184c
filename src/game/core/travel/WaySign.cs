namespace Zelk;

/// <summary>Names the place that the way out around it leads to, and can be read from wherever the camera is.</summary>
public sealed class WaySign : Component, ILocalizedText
{
    public LevelOut Way => SceneObject.GetInParents<LevelOut>()!;

    public void UpdateText()
    {
        var text = Get<WorldText>();
        if (text != null)
            text.Text = Localization.Localize("location." + Way.LevelPath.ToLowerInvariant());
    }

    protected override void OnStart() => UpdateText();

    protected override void OnAfterStep()
    {
        var camera = Camera.Main;
        if (camera != null)
            SceneObject.Rotation = camera.SceneObject.Rotation;
    }
}

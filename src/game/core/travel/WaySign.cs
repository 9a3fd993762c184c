namespace Zelk;

/// <summary>Names the place that the way out around it leads to, and can be read from wherever the camera is.</summary>
public sealed class WaySign : Component, ILocalizedText
{
    public void UpdateText()
    {
        var (text, way) = (Get<WorldText>(), SceneObject.GetInParents<LevelOut>());
        if (text != null && way != null)
            text.Text = Localization.Localize("location." + way.LevelPath.ToLowerInvariant());
    }

    protected override void OnStart() => UpdateText();

    protected override void OnAfterStep()
    {
        var camera = Camera.Main;
        if (camera != null)
            SceneObject.Rotation = camera.SceneObject.Rotation;
    }
}

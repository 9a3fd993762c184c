using System.Numerics;

namespace Zelk;

/// <summary>The chance to hit, over the place that something will be thrown at.</summary>
public sealed class BthHUD : Component
{
    const float Height = 1.6f;

    WorldText? text;

    public void Show(Vector3 pos, string value)
    {
        Position = pos + new Vector3(0, Height, 0);
        if (text != null)
            text.Text = value.TrimEnd();
        SceneObject.SetActive(true);
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnAfterStep()
    {
        var camera = Camera.Main;
        if (camera != null)
            SceneObject.Rotation = camera.SceneObject.Rotation;
    }
}

using System.Numerics;

namespace Zelk;

/// <summary>The chance to hit, over the place that something will be thrown at.</summary>
public sealed class BthHUD : Component
{
    WorldText? text;

    public void Show(Vector3 pos, string value)
    {
        Position = pos;
        if (text != null)
            text.Text = value;
        SceneObject.SetActive(true);
    }

    public void Hide() => SceneObject.SetActive(false);
}

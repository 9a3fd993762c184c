namespace Zelk;

/// <summary>Gives a canvas the scale that the player has chosen, as far as the screen has room.</summary>
public sealed class ScaleHUD : Component
{
    /// <summary>Pixels a unit at the scale of 1: what fits the usual screen of 1920 x 1080.</summary>
    const float Usual = 1.5f;

    /// <summary>The first is for small screens.</summary>
    static readonly float[] factors = [0.75f, 1, 1.25f, 1.5f, 1.75f, 2, 2.25f, 2.5f];

    /// <summary>Smaller screens are full as it is.</summary>
    public static bool MakesDifference => MathF.Min(Screen.Width / 1280f, Screen.Height / 720f) > Usual;

    public void ApplyScale()
    {
        var (canvas, step) = (Get<Canvas>(), UIScaleMultiplier.GetScaleMultiplier() + 1);
        if (canvas == null || step < 0 || step >= factors.Length)
            return;
        canvas.ScaleFactor = factors[step];
        canvas.LargestScale = factors[step] * Usual;
    }

    protected override void OnStart() => ApplyScale();
}

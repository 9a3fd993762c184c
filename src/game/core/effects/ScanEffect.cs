/*
 * Feeds the scan shader its centre, radius and opacity from properties that other code sets; the
 * base class calls UpdateMaterial after each step in which the effect is shown with a main camera.
 */
using System.Numerics;

namespace Zelk;

/// <summary>The wave of a scanner.</summary>
public sealed class ScanEffect : ScreenSpaceEffect
{
    /// <summary>Where it comes from.</summary>
    [field: NonSerialized]
    public new Vector3 Position { get; set; }

    [field: NonSerialized]
    public float Radius { get; set; }

    [field: NonSerialized]
    public float WaveAlpha { get; set; } = 1;

    protected override string Shader => "Scan";

    public override void UpdateMaterial(Material m)
    {
        m.Values.Set("_Center", new Vector4(Position, 0));
        m.Values.Set("_Radius", Radius);
        m.Values.Set("_FadeOut", WaveAlpha);
    }
}

namespace Zelk.Engine;

/// <summary>How a surface slides and bounces under simulated bodies.</summary>
public sealed class PhysicsMaterial : DataAsset
{
    public float Friction { get; set; } = 0.6f;

    public float Bounciness { get; set; }
}

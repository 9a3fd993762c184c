namespace Zelk.Engine;

/// <summary>How a simulated body's surface behaves.</summary>
public sealed class PhysicsMaterial : DataAsset
{
    /// <summary>0 slides like ice, 1 holds like rubber.</summary>
    public float Friction { get; set; } = 0.6f;

    /// <summary>The part of its speed with which a body springs back.</summary>
    public float Bounciness { get; set; }
}

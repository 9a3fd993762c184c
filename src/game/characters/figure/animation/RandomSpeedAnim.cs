using System.Numerics;

namespace Zelk;

/// <summary>Each copy of an animated thing moves at a pace of its own.</summary>
public sealed class RandomSpeedAnim : Component
{
    Vector2 _speedRange = Vector2.One;

    protected override void OnStart()
    {
        if (Get<Animator>().Exists(out var animator))
            animator.Speed = Rand.Range(_speedRange.X, _speedRange.Y);
    }
}

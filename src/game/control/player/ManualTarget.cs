using System.Numerics;

namespace Zelk;

/// <summary>A place on the ground that can be aimed at like anybody.</summary>
public sealed class ManualTarget : ITargetable
{
    Vector3 position;
    float _updateTime;

    public Vector3 TargetPosition
    {
        get => position;
        set
        {
            if (Vector3.DistanceSquared(position, value) > float.Epsilon)
                _updateTime = (float)Time.Now;
            position = value;
        }
    }

    /// <summary>When the place last moved, in seconds of the game.</summary>
    public float LastUpdateTime => _updateTime;

    public Quaternion TargetRotation => Quaternion.Identity;

    public bool TargetHasWaitAnimation => false;

    public PathCell TargetCell => TargetPlaces.CellOf(position);

    public int TargetID => 0;

    public void OnExplosion(Vector3 center, int damage, int r2)
    {
    }

    public bool ProxyDamage(int damageMax) => true;

    public void OnAttackTarget(CharacterComponent cc)
    {
    }

    public bool CanTargetable() => false;

    public int GetTargetAC(bool headshot) => 0;
}

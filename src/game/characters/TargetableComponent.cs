using System.Numerics;

namespace Zelk;

/// <summary>The scene side of an entity that can be aimed at.</summary>
public abstract class TargetableComponent : EntityComponent, ITargetable
{
    /// <summary>What is seen when a thing breaks that names nothing else.</summary>
    protected const string StandardBoom = "Particles/ExplosionDefault";

    /// <summary>Seconds from breaking to being gone.</summary>
    protected const float RemoveAfter = 0.2f;

    public abstract Vector3 TargetPosition { get; }

    public abstract Quaternion TargetRotation { get; }

    public abstract bool TargetHasWaitAnimation { get; }

    public abstract PathCell TargetCell { get; }

    public abstract int TargetID { get; }

    public abstract void OnExplosion(Vector3 center, int damage, int r2);

    public abstract bool ProxyDamage(int damageMax);

    public abstract void OnAttackTarget(CharacterComponent cc);

    public abstract bool CanTargetable();

    public abstract int GetTargetAC(bool headshot);

    /// <summary>Shows, refreshes or hides the plate with what is left of the target.</summary>
    public void InvalidateTargetInfo(int hitPoints, int damage)
    {
    }

    public void CleanTargetInfo()
    {
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        CleanTargetInfo();
    }
}

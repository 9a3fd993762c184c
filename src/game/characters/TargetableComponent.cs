using System.Numerics;

namespace Zelk;

/// <summary>The scene side of an entity that can be aimed at. What is not said otherwise holds for things, which neither dodge nor answer.</summary>
public abstract class TargetableComponent : EntityComponent, ITargetable
{
    /// <summary>What is seen when a thing breaks that names nothing else.</summary>
    protected const string StandardBoom = "Particles/ExplosionDefault";

    /// <summary>Seconds from breaking to being gone.</summary>
    protected const float RemoveAfter = 0.2f;

    public virtual Vector3 TargetPosition => TargetPlaces.NearestToPlayer(SceneObject);

    public Quaternion TargetRotation => SceneObject.Rotation;

    public virtual bool TargetHasWaitAnimation => false;

    public virtual PathCell TargetCell => TargetPlaces.CellOf(TargetPosition);

    public virtual int TargetID => 0;

    public abstract void OnExplosion(Vector3 center, int damage, int r2);

    public abstract bool ProxyDamage(int damageMax);

    public virtual void OnAttackTarget(CharacterComponent cc)
    {
    }

    public abstract bool CanTargetable();

    public virtual int GetTargetAC(bool headshot) => 0;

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

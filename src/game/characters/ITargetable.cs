using System.Numerics;

namespace Zelk;

/// <summary>What attacks, explosions and the player's aim can be directed at.</summary>
public interface ITargetable
{
    /// <summary>An explosion may reach this target; the radius is counted in cells and squared.</summary>
    void OnExplosion(Vector3 center, int damage, int r2);

    /// <summary>Damage passed on by something else; true when it was taken.</summary>
    bool ProxyDamage(int damageMax);

    void OnAttackTarget(CharacterComponent cc);

    bool CanTargetable();

    Vector3 TargetPosition { get; }

    Quaternion TargetRotation { get; }

    /// <summary>The attacker waits for what the target is playing.</summary>
    bool TargetHasWaitAnimation { get; }

    int GetTargetAC(bool headshot);

    PathCell TargetCell { get; }

    int TargetID { get; }
}

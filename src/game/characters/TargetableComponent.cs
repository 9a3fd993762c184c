using System.Numerics;

namespace Zelk;

/// <summary>The scene side of an entity that can be aimed at. What is not said otherwise holds for things, which neither dodge nor answer.</summary>
public abstract class TargetableComponent : EntityComponent, ITargetable
{
    /// <summary>What is seen when a thing breaks that names nothing else.</summary>
    protected const string StandardBoom = "Particles/ExplosionDefault";

    /// <summary>Seconds from breaking to being gone.</summary>
    protected const float RemoveAfter = 0.2f;

    /// <summary>Plates show this near to where the camera looks.</summary>
    const float PlateDistance = 50;

    /// <summary>The plate over the target, while it shows.</summary>
    [NonSerialized]
    protected TargetInfoHUD? _targetInfo;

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
        if (hitPoints <= 0)
            return;
        if (damage >= hitPoints || !IsAimedAround())
        {
            if (_targetInfo != null)
                CleanTargetInfo();
            return;
        }
        var (hud, player) = (Game.World.HUD, Game.World.Player!);
        if (_targetInfo == null)
        {
            _targetInfo = hud.GetTargetInfoPool.GetFreeTargetInfo();
            if (_targetInfo == null)
                return;
            _targetInfo.Owner = this;
            _targetInfo.Init(player.HasAlertness() ? TargetInfoHUD.Mode.HPBar : TargetInfoHUD.Mode.ObjectHP, hitPoints, 0, PlayerHUD.DefaultTargetInfoEnemyColor);
        }
        _targetInfo.SetHP(hitPoints - damage);
        _targetInfo.SetCTH(player.CharacterComponent.ChanceToHit(this, 0, false));
        _targetInfo.SetTargetPosition(Position);
        _targetInfo.SetHpInfoSize(player.Selection.HasSelection(this));
    }

    public void CleanTargetInfo()
    {
        if (_targetInfo != null && Game.World.HUD != null)
            Game.World.HUD.GetTargetInfoPool.Release(_targetInfo);
        _targetInfo = null;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        CleanTargetInfo();
    }

    /// <summary>The player aims by hand and looks this way.</summary>
    bool IsAimedAround()
    {
        var (world, camera) = (Game.World, Game.World.cameraControl);
        return world.Player is { HasManualTarget: true } && camera != null
            && Vector3.DistanceSquared(camera.GetLookAtPostion(), Position) < PlateDistance * PlateDistance;
    }
}

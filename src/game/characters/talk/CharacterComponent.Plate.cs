/*
 * Keeps the HUD plate of a character other than the player in step with its state.
 * UpdateTargetInfo decides whether the plate shows, takes one from the HUD's pool when it has
 * none, and refreshes it on later calls until the conditions fail and CleanTargetInfo is called.
 * The two helpers rely on _targetInfo being set, so they must run after that step.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    const int LevelsForStar = 3;

    [NonSerialized]
    bool _visibleTarget;

    /// <summary>The plate over others while there is fighting, or while the player thinks of it.</summary>
    void UpdateTargetInfo()
    {
        var player = Game.World.Player;
        if (IsPlayer || player is null)
            return;
        _visibleTarget = !IsDead && (Game.World.battle.InBattle || player.HasManualTarget) && IsInView;
        if (!_visibleTarget)
        {
            if (_targetInfo != null)
                CleanTargetInfo();
            return;
        }
        var me = player.CharacterComponent;
        var color = IsEnemy(me) ? PlayerHUD.DefaultTargetInfoEnemyColor : PlayerHUD.DefaultTargetInfoTeammateColor;
        if (_targetInfo == null)
        {
            _targetInfo = Game.World.HUD.GetTargetInfoPool.GetFreeTargetInfo();
            // The pool may have none to give; the next update asks again.
            if (_targetInfo == null)
                return;
            _targetInfo.Owner = this;
            // Whole levels divide without remainder: five above the player gives 1, two above or
            // below gives 0. Init runs only when a plate is taken, so power and mode stay as they
            // were then.
            var power = IsTeamMate ? 0 : (Character.Stats.Level - me.Character.Stats.Level) / LevelsForStar;
            _targetInfo.Init(player.HasAlertness() ? TargetInfoHUD.Mode.HPBar : TargetInfoHUD.Mode.CharacterHP, Character.Stats.HitPoints, power, color);
        }
        _targetInfo.SetBarColor(color);
        _targetInfo.SetHP(Character.HP);
        _targetInfo.SetCTH(me.ChanceToHit(this, 0, false));
        _targetInfo.SetTargetPosition(Position);
        var selected = player.Selection.HasSelection(this);
        UpdateHpInfo(selected);
        // While there is a risk text, the weapon details aren't updated.
        if (selected && player.FriendAtRisk(this) is { Length: > 0 } risk)
            _targetInfo.SetRisk(risk);
        else
            UpdateWeaponInfo(selected && me.HasPerk(CharacterStats.Perk.SP_Alertness) && Character.HasWeapon);
    }

    /// <summary>Whom the player points out has a larger plate.</summary>
    void UpdateHpInfo(bool selected) => _targetInfo!.SetHpInfoSize(selected);

    /// <summary>The alert see what is in the other's hands, and how much of it is loaded.</summary>
    void UpdateWeaponInfo(bool selected)
    {
        // Without a real weapon in hand, blanks overwrite what an earlier update wrote.
        if (IsHuman && Character.Weapon is { Prototype: var proto } weapon && proto != null && !proto.IsUnarmed)
            _targetInfo!.SetWeaponInfo(proto.Name, weapon.Ammo.Count, proto.AmmoCapacity, selected);
        else
            _targetInfo!.SetWeaponInfo("", 0, 0, false);
    }
}

using static Zelk.CharacterComponent;

namespace Zelk;

public sealed partial class AIControl
{
    const int BurstChance = 50;
    const int HopelessChance = 10;

    /// <summary>Attacks in the best way that the action points allow, or else takes cover.</summary>
    void Strike(CharacterComponent target)
    {
        var weapon = Own.Weapon;
        var proto = weapon?.Prototype;
        if (weapon is null || proto == null)
        {
            Skip();
            return;
        }
        if (IsGrenade(weapon) && !IsGoodThrow(target, proto))
        {
            ThinkBetterOfThrow();
            return;
        }
        var fires = Own.shotMode is ShotMode.Reload or ShotMode.Jam || ChooseMode(target, weapon, proto);
        // Some can hardly lift what they hold. Next turn they try something else, or their fists.
        _checkNewWeapon |= !IsRanged && !proto.IsUnarmed && ChanceBeside(target) < HopelessChance;
        if (fires && Own.AP >= proto.GetAPCost(Own, Own.shotMode))
        {
            WeaponCheck(CharacterComponent.Attack(target, mAim));
            return;
        }
        if (Behavior == CharacterProto.AIBehavior.Clawed)
        {
            // With points for no more than this, the next shot comes in the next turn.
            if (fires && proto.GetAPCost(Own, Own.shotMode) <= Own.Stats.ActionPoints)
            {
                Skip();
                return;
            }
            LetBe(target);
            Leave();
            return;
        }
        if (!fires && (Defends ? FindClearLine(target) : patience.IsBold ? FindVantage(target) : null) is { } place)
            MoveTo(place.GetPosition(), 0, true, false);
        else if (_coverCell is { } cover && Pathfinder.Instance.Exists(out var grid) && grid.FindNodeByCell(cover.X, cover.Y) is { } cell)
            MoveTo(cell.GetPosition(), 0, true, false);
        if (CharacterComponent.Path.Count == 0)
            Skip();
    }

    /// <summary>False when there is no chance to hit, or when a friend of the player would have to shoot through it.</summary>
    bool ChooseMode(CharacterComponent target, Weapon weapon, WeaponProto proto)
    {
        // With points left over for no further shot, a careful one costs nothing.
        if (Own.AP % Math.Max(SingleCost, 1) != 0 && CanPay(ShotMode.Aimed) && CanAIM(target, out mAim) && SparesFriends())
        {
            Own.shotMode = ShotMode.Aimed;
            return true;
        }
        mAim = Aim.Torso;
        if (CanPay(ShotMode.Burst) && CharacterComponent.CalcChanceToHit(target, ShotMode.Burst, 0, false) > BurstChance && CanBurst(target))
        {
            Own.shotMode = ShotMode.Burst;
            return true;
        }
        return CharacterComponent.ChanceToHit(target, 0, false) > 0 && SparesFriends();

        bool SparesFriends() =>
            !IsRanged || CharacterComponent.IsEnemy(Game.World.PlayerCharacter!) || GetFFCth(CharacterComponent.Position, target) <= GetMaxFriedlyFire();

        bool CanPay(ShotMode mode) =>
            proto.GetMode(mode).Shots is > 0 and var shots && weapon.Ammo.Count >= shots && Own.AP >= proto.GetAPCost(Own, mode);
    }
}

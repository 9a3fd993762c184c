using static Zelk.CreatureProto;

namespace Zelk;

// Where to fight from.
public sealed partial class AIControl
{
    int SingleCost => Own.WeaponProto.Exists(out var proto) ? proto.GetAPCost(Own, ShotMode.Single) : 0;

    int ModeCost => Own.WeaponProto.Exists(out var proto) ? proto.GetAPCost(Own, Own.shotMode) : 0;

    bool IsRanged => Own.WeaponProto.Exists(out var proto) && proto.IsRangedCombat;

    /// <summary>Gets the weapon ready and, asked to, sets out for where it can be used. True when nothing else can be done for now.</summary>
    bool PrepareWeapon(CharacterComponent? target, bool approaches)
    {
        if (Own.shotMode is ShotMode.Burst or ShotMode.Aimed)
            Own.shotMode = ShotMode.Single;
        if (_unarmedOnly)
            ChooseFists();
        if (IsRanged && _coverCell is not null && Own.AP < _coverCellAP + ModeCost)
        {
            FindBestCover(target);
            approaches = false;
        }
        if (!approaches || target == null || Own.shotMode is ShotMode.Reload or ShotMode.Jam)
            return false;
        CharacterComponent.StopAction();
        WeaponCheck(CharacterComponent.CheckWeapon());
        // With too few points for that, the turn is over already.
        if (CharacterComponent.InWaitAnimation || Own.AP == 0)
            return true;
        MoveTo(target.Position, 1, true, true);
        // Who has stood before a locked door long enough looks for something better.
        if (patience.IsBold && !IsOpen(CharacterComponent.Path))
            ClearPath();
        // FindFiringPosition looks at the cells that this search for a way came by. No other search may come between.
        ChooseHandFor(target);
        Own.shotMode = ShotMode.Single;
        if (CharacterComponent.Path.Count > 0)
            ShortenWay(target);
        return false;
    }

    /// <summary>Feet when they strike as often as fists.</summary>
    void ChooseFists()
    {
        var asOften = AttacksOf(0) == AttacksOf(1);
        if (asOften == (Own.MainItemIndex == 0))
            CharacterComponent.SwitchWeapon();

        int AttacksOf(int hand) =>
            Own.GetWeaponProto(hand).Exists(out var proto) && proto.GetAPCost(Own, ShotMode.Single) is > 0 and var cost ? Own.AP / cost : 0;
    }

    /// <summary>Some animals spit from afar and bite when they are near.</summary>
    void ChooseHandFor(CharacterComponent target)
    {
        var body = Own.creatureProto;
        if (body == null)
            return;
        var arrives = CharacterComponent.Path.Count > 0;
        var isNear = GetTargetDistance(target.Position) < 2;
        if ((body.HasAbility(CreatureAbility.UnarmedRangedBeforeCloseCombat) && arrives != IsRanged)
            || (body.HasAbility(CreatureAbility.RangedBeforeCloseCombat) && isNear == IsRanged))
            CharacterComponent.SwitchWeapon();
    }

    void ShortenWay(CharacterComponent target)
    {
        if (IsRanged)
        {
            FindFiringPosition(target);
            return;
        }
        if (_coverCell is null)
            return;
        var way = 0;
        foreach (var step in CharacterComponent.Path)
            way += step.diagonal ? 2 : 1;
        if (way + SingleCost > Own.AP)
        {
            FindBestCover(target);
            ClearPath();
        }
        else
        {
            _coverCell = null;
        }
    }
}

using Zelk.Input;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class PlayerControl
{
    const string Pale = "<color=#FFFFFFC8>";

    /// <summary>Percent below which nobody needs a warning.</summary>
    const int LeastRisk = 5;

    /// <summary>Seconds until those in the line of fire are looked for again.</summary>
    const float RiskPause = 0.2f;

    (CharacterComponent? Target, double Until, string Text) _risk;

    ManualTarget? _manualTarget;
    string _aimPatternShort = "";
    string _aimPatternConsumable = "";

    /// <summary>The player aims by hand, at any place or thing.</summary>
    public bool HasManualTarget => _manualTarget is not null;

    /// <summary>Begins to aim by hand with what is held, or ends it.</summary>
    public void SwitchManualTarget()
    {
        CloseContextMenu();
        var character = CharacterComponent.Character;
        _manualTarget = !HasManualTarget && (character.HasWeapon || character.HasConsumable)
            ? new ManualTarget { TargetPosition = CharacterComponent.Position }
            : null;
        if (HasManualTarget)
        {
            foreach (var target in Game.World.Entities.GetInterfaces<ITargetable>())
                if (target is EntityComponent entity && entity != null && target.CanTargetable())
                    Selection.Highlight(entity, PlayerSelection.SelectionType.Target);
            OnManualTargetActivated();
        }
        else
        {
            CharacterComponent.EndHeadLook();
            Selection.ClearHighlight();
            OnManualTargetDeactivated();
        }
        Game.World.HUD.cellMarker.Clear();
        Game.World.HUD.JoystickCursor.SetActive(false);
    }

    /// <summary>Without telling anybody: the level is left.</summary>
    public void ResetManualTarget() => _manualTarget = null;

    /// <summary>The chance to hit, as it stands beside a target.</summary>
    public string MakeStringCTH(ITargetable target)
    {
        var character = CharacterComponent.Character;
        if (!character.HasWeapon)
            return character.HasConsumable ? _aimPatternConsumable : "";
        var chance = CanHit(target) ? $"{CharacterComponent.ChanceToHit(target, 0, false)}%" : "--";
        return Game.Format(_aimPatternShort, chance);
    }

    /// <summary>
    /// Who of the party is the likeliest to be hit by a shot at somebody else, and how likely, or all whom a blast there
    /// would reach; empty for nobody.
    /// </summary>
    public string FriendAtRisk(CharacterComponent target)
    {
        var proto = CharacterComponent.Character.WeaponProto;
        if (!Game.World.battle.InBattle || target.IsTeamMate || proto == null || proto.IsCloseCombat || !CanHit(target))
            return "";
        if (ReferenceEquals(_risk.Target, target) && Time.Now < _risk.Until)
            return _risk.Text;
        var thrown = proto.IsThrowWeapon || proto.GetMode(CharacterComponent.Character.shotMode).ModeType == WeaponProto.ModeType.Throw;
        var risk = thrown && proto.HasSplashDamage ? RiskOfBlast(target, proto) : RiskOfShot(target);
        _risk = (target, Time.Now + RiskPause, risk.Length == 0 ? "" : $"<size=13><color=#FF9060>{risk}</color></size>");
        return _risk.Text;
    }

    /// <summary>Somebody in the party knows at a glance how others fare.</summary>
    public bool HasAlertness()
    {
        if (CharacterComponent.HasPerk(Perk.SP_Alertness))
            return true;
        if (!CharacterComponent.IsPlayer)
            return false;
        // Asked for each target in every frame.
        foreach (var behavior in Game.World.Behaviors)
            if (behavior is CharacterComponent { IsTeamMate: true, IsDead: false } mate && mate.HasPerk(Perk.SP_Alertness))
                return true;
        return false;
    }

    string RiskOfShot(CharacterComponent target)
    {
        var (friend, chance) = CharacterComponent.ChanceToHitAll(CharacterComponent.Position, target, 0, false).Where(x => x.Key.IsTeamMate).DefaultIfEmpty().MaxBy(x => x.Value);
        var percent = (int)(chance * 100);
        return percent < LeastRisk ? "" : Game.Format(Localization.Localize("aim.risk"), friend.GetShortName(), percent);
    }

    /// <summary>In the circle that is shown around the target, whoever throws included.</summary>
    string RiskOfBlast(CharacterComponent target, WeaponProto proto)
    {
        var reach = GameInputProxy.RadiusOf(proto, CharacterComponent.Character) - 1;
        var inside = Game.World.Behaviors.OfType<CharacterComponent>().Where(x => x.IsPlayerOrTeammate && !x.IsDead && IsInside(x._cell)).Select(x => x.GetShortName());
        var names = string.Join(", ", inside);
        return names.Length == 0 ? "" : Game.Format(Localization.Localize("aim.blast"), names);

        bool IsInside(PathCell cell) => cell.X - target._cell.X is var x && cell.Y - target._cell.Y is var y && (x * x) + (y * y) <= reach * reach;
    }

    bool CanHit(ITargetable target)
    {
        var (world, weapon) = (Game.World, CharacterComponent.Character.Weapon);
        var proto = weapon?.Prototype;
        if (weapon is null || proto == null || !CharacterComponent.CheckVisibility(target)
            || (world.battle.InBattle && !world.battle.IsOwnTurn(CharacterComponent)))
            return false;
        var thrown = proto.GetMode(CharacterComponent.Character.shotMode).ModeType == WeaponProto.ModeType.Throw;
        var reach = proto.IsCloseCombat && !thrown ? 1 : RangeOf(proto);
        return GetTargetDistance(target.TargetPosition) <= reach && (thrown || proto.IsCloseCombat || weapon.Ammo.Count > 0);
    }

    void EndManualTarget()
    {
        if (HasManualTarget)
            SwitchManualTarget();
    }

    void BuildPatterns()
    {
        _aimPatternShort = $"{Pale}{Localization.Localize("aim.chance")}</color>{{0}}\n";
        _aimPatternConsumable = $"{Pale}{Localization.Localize("aim.apply")}</color>\n";
    }
}

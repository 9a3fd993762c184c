using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class PlayerControl
{
    const string Pale = "<color=#FFFFFFC8>";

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
            Selection.ClearHighlight();
            OnManualTargetDeactivated();
        }
    }

    /// <summary>Without telling anybody: the level is left.</summary>
    public void ResetManualTarget() => _manualTarget = null;

    /// <summary>The chance to hit, as it stands beside a target.</summary>
    public string MakeStringCTH(ITargetable target) => "";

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

    void BuildPatterns()
    {
        _aimPatternShort = $"{Pale}{Localization.Localize("aim.chance")}</color>{{0}}\n";
        _aimPatternConsumable = $"{Pale}{Localization.Localize("aim.apply")}</color>\n";
    }
}

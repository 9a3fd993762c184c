using System.Globalization;

namespace Zelk;

// What somebody who decides for itself was told to do. It is kept among the tags of the entity, and so in saves.
public sealed partial class CharacterComponent
{
    const string BestTargetKey = "__AI_BESTTARGET";
    const string CapturePointKey = "__AI_CAPTUREPOINT_ID";
    const string BehaviorKey = "__AI_BEHAVIOR";
    const string DroppedWeaponKey = "__AI_CHECKDROPWEAPON";

    /// <summary>Leaves guns alone.</summary>
    public bool AiCloseCombatMode => Character.HasKey(GameConstants.KEY_AI_CLOSECOMBAT);

    /// <summary>The name of whom it was sent against.</summary>
    public string AiBestTarget => Character.HasKey(BestTargetKey) ? Character.GetValue(BestTargetKey) : "";

    /// <summary>The cell it was sent to; -1 for none.</summary>
    public int AiCapturePointID =>
        Character.HasKey(CapturePointKey) && int.TryParse(Character.GetValue(CapturePointKey), CultureInfo.InvariantCulture, out var id) ? id : -1;

    /// <summary>A battle has begun around this character.</summary>
    public void Summon() => Controller?.OnSummon();

    public void SetAiCloseCombatMode(bool mode)
    {
        if (IsHuman)
            SayTactic("human.");
        if (mode)
            Character.AddKey(GameConstants.KEY_AI_CLOSECOMBAT);
        else
            Character.RemoveKey(GameConstants.KEY_AI_CLOSECOMBAT);
        CheckBestWeapon();
    }

    public void SetAIBestTarget(string targetName)
    {
        if (IsTeamMate)
            SayTactic(IsHuman ? "human_target." : "dog.");
        Character.AddKeyValue(BestTargetKey, targetName);
    }

    public void SetAICapturePoint(int id)
    {
        if (IsTeamMate)
            SayTactic(IsHuman ? "human_move." : "dog.");
        Character.AddKeyValue(CapturePointKey, id.ToString(CultureInfo.InvariantCulture));
    }

    public void RemoveAICapturePoint() => Character.RemoveKey(CapturePointKey);

    public void SetAIBehavior(CharacterProto.AIBehavior behaviour, bool showWhoop)
    {
        Character.AddKeyValue(BehaviorKey, ((int)behaviour).ToString(CultureInfo.InvariantCulture));
        if (showWhoop)
            SayTactic(IsHuman ? "human." : "dog.");
    }

    public void ResetAIBattleData()
    {
        Character.RemoveKey(BestTargetKey);
        RemoveAICapturePoint();
    }

    void SayTactic(string kind) => Words.Say(Localization.Localize($"whoop.ai_tactic.{kind}{Rand.ForShow.Range(0, 3)}"), Tone.Plain);
}

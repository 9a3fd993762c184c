using System.Globalization;

namespace Zelk;

/// <summary>How somebody was told to fight. Scripts change it at any time, so each decision reads it anew.</summary>
public readonly struct AITactic(CharacterComponent character)
{
    public readonly ShotTactic shotMode = (ShotTactic)Read(character, "__AI_TACTIC_SHOT_MODE");
    public readonly RetreatTactic retreatMode = (RetreatTactic)Read(character, "__AI_TACTIC_RETREAT_MODE");
    public readonly AttackTactic attackMode = (AttackTactic)Read(character, "__AI_TACTIC_ATTACK_MODE");
    public readonly HealTactic healMode = (HealTactic)Read(character, "__AI_TACTIC_HEAL_MODE");

    /// <summary>How much danger to friends a shot may bring.</summary>
    public enum ShotTactic
    {
        NotAlwaysCareful,
        AlwaysCareful,
        Rash,
        Safe,
    }

    public enum RetreatTactic
    {
        None,
        RetreatInjured,
        RetreatAnyInjured,
        RetreatAtDeath,
    }

    public enum AttackTactic
    {
        CloseTarget,
        InjuredTarget,
        PowerTarget,
        PlayerTarget,
    }

    public enum HealTactic
    {
        HealInjured,
        HealAtDeath,
        HealAny,
        Never,
    }

    // A word in the place of a number must not leave somebody standing through a turn that never ends.
    static int Read(CharacterComponent character, string key) =>
        int.TryParse(character.Character.GetValueOrZero(key), CultureInfo.InvariantCulture, out var value) ? value : 0;
}

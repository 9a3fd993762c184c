/*
 * Ties a range to GameSettings.BattleSpeed. Load reads the stored speed again, raised to 0.1 where
 * it is less.
 */
namespace Zelk;

/// <summary>How much faster people move in battle.</summary>
public sealed class SettingBattleSpeed : SettingRange
{
    protected override float Value
    {
        get => GameSettings.BattleSpeed;
        set => GameSettings.BattleSpeed = value;
    }

    public override void Save() => GameSettings.SavePrefsBattleSpeed();

    public override void Load() => GameSettings.LoadPrefsBattleSpeed();
}

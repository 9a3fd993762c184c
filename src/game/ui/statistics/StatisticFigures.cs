/*
 * Works out the figures that PdaStatisticView and StatisticGeneralHUD have in common, so that both
 * pages agree; it keeps no state.
 */
using static Zelk.CharacterResults;

namespace Zelk;

/// <summary>Figures that both statistics pages show.</summary>
static class StatisticFigures
{
    public const string Empty = "--";

    public static string TimeInGame(CharacterResults results)
    {
        var time = Game.GetDateDiffByTime(Game.World.worldTime.Time - results.GetData(Data.JoinTime));
        // During the tutorial the time is withheld even if there is one.
        return time.Length == 0 || Game.World.IsTutorialMode ? Empty : time;
    }

    /// <summary>The weapon used most.</summary>
    public static WeaponProto? FindWeapon(CharacterResults results) =>
        results.GetBestWeapon() is { Length: > 0 } name ? ResourceManager.Load<WeaponProto>("Entities/Weapon/" + name, ResourceManager.EXT_ASSET) : null;

    /// <summary>Hits among all attacks, 0 to 1.</summary>
    public static float Accuracy(CharacterResults results) => Share(results.GetData(Data.TargetHit), results.GetData(Data.TargetAttack));

    /// <summary>
    /// A whole of 0 gives 0 instead of a division by zero, so callers need no check of their own; 3
    /// of 4 gives 0.75.
    /// </summary>
    public static float Share(float part, float whole) => whole > 0 ? part / whole : 0;
}

using System.Globalization;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>The experience at which a level is completed.</summary>
    public static int CalcUpLevelXP(int level, bool childprodigy) => (int)Math.Min(ExperienceFor(level, childprodigy), int.MaxValue);

    /// <summary>Nobody completes a level that would need more experience than can be counted.</summary>
    public static bool CompletesLevel(int experience, int level, bool childprodigy) => experience >= ExperienceFor(level, childprodigy);

    const int FirstPerkPoints = 2;

    /// <summary>Among the player's keywords, since the beginning of a save has no place for them.</summary>
    const string PerkPointsKey = "freePerkPoints";

    /// <summary>The player has earned a level that was not given yet.</summary>
    public bool HasLevelUp =>
        PlayerCharacter.Exists(out var player) && player.Character.GetProtoStats() is { } stats
        && CompletesLevel(stats.ExperiencePointsObservable.Value, stats.GetValueObservable(Stat.Level).Value, player.HasPerk(Perk.ChildProdigy));

    public int AddExp(int exp, bool isBattleExp) => experienceDataHolder.AddExp(exp, isBattleExp);

    /// <summary>Gives the player experience, and says how much of it arrived, for messages.</summary>
    public int GainExp(int exp) => Math.Max(0, experienceDataHolder.GetGameModeModifiedXP(AddExp(exp, false)));

    public int GetNextLevelXP(CharacterComponent character) =>
        CalcUpLevelXP(character.Character.GetProtoStats()?.GetValueObservable(Stat.Level).Value ?? 0, character.HasPerk(Perk.ChildProdigy));

    /// <summary>Gives one level that was earned.</summary>
    public void NextXPLevel()
    {
        if (!HasLevelUp)
            return;
        var character = PlayerCharacter!.Character;
        var stats = character.GetProtoStats()!;
        stats.GetBaseObservable(Stat.Level).Inc(1);
        stats.FreeSkillPointsObservable.Inc(character.Stats.SkillRate);
        stats.FreeSpecPointsObservable.Inc(GetSpecPointsPerLevelByGameDifficult());
    }

    /// <summary>Those of the saved game; older saves do not tell them.</summary>
    internal void TakeUpPerkPoints()
    {
        var points = FirstPerkPoints;
        foreach (var component in GetAllEntities())
        {
            if (component is not CharacterComponent { IsPlayer: true, Entity: { } player } || !player.HasKey(PerkPointsKey))
                continue;
            if (int.TryParse(player.GetValue(PerkPointsKey), NumberStyles.None, CultureInfo.InvariantCulture, out var saved))
                points = saved;
            player.RemoveKey(PerkPointsKey);
        }
        freePerkPoints.Set(points);
    }

    public int GetSpecPointsPerLevelByGameDifficult() => _gameDifficult switch
    {
        GameDifficult.Casual => 3,
        GameDifficult.Normal => 2,
        _ => 1,
    };

    static long ExperienceFor(int level, bool childprodigy) => (long)level * (level + 1) / 2 * (childprodigy ? 750 : 500);
}

/*
 * Reads and changes the player's condition, experience, levels, perks and skills. Radiation,
 * Toxic, Hunger and AP share Value, which tells the number or sets it depending on whether there
 * is an argument. The others act through the player's stats or the game world. SetAll also serves
 * the command that resets a character, so a change to it reaches beyond the player.
 */
using System.Globalization;
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>What the console does to the player's character.</summary>
static class PlayerCommands
{
    /// <summary>Hours that somebody made blind sees nothing.</summary>
    const long BlindTime = WorldTime.DayInMs;

    /// <summary>
    /// Bounds the loop in AddLevel: a request for 500 levels gives 100.
    /// </summary>
    const int MostLevels = 100;

    static Game Game => Game.World;

    /// <summary>
    /// Looked up afresh at each use, so a command acts on whoever is the player at that moment.
    /// </summary>
    static Character Player => Game.PlayerCharacter!.Character;

    static CharacterProtoStats Stats => Player.GetProtoStats()!;

    public static string? Radiation(ConsoleCommand command) =>
        Value(command, () => Player.Radiation!.Value, x => Player.Radiation!.Value = x);

    public static string? Toxic(ConsoleCommand command) =>
        Value(command, () => Player.Toxic!.Value, x => Player.Toxic!.Value = x);

    public static string? Hunger(ConsoleCommand command) =>
        Value(command, () => Player.HungerAddiction!.Value, x => Player.HungerAddiction!.Value = x);

    public static string? AP(ConsoleCommand command) => Value(command, () => Player.AP, x => Player.AP = x);

    public static string? AddXP(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return Experience;
        Game.AddExp(command.GetIntValue(0), false);
        return null;
    }

    public static string? AddBattleXP(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return Experience;
        var amount = command.GetIntValue(0);
        foreach (var mate in Game.GetAllTeamMates())
        {
            // A teammate without proto stats gets no points here but is still told of the
            // experience and the battle's end.
            mate.Character.GetProtoStats()?.ExperiencePointsObservable.Inc(amount);
            mate.OnCollectBattleExp(amount);
            mate.OnBattleEnd();
        }
        // The game-wide event comes after the loop, when each teammate has already collected.
        Game.gameEvents.OnBattleEnd();
        return null;
    }

    public static string? AddLevel(ConsoleCommand command)
    {
        // Without an argument one level is added; zero or a negative number adds none.
        for (var count = command.args.Length == 0 ? 1 : Math.Min(command.GetIntValue(0), MostLevels); count > 0; count--)
        {
            Game.NextXPLevel();
            // Adds just the gap to the next threshold: if GetNextLevelXP gives 500 and 420 points
            // are held, AddExp gets 80. The gap is worked out anew on each pass, after
            // NextXPLevel.
            Game.AddExp(Game.GetNextLevelXP(Game.PlayerCharacter!) - Stats.ExperiencePointsObservable.Value, false);
        }
        return null;
    }

    public static string? SetPlayerCharacter(ConsoleCommand command)
    {
        // The character gets the result of Copy instead of the loaded prototype itself.
        if (command.args.Length > 0)
            Player.CharProto = (CharacterProto)PeopleCommands.Load<CharacterProto>("Character", command.args[0]).Copy();
        return null;
    }

    public static string? AddPerk(ConsoleCommand command)
    {
        // Enum.Parse wants the exact spelling, case included, or a number; an unknown name throws
        // before the perks are touched.
        if (command.args.Length > 0)
            Stats.PerksObservable.Add(Enum.Parse<Perk>(command.args[0]));
        return null;
    }

    public static string? RemovePerk(ConsoleCommand command)
    {
        if (command.args.Length > 0)
            Stats.PerksObservable.Remove(Enum.Parse<Perk>(command.args[0]));
        return null;
    }

    public static string? Hero(ConsoleCommand command)
    {
        SetAll(Stats, 10, 100);
        return null;
    }

    public static string? Rolling(ConsoleCommand command)
    {
        Player.Rolling!.Bulk(4);
        return null;
    }

    public static string? Blind(ConsoleCommand command)
    {
        // BlindLeft takes a moment on the world clock, not a duration: now plus one day in
        // milliseconds.
        Player.BlindLeft.Set(Game.worldTime.Time + BlindTime);
        return null;
    }

    internal static void SetAll(CharacterProtoStats stats, int primary, int skill)
    {
        // The keys of the binding tables decide what is set, so a stat missing from them keeps its
        // value.
        foreach (var one in PrimaryToStatBinding.Keys)
            stats.SetPrimaryValue(one, primary);
        foreach (var one in SkillToStatValueBinding.Keys)
            stats.SetSkillBonus(one, skill);
    }

    static string Experience => $"Current XP : {Stats.ExperiencePointsObservable.Value}";

    /// <summary>With an argument the value is set, without one it is told.</summary>
    static string? Value<T>(ConsoleCommand command, Func<T> get, Action<T> set) where T : struct, IParsable<T>
    {
        // Reading and writing both use the invariant culture, so a fraction has a point whatever
        // the system's language. Text that can't be parsed throws before set is called, and the
        // old value stays.
        if (command.args.Length == 0)
            return string.Create(CultureInfo.InvariantCulture, $"{get()}");
        set(T.Parse(command.args[0], CultureInfo.InvariantCulture));
        return null;
    }
}

/*
 * Fills the $TOKEN$ places of a text with live values of the world, the player or the object a
 * script runs for. ParseValue replaces one token per pass and asks ValueOf for its value. ValueOf
 * tries the world's tokens first, then OfCharacter or OfPlayer, and what these do not know goes to
 * OfEntity as a script key. Values are searched for tokens again, so passes and length are
 * limited. The player's name travels as a placeholder character until the last pass is done.
 */
using System.Globalization;

namespace Zelk;

public static partial class GameUtils
{
    const char Mark = '$';

    // Names that the player typed are put in last, so that nothing in them is taken for a token.
    const char TypedName = '\uFFFF';

    // A value may hold tokens itself, also its own.
    const int MostPasses = 100;
    /// <summary>
    /// Tested before each pass, and a pass adds at most as much again, so a text that starts below
    /// it stays below 200,000 until the names go in.
    /// </summary>
    const int LongestText = 100_000;

    /// <summary>Replaces every $TOKEN$ by its value. The storage is the object that a script runs for.</summary>
    public static string ParseValue(EntityComponent? storage, string text)
    {
        if (!text.Contains(Mark))
            return text;
        // The placeholder must mean the player's name and nothing else, so one that came in with
        // the text is taken out first.
        text = text.Replace(TypedName.ToString(), "", StringComparison.Ordinal);
        for (var pass = 0; pass < MostPasses && text.Length < LongestText; pass++)
        {
            var begin = text.IndexOf(Mark);
            // Marks pair from the left, and one without a partner ends the passes and stays in the
            // text.
            var end = begin < 0 ? -1 : text.IndexOf(Mark, begin + 1);
            if (end < 0)
                break;
            var (token, value) = (text[begin..(end + 1)], ValueOf(storage, text[(begin + 1)..end]));
            // The product is a long so that it cannot overflow. A token that stands 400 times with
            // a value of 300 characters would give 120,000, so it stays as it is and the passes
            // end.
            if ((long)text.AsSpan().Count(token) * value.Length > LongestText)
                break;
            text = text.Replace(token, value, StringComparison.Ordinal);
        }
        return text.Contains(TypedName) ? text.Replace(TypedName.ToString(), Game.World.PlayerName, StringComparison.Ordinal) : text;
    }

    static string ValueOf(EntityComponent? storage, string token)
    {
        var clock = Game.World.worldTime;
        switch (token)
        {
            case "TIME":
                return Plain(clock.Time);
            case "WEEK":
                return Plain(clock.Week);
            case "DAYSTOTIME":
                return Plain(WorldTime.ToTime(clock.Days, WorldTime.TimeMode.Day));
            case "NEXTDAYTOTIME":
                return Plain(WorldTime.ToTime(clock.Days + 1, WorldTime.TimeMode.Day));
            case "VEHICLE.FUEL":
                return (Game.World.Vehicle?.fuel ?? 0).ToString("0.0", CultureInfo.InvariantCulture);
            case "TEAM":
                return Team;
            case "SELF":
                return storage == null ? "" : storage.Name;
            case "PLAYER.NAME":
                return TypedName.ToString();
        }
        var player = Game.World.PlayerCharacter;
        // These tokens need a character as storage and a player in the world; without either the
        // value is empty.
        if (token.StartsWith("CHARACTER.", StringComparison.Ordinal) || token == "COMMUNICATION.NAME")
            return storage is CharacterComponent character && character != null ? OfCharacter(character, token) ?? OfEntity(storage, player, token) : "";
        // Null means that OfPlayer does not know the token; an empty text, as for a hand without a
        // weapon, is an answer and ends the search.
        return (player == null ? null : OfPlayer(player.Character, token)) ?? OfEntity(storage, player, token);
    }

    static string? OfPlayer(Character player, string token) => token switch
    {
        "PLAYER.HP" => Plain(player.HP),
        "PLAYER.MAXHP" => Plain(player.Stats.HitPoints),
        "PLAYER.RAD" => Plain(player.Radiation?.Value ?? 0),
        "PLAYER.MAXRAD" => Plain(Radiation.MaxRadiation),
        "PLAYER.HUNGER" => Plain(player.HungerAddiction?.Value ?? 0),
        "PLAYER.MAXHUNGER" => Plain(HungerAddiction.CriticalThreshold),
        "HAND.WEAPON.NAME" => (player.Weapon?.Prototype).Exists(out var proto) ? proto.Caption : "",
        _ => null,
    };

    static string? OfCharacter(CharacterComponent component, string token)
    {
        var character = component.Character;
        var stats = character.Stats;
        switch (token)
        {
            case "CHARACTER.NAME":
                return component.IsPlayer ? TypedName.ToString() : component.GetShortName();
            case "CHARACTER.LEVEL":
                return Plain(stats.Level);
            case "CHARACTER.EXP":
                return Plain(character.GetProtoStats()?.ExperiencePointsObservable.Value ?? 0);
            case "CHARACTER.EXPLEVEL":
                return Plain(Game.CalcUpLevelXP(stats.Level, component.HasPerk(CharacterStats.Perk.ChildProdigy)));
            case "CHARACTER.HP":
                return Plain(character.HP);
            case "CHARACTER.MAXHP":
                return Plain(stats.HitPoints);
            // The cast cuts the fraction off: 33 hit points give 26 here and 6 for
            // CHARACTER.LOWHP.
            case "CHARACTER.HIGHHP":
                return Plain((int)(stats.HitPoints * 0.8f));
            case "CHARACTER.LOWHP":
                return Plain((int)(stats.HitPoints * 0.2f));
            case "COMMUNICATION.NAME":
                return character.GetValue(GameConstants.KEY_COMMUNICATION_OBJ);
            default:
                return null;
        }
    }

    /// <summary>Any other token is a key that scripts have set, on the object itself or on the player.</summary>
    static string OfEntity(EntityComponent? storage, CharacterComponent? player, string token)
    {
        if (storage != null && storage.Entity is { } own && own.HasKey(token))
            return own.GetValue(token);
        return player == null ? "" : player.Character.GetValue(token);
    }

    static string Plain(long value) => value.ToString(CultureInfo.InvariantCulture);

    static string Plain(float value) => value.ToString("G7", CultureInfo.InvariantCulture);
}

using static Zelk.EncountersProto;

namespace Zelk;

// Whom the party may meet here and now.
public sealed partial class Encounter
{
    const string OnceNote = "_SPEC_ENC_";

    /// <summary>A percentage with the player, by which an encounter grows more or less likely.</summary>
    const string CorrectionKey = "_ENC_CPR_";

    public List<EncounterData> GetAvailableEncounters()
    {
        var (proto, player) = (_prototypeSelector.GetProto(), Game.World.PlayerCharacter);
        return proto == null || player == null ? [] : [.. proto.encounters.Where(x => IsAvailable(x, player.Character))];
    }

    /// <summary>How likely an encounter is where the party stands.</summary>
    public int GetEncounterZoneChance(string type, int chance)
    {
        var zones = EncounterMapZone.activeZones;
        for (var i = 0; i < zones.Count; i++)
        {
            var (id, value) = (zones[i].zoneId, zones[i].GetZoneChance(type));
            if (id.Length == 0)
                chance += value;
            else if (zones.FindIndex(x => x.zoneId == id) == i)
                chance += zones.Where(x => x.zoneId == id).Max(x => x.GetZoneChance(type));
        }
        var percent = Game.World.PlayerCharacter.Exists(out var player)
            && int.TryParse(player.Character.GetValue(CorrectionKey + type.ToUpperInvariant()), out var stored) ? stored : 0;
        return Math.Max(0, chance + (int)((long)chance * percent / 100));
    }

    /// <summary>
    /// An index, or -1 when there is nobody. The likeliest are always among those to choose from, and others the more
    /// often the likelier they are.
    /// </summary>
    public int ChooseEncounter(List<EncounterData> available)
    {
        if (available.Count == 0)
            return -1;
        var chances = available.ConvertAll(x => GetEncounterZoneChance(x._type, x._chance));
        var roll = Rand.Range(0, Math.Max(1, chances.Max()));
        var candidates = new List<int>();
        for (var i = 0; i < chances.Count; i++)
            if (chances[i] >= roll)
                candidates.Add(i);
        return candidates[Rand.Range(0, candidates.Count)];
    }

    static bool IsAvailable(EncounterData met, Character player)
    {
        var notes = Game.World.notebook;
        if (met._levels.Length == 0)
        {
            Log.Error($"The encounter '{met._type}' leads to no level.");
            return false;
        }
        // An offer without an answer would hold the player for good.
        if (met._enter.Length == 0 && !met._canSkip && !Array.Exists(met.chances, static x => HasCondition(x._condition)))
            return false;
        if (met._once && notes.HasNote(OnceNote + met._type))
            return false;
        if (!SuitsWeather(met._weatherCondition) || !SuitsHour(met._period))
            return false;
        if (met._trigger.Length > 0 && notes.HasNote(met._trigger) == met._triggerInvert)
            return false;
        return Array.TrueForAll(met._requirements, x => player.Stats.GetFinalValue(x._type) >= x._value)
            && Array.TrueForAll(met._requirementsEx, x => IsMet(x, player));
    }

    static bool SuitsWeather(WeatherCondition condition)
    {
        var (rain, fog) = (Game.World.Weather.HasRain, Game.World.Weather.HasFog);
        return condition switch
        {
            WeatherCondition.OnlySun => !rain,
            WeatherCondition.OnlyRain => rain,
            WeatherCondition.OnlyFog => fog,
            WeatherCondition.OnlyRainOrFog => rain || fog,
            _ => true,
        };
    }

    static bool SuitsHour(Period period) => period switch
    {
        Period.OnlyDay => Game.World.Weather.IsDay,
        Period.OnlyNight => !Game.World.Weather.IsDay,
        _ => true,
    };

    /// <summary>A perk or a season that nobody knows is never there.</summary>
    static bool IsMet(EncounterExternalRequirement requirement, Character player) => requirement._type switch
    {
        ExternalRequirement.ItemExits => player.HasItemByName(requirement.value),
        ExternalRequirement.HasPerk => Enum.TryParse<CharacterStats.Perk>(requirement.value, out var perk) && player.HasPerk(perk),
        ExternalRequirement.HasPublicEvent => Enum.TryParse<Game.PublicEvent>(requirement.value, out var season) && Game.World.HasPublicEvent(season),
        _ => true,
    };
}

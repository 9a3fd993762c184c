/*
 * Condenses a save's header into read-only values, so that slots can be listed and compared
 * without loading them. GetSaveGameMetaInternal fills one from a parsed header, or makes an empty
 * one when that fails. GetSaveGameMetaInfo keeps it per slot until the write time differs, and
 * KeptSaves weighs slots by game, time and lastModified.
 */
using JSon;

namespace Zelk.SaveLoad;

public static partial class SaveGameLogic
{
    /// <summary>A slot in short.</summary>
    public sealed class SaveGameMeta
    {
        /// <summary>The level; none for an empty slot.</summary>
        public readonly string? locationId;

        /// <summary>In milliseconds of world time.</summary>
        public readonly long time;

        public readonly string playerName = "";
        public readonly int ava;

        /// <summary>The same for all saves of one game. Old ones only tell who plays.</summary>
        public readonly string game = "";

        public readonly int difficult = (int)Game.GameDifficult.Normal;
        public readonly int exp;
        public readonly int level;
        public readonly int strength;
        public readonly int endurance;
        public readonly int agility;
        public readonly int intelligence;
        public readonly int perception;
        public readonly int charisma;
        public readonly int luck;
        public readonly DateTime lastModified;

        /// <summary>Such a player needs more experience for each level.</summary>
        public readonly bool childprodigy;

        /// <summary>None for who travels alone.</summary>
        public readonly string[]? teamMates;

        /// <summary>
        /// Leaves lastModified at the smallest date, the same that GetSaveMetaSlotWriteTime gives
        /// for a slot without a file, so the kept summary of an empty slot still matches.
        /// </summary>
        public SaveGameMeta()
        {
        }

        public SaveGameMeta(JObject header, DateTime lastModified)
        {
            // Null here makes the whole save count as empty, whatever the other fields hold.
            locationId = header["level"] == null ? null : header["level"].AsString;
            time = WorldTime.Read(header);
            playerName = header["player_name"].AsString;
            ava = header.IntOr("player_ava", 0);
            // Without an id in the notebook, name and picture stand in: "Hero" with 3 gives "Hero
            // 3", so two old games alike in both count as one.
            game = Notebook.FindGame(header["notebook"]) ?? $"{playerName} {ava}";
            // Falls back on the field's own initial value, Normal, which is set before this body
            // runs.
            difficult = header.IntOr("difficult", difficult);
            this.lastModified = lastModified;
            if (header["teamMates"] is JArray names)
                teamMates = [.. names.Childs.Select(x => x.AsString)];
            var stats = header["stats"];
            exp = stats.IntOr("xp", 0);
            level = stats.IntOr("level", 0);
            strength = stats.IntOr("strength", 0);
            endurance = stats.IntOr("endurance", 0);
            agility = stats.IntOr("agility", 0);
            intelligence = stats.IntOr("intelligence", 0);
            perception = stats.IntOr("perception", 0);
            charisma = stats.IntOr("charisma", 0);
            luck = stats.IntOr("luck", 0);
            // Perks are matched by the enum member's name, so renaming it would miss those in
            // existing saves.
            childprodigy = stats["perks"] is JArray perks && perks.Childs.Any(x => x.AsString == nameof(CharacterStats.Perk.ChildProdigy));
        }

        public bool IsEmpty => locationId is null;
    }
}

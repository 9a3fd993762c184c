/*
 * Writes the world's state into the header of a save and takes it back. Most parts serialize
 * themselves under a key of their own, and both methods must agree on these keys. Loading also
 * asks for the saved level and finally deletes the stored files of levels that were remade since
 * the save. The header's stats and teamMates are written here but not read back by
 * DeserializeHeader.
 */
using System.Numerics;
using JSon;
using Zelk.SaveLoad;

namespace Zelk;

/// <summary>The beginning of every save: the state of the world that is no entity.</summary>
public sealed partial class Game
{
    /// <summary>
    /// Must be higher than every version in RemadeLevels: an entry with 8 would also reset that
    /// level for saves written now.
    /// </summary>
    const int SaveVersion = 8;

    /// <summary>The first saves tell no version.</summary>
    const int OldestVersion = 6;

    /// <summary>Levels that were made anew, by the last version whose saves hold their old form.</summary>
    static readonly (int Version, string Level)[] RemadeLevels =
        [(6, "Lost_Zil_1"), (6, "Lost_DownBus_2"), (7, "Z_EvilChristmas")];

    /// <summary>There must be a player.</summary>
    public JObject SerializeHeader()
    {
        var header = new JObject();
        header["level"] = mLevelName;
        relationship.Serialize(header["relationship"].AsObject!);
        worldTime.Serialize(header);
        notebook.Serialize(header["notebook"].AsArray!);
        quest.Serialize(header["quest"].AsObject!);
        map.Serialize(header["worldmap"].AsArray!);
        header["battleExp"].AsInt = experienceDataHolder.GetBattleExp;
        header["player_ava"].AsInt = PlayerAva;
        header["player_name"] = PlayerName;
        header["player_bio"] = PlayerBiography;
        header["worldmap_id"] = _worldMapID;
        header["worldPos_x"].AsFloat = m_WorldPos.X;
        header["worldPos_y"].AsFloat = m_WorldPos.Y;
        battle.Serialize(header["battle"].AsObject!);
        header["difficult"].AsInt = (int)_gameDifficult;
        // Without a vehicle the key is not written, and loading then leaves Vehicle null.
        Vehicle?.Serialize(header["vehicle"].AsObject!);
        header["save_version"].AsInt = SaveVersion;
        PlayerCharacter!.Character.GetProtoStats()?.Serialize(header["stats"].AsObject!);
        foreach (var mate in GetAllTeamMates())
            header["teamMates"].Add(new JData(mate.Name));
        return header;
    }

    /// <summary>Asks for the saved level too. The player's statistics come with the entities.</summary>
    public void DeserializeHeader(JNode node)
    {
        NextLevel(node["level"].AsString, "", false, false);
        Vehicle = null;
        if (node["vehicle"].Exists(out var vehicle))
        {
            Vehicle = new VehicleData();
            Vehicle.Deserialize(vehicle);
        }
        // Cleared first, so that relationships from the game played before don't linger where the
        // save names none.
        relationship.Reset();
        relationship.Deserialize(node["relationship"]);
        worldTime.Deserialize(node);
        notebook.Deserialize(node["notebook"]);
        quest.Deserialize(node["quest"]);
        map.Deserialize(node["worldmap"]);
        battle.Deserialize(node["battle"]);
        // SerializeHeader writes neither freeSkill nor freeStat, so both are 0 unless the save has
        // them from elsewhere.
        _071_FIX_freeSkillPonts = node.IntOr("freeSkill", 0);
        _071_FIX_freeStatPonts = node.IntOr("freeStat", 0);
        experienceDataHolder.Init(node.IntOr("battleExp", 0));
        PlayerAva = node.IntOr("player_ava", 0);
        PlayerName = node["player_name"].AsString;
        PlayerBiography = node["player_bio"].AsString;
        _worldMapID = node["worldmap_id"].AsString;
        m_WorldPos = new Vector2(node["worldPos_x"].AsFloat, node["worldPos_y"].AsFloat);
        _gameDifficult = (GameDifficult)node.IntOr("difficult", (int)GameDifficult.Normal);
        // A save without a version counts as version 6, which resets all the remade levels.
        ForgetRemadeLevels(node.IntOr("save_version", OldestVersion));
    }

    static void ForgetRemadeLevels(int version)
    {
        // A level is reset if the save is no newer than its entry: version 6 resets all three, 7
        // only Z_EvilChristmas, 8 none. Versions below 6 reset nothing.
        foreach (var (last, level) in RemadeLevels)
            if (version >= OldestVersion && version <= last)
                ResetLevel(level);
    }
}

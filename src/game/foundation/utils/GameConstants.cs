/*
 * Keeps the keys of entity values in one place, so that writer and reader use the same text, with
 * a few numeric limits beside them.
 */
namespace Zelk;

/// <summary>Keys of entities that several parts of the game share, and a few limits.</summary>
public static class GameConstants
{
    public const string KEY_SHOWNAME = "__SHOWNAME";
    public const string KEY_SHOW_ALIAS_NAME = "__SHOWALIASNAME";
    public const string KEY_MEMO_SEEN = "__MEMO_SEEN";
    public const string KEY_AI_CLOSECOMBAT = "__AI_CLOSE_COMBAT";
    public const string KEY_ITEM_STOLEN = "_stolen_";
    /// <summary>
    /// GameUtils reads this key from a character to fill the token COMMUNICATION.NAME.
    /// </summary>
    public const string KEY_COMMUNICATION_OBJ = "__COMMUNICATIONOBJ";
    public const string KEY_PLAYER_IN_DUST = "__PLAYER_IN_DUST";
    public const string KEY_CC_CLOTHES = "__CLOTHES";
    public const string KEY_PLAYER_IS_KILLER = "__PLAYER_IS_KILLER";
    public const string KEY_LOOTED = "__LOOTED";
    public const string KEY_ROBBED = "__ROBBED";
    public const int MAX_STAT_CAP = 11;
    public const int MAX_SKILL_CAP = 199;
    public const int SAVE_TABS = 9;
    public const float PDA_VALUE_CHANGE_DURATION = 1;
}

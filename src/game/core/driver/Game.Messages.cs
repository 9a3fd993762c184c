/*
 * Turns localization keys into log lines for the player and sends analytic events. Each Msg looks
 * up its key, fills in values through Format where it has them, and ends in Log, which writes the
 * line and plays the sound if asked.
 */
using System.Globalization;

namespace Zelk;

public sealed partial class Game
{
    /// <summary>Fills "{0}" and the like. A text that asks for more than there is shows as it stands.</summary>
    public static string Format(string text, params ReadOnlySpan<object?> values)
    {
        try
        {
            // "{0} of {1}" with one value throws and comes back unfilled, while surplus values are
            // ignored. The invariant culture writes 1.5 with a point in every language.
            return string.Format(CultureInfo.InvariantCulture, text, values);
        }
        catch (FormatException e)
        {
            Zelk.Engine.Log.Error($"'{text}' cannot take {values.Length} values: {e.Message}");
            return text;
        }
    }

    /// <summary>Tells the player something, with a sound when it deserves notice.</summary>
    public void Msg(bool notification, string key) => Log(Localization.Localize(key), notification);

    public void Msg(bool notification, string key, object? a) => Log(Format(Localization.Localize(key), a), notification);

    public void Msg(bool notification, string key, object? a, object? b) => Log(Format(Localization.Localize(key), a, b), notification);

    public void Msg(bool notification, string key, object? a, object? b, object? c) => Log(Format(Localization.Localize(key), a, b, c), notification);

    public void Log(string text, bool notification)
    {
        HUD.Log.Log(text);
        if (notification)
            HUD.PlayUISound(HUD.m_Sounds.m_LogMessage);
    }

    /// <summary>
    /// Writes into the caller's dictionary, replacing entries of the same key, and hands that same
    /// object to both receivers. The player's name is left out when there is no character or
    /// prototype.
    /// </summary>
    public void SendAnalyticEvent(string name, Dictionary<string, object> values, bool addUserId, bool addPlayerName, bool addLevelId)
    {
        if (addUserId)
            values["user_id"] = Analytics.UserId;
        if (addPlayerName && PlayerCharacter.Exists(out var player) && player.Character.CharProto.Exists(out var proto))
            values["player_name"] = proto.m_Localization;
        if (addLevelId)
            values["level_id"] = mLevelName ?? "";
        analytics.CustomEvent(name, values);
        Services.FacebookService.SendEvent(name, values);
    }
}

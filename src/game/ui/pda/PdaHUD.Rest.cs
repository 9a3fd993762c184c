/*
 * Rests for a given time without the slider of the rest page. The hour and minute forms convert to
 * world time and end in Rest, which asks RestRules first.
 */
namespace Zelk;

public sealed partial class PdaHUD
{
    public void RestInHours(int hours) => Rest(WorldTime.ToTime(hours, WorldTime.TimeMode.Hour));

    public void RestInMinutes(int minutes) => Rest(WorldTime.ToTime(minutes, WorldTime.TimeMode.Minute));

    /// <summary>Lets the party rest for some milliseconds of world time, or says what keeps it awake.</summary>
    public void Rest(long duration)
    {
        var player = Game.World.Player;
        if (player is null)
            return;
        if (RestRules.IsForbidden(player.CharacterComponent.Character, out var reason))
        {
            // The reason is the stem of two localization keys. An empty one refuses without a
            // message.
            if (reason.Length > 0)
                HUD.InfoMessage.Show(InfoMessage.MessageType.Warn, Localization.Localize(reason + ".title"), Localization.Localize(reason + ".text"), null);
            return;
        }
        player.Stop(false);
        Game.World.ScrollTime(duration, true);
    }
}

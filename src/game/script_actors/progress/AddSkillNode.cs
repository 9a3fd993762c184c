/*
 * Announces the skill and its value, then adds that value to the player's prototype stats, if
 * there are any.
 */
namespace Zelk;

/// <summary>The player has learned something.</summary>
public sealed class AddSkillNode : SkillNode
{
    public override void Start()
    {
        Game.World.Msg(true, "notification.you.skill", Localization.Localize("skills." + skill), value);
        if (TryGetPlayer(out var player))
            player.Character.GetProtoStats()?.AddSkilBonus(skill, value);
    }
}

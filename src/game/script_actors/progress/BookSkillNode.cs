namespace Zelk;

/// <summary>The player has read a book. Readers by nature learn twice as much.</summary>
public sealed class BookSkillNode : SkillNode
{
    public override void Start()
    {
        if (!TryGetPlayer(out var player))
            return;
        var learned = player.HasPerk(CharacterStats.Perk.SP_Bookman) ? value * 2 : value;
        player.Character.GetProtoStats()?.AddSkilBonus(skill, learned);
        if (learned <= 0)
            Game.World.Msg(true, "notification.you.noskill");
        else
            Game.World.Msg(true, "notification.you.skill", Localization.Localize("skills." + skill), learned);
    }
}

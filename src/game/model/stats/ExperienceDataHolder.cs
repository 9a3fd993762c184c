/*
 * Takes in earned experience and raises the observable points of the player and his mates. Outside
 * battle AddExp passes it on at once; during battle it gathers in _battleExp until OnBattleEnd
 * pays it out and empties the pool. The perk bonus is applied before the difficulty, each rounding
 * towards zero.
 */
using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>The one road by which experience reaches the party. What battles earn is shared out at their end.</summary>
public sealed class ExperienceDataHolder
{
    int _battleExp;

    public int GetBattleExp => _battleExp;

    public void Init(int exp) => _battleExp = exp;

    /// <summary>Gives the experience as the player's perks have it, before the difficulty counts.</summary>
    public int AddExp(int exp, bool isBattleExp)
    {
        // The pool takes the bare amount. Perk and difficulty come in at the battle's end, so
        // applying them here would count them twice.
        if (isBattleExp && Game.World.battle.InBattle)
        {
            _battleExp += exp;
            return exp;
        }
        exp = WithPerk(Game.World.PlayerCharacter, exp);
        _AddExp(exp);
        return exp;
    }

    public void OnBattleEnd()
    {
        var world = Game.World;
        // Giving up forfeits the pool without any message.
        if (world.LevelChange.IsGivingUp)
        {
            _battleExp = 0;
            return;
        }
        if (_battleExp <= 0)
        {
            world.Msg(false, "notification.battle.end");
            return;
        }
        var mates = world.GetAllTeamMates();
        // Everyone gets this same reduced amount, not a fraction of it: 1000 with two mates
        // becomes 100000 / 130 = 769. The long factor keeps the product from overflowing.
        if (mates.Count > 0)
            _battleExp = (int)(_battleExp * 100L / ((10 * mates.Count) + 110));
        world.Msg(false, mates.Count > 0 ? "notification.battle.endwithexp_team" : "notification.battle.endwithexp", GetGameModeModifiedXP(_battleExp));
        foreach (var mate in mates)
        {
            var share = GetGameModeModifiedXP(WithPerk(mate, _battleExp));
            mate.Character.GetProtoStats()?.ExperiencePointsObservable.Inc(share);
            ShowGain(mate, share);
            mate.OnCollectBattleExp(share);
        }
        var player = world.PlayerCharacter;
        // Only after the mates are paid, because this puts the player's own perk bonus into the
        // pool they draw from.
        _battleExp = WithPerk(player, _battleExp);
        if (player != null)
            player.OnCollectBattleExp(_battleExp);
        _AddExp(_battleExp);
        _battleExp = 0;
    }

    /// <summary>
    /// The percentage is cut to a whole number before it is applied: 105 becomes 120 for Casual and
    /// 95 for Expert.
    /// </summary>
    public int GetGameModeModifiedXP(int exp) => Game.World.GetGameDifficult switch
    {
        Game.GameDifficult.Casual => exp + (exp * 15 / 100),
        Game.GameDifficult.Expert => exp - (exp * 10 / 100),
        _ => exp,
    };

    void _AddExp(int exp)
    {
        var player = Game.World.PlayerCharacter;
        if (player == null || player.Character.GetProtoStats() is not { } stats)
            return;
        // A negative amount counts as 0, so experience is not lowered here. The popup still
        // appears for 0, but the analytics event does not.
        var gain = Math.Max(GetGameModeModifiedXP(exp), 0);
        stats.ExperiencePointsObservable.Inc(gain);
        if (gain > 0)
            Game.World.analytics.CustomEvent("Progress", "exp", stats.ExperiencePointsObservable.Value);
        ShowGain(player, gain);
    }

    static int WithPerk(CharacterComponent? character, int exp) =>
        character != null && character.HasPerk(Perk.SP_AddExp) ? exp + (exp * 20 / 100) : exp;

    static void ShowGain(CharacterComponent character, int exp) =>
        character.WhoopPopup(Game.Format(Localization.Localize("popups.exp"), exp), PlayerHUD.DefaultWhoopColor, 1, 1);
}

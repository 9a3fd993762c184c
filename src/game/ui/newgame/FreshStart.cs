using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// A new game out of a running one: the same person, new to everything. It begins on the other side of the main menu, where
/// nothing is left of quests, notes, clock and car.
/// </summary>
static class FreshStart
{
    // What everybody begins with who is made up in the main menu.
    const int StatPoints = 5;
    const int SkillPoints = 30;
    const int PerkPoints = 2;

    static Who? asked;

    public static bool IsAsked => asked is not null;

    public static void Ask()
    {
        var world = Game.World;
        var player = world.PlayerCharacter;
        var pasts = player == null ? [] : NewGameCreator.PastOf.Values.Where(player.HasPerk).ToArray();
        asked = new Who(world.PlayerAva, world.PlayerName, world.PlayerBiography, world.GetGameDifficult, pasts);
    }

    public static void Forget() => asked = null;

    /// <summary>Once the main menu has its character.</summary>
    public static void Begin()
    {
        if (asked is not { } who)
            return;
        asked = null;
        var (world, player) = (Game.World, Game.World.PlayerCharacter!.Character);
        world.SetGameDifficult(who.Difficulty);
        (world.PlayerAva, world.PlayerName, world.PlayerBiography) = (who.Ava, who.Name, who.Biography);
        if (AvaProto.Find(who.Ava).Exists(out var looks))
            looks.GiveTo(player);
        var stats = player.GetProtoStats()!;
        foreach (var past in who.Pasts)
            stats.PerksObservable.Add(past);
        stats.FreeStatPointsObservable.Set(StatPoints);
        stats.FreeSkillPointsObservable.Set(SkillPoints);
        world.freePerkPoints.Set(PerkPoints);
        FirstLevel.Enter(false);
    }

    sealed record Who(int Ava, string Name, string Biography, Game.GameDifficult Difficulty, Perk[] Pasts);
}

/*
 * Hooks into the scrolling of the world's time and can cut it short. OnRest changes the passed
 * time by reference, calls Happened and returns false; when no ambush comes, it returns true and
 * leaves the time alone.
 */
namespace Zelk;

/// <summary>An ambush may end the party's rest. A chance of -1 allows no rest at all.</summary>
public sealed class OffenseRestNode : EventNode
{
    int chance;

    protected override void Listen(GameEvents events) => Game.World.onScrollTime.Add(OnRest);

    protected override void Ignore(GameEvents events) => Game.World.onScrollTime.Remove(OnRest);

    protected override void Keys(NodeKeys keys) => keys.Number("chance", ref chance);

    bool OnRest(ref long time)
    {
        if (chance == -1)
            time = 0;
        else if (!IsAmbushed())
            return true;
        else
            time = (long)(time * (double)Rand.Range(0.1f, 0.9f));
        Happened();
        return false;
    }

    bool IsAmbushed()
    {
        // One mate with this perk rules out an ambush before any throw, but not the ban by -1,
        // which OnRest checks first.
        foreach (var mate in Game.World.GetAllTeamMates())
            if (mate.HasPerk(CharacterStats.Perk.SP_DOG_Watchdog))
                return false;
        var player = Game.World.PlayerCharacter;
        var care = player == null ? 0 : player.Character.Stats.Luck + (player.Character.Stats.Outdoorsman / 10);
        // With chance 30, Luck 5 and Outdoorsman 40, care is 9, and a throw of 21 or less is an
        // ambush.
        return Rand.Range(0, 100) <= chance - care;
    }
}

using System.Globalization;

namespace Zelk;

/// <summary>Leads to one of several levels. No level has one yet: it waits for authors.</summary>
public sealed class LevelRandomOut : LevelExit
{
    const string ChoiceKey = "__RANDOM_LEVEL";

    public string[] LevelPath = [];

    /// <summary>An object whose entity remembers the first choice, which then holds for ever.</summary>
    public string LevelEntity = "Z_1";

    /// <summary>The key of a number with the player that decides the choice.</summary>
    public string RandomSeedName = "";

    protected override void Leave()
    {
        if (LevelPath.Length == 0)
        {
            Log.Error($"'{Name}' leads nowhere.");
            return;
        }
        SeedChoice();
        Game.World.NextLevel(Remember(LevelPath[Rand.Range(0, LevelPath.Length)]), EnterPoint, true, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        base.OnTriggerExit(other);
        Forget();
    }

    void SeedChoice()
    {
        var player = Game.World.PlayerCharacter!.Character;
        if (RandomSeedName.Length == 0 || !player.HasKey(RandomSeedName))
            return;
        if (int.TryParse(player.GetValue(RandomSeedName), CultureInfo.InvariantCulture, out var seed))
            Rand.Seed(seed);
        else
            Log.Error($"'{player.GetValue(RandomSeedName)}' is no number to begin with.");
    }

    string Remember(string level)
    {
        var holder = LevelEntity.Length == 0 ? null : GameUtils.FindInLevel(LevelEntity);
        var component = holder == null ? null : holder.Get<EntityComponent>();
        if (component == null || component.Entity is not { } entity)
            return level;
        if (!entity.HasKey(ChoiceKey))
            entity.AddKeyValue(ChoiceKey, level);
        return entity.GetValue(ChoiceKey);
    }
}

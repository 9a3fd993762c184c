namespace Zelk;

/// <summary>
/// Two who can't get at each other would fight for ever, each drawing the other into the battle again. So whoever has
/// neither struck anybody nor come nearer to a foe for some turns lets its foes be.
/// </summary>
sealed class Patience
{
    /// <summary>Enough for the way round a long wall.</summary>
    const int MostTurns = 4;

    /// <summary>Seconds between two looks whether the player's party can be got at after all.</summary>
    const double Pause = 1;

    readonly Dictionary<CharacterComponent, Truce> truces = [];
    int nearest = int.MaxValue;
    int turns;

    public bool IsOver => turns >= MostTurns;

    /// <summary>Has waited in vain for the player's party, and hides no more in this fight.</summary>
    public bool IsBold { get; set; }

    /// <summary>The first time, a foe is let be where it stands; after that wherever it goes, unless it comes nearer.</summary>
    public bool Ignores(CharacterComponent foe, int distance) => truces.TryGetValue(foe, out var truce)
        && ((foe._cell.X, foe._cell.Y) == truce.Cell || (truce.IsRepeated && distance >= truce.Distance));

    public void LetBe(CharacterComponent foe, int distance)
    {
        var before = truces.TryGetValue(foe, out var truce);
        truces[foe] = new Truce((foe._cell.X, foe._cell.Y), before ? Math.Min(truce.Distance, distance) : distance, before);
    }

    /// <summary>Wherever the foe goes, unless it comes nearer or can be got at.</summary>
    public void LetGo(CharacterComponent foe, int distance) =>
        truces[foe] = new Truce((foe._cell.X, foe._cell.Y), truces.TryGetValue(foe, out var truce) ? Math.Min(truce.Distance, distance) : distance, true, Time.Now + Pause);

    public bool HasToLook(CharacterComponent foe) => truces.TryGetValue(foe, out var truce) && Time.Now >= truce.LooksAt;

    public void EndTurn(int distance)
    {
        turns = distance < nearest ? 0 : turns + 1;
        nearest = Math.Min(nearest, distance);
    }

    /// <summary>It came to blows.</summary>
    public void Renew() => (nearest, turns) = (int.MaxValue, 0);

    /// <summary>Who attacks can't be let be.</summary>
    public void Mind(CharacterComponent attacker) => truces.Remove(attacker);

    public void MindAll() => truces.Clear();

    /// <param name="Distance">In cells; who comes nearer is a foe again.</param>
    /// <param name="LooksAt">For the player's party.</param>
    readonly record struct Truce((int X, int Y) Cell, int Distance, bool IsRepeated, double LooksAt = 0);
}

namespace Zelk.Journeys;

/// <summary>How a traveller stands at some point of the way.</summary>
public readonly record struct Stage(string Place, int Deaths, int Level, int Experience, int Tokens, int Medicine, int Cartridges, int Hunger, double Hours)
{
    public static Stage Of(string place, Traveller t) =>
        new(place, t.Deaths, t.Level, t.Experience, Traveller.Count("Tokens"), Traveller.Count("Bandage", "Medkit"), Traveller.Cartridges, t.Hunger, t.Hours);
}

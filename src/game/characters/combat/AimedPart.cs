using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk;

/// <summary>All that it costs and brings to hit one part of the body.</summary>
/// <param name="Harder">Percent off the chance to hit, for whoever aims there.</param>
/// <param name="PastShield">Percent off the chance that a shield helps.</param>
/// <param name="Deadlier">Percent more critical hits for whoever aims there. Sturdy clothes on that part take some away.</param>
/// <param name="Criticals">What such a hit brings, from the mildest to the worst.</param>
sealed record AimedPart(int Harder, int PastShield, int Deadlier, Critical[] Criticals)
{
    static readonly AimedPart Anywhere = new(0, 0, 0, [.. Enumerable.Repeat(Critical.None, 6)]);

    static readonly Dictionary<Aim, AimedPart> Parts = new()
    {
        [Aim.Torso] = new(Harder: 0, PastShield: 0, Deadlier: 10,
        [
            new(5, 0, 0, 10, 0, 0, 3), new(6, 2, 0, 25, 0, 0, 3), new(7, 6, 0, 30, 0, 0, 3),
            new(8, 8, 0, 40, 0, 1, 4), new(9, 10, 1, 50, 0, 2, 5), new(10, 12, 1, 60, 0, 3, 6),
        ]),
        [Aim.Eyes] = new(Harder: 60, PastShield: 20, Deadlier: 15,
        [
            new(10, 4, 0, 30, 3, 1, 4), new(11, 6, 0, 50, 4, 1, 5), new(12, 8, 2, 60, 5, 2, 6),
            new(13, 10, 2, 70, 6, 3, 6), new(14, 14, 3, 80, 7, 4, 8), new(15, 20, 3, 100, 10, 5, 8),
        ]),
        [Aim.Head] = new(Harder: 40, PastShield: 15, Deadlier: 10,
        [
            new(5, 2, 0, 20, 1, 0, 4), new(6, 4, 0, 30, 3, 1, 4), new(7, 6, 1, 40, 4, 2, 5),
            new(8, 8, 1, 50, 5, 3, 5), new(9, 10, 2, 60, 6, 4, 6), new(10, 12, 2, 80, 7, 5, 6),
        ]),
        [Aim.Hands] = new(Harder: 30, PastShield: 10, Deadlier: 5,
        [
            new(5, 0, 0, 0, 0, 1, 3), new(6, 0, 0, 10, 0, 2, 3), new(7, 2, 0, 20, 0, 3, 3),
            new(8, 4, 0, 30, 0, 4, 3), new(9, 6, 1, 40, 0, 5, 4), new(10, 8, 1, 50, 0, 8, 4),
        ]),
        [Aim.Legs] = new(Harder: 20, PastShield: 10, Deadlier: 5,
        [
            new(5, 6, 1, 0, 0, 0, 3), new(6, 8, 1, 10, 0, 0, 3), new(7, 10, 2, 20, 0, 0, 3),
            new(8, 14, 2, 30, 0, 1, 3), new(9, 16, 3, 40, 0, 1, 4), new(10, 20, 3, 50, 0, 1, 4),
        ]),
    };

    public static AimedPart Of(Aim aim) => Parts.GetValueOrDefault(aim, Anywhere);
}

/*
 * Finds the exact limits at which aiming at a part changes hit chance, shield and critical hits,
 * by striking hundreds of times on each side. The test first works out the range of the dice from
 * the attacker's luck, then sets armour, shield durability or critical chance just at or past a
 * limit. Local helpers dress the victim and collect the different damages seen. Each step builds
 * on the gear left by the one before, so their order counts.
 */
using Xunit;
using static Zelk.CharacterStats;
using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk.Tests;

/// <summary>What it costs and brings to aim at a part of the body. Each side of a limit is played so often that chance is no excuse.</summary>
public sealed class AimTests : IDisposable
{
    const int Power = 20;
    /// <summary>
    /// Enough hit points to outlive all the blows of a test.
    /// </summary>
    const string Sturdy = """{ "type": "HitPoints", "value": 10000000 }""";

    readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData(Aim.Torso)]
    [InlineData(Aim.Eyes)]
    [InlineData(Aim.Head)]
    [InlineData(Aim.Hands)]
    [InlineData(Aim.Legs)]
    public void The_price_and_the_reward_of_every_part_reach_the_dice(Aim part)
    {
        var price = AimedPart.Of(part);
        // Luck leaves out the worst throws, and what a sure blow has over the dice makes it more critical.
        Arm(-1000);
        // These are the ends of the dice. With a Luck of 25, say, luck is 50, the highest throw 50
        // and the least 4.
        var luck = 2 * duel.Attacker.Character.Stats.Luck;
        var (highest, least) = (100 - luck, (luck - 1) / 10);
        Wear(200);
        // Adding the 200 back gives the chance against no armour. The range check keeps the
        // measured chance within 1 to 98, away from both ends of the scale.
        var unarmored = 200 + duel.Attacker.ChanceToHit(duel.Victim, 0, false);
        Assert.InRange(unarmored, 201, 298);
        // Leaves a chance of highest + 1, which no throw can miss. Without that margin, below, the
        // chance is 0 and every blow misses.
        Wear(unarmored - price.Harder - highest - 1);
        Assert.DoesNotContain(0, Blows());
        Wear(unarmored - price.Harder);
        Assert.Equal([0], Blows());

        duel.Learn(duel.Attacker, Perk.CutSceneAttack);
        // At 101 above the limit the shield weakens every blow; at the limit itself it weakens
        // none.
        Assert.DoesNotContain(Power, Shielded(luck + price.PastShield + 101));
        Assert.Equal(Power, Shielded(luck + price.PastShield).Min());

        Wear(0);
        Arm(0);
        var usual = duel.Attacker.Character.Stats.CriticalChance + price.Deadlier;
        // Brings the total to 100 - least, so even the lowest throw is critical and the plain
        // damage disappears. At 86 in all, plain blows turn up again.
        Arm(100 - usual - least);
        Assert.Equal((false, Power * price.Criticals[^1].Power / 2), (Blows().Contains(Power), Blows().Max()));
        Arm(86 - usual);
        Assert.Contains(Power, Blows());

        void Wear(int armorClass) => duel.Wear(duel.Victim, $$"""{{Sturdy}}, { "type": "ArmorClass", "value": {{armorClass}} }""");

        IEnumerable<int> Shielded(int durability)
        {
            duel.Wear(duel.Victim, $$"""{{Sturdy}}, { "type": "DamageThresholdShield", "value": 12 }""", $"\"perks\": \"Shield\", \"armorDurability\": {durability}");
            return Blows();
        }

        // ToArray strikes at once, while the present gear is still on; a lazy sequence would
        // strike later and again at each use.
        IEnumerable<int> Blows() => Enumerable.Range(0, 200).Select(_ =>
        {
            // Whoever is stunned holds no shield.
            duel.Victim.Character.StunLeft = 0;
            return duel.Strike(aim: part);
        }).Distinct().ToArray();
    }

    /// <summary>
    /// Least and most damage are equal, so any other result comes from a miss, the shield or a
    /// critical hit.
    /// </summary>
    void Arm(int criticalChance)
    {
        duel.Arm($$"""
            "weaponType": "MeleeWeapon", "damageMin": {{Power}}, "damageMax": {{Power}}, "aimed": { "AP": 3, "range": 12, "shots": 1, "modeType": "Stab" }
            """, $$"""{ "type": "Luck", "value": 20 }, { "type": "MeleeWeapons", "value": 220 }, { "type": "CriticalChance", "value": {{criticalChance}} }""");
        duel.Attacker.Character.shotMode = ShotMode.Aimed;
    }
}

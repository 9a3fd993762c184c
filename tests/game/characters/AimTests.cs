using Xunit;
using static Zelk.CharacterStats;
using Aim = Zelk.CharacterComponent.Aim;

namespace Zelk.Tests;

/// <summary>What it costs and brings to aim at a part of the body. Each side of a limit is played so often that chance is no excuse.</summary>
public sealed class AimTests : IDisposable
{
    const int Power = 20;
    const string Sturdy = """{ "type": "HitPoints", "value": 10000000 }""";

    readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    /// <param name="harder">Percent off the chance to hit.</param>
    /// <param name="pastShield">Percent off the chance that a shield helps.</param>
    /// <param name="critical">Percent more critical hits.</param>
    /// <param name="worst">What the worst of them make of a blow of 20.</param>
    [Theory]
    [InlineData(Aim.Torso, 0, 0, 10, 60)]
    [InlineData(Aim.Eyes, 60, 20, 15, 80)]
    [InlineData(Aim.Head, 40, 15, 10, 60)]
    [InlineData(Aim.Hands, 30, 10, 5, 40)]
    [InlineData(Aim.Legs, 20, 10, 5, 40)]
    public void Every_part_has_its_price_and_its_reward(Aim part, int harder, int pastShield, int critical, int worst)
    {
        // Luck leaves out the worst throws, and what a sure blow has over the dice makes it more critical.
        Arm(-1000);
        var luck = 2 * duel.Attacker.Character.Stats.Luck;
        var (highest, least) = (100 - luck, (luck - 1) / 10);
        Wear(200);
        var unarmored = 200 + duel.Attacker.ChanceToHit(duel.Victim, 0, false);
        Assert.InRange(unarmored, 201, 298);
        Wear(unarmored - harder - highest - 1);
        Assert.DoesNotContain(0, Blows());
        Wear(unarmored - harder);
        Assert.Equal([0], Blows());

        duel.Learn(duel.Attacker, Perk.CutSceneAttack);
        Assert.DoesNotContain(Power, Shielded(luck + pastShield + 101));
        Assert.Equal(Power, Shielded(luck + pastShield).Min());

        Wear(0);
        Arm(0);
        var usual = duel.Attacker.Character.Stats.CriticalChance + critical;
        Arm(100 - usual - least);
        Assert.Equal((false, worst), (Blows().Contains(Power), Blows().Max()));
        Arm(86 - usual);
        Assert.Contains(Power, Blows());

        void Wear(int armorClass) => duel.Wear(duel.Victim, $$"""{{Sturdy}}, { "type": "ArmorClass", "value": {{armorClass}} }""");

        IEnumerable<int> Shielded(int durability)
        {
            duel.Wear(duel.Victim, $$"""{{Sturdy}}, { "type": "DamageThresholdShield", "value": 12 }""", $"\"perks\": \"Shield\", \"armorDurability\": {durability}");
            return Blows();
        }

        IEnumerable<int> Blows() => Enumerable.Range(0, 200).Select(_ =>
        {
            // Whoever is stunned holds no shield.
            duel.Victim.Character.StunLeft = 0;
            return duel.Strike(aim: part);
        }).Distinct().ToArray();
    }

    void Arm(int criticalChance)
    {
        duel.Arm($$"""
            "weaponType": "MeleeWeapon", "damageMin": {{Power}}, "damageMax": {{Power}}, "aimed": { "AP": 3, "range": 12, "shots": 1, "modeType": "Stab" }
            """, $$"""{ "type": "Luck", "value": 20 }, { "type": "MeleeWeapons", "value": 220 }, { "type": "CriticalChance", "value": {{criticalChance}} }""");
        duel.Attacker.Character.shotMode = ShotMode.Aimed;
    }
}

/*
 * Checks the odds of a shot and who stands in its way, with a Duel that puts the attacker on cell
 * (5, 5) and the victim on (5, 10), five cells up the same column. Tests arm the attacker, move
 * people or change a cell, and then ask the attacker for chances, lanes or the result of an
 * attack. Chances from ChanceToHit are whole percents, while ChanceToHitAll gives fractions for
 * each person in the line of fire.
 */
using System.Numerics;
using Xunit;
using Aim = Zelk.CharacterComponent.Aim;
using AttackResult = Zelk.CharacterComponent.AttackResult;

namespace Zelk.Tests;

public sealed class ChanceTests : IDisposable
{
    const string Gun = "\"weaponType\": \"Pistol\", \"ammo\": \"Entities/Ammo/Round\", \"ammoCapacity\": 6, \"single\": { \"AP\": 4, \"range\": 12, \"shots\": 1 }";

    readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    /// <summary>
    /// The attacker stands at y 5, so y 17 is 12 cells away, just within the range of Gun, and y 18
    /// is one too far. Skill cannot lift the chance above 99 or push it below 0.
    /// </summary>
    [Theory]
    [InlineData(500, 10, 99)]
    [InlineData(-500, 10, 0)]
    [InlineData(500, 17, 99)]
    [InlineData(500, 18, 0)]
    public void The_chance_ends_with_the_range_and_is_never_certain(int skill, int y, int chance)
    {
        duel.Arm(Gun, $$"""{ "type": "SmallGuns", "value": {{skill}} }""");
        Duel.Stand(duel.Victim, 5, y);
        Assert.Equal(chance, duel.Attacker.ChanceToHit(duel.Victim, 0, false));
    }

    [Theory]
    [InlineData(false, false, 0, false)]
    [InlineData(false, true, 0, true)]
    [InlineData(true, false, 2.5f, false)]
    [InlineData(true, false, 1.9f, true)]
    public void Walls_and_hills_hide_the_target(bool walkable, bool visibility, float height, bool seen)
    {
        duel.Arm(Gun, """{ "type": "SmallGuns", "value": 500 }""");
        // This cell lies between the two. A blocked cell still lets the look through if its
        // visibility is set, and ground of 1.9 is low enough to see over while 2.5 is not.
        var cell = duel.Grid.FindNodeByCell(5, 8)!;
        (cell.walkable, cell.visibility, cell.yCoord) = (walkable, visibility, height);
        Assert.Equal((seen, seen ? 99 : 0), (duel.Attacker.CheckVisibility(duel.Victim), duel.Attacker.ChanceToHit(duel.Victim, 0, false)));
    }

    [Fact]
    public void Bodies_in_the_way_spoil_the_shot_and_friends_more()
    {
        Assert.Equal(0, Loss());
        var near = duel.Enter("Near", 5, 7);
        // Stands two cells beyond the victim, so the loss must come from Near alone.
        duel.Enter("Behind", 5, 12);
        Assert.Equal(-40, Loss());
        // A friend costs the 25 that Loss passes in on top of the 40.
        near.Character.fraction = "player";
        Assert.Equal(-65, Loss());
        // Being stunned outweighs being a friend: the loss shrinks to 5.
        near.Character.StunLeft = 2;
        Assert.Equal(-5, Loss());

        int Loss() => duel.Attacker.GetAddChanceByFriendlyFireLine(5, 5, 5, 10, duel.Victim.TargetID, 25);
    }

    [Fact]
    public void A_lane_leads_beside_the_target_and_far_behind_it()
    {
        var (behind, beside) = (duel.Enter("Behind", 5, 14), duel.Enter("Beside", 8, 17));
        Assert.Equal([behind, duel.Victim], Lane(0, 12).OrderBy(x => x.Name));
        Assert.Equal([beside], Lane(-4, 12));
        // The victim is five cells away and still found with a range of 3, so the range does not
        // cut off the target itself.
        Assert.Equal([duel.Victim], Lane(0, 3));

        List<CharacterComponent> Lane(int dispersion, int range) =>
            duel.Attacker.GetTargetsOnFireLineFixedDispersion(duel.Attacker.Position, duel.Victim, range, dispersion);
    }

    /// <summary>Beds and logs don't lie in the middle of a cell.</summary>
    [Fact]
    public void Whoever_lies_at_the_edge_of_a_cell_is_hit_from_every_side()
    {
        // The middle of a cell is one unit from its edges, so 0.9 each way brings him near a
        // corner but keeps him in cell (5, 10). The shots come from the eight cells around it and
        // two further off.
        duel.Victim.Position += new Vector3(0.9f, 0, -0.9f);
        foreach (var (x, y) in ((int, int)[])[(4, 9), (4, 10), (4, 11), (5, 9), (5, 11), (6, 9), (6, 10), (6, 11), (2, 9), (8, 12)])
            Assert.Contains(duel.Victim, duel.Attacker.GetTargetsOnFireLineFixedDispersion(new((x * 2) + 1, 0, (y * 2) + 1), duel.Victim, 12, 0));
    }

    [Fact]
    public void Whoever_stands_behind_gets_what_misses()
    {
        var behind = duel.Enter("Behind", 5, 12);
        duel.Arm(Gun);
        var (first, second) = (duel.Attacker.ChanceToHit(duel.Victim, 0, false) / 100f, duel.Attacker.ChanceToHit(behind, 0, false) / 100f);
        // Without a real chance of both hitting and missing, the share of the one behind would
        // prove nothing.
        Assert.InRange(first, 0.1f, 0.9f);
        var all = duel.Attacker.ChanceToHitAll(duel.Attacker.Position, duel.Victim, 0, false);
        Assert.Equal(first, all[duel.Victim], 4);
        // A bullet reaches the second only after missing the first: with 0.6 and 0.5 that is 0.4 *
        // 0.5 = 0.2.
        Assert.Equal((1 - first) * second, all.GetValueOrDefault(behind), 4);
        // On the attacker's own cell there is no direction to shoot in, and the answer is empty,
        // not an error.
        Duel.Stand(duel.Victim, 5, 5);
        Assert.Empty(duel.Attacker.ChanceToHitAll(duel.Attacker.Position, duel.Victim, 0, false));
    }

    [Fact]
    public void An_attack_is_paid_for_only_when_it_can_begin()
    {
        var weapon = duel.Arm(Gun);
        var character = duel.Attacker.Character;
        character.AP = 3;
        (weapon.jam, weapon.Ammo.Count) = (true, 0);
        Assert.Equal((AttackResult.JamWeapon, 3), (Attack(), character.AP));
        weapon.jam = false;
        Assert.Equal((AttackResult.OutOfAmmo, 3), (Attack(), character.AP));
        weapon.Ammo.Count = 1;
        Assert.Equal((AttackResult.Done, 0), (Attack(), character.AP));

        AttackResult Attack() => duel.Attacker.Attack(duel.Victim, Aim.Torso);
    }
}

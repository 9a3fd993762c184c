/*
 * Chooses an opponent by scanning the characters in range, sifting them and ranking those that
 * remain. GetBestTarget fills the shared list _charactersInRange, drops whoever is no foe, is let
 * be, unnoticed or unknown, and then compares distance, tactical value and the harm of a throw.
 * RateBlast and PreferInSight read the same list, so they depend on a scan having been made
 * before. The grenade request carries results back to its owner, and battleTargets keeps the names
 * of those already seen.
 */
using System.Numerics;
using static Zelk.AITactic;
using static Zelk.CharacterStats;

namespace Zelk;

// Whom to fight.
public sealed partial class AIControl
{
    /// <summary>A throw has to do more harm to enemies than this, after what it does to friends.</summary>
    const int LeastBlast = 10;

    /// <summary>
    /// The best enemy around the character or the player. Sneaking players are noticed late. With a grenade in mind, the
    /// one whose neighbours make it worth the throw.
    /// </summary>
    public CharacterComponent? GetBestTarget(float dist, bool checkSneak, bool aroundPlayer) => GetBestTarget(dist, checkSneak, aroundPlayer, mGrenadeRequest);

    /// <summary>
    /// The request is input and output at once: its counts are rewritten here, and needToThrow is
    /// cleared when no throw is worth it.
    /// </summary>
    CharacterComponent? GetBestTarget(float dist, bool checkSneak, bool aroundPlayer, AIGreandeRequest request)
    {
        var player = Game.World.PlayerCharacter;
        // Only the search circle moves to the player; the distances compared below are still
        // measured from the character itself.
        var center = aroundPlayer && player != null ? player.Position : CharacterComponent.Position;
        CharacterComponent.GetCharactersInRange(center, dist, checkSneak, _charactersInRange);
        var ordered = CharacterComponent.AiBestTarget;
        var grenade = request.needToThrow ? request.grenade?.Prototype : null;
        request.maxEnemies = 0;
        var (bestDistance, bestValue, bestSum) = (0f, 0f, 0);
        CharacterComponent? best = null, grenadeTarget = null;
        foreach (var candidate in _charactersInRange)
        {
            if (!IsFoe(candidate) || LetsBe(candidate))
                continue;
            // Counted ahead of the tests for sneaking and sight, so foes not yet noticed are
            // included.
            request.maxEnemies++;
            // An order by name ends the search at once, ahead of the tests for sight, distance and
            // blast. Only a foe that is dead or let be is passed over in spite of it.
            if (ordered.Length > 0 && candidate.Name == ordered)
                return candidate;
            var distance = Vector3.DistanceSquared(CharacterComponent.Position, candidate.Position);
            // Knows comes last because it notes the name of whoever it sees; a sneaker who goes
            // unnoticed must not be remembered that way.
            if ((checkSneak && IsUnnoticed(candidate, dist, distance)) || !Knows(candidate))
                continue;
            if (best == null || distance < bestDistance)
                (best, bestDistance) = (candidate, distance);
            if (GetBestTargetValue(candidate) is var value && value < bestValue)
                (best, bestValue) = (candidate, value);
            if (grenade == null)
                continue;
            var (sum, enemies) = RateBlast(candidate, grenade);
            // Of two throws with equal sums the first one found stays.
            if (sum <= LeastBlast || (grenadeTarget != null && sum <= bestSum))
                continue;
            (grenadeTarget, bestSum, request.targetEnemies) = (candidate, sum, enemies);
        }
        if (!request.needToThrow)
            return best;
        if (grenadeTarget != null)
            return grenadeTarget;
        // No throw pays, or the request has no grenade prototype: with the flag down, callers go
        // on with an ordinary attack on the foe returned.
        request.needToThrow = false;
        return best;
    }

    /// <summary>The lower, the better.</summary>
    public float GetBestTargetValue(CharacterComponent cc)
    {
        var distance = Vector3.DistanceSquared(CharacterComponent.Position, cc.Position);
        // Panic overrides the chosen tactic and looks for the most harmful foe.
        switch (HasPanic ? AttackTactic.PowerTarget : AiTactic.attackMode)
        {
            case AttackTactic.CloseTarget:
                return distance;
            case AttackTactic.InjuredTarget:
                return cc.Character.HP;
            case AttackTactic.PowerTarget:
                // Negated because lower is better: a mid damage of 20 gives -20 and ranks ahead of
                // -5.
                return -HarmOf(cc.Character);
            case AttackTactic.PlayerTarget:
                var player = Game.World.PlayerCharacter;
                // A hundredth of the squared distance makes the player's known foes count as ten
                // times nearer: one 20 units away gives 4, less than the 9 of another at 3 units.
                return player != null && player.Character.battleTargets.Contains(cc.Name) ? distance * 0.01f : distance;
            default:
                return 0;
        }
    }

    /// <summary>Companions who shoot don't wait for a foe behind a wall while another stands in the open.</summary>
    CharacterComponent PreferInSight(CharacterComponent target)
    {
        // The choice stands when a throw is planned, a target was ordered, or the present one can
        // be shot already.
        if (!IsRanged || mGrenadeRequest.needToThrow || CharacterComponent.AiBestTarget.Length > 0 || CanShoot(target))
            return target;
        // If nobody passes the tests below, the given target is returned unchanged.
        var (best, least) = (target, float.MaxValue);
        foreach (var other in _charactersInRange)
        {
            if (!IsFoe(other) || !Own.battleTargets.Contains(other.Name) || !CanShoot(other))
                continue;
            var distance = Vector3.DistanceSquared(CharacterComponent.Position, other.Position);
            if (distance < least)
                (best, least) = (other, distance);
        }
        return best;

        bool CanShoot(CharacterComponent foe) =>
            CharacterComponent.ChanceToHit(foe, 0, false) > FairChance && GetFFCth(CharacterComponent.Position, foe) <= GetMaxFriedlyFire();
    }

    /// <summary>
    /// Whoever has no weapon prototype counts as harmless.
    /// </summary>
    static int HarmOf(Character who) => who.WeaponProto.Exists(out var proto) ? proto.CalcMidDamage(who, who.shotMode) : 0;

    /// <summary>Companions have the player's enemies too.</summary>
    bool IsFoe(CharacterComponent other)
    {
        if (other == null || other == CharacterComponent || other.IsDead)
            return false;
        var player = Game.World.PlayerCharacter;
        return CharacterComponent.IsEnemy(other) || (CharacterComponent.IsTeamMate && player != null && player.IsEnemy(other));
    }

    static bool IsUnnoticed(CharacterComponent candidate, float dist, float distance)
    {
        const float Margin = 2;
        // Other characters run by the AI are noticed anywhere in range, unless they have this
        // perk.
        if (candidate.IsAi && !candidate.HasPerk(Perk.SP_DOG_Sneak))
            return false;
        var sneak = candidate.Character.Stats.Sneak / 10f
            * (candidate.HasPerk(Perk.SP_Sneak) ? 1.25f : 1) * (candidate.HasPerk(Perk.SP_DOG_Sneak) ? 1.5f : 1);
        // With dist 25 and Sneak 50 and no perks, this is 25 + 2 - 5 = 22, so the sneaker goes
        // unnoticed beyond a squared distance of 484.
        var noticed = dist + Margin - sneak;
        // The test for zero has to come first: squared, a negative range of -3 would turn into a
        // real one of 3 units.
        return noticed <= 0 || distance > noticed * noticed;
    }

    /// <summary>Enemies have to be seen once; people of a faction hear of them from each other.</summary>
    bool Knows(CharacterComponent candidate)
    {
        var proto = Own.CharProto;
        var isMate = CharacterComponent.IsTeamMate;
        if (!isMate && ((proto != null && proto.AgroNonvisibleTarget) || (Own.fraction.Length > 0 && CharacterComponent.IsHuman)))
            return true;
        var player = Game.World.PlayerCharacter;
        // A name noted earlier is enough, even if the foe is out of sight now. Companions also
        // know whom the player sees.
        if (!Own.battleTargets.Contains(candidate.Name) && !CharacterComponent.CheckVisibility(candidate)
            && !(isMate && player != null && player.CheckVisibility(candidate)))
            return false;
        Own.battleTargets.Add(candidate.Name);
        return true;
    }

    /// <summary>What a throw at somebody would do to all around, friends counted against it and the player most of all.</summary>
    (int Sum, int Enemies) RateBlast(CharacterComponent candidate, WeaponProto grenade)
    {
        var (sum, enemies) = (0, 0);
        foreach (var other in _charactersInRange)
        {
            if (!IsInReach(grenade.DamageRadius - 1, candidate, other._cell.X, other._cell.Y))
                continue;
            // With DamageMax 30, two foes and a friend give 60 - 30 = 30, enough for a throw; with
            // the player in the friend's place it is 60 - 120 = -60.
            if (IsFoe(other))
                (sum, enemies) = (sum + grenade.DamageMax, enemies + 1);
            else
                sum -= grenade.DamageMax * (other.IsPlayer ? 4 : 1);
        }
        return (sum, enemies);
    }
}

namespace Zelk;

/// <summary>Mixes the attacks of both hands, so that few action points are left over. Holds when it is the first hand's turn.</summary>
public sealed class IsRandomAttackPrimaryNode : ConditionalNode
{
    protected override bool CheckCondition()
    {
        if (!TryGetCharacter(gameObject, out var who))
            return false;
        var (first, second, points) = (CostOf(who.Character, 0), CostOf(who.Character, 1), who.Character.AP);
        var (firsts, seconds) = (first == 0 ? 0 : points / first, second == 0 ? 0 : points / second);
        var coin = Rand.Range(0, 2) == 1;
        if (firsts == seconds)
            return coin && first >= second;
        return firsts > seconds
            ? coin || points - (first * (firsts - 1)) < second
            : coin && points - (second * (seconds - 1)) >= first;
    }

    static int CostOf(Character who, int hand) => who.GetWeaponProto(hand).Exists(out var weapon) ? weapon.GetAPCost(who, ShotMode.Single) : 0;
}

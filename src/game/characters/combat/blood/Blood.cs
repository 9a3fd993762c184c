/*
 * Picks a random effect from the list that fits blood type and strength, or null when that list is
 * empty.
 */
using static Zelk.CreatureProto;

namespace Zelk;

/// <summary>What is seen where somebody is hit, by how hard the hit was and what flows in the veins.</summary>
public sealed class Blood : Component
{
    public Template[] HitSmall = [];
    public Template[] HitMedium = [];
    public Template[] HitLarge = [];
    public Template[] HitSmallGreen = [];
    public Template[] HitMediumGreen = [];
    public Template[] HitLargeGreen = [];
    public Template[] HeadShot = [];

    public Template? GetHitByDamage(int damage, bool crit, BloodType bloodType)
    {
        // Any other blood type gets empty lists, so OneOf returns null and nothing is shown.
        var (small, medium, large) = bloodType switch
        {
            BloodType.Red => (HitSmall, HitMedium, HitLarge),
            BloodType.Green => (HitSmallGreen, HitMediumGreen, HitLargeGreen),
            _ => ([], [], []),
        };
        // A critical hit takes the large list whatever the damage. Otherwise 9 is small, 15 medium
        // and 20 large, and so is -10 or less.
        return OneOf(crit ? large : damage switch { > -10 and < 10 => small, >= 10 and < 20 => medium, _ => large });
    }

    public Template? GetHeadShot() => OneOf(HeadShot);

    static Template? OneOf(Template[] list) => list.Length == 0 ? null : list[Rand.ForShow.Range(0, list.Length)];
}

/*
 * Counts from the character's own statistics; FreePointsHUD writes the number.
 */
namespace Zelk;

/// <summary>Points for skills.</summary>
public sealed class SkillFreePointsHUD : FreePointsHUD
{
    protected override int Count(CharacterProtoStats stats) => stats.FreeSkillPointsObservable.Value;
}

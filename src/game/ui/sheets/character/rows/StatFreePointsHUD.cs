/*
 * Counts from the character's own statistics; FreePointsHUD writes the number.
 */
namespace Zelk;

/// <summary>Points for statistics.</summary>
public sealed class StatFreePointsHUD : FreePointsHUD
{
    protected override int Count(CharacterProtoStats stats) => stats.FreeStatPointsObservable.Value;
}

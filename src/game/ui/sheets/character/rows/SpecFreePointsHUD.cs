/*
 * Counts from the character's own statistics; FreePointsHUD writes the number.
 */
namespace Zelk;

/// <summary>Points for specialisations.</summary>
public sealed class SpecFreePointsHUD : FreePointsHUD
{
    protected override int Count(CharacterProtoStats stats) => stats.FreeSpecPointsObservable.Value;
}

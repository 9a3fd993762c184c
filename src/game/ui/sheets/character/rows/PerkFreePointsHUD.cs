namespace Zelk;

/// <summary>Points for perks, which the whole party shares.</summary>
public sealed class PerkFreePointsHUD : FreePointsHUD
{
    protected override int Count(CharacterProtoStats stats) => Game.World.freePerkPoints.Value;
}

using System.Numerics;
using static Zelk.CharacterStats;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Weapons that reach less far than this, in cells, end at their target.</summary>
    const int FarRange = 4;

    /// <summary>Characters that a shot may meet, which strays by up to so many cells.</summary>
    public List<CharacterComponent> GetTargetsOnFireLine(CharacterComponent target, int maxRange, int dispersion)
    {
        dispersion = Steady(dispersion);
        return GetTargetsOnFireLineFixedDispersion(Position, target, maxRange, Rand.Range(-dispersion, dispersion + 1));
    }

    /// <summary>Characters on one lane of fire, which ends so many cells beside the straight one.</summary>
    public List<CharacterComponent> GetTargetsOnFireLineFixedDispersion(Vector3 from, CharacterComponent target, int maxRange, int dispersion)
    {
        var found = new List<CharacterComponent>();
        var grid = Pathfinder.Instance;
        if (grid == null)
            return found;
        var (x, y) = Pathfinder.GetCell(from);
        var (farX, farY) = FarCell(from, target, maxRange, 1.5f);
        var (dx, dy) = (farX - x, farY - y);
        var length = CellsBetween(dx, dy);
        var lane = Math.Max(Math.Min(dispersion, length - 1), 1 - length);
        foreach (var (cellX, cellY) in CellLine.FromEast(x, y, farX - (lane * Math.Sign(dy)), farY + (lane * Math.Sign(dx))))
        {
            if (grid.FindNodeByCell(cellX, cellY) is not { busyId: not 0 and var id } || id == GetPathId())
                continue;
            var other = Game.World.FindCharacterById(id);
            if (other != null && other != this && CheckVisibilityByPos(other, x, y))
                found.Add(other);
        }
        return found;
    }

    /// <summary>How probably each of those around the line of fire is hit by the attack that is set, from 0 to 1.</summary>
    public Dictionary<CharacterComponent, float> ChanceToHitAll(Vector3 from, CharacterComponent target, int addChance, bool headshot)
    {
        var chances = new Dictionary<CharacterComponent, float>();
        if (Character.Weapon is not { Prototype: var proto } weapon || proto == null)
            return chances;
        var mode = proto.GetMode(Character.shotMode);
        var (shots, dispersion) = (mode.Shots, mode.Dispersion);
        if (weapon.AmmoProto.Exists(out var ammo))
            (shots, dispersion) = (Math.Min(weapon.Ammo.Count, shots) * ammo.Bullet, dispersion + ammo.Dispersion);
        var range = mode.GetRange(HasPerk(Perk.SP_Throw));
        var (x, y) = Pathfinder.GetCell(from);
        var (farX, farY) = FarCell(from, target, range, 1.2f);
        var spread = Math.Min(Steady(dispersion), CellsBetween(farX - x, farY - y) - 1);
        for (var lane = -spread; lane <= spread; lane++)
        {
            var weight = lane == 0 ? 1 : 1 - MathF.Pow(1f / (2 * spread), shots);
            AddLane(chances, GetTargetsOnFireLineFixedDispersion(from, target, range, lane), target, x, y, weight);
        }
        return chances;
    }

    /// <summary>Whoever stands behind the target is hit only by what misses it.</summary>
    void AddLane(Dictionary<CharacterComponent, float> chances, List<CharacterComponent> lane, CharacterComponent target, int x, int y, float weight)
    {
        var passed = 1f;
        if (lane.Remove(target) && Chance(target) is > 0 and var aimed)
        {
            Add(target, weight * aimed);
            passed -= aimed;
        }
        foreach (var other in lane)
            if (Chance(other) is > 0 and var strayed)
                Add(other, weight * passed * strayed);

        float Chance(CharacterComponent who) => ChanceToHitByPos(who, GetAimAccuracy(mAim), x, y, IsHeadshot(mAim), 0) / 100f;

        void Add(CharacterComponent who, float chance)
        {
            chances.TryGetValue(who, out var before);
            chances[who] = before + chance - (chance * before);
        }
    }

    int Steady(int dispersion) => HasPerk(Perk.SP_Shot) ? Math.Max(dispersion - 2, 0) : dispersion;

    /// <summary>Shots fly on behind their target.</summary>
    static (int X, int Y) FarCell(Vector3 from, CharacterComponent target, int range, float beyond)
    {
        var place = target.Position;
        // Who sits or lies somewhere at the edge of a cell is still met only in that one.
        if (Pathfinder.Instance.Exists(out var grid) && grid.FindNodeByCell(target._cell.X, target._cell.Y) is { } cell)
            (place.X, place.Z) = (cell.xCoord, cell.zCoord);
        return Pathfinder.GetCell(range < FarRange ? place : from + (Direction(from, place) * (range * beyond * Pathfinder.CellSize)));
    }

    static int CellsBetween(int dx, int dy) => (int)MathF.Sqrt((dx * dx) + (dy * dy));
}

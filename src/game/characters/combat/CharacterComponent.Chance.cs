/*
 * Computes the chance to hit in percent, for where the fighters stand or for cells they might
 * stand in. The ChanceToHit methods fill in the cells and meet in ChanceToHitByPosAndTarget, which
 * takes off for those in the line of fire and leaves the rest to CalcChanceToHitByPos.
 * CalcChanceToHit goes there directly and so leaves bystanders out.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>
    /// The upper limit of the clamp below, so no shot is shown as certain.
    /// </summary>
    internal const int BestChance = 99;
    const int StunnedInTheWay = 5;

    /// <summary>
    /// Negative, so that it can be added to a chance: eyes give -60, and a part without an entry
    /// gives 0.
    /// </summary>
    public static int GetAimAccuracy(Aim aim) => -AimedPart.Of(aim).Harder;

    public static bool IsHeadshot(Aim aim) => aim is Aim.Eyes or Aim.Head;

    /// <summary>The chance to hit from where the character stands, in percent.</summary>
    public int ChanceToHit(ITargetable target, int addChance, bool headshot) => ChanceToHitByPos(target, addChance, _cell.X, _cell.Y, headshot, 0);

    /// <summary>If the character stood in another cell.</summary>
    public int ChanceToHitByPos(ITargetable target, int addChance, int posX, int posY, bool headshot, int friendlyFire) =>
        ChanceToHitByPosAndTarget(target, addChance, posX, posY, target.TargetCell.X, target.TargetCell.Y, headshot, friendlyFire);

    /// <summary>If the target stood in another cell.</summary>
    public int ChanceToHitByTargetPos(ITargetable target, int addChance, int posX, int posY, bool headshot, int friendlyFire) =>
        ChanceToHitByPosAndTarget(target, addChance, _cell.X, _cell.Y, posX, posY, headshot, friendlyFire);

    /// <summary>With whoever stands in the line of fire; friends there count more by the last argument.</summary>
    public int ChanceToHitByPosAndTarget(ITargetable target, int addChance, int posX, int posY, int posX2, int posY2, bool headshot, int friendlyFire)
    {
        // The sum is 0 or less and joins the bonus before the final clamp, so a high weapon chance
        // can make up for people in the way.
        addChance += GetAddChanceByFriendlyFireLine(posX, posY, posX2, posY2, target.TargetID, friendlyFire);
        return CalcChanceToHitByPos(target, Character.shotMode, addChance, posX, posY, posX2, posY2, headshot);
    }

    /// <summary>As if nobody stood between.</summary>
    public int CalcChanceToHit(ITargetable target, ShotMode shotMode, int addChance, bool headshot) =>
        CalcChanceToHitByPos(target, shotMode, addChance, _cell.X, _cell.Y, target.TargetCell.X, target.TargetCell.Y, headshot);

    public int CalcChanceToHitByPos(ITargetable target, ShotMode shotMode, int addChance, int posX, int posY, int posX2, int posY2, bool headshot)
    {
        // No weapon or no clear line between the cells means 0, whatever the bonus.
        if (!Character.HasWeapon || Character.Weapon is not { } weapon || !CheckVisibilityLine(posX, posY, posX2, posY2))
            return 0;
        // Measured between the middles of the cells, not from where the bodies really are, so that
        // imagined positions work too.
        var distance = Distances.CellsTo(MiddleOf(posX, posY), MiddleOf(posX2, posY2));
        // Bonus -20 and a weapon chance of 95 give 75; a sum of 120 is cut to 99, and one below 0
        // to 0.
        return Math.Clamp(addChance + weapon.GetChance(Character, shotMode, distance, target.GetTargetAC(headshot)), 0, BestChance);
    }

    /// <summary>What those between two cells take off the chance: 0 or less. Bodies behind the target don't count.</summary>
    public int GetAddChanceByFriendlyFireLine(int x0, int y0, int x1, int y1, int targetID, int friendlyFire)
    {
        var grid = Pathfinder.Instance;
        var sum = 0;
        // Without a grid nobody can be found in the way, so nothing is taken off.
        if (grid == null)
            return sum;
        foreach (var (x, y) in new CellLine(x0, y0, x1, y1))
        {
            // Skips cells that don't exist and those with busyId 0, where nobody stands.
            if (grid.FindNodeByCell(x, y) is not { busyId: not 0 and var id })
                continue;
            // Stops at the cell the target really occupies, even if the line was drawn to another
            // one further on.
            if (id == targetID)
                break;
            // The shooter may occupy a cell of the line, above all when the start is imagined, and
            // must not obstruct itself. The dead don't count.
            if (id != GetPathId() && Game.World.FindCharacterById(id).Exists(out var other) && !other.IsDead)
                sum -= ObstructionOf(other, friendlyFire);
        }
        return sum;
    }

    int ObstructionOf(CharacterComponent other, int friendlyFire)
    {
        // A flat amount for the stunned, whatever their shape or faction.
        if (other.HasStun)
            return StunnedInTheWay;
        var body = other.Character.creatureProto;
        // Without a faction name nobody counts as a friend. ShapeChance 15 and friendlyFire 10
        // take off 25 for a friend and 15 for others.
        var friend = other.Character.fraction.Length > 0 && other.Character.FractionIdx == Character.FractionIdx;
        return (body == null ? 0 : body.ShapeChance) + (friend ? friendlyFire : 0);
    }

    /// <summary>
    /// The grid is flat, so its Y becomes Z in the world and the height stays 0.
    /// </summary>
    static Vector3 MiddleOf(int x, int y) => Pathfinder.GetPostionByCell(x, y) is var middle ? new Vector3(middle.X, 0, middle.Y) : default;

    /// <summary>
    /// Height is left out. Two points above each other give zero, because normalizing a zero vector
    /// would yield NaN.
    /// </summary>
    internal static Vector3 Direction(Vector3 from, Vector3 to) => Distances.Flat(to - from) is var way && way != Vector3.Zero ? Vector3.Normalize(way) : Vector3.Zero;
}

/*
 * Moves the owner one random cell at a time around a home cell, which the first run stores in the
 * character's keys. Each later Start compares the present cell with it and either takes another
 * step or heads back. While panic lasts, nothing is done or stored.
 */
using System.Numerics;

namespace Zelk;

/// <summary>The owner takes a step, never straying far from where it first stood.</summary>
public sealed class CharacterSwingNode : StateNode
{
    const string HomeX = "_SWING_X";
    const string HomeY = "_SWING_Y";

    static readonly Vector3[] Steps = [new(1, 0, 1), new(-1, 0, -1), new(0, 0, 1), new(0, 0, -1), new(1, 0, 0), new(-1, 0, 0)];

    int swingRadius = 5;

    public override void Start()
    {
        if (!TryGetCharacter(gameObject, out var who) || who.Character.PanicLeft > 0)
            return;
        var (x, y) = Pathfinder.GetCell(who.Position);
        if (!who.Character.HasKey(HomeX))
        {
            who.Character.AddKeyValue(HomeX, Plain(x));
            who.Character.AddKeyValue(HomeY, Plain(y));
        }
        var (homeX, homeY) = (Number(who.Character.GetValue(HomeX)), Number(who.Character.GetValue(HomeY)));
        var (awayX, awayY) = (homeX - x, homeY - y);
        // With radius 5, being 3 and 4 cells away gives 25 and allows a step; 4 and 4 gives 32 and
        // sends them home. The step itself isn't measured, so it may end just outside.
        if ((awayX * awayX) + (awayY * awayY) <= swingRadius * swingRadius)
        {
            who.MoveTo(who.Position + (Steps[Rand.Range(0, Steps.Length)] * Pathfinder.CellSize), 0, !who.IsHuman);
            return;
        }
        var home = Pathfinder.GetPostionByCell(homeX, homeY);
        // Cells lie on the ground plane, so their second coordinate becomes the world's Z.
        who.MoveTo(new Vector3(home.X, 0, home.Y), 0, !who.IsHuman);
        who.Walker.Shorten(1);
    }

    protected override void Keys(NodeKeys keys) => keys.Number("swingRadius", ref swingRadius);
}

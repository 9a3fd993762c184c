/*
 * Builds the field of a fight from the Random that it is given, so the seed decides the ground
 * too. The constructor makes the floor and the walls, has the Pathfinder measure them, and hangs
 * the doors last. After that FreePlace hands out cells for people from the measured map.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Battles;

/// <summary>A square field with walls, low cover and doors here and there.</summary>
sealed class Ground
{
    /// <summary>In cells.</summary>
    readonly int side;

    readonly Random random;
    readonly Pathfinder grid;

    public Ground(Random random)
    {
        this.random = random;
        // From 14 to 29 cells.
        side = random.Next(14, 30);
        grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (side, side);
        var width = side * Pathfinder.CellSize;
        // The floor is 2 thick with its middle at -1, so its top lies at height 0. It reaches 4
        // beyond the field on each side.
        Box("Ground", "Terrain", new Vector3(width / 2, -1, width / 2), new Vector3(width + 8, 2, width + 8));
        for (var i = random.Next(side); i > 0; i--)
            Build();
        // The walls have to stand by now, or the map would show their cells as open.
        grid.MeasureGround();
        for (var i = random.Next(3); i > 0; i--)
            Hang();
    }

    /// <summary>An open cell that nobody holds, near one side of the field or anywhere.</summary>
    public Vector3 FreePlace(int army)
    {
        var free = grid.Map.Where(x => x.walkable && !x.lockable && x.busyId == 0).ToArray();
        // Army 0 gets the low third of x, army 1 the high third, and others the high third of y.
        // With 14 cells that is x below 4 and x from 9. If such a strip has no free cell, any free
        // cell will do.
        var near = Array.FindAll(free, x => army switch { 0 => x.x < side / 3, 1 => x.x >= side * 2 / 3, _ => x.y >= side * 2 / 3 });
        return (near.Length > 0 ? near : free)[random.Next(near.Length > 0 ? near.Length : free.Length)].GetPosition();
    }

    void Build()
    {
        // Walls are 1 to 5 cells long, and one in three is low at 1.2. The next line turns them
        // along either axis.
        var (length, height) = (random.Next(1, 6) * Pathfinder.CellSize, random.Next(3) == 0 ? 1.2f : 4);
        var (along, across) = random.Next(2) == 0 ? (length, 1.2f) : (1.2f, length);
        Box("Wall", "Level", (CellMiddle() + new Vector3(0, height / 2, 0)), new Vector3(along, height, across));
    }

    void Hang()
    {
        var kind = random.Next(2) == 0 ? "PlankDoor" : "SteelDoor";
        var door = App.Current.Assets.Load<Template>("Entities/Door/" + kind)!
            .Instantiate(CellMiddle() + new Vector3(0, 0, 1), Quaternion.Identity).Get<DoorComponent>()!;
        door.LoadEntity($$"""{"class":"Door","proto":"{{kind}}"}""");
    }

    Vector3 CellMiddle() => new((random.Next(side) * Pathfinder.CellSize) + 1, 0, (random.Next(side) * Pathfinder.CellSize) + 1);

    static void Box(string name, string layer, Vector3 middle, Vector3 size) =>
        new SceneObject(name) { Position = middle, Layer = Layers.Find(layer) }.Add<BoxCollider>().Size = size;
}

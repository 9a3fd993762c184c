/*
 * Sends a woman across a small map with obstacles, a friend and a door on her way, while a man
 * follows her with his eyes. Build lays the ground, enters the three and starts Go, which orders
 * the walk once and then renews the man's gaze in each frame. Check runs until she has arrived and
 * measures on the way how near she came to the barrels. Places are given as cells and turned into
 * world positions by Middle.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>
/// She walks around what stands in her way, a friend makes room, the door opens for her, and the man at the barrels
/// looks after her.
/// </summary>
public sealed class WalkScene : GalleryScene
{
    /// <summary>
    /// The last column and not their number: the grid is one wider, from 0 to 12.
    /// </summary>
    const int Side = 12;
    const int DoorColumn = 6;
    const int WallRow = 4;

    static readonly (int X, int Y)[] Barrels = [(3, 0), (3, 1), (3, 2), (7, 1), (8, 1), (8, 2)];
    static readonly Vector3 Goal = Middle(8, 6);

    CharacterComponent walker = null!;
    CharacterComponent watcher = null!;
    DoorComponent door = null!;

    public override int PictureFrames => 150;

    public override void Build()
    {
        Localization.Setup("en", true);
        var yard = new Yard(new Vector3(13, 23, -7), new Vector3(13, 0, 7.5f), 38);
        yard.Text("", 30, 30, 620, 400);
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        BuildGround();
        // The spaces inside the quotes are needed, since a quotation mark right beside the three
        // that open or close the text would be read as part of them.
        walker = Enter("Woman", "Player", Middle(1, 1), """ "caps":"Player","fraction":"player","hair":"Girl_PonyTail","hairColor":"Foxy" """);
        var friend = Enter("Man", "Ferryman", Middle(4, 3), """ "caps":"TeamMate","fraction":"player" """);
        watcher = Enter("Man", "Settler", Middle(9, 1), """ "fraction":"settlers" """);
        watcher.SceneObject.Rotation = Rotations.Yaw(-60);
        friend.SceneObject.Rotation = Rotations.Yaw(180);
        walker.StartRoutine(Go());
    }

    public override void Check()
    {
        var closest = float.MaxValue;
        var arrived = App.Current.RunUntil(
            () =>
            {
                // The condition doubles as the measurement: it is run again and again while she
                // walks, so the smallest distance is gathered here.
                closest = Math.Min(closest, Barrels.Min(x => Vector3.Distance(walker.Position, Middle(x.X, x.Y))));
                // She has no path before she sets out either, so the distance to the goal must be
                // right as well.
                return !walker.HasPath && Vector3.Distance(walker.Position, Goal) < 0.2f;
            },
            20);
        Assert.True(arrived, $"she stands at {walker.Position}");
        // A cell is two units wide, so more than 1 means more than half a cell from the middle of
        // a barrel's cell.
        Assert.True(closest > 1, $"she came within {closest} m of a barrel");
        Assert.True(door.IsOpen);
        var eyes = watcher.Skeleton!.HeadLink!;
        // Height is left out, so that looking up or down does not count. The head must be turned
        // at least 10 degrees away from the body, which shows that he follows her without turning
        // round.
        var turned = Maths.Angle(eyes.Forward with { Y = 0 }, watcher.SceneObject.Forward);
        Assert.InRange(turned, 10, 100);
    }

    /// <summary>
    /// Cell 8, 6 has its middle at (17, 0, 13).
    /// </summary>
    static Vector3 Middle(int x, int y) => new((x * 2) + 1, 0, (y * 2) + 1);

    void BuildGround()
    {
        var grid = new SceneObject("Level").Add<Pathfinder>();
        (grid.Width, grid.Height) = (Side + 1, 8);
        grid.CreateMap(true);
        // Closes the whole row of the wall but for the door's column, so the way to the goal leads
        // through the door.
        foreach (var cell in grid.Map)
            cell.walkable = cell.y != WallRow || cell.x == DoorColumn;
        foreach (var (x, y) in Barrels)
        {
            // The grid does not learn of the furniture by itself here: the cell is closed by hand
            // and the thing placed on it. Cell 3, 1 has an even sum and gets a barrel, turned by
            // 120.
            grid.FindNodeByCell(x, y)!.walkable = false;
            Yard.Place("Furniture/" + ((x + y) % 2 == 0 ? "Barrel" : "Crate"), Middle(x, y), x * 40);
        }
        // The planks stand at depth 10, the far edge of row 4, whose middle is at 9. The gap is
        // filled by the door below.
        for (var x = 0; x <= Side; x++)
            if (x != DoorColumn)
                Yard.Place("Buildings/Wall_Plank", new Vector3((x * 2) + 1, 0, (WallRow + 1) * 2));
        var proto = ResourceManager.Load<DoorProto>("Entities/Door/PlankDoor", ResourceManager.EXT_ASSET)!;
        door = proto.Template!.Instantiate(new Vector3((DoorColumn * 2) + 1, 0, (WallRow + 1) * 2), Quaternion.Identity).Get<DoorComponent>()!;
        door.SetEntity(proto.CreateEntity()!);
    }

    static CharacterComponent Enter(string body, string who, Vector3 at, string more)
    {
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Quaternion.Identity).Get<CharacterComponent>()!;
        character.LoadEntity($$"""{"class":"Character","proto":"{{body}}","character":"{{who}}",{{more}}}""");
        return character;
    }

    IEnumerator<Wait> Go()
    {
        yield return Wait.Seconds(0.3f);
        walker.MoveTo(Goal, 0, true);
        while (true)
        {
            // She keeps moving, so the point he looks at has to be given anew.
            watcher.BeginHeadLook(walker.GetEyePosition());
            yield return Wait.NextFrame;
        }
    }
}

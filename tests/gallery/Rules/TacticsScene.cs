/*
 * Plays part of a battle through real clicks on a built street. Build places the street, gives it
 * colliders and measures the grid from them, then enters the two characters and starts Play. Play
 * clicks a cell twice, then the plate over the stray, then the stray itself. Check runs its frames
 * in step with those pauses, so a change to the times in one means a change in the other.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>A turn of a battle by mouse: a first click marks a cell with its price, a second one on it goes there.</summary>
public sealed class TacticsScene : GalleryScene
{
    const string Folder = "Levels/Street";
    const int Cells = 30;

    /// <summary>
    /// The middle of the grid: 30 cells of two units reach from 0 to 60.
    /// </summary>
    static readonly Vector3 Middle = new(30, 0, 30);

    CharacterComponent player = null!;
    CharacterComponent stray = null!;

    public override int PictureFrames => 100;

    public override void Build()
    {
        Localization.Setup("en", true);
        Surroundings.Current.SetHour(16.8f);
        App.Current.Assets.Load<Template>("Game")!.Instantiate();
        var street = Layout.Load(Folder)!.Build(Folder, lamps: true);
        street.Position += Middle;
        // Has to come before the grid is laid, whose rays and overlaps find nothing without
        // colliders.
        MakeSolid(street);
        LayGrid();
        App.Current.Assets.Load<Template>("Camera")!.Instantiate(Middle, Quaternion.Identity);
        player = Enter("Woman", """{"class":"Character","proto":"Woman","character":"Player","caps":"Player","fraction":"player"}""", Middle + new Vector3(-3, 0, -3));
        stray = Enter("Man", """{"class":"Character","proto":"Man","character":"Stray","fraction":"settlers"}""", Middle + new Vector3(3, 0, 1));
        GlobalEvents.PerformEvent(new LevelLoaded("Street", ""));
        player.StartRoutine(Play());
    }

    public override void Check()
    {
        // At 60 frames a second the clicks fall near frames 18, 108, 240 and 318. The checks at
        // 100, 300 and 360 lie after the first, the third and the last.
        App.Current.RunFrames(100);
        var (marker, points) = (Game.World.HUD.cellMarker, player.Character.AP);
        Assert.Equal((15, 14), (marker.GetHighlightedNode!.x, marker.GetHighlightedNode.y));
        App.Current.RunFrames(200);
        // She starts at (27, 27), which is cell 13, 13. The way to 15, 14 costs her three points.
        Assert.Equal((15, 14, points - 3), (player._cell.X, player._cell.Y, player.Character.AP));
        // The click on the plate must have moved the marker to the stray's own cell.
        Assert.Equal((stray._cell.X, stray._cell.Y), (marker.GetHighlightedNode!.x, marker.GetHighlightedNode.y));
        App.Current.RunFrames(60);
        // Fewer points than the walk left her show that the last click was carried out as well.
        Assert.True(player.Character.AP < points - 3);
    }

    IEnumerator<Wait> Play()
    {
        yield return Wait.NextFrame;
        Game.World.battle.ToBattle(player, false);
        Game.World.battle.ToBattle(stray, false);
        // Not before, or it would strike first.
        stray.Character.SetRelationship(0);
        // Pauses add up, so the clicks come at 0.3 and 1.8 seconds. Both hit the middle of cell
        // 15, 14, as 15 * 2 + 1 is 31 and 14 * 2 + 1 is 29.
        foreach (var seconds in (double[])[0.3, 1.5])
        {
            yield return Wait.Seconds(seconds);
            Click(new Vector3(31, 0, 29));
        }
        yield return Wait.Seconds(2.2);
        // The plate means its owner, and not what is seen behind it.
        Click(Plate(stray));
        yield return Wait.Seconds(1.3);
        Click(stray.Position);
    }

    static Vector3 Plate(CharacterComponent owner)
    {
        var plate = App.Current.Scene.FindAll<TargetInfoHUD>().First(x => x.Owner == owner).SceneObject.Find("Face/Board")!;
        var corners = new Vector3[4];
        RectNode.Of(plate)!.GetCorners(corners);
        // Opposite corners of a rectangle, so half their sum is its middle.
        return (corners[0] + corners[2]) / 2;
    }

    static void Click(Vector3 place)
    {
        // The place is turned into a point on the screen at the moment of the click, as the camera
        // and the plate may have moved since the last one.
        var at = Camera.Main!.WorldToScreen(place);
        App.Current.Get<InputSource>().Play().Click(new Vector2(at.X, at.Y)).Wait(1);
    }

    static void MakeSolid(SceneObject place)
    {
        foreach (var renderer in place.GetAllInChildren<MeshRenderer>())
            renderer.SceneObject.Add<MeshCollider>();
    }

    /// <summary>Who stands in a cell would meet what is there at chest height.</summary>
    static void LayGrid()
    {
        // Room for one is enough, since it matters just whether something was found.
        var found = new Collider[1];
        var grid = new SceneObject("Grid").Add<Pathfinder>();
        (grid.Width, grid.Height) = (Cells, Cells);
        grid.CreateMap(true);
        foreach (var cell in grid.Map)
        {
            var chest = cell.GetPosition() + new Vector3(0, 1.5f, 0);
            // Without ground below, the cell stays as CreateMap left it.
            if (!Physics.Ray(new Ray(chest, -Vector3.UnitY), out var ground))
                continue;
            cell.yCoord = ground.Point.Y;
            // Over a cell at height 0 the sphere reaches from 0.7 to 2.3, so level ground does not
            // block it. Ground at 0.6 is too high to walk on even with nothing around.
            cell.walkable = ground.Point.Y < 0.5f && Physics.Overlap(chest, 0.8f, found) == 0;
        }
    }

    static CharacterComponent Enter(string body, string record, Vector3 at)
    {
        var character = App.Current.Assets.Load<Template>("Entities/Creature/" + body)!.Instantiate(at, Quaternion.Identity).Get<CharacterComponent>()!;
        character.LoadEntity(record);
        return character;
    }
}

/*
 * Takes pictures of levels with the game's own engine and saves them as maps. The arguments choose
 * the levels. For each, a new App in one shared window loads the game and the level, hides what
 * would cover the ground, looks straight down and hands the picture to Chart. An empty sheet
 * follows at the end.
 */
using System.Numerics;
using Zelk;
using Zelk.Engine;
using Zelk.Maps;
using Console = System.Console;

// Draws levels from above: those that are named, or all that have no map yet.
// Usage: maps CONTENT-FOLDER [LEVEL...], on any display.
if (args is not [var content, .. var only])
{
    Console.Error.WriteLine("Usage: maps CONTENT-FOLDER [LEVEL...]");
    return 2;
}
const int Size = 1600;
const float Height = 120;
DataTypes.Add(typeof(Game).Assembly);
var folder = Path.Combine(content, "UI", "Minimap");
Directory.CreateDirectory(folder);
var levels = Directory.GetDirectories(Path.Combine(content, "Levels")).Select(x => Path.GetFileName(x)!).Order().ToArray();
// One unknown name stops the whole run before a window opens.
if (only.Except(levels).FirstOrDefault() is { } unknown)
{
    Console.Error.WriteLine($"There is no level '{unknown}'. There are {string.Join(", ", levels)}.");
    return 2;
}
var wanted = only.Length > 0 ? only : [.. levels.Where(x => !File.Exists(Path.Combine(folder, x + ".jpg")))];
if (wanted.Length == 0)
{
    Console.WriteLine("Every level has its map. To draw one anew, name it.");
    return 0;
}
var host = new WindowHost("Maps", Size, Size);
foreach (var level in wanted)
{
    // Disposed at the end of each turn, so that the next level starts with an App of its own.
    using var app = new App(host, content);
    var game = app.Assets.Load<Template>("Game")!.Instantiate().Get<Game>()!;
    game.HUD.SceneObject.SetActive(false);
    game.worldTime.SetStartWorldTime(WorldTime.ToTime(10, WorldTime.TimeMode.Hour));
    var grid = app.Assets.Load<Template>($"Levels/{level}/Level")!.Instantiate().Get<Pathfinder>()!;
    // What hides a place from players, and what it tells them.
    foreach (var cover in app.Scene.FindAll<WorldMapFogOfWar>())
        cover.SceneObject.SetActive(false);
    foreach (var journey in app.Scene.FindAll<WorldMapView>())
        journey.SceneObject.SetActive(false);
    // In units of the world. Positions divided by it become parts of the width and depth, as
    // Chart.Of expects them.
    var size = new Vector2(grid.Width, grid.Height) * Pathfinder.CellSize;
    // Hangs over the middle of the level and is turned 90 degrees to look down. Half the depth is
    // its size, and its reach of 240 from a height of 120 goes as far below zero as it stands
    // above.
    var above = new SceneObject("Above") { Tag = Camera.MainTag, Position = new(size.X / 2, Height, size.Y / 2), Euler = new(90, 0, 0) }.Add<Camera>();
    (above.Orthographic, above.OrthographicSize, above.Far) = (true, size.Y / 2, Height * 2);
    // Indoors the doors say it themselves.
    var ways = app.Scene.FindAll<LevelEdge>().Count == 0 ? [] : app.Scene.FindAll<LevelOut>().Select(x => new Vector2(x.Position.X, x.Position.Z) / size).ToArray();
    // Signs have to be hidden before the picture is taken; Chart draws its own arrows afterwards.
    foreach (var sign in app.Scene.FindAll<WaySign>())
        sign.SceneObject.SetActive(false);
    File.WriteAllBytes(Path.Combine(folder, level + ".jpg"), Chart.Of(host.Picture(app, 60), size / Pathfinder.CellSize, ways));
    Console.WriteLine(level);
}
// Written anew whenever levels were drawn. If no level needs a map, the return above comes first
// and leaves it as it was.
File.WriteAllBytes(Path.Combine(folder, "NoMap.jpg"), Chart.Empty(Size));
return 0;

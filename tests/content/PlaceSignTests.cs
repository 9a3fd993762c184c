/*
 * Puts the player at six spots on the world map with the camera at three distances, then checks
 * that the name plates can be read. Place turns plates in the world and frames on the screen into
 * rectangles of pixels, so that Overlap can compare the two kinds. A plate fails if it leaves the
 * screen, or if it covers another plate or an instrument.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Content.Tests;

/// <summary>On the map of the world everybody finds every place, wherever they look.</summary>
public sealed class PlaceSignTests : WholeGame
{
    [Fact]
    public void All_names_can_be_read_from_every_corner_of_the_map()
    {
        World.NewGame(true);
        Go("WorldMap", "_WorldMap");
        var (camera, signs) = (World.cameraControl!, app.Scene.FindAll<PlaceSign>());
        Assert.Equal(6, signs.Count);
        foreach (var distance in (float[])[camera.distanceMin, 27, camera.distanceMax * 1.25f])
            foreach (var (x, z) in ((int, int)[])[(64, 64), (4, 4), (4, 124), (124, 4), (124, 124), (64, 90)])
            {
                Player.Teleport(new Vector3(x, 0, z), true, false);
                (camera.Distance, World.Player!.CameraSnap) = (distance, true);
                // The plates are measured only after these frames, since their pixels depend on
                // where the camera has come to rest.
                app.RunFrames(90);
                var instruments = Instruments().ToList();
                var names = signs.Select(x => Place(x.SceneObject.Find("Plate")!.Get<RectNode>()!, Camera.Main!.WorldToScreen)).ToList();
                for (var i = 0; i < names.Count; i++)
                {
                    var (name, where) = (names[i], $"{signs[i].Name} from {x}, {z} at {distance}");
                    Assert.True(name is { X: >= 0, Y: >= 0 } && name.Z <= Screen.Width && name.W <= Screen.Height, where + " is cut off");
                    // Overlap is symmetric, so comparing with later plates only still covers each
                    // pair once: 15 pairs for six signs.
                    Assert.False(names.Skip(i + 1).Concat(instruments).Any(other => Overlap(other, name)), where + " is covered");
                }
            }
    }

    IEnumerable<Vector4> Instruments() =>
        new[] { "Travel", "Instruments" }.SelectMany(x => app.Scene.Find(x)!.GetAllInChildren<Frame>()).Select(x => Place(x.Rect, corner => corner));

    /// <summary>Left, bottom, right, top in pixels.</summary>
    static Vector4 Place(RectNode rect, Func<Vector3, Vector3> toScreen)
    {
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        // Corners 0 and 2 lie diagonally opposite, lower left and upper right, and are enough for
        // an upright rectangle.
        var (low, high) = (toScreen(corners[0]), toScreen(corners[2]));
        return new(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>
    /// Touching edges do not count: spans of 0 to 10 and 10 to 20 are apart.
    /// </summary>
    static bool Overlap(Vector4 a, Vector4 b) => a.X < b.Z && b.X < a.Z && a.Y < b.W && b.Y < a.W;
}

/*
 * Sets the stage for a scene: a main camera, flat ground with a collider on the Terrain layer, and
 * a canvas for labels. The constructor puts all of it into the running scene, so there must be a
 * current App, and a caller who writes no words may drop the Yard at once. One who does keeps it
 * and calls Text, which hangs labels under the canvas. Place is static and needs no Yard.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>Solid ground, a camera as high as the game's, and a place for words.</summary>
sealed class Yard
{
    readonly SceneObject canvas;

    public Yard(Vector3 eye, Vector3 lookAt, float fieldOfView = 40)
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag, Position = eye }.Add<Camera>();
        camera.SceneObject.LookAt(lookAt);
        camera.FieldOfView = fieldOfView;
        var ground = new SceneObject("Ground") { Layer = Layers.Find("Terrain") };
        // 24 tiles of 2 units make a square of 48 units, from -24 to 24 on both axes.
        ground.Add<MeshRenderer>().Mesh = Tiles(24, 2);
        ground.Get<MeshRenderer>()!.Material = new Material("Standard");
        ground.Add<MeshCollider>();
        canvas = new SceneObject("Words");
        canvas.Add<Canvas>().ReferenceSize = new Vector2(1280, 720);
    }

    public static SceneObject Place(string model, Vector3 at, float yaw = 0) =>
        App.Current.Assets.Load<Template>("Models/" + model)!.Instantiate(at, Rotations.Yaw(yaw));

    public Label Text(string text, float x, float y, float width, float height, Anchor align = Anchor.TopLeft)
    {
        var shown = new SceneObject("Text", canvas);
        shown.Add<RectNode>().Box = new Vector4(x, y, width, height);
        var label = shown.Add<Label>();
        (label.Text, label.Align) = (text, align);
        return label;
    }

    /// <summary>Dry earth with the game's grid on it.</summary>
    static Mesh Tiles(int count, float size)
    {
        var (positions, colors, corners) = (new List<Vector3>(), new List<Color>(), new List<int>());
        for (var x = 0; x < count; x++)
            for (var z = 0; z < count; z++)
            {
                // Tiles share no vertices, so that each keeps a flat shade of its own. The second
                // tile starts at 4 and gets the triangles 4, 5, 6 and 4, 6, 7.
                var first = positions.Count;
                // The halving is in whole numbers, so an even count is what centres the ground on
                // the origin.
                var from = new Vector3((x - (count / 2)) * size, 0, (z - (count / 2)) * size);
                positions.AddRange([from, from + new Vector3(0, 0, size), from + new Vector3(size, 0, size), from + new Vector3(size, 0, 0)]);
                var shade = (x + z) % 2 == 0 ? 1 : 0.93f;
                for (var i = 0; i < 4; i++)
                    colors.Add(new Color(0.30f * shade, 0.235f * shade, 0.16f * shade));
                // Both triangles run round the same way and so face the same side.
                corners.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
            }
        var mesh = new Mesh { Positions = [.. positions], Colors = [.. colors], Triangles = [.. corners] };
        mesh.RecalculateNormals();
        return mesh;
    }
}

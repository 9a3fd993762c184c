using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Tells each tile of the screen which lamps reach it, so that a pixel only adds up those.
/// </summary>
sealed unsafe class LampTiles
{
    public const int TileSize = 64;

    /// <summary>A lamp of intensity 1 lights a fifth of its range about as brightly as the noon sun.</summary>
    const float Strength = 1.6f;

    const int MostPerTile = 16;

    readonly uint texture;
    readonly List<(float Rank, Light Light)> chosen = [];
    byte[] tiles = [];
    int columns;
    int rows;

    public LampTiles()
    {
        uint made;
        Gl.GenTextures(1, &made);
        texture = made;
        TextureUnits.Edit(made);
        Gl.TexParameteri(GlName.Texture2D, GlName.MinFilter, GlName.Nearest);
        Gl.TexParameteri(GlName.Texture2D, GlName.MagFilter, GlName.Nearest);
    }

    /// <summary>The strongest lamp in view that throws shadows.</summary>
    public Light? Shadowed { get; private set; }

    public int ShadowedPlace { get; private set; }

    public void Fill(Camera camera, List<Light> lights, FrameBlock frame, int width, int height)
    {
        (columns, rows) = ((width / TileSize) + 1, (height / TileSize) + 1);
        if (tiles.Length < columns * rows * MostPerTile)
            tiles = new byte[columns * rows * MostPerTile];
        Array.Clear(tiles);
        Choose(camera, lights);
        frame.SetLampCount(chosen.Count);
        Shadowed = null;
        for (var i = 0; i < chosen.Count && i < FrameBlock.MostLamps; i++)
        {
            var light = chosen[i].Light;
            if (light.Shadows && (Shadowed is null || light.Range > Shadowed.Range))
                (Shadowed, ShadowedPlace) = (light, i);
            Describe(light, i, frame);
            Mark(camera, light, (byte)(i + 1));
        }
        TextureUnits.Edit(texture);
        fixed (byte* start = tiles)
            Gl.TexImage2D(GlName.Texture2D, 0, GlName.Rgba32Ui, columns, rows, 0, GlName.RgbaInteger, GlName.UnsignedInt, start);
    }

    public void Bind() => TextureUnits.Bind("uLampTiles", texture);

    void Choose(Camera camera, List<Light> lights)
    {
        chosen.Clear();
        var frustum = camera.Frustum;
        var eye = camera.Position;
        foreach (var light in lights)
            if (light.Kind != LightKind.Directional && light.Intensity > 0 && light.Range > 0
                && frustum.Meets(Bounds.Around(light.Position, new Vector3(light.Range * 2))))
                chosen.Add((Vector3.Distance(light.Position, eye) - light.Range, light));
        // The nearest matter most: there are few, and they hardly change places.
        for (var i = 1; i < chosen.Count; i++)
            for (var at = i; at > 0 && chosen[at - 1].Rank > chosen[at].Rank; at--)
                (chosen[at - 1], chosen[at]) = (chosen[at], chosen[at - 1]);
    }

    static void Describe(Light light, int i, FrameBlock frame)
    {
        var color = light.Color.ToLinear() * (light.Intensity * Strength);
        var spot = light.Kind == LightKind.Spot;
        frame.SetLamp(
            i,
            new Vector4(light.Position, 1 / light.Range),
            new Vector4(color.R, color.G, color.B, spot ? Cosine(light.InnerAngle) : 1),
            spot ? new Vector4(light.SceneObject.Forward, Cosine(light.SpotAngle)) : new Vector4(0, 0, 0, -2));
    }

    static float Cosine(float cone) => MathF.Cos(cone * MathF.PI / 360);

    void Mark(Camera camera, Light light, byte number)
    {
        var (low, high) = Rectangle(camera, light);
        var (x0, x1) = (Math.Max((int)(low.X * columns), 0), Math.Min((int)(high.X * columns), columns - 1));
        var (y0, y1) = (Math.Max((int)(low.Y * rows), 0), Math.Min((int)(high.Y * rows), rows - 1));
        for (var y = y0; y <= y1; y++)
            for (var x = x0; x <= x1; x++)
            {
                var tile = tiles.AsSpan(((y * columns) + x) * MostPerTile, MostPerTile);
                var free = tile.IndexOf((byte)0);
                if (free >= 0)
                    tile[free] = number;
            }
    }

    /// <summary>Part of the view that the lamp's sphere covers, rounded up to a box in the camera's space.</summary>
    static (Vector2 Low, Vector2 High) Rectangle(Camera camera, Light light)
    {
        var center = Vector3.Transform(light.Position, camera.WorldToCamera);
        var reach = light.Range;
        if (center.Z - reach <= camera.Near)
            return (Vector2.Zero, Vector2.One);
        var slope = camera.Orthographic ? camera.OrthographicSize : MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var at = center + new Vector3((corner & 1) == 0 ? -reach : reach, (corner & 2) == 0 ? -reach : reach, (corner & 4) == 0 ? -reach : reach);
            var half = camera.Orthographic ? slope : slope * at.Z;
            var seen = new Vector2((at.X / (half * camera.Aspect) * 0.5f) + 0.5f, (at.Y / half * 0.5f) + 0.5f);
            (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
        }
        return (low, high);
    }
}

using System.Numerics;

namespace Zelk.Engine.Drawing;

/// <summary>
/// Tells each tile of the screen which lamps reach it, so that a pixel only adds up those.
/// </summary>
sealed unsafe class LampTiles
{
    /// <summary>Pixels along a tile; small pictures have smaller ones.</summary>
    const int LargestTile = 64;

    /// <summary>A lamp of intensity 1 lights a fifth of its range about as brightly as the noon sun.</summary>
    const float Strength = 1.6f;

    const int MostPerTile = 16;

    /// <summary>The part of daylight that a lamp must outshine.</summary>
    const float Drowning = 0.8f;

    readonly uint texture;
    readonly List<(float Rank, Light Light)> chosen = [];
    byte[] tiles = [];
    float drowned;
    int width;
    int height;
    int columns;
    int rows;

    public LampTiles()
    {
        texture = Gl.New(Gl.GenTextures);
        TextureUnits.Edit(texture);
        Gl.TexParameteri(GlName.Texture2D, GlName.MinFilter, GlName.Nearest);
        Gl.TexParameteri(GlName.Texture2D, GlName.MagFilter, GlName.Nearest);
    }

    /// <summary>The widest lamps in view that throw shadows, and their places among all.</summary>
    public List<(Light Light, int Place)> Shadowed { get; } = [];

    public int TileSize { get; private set; } = LargestTile;

    public int Count => chosen.Count;

    public bool HasSpots { get; private set; }

    /// <param name="daylight">Drowns lamps that are weaker, so that by day no pixel asks for them.</param>
    public void Fill(Camera camera, List<Light> lights, float daylight, FrameBlock frame, int toWidth, int toHeight)
    {
        (width, height) = (toWidth, toHeight);
        TileSize = Math.Clamp((int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(height, 1)) / 16, 4, LargestTile);
        (columns, rows) = ((width / TileSize) + 1, (height / TileSize) + 1);
        if (tiles.Length < columns * rows * MostPerTile)
            tiles = new byte[columns * rows * MostPerTile];
        Array.Clear(tiles);
        drowned = daylight * Drowning;
        Choose(camera, lights);
        HasSpots = false;
        Shadowed.Clear();
        for (var i = 0; i < chosen.Count && i < FrameBlock.MostLamps; i++)
        {
            var light = chosen[i].Light;
            HasSpots |= light.Kind == LightKind.Spot;
            if (light.Shadows)
                AddShadowed(light, i);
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
            if (light.Kind != LightKind.Directional && StrengthOf(light) > 0 && light.Range > 0
                && frustum.Meets(Bounds.Around(light.Position, new Vector3(light.Range * 2))))
                chosen.Add((Vector3.Distance(light.Position, eye) - light.Range, light));
        // The nearest matter most: there are few, and they hardly change places.
        for (var i = 1; i < chosen.Count; i++)
            for (var at = i; at > 0 && chosen[at - 1].Rank > chosen[at].Rank; at--)
                (chosen[at - 1], chosen[at]) = (chosen[at], chosen[at - 1]);
    }

    /// <summary>Always in the same order, so that each lamp keeps its map from frame to frame.</summary>
    void AddShadowed(Light light, int place)
    {
        var at = Shadowed.Count;
        while (at > 0 && (Shadowed[at - 1].Light.Range, light.Id).CompareTo((light.Range, Shadowed[at - 1].Light.Id)) < 0)
            at--;
        Shadowed.Insert(at, (light, place));
        if (Shadowed.Count > RenderQuality.MostLampShadows)
            Shadowed.RemoveAt(Shadowed.Count - 1);
    }

    float StrengthOf(Light light) => (light.Intensity * Strength) - drowned;

    void Describe(Light light, int i, FrameBlock frame)
    {
        var color = light.Color.ToLinear() * StrengthOf(light);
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
        var (center, reach) = Circle(camera, light);
        var tile = new Vector2((float)TileSize / width, (float)TileSize / height);
        var (x0, x1) = (Math.Max((int)((center.X - reach.X) / tile.X), 0), Math.Min((int)((center.X + reach.X) / tile.X), columns - 1));
        var (y0, y1) = (Math.Max((int)((center.Y - reach.Y) / tile.Y), 0), Math.Min((int)((center.Y + reach.Y) / tile.Y), rows - 1));
        for (var y = y0; y <= y1; y++)
            for (var x = x0; x <= x1; x++)
            {
                var corner = new Vector2(x, y) * tile;
                var nearest = Vector2.Clamp(center, corner, corner + tile);
                if (((nearest - center) / reach).LengthSquared() > 1)
                    continue;
                var list = tiles.AsSpan(((y * columns) + x) * MostPerTile, MostPerTile);
                var free = list.IndexOf((byte)0);
                if (free >= 0)
                    list[free] = number;
            }
    }

    /// <summary>Where the lamp's light ends in the view, 0 to 1, a little too wide rather than too narrow.</summary>
    static (Vector2 Center, Vector2 Reach) Circle(Camera camera, Light light)
    {
        var center = Vector3.Transform(light.Position, camera.WorldToCamera);
        var nearest = center.Z - (light.Range * 0.5f);
        if (nearest <= camera.Near)
            return (new Vector2(0.5f), new Vector2(9));
        var (height, reach) = (camera.HeightAt(center.Z), light.Range / camera.HeightAt(nearest));
        return (
            new Vector2((center.X / (height * camera.Aspect)) + 0.5f, (center.Y / height) + 0.5f),
            new Vector2(reach / camera.Aspect, reach));
    }
}

/*
 * Gives a layout's JSON its shape and turns its lamps and grass into scene objects under the root
 * that Layout.Build passes in. LayoutModel only carries data, which Layout.Place reads. Positions
 * of models, lamps and the camera go through Layout.Vector, so fewer than three numbers mean the
 * origin.
 */
using System.Numerics;
using System.Text.Json;

namespace Zelk.Engine;

public sealed class LayoutCamera
{
    public float[] Position { get; set; } = [0, 26, -14];

    public float[] LookAt { get; set; } = [0, 1, 0];

    public float FieldOfView { get; set; } = 40;

    public void Apply(Camera camera)
    {
        // The camera is moved before it is turned, because the direction to a point depends on
        // where it stands.
        camera.FieldOfView = FieldOfView;
        camera.Position = Layout.Vector(Position);
        camera.SceneObject.LookAt(Layout.Vector(LookAt));
    }
}

public sealed class LayoutModel
{
    public string Model { get; set; } = "";

    public float[] Position { get; set; } = [];

    public float Yaw { get; set; }

    /// <summary>
    /// Multiplies the scale that the template already has, so 1 keeps it.
    /// </summary>
    public float Scale { get; set; } = 1;

    /// <summary>Degrees that a door's leaf or a lid, the first child, stands open.</summary>
    public float Open { get; set; }

    /// <summary>Otherwise people go through it, as through water.</summary>
    public bool Solid { get; set; } = true;
}

public sealed class LayoutLight
{
    public float[] Position { get; set; } = [];

    /// <summary>Amounts of light, not values on a screen.</summary>
    public string Colour { get; set; } = "#ffffff";

    public float Range { get; set; } = 5;

    public float Intensity { get; set; } = 1;

    /// <summary>The part of its strength by which a flame's light jumps about.</summary>
    public float Flicker { get; set; }

    public void Build(SceneObject root)
    {
        // The hex digits count as linear light, so ToScreen converts them for the lamp: #808080,
        // about 0.5, becomes about 0.74.
        var light = new SceneObject("Light", root) { LocalPosition = Layout.Vector(Position) }.Add<Light>();
        (light.Color, light.Range, light.Intensity) = (Color.Hex(Colour).ToScreen(), Range, Intensity);
        light.Halo = Range * 0.07f;
        // A flicker of 0.1 makes the light jump but casts no shadows.
        light.Shadows = Flicker > 0.2f;
        if (Flicker > 0)
            light.SceneObject.Add<Flicker>().Strength = Flicker;
    }
}

public sealed class LayoutPerson
{
    public string Name { get; set; } = "";

    public float[] Position { get; set; } = [];

    public float Yaw { get; set; }

    public string Pose { get; set; } = "";
}

/// <summary>Clumps as rows of numbers: model, x, y, z, yaw, scale, tint.</summary>
sealed class LayoutGrass
{
    public string[] Models { get; set; } = [];

    public JsonElement Clumps { get; set; }

    public void Build(SceneObject root)
    {
        // Groups the rows by their first number, an index into Models; a row whose index lies
        // outside that array is not placed.
        var clumps = Clumps.EnumerateArray().ToLookup(x => x[0].GetInt32(), Place);
        for (var i = 0; i < Models.Length; i++)
        {
            // A model that is missing or has no renderer is passed over with its clumps, and the
            // others still build.
            if (App.Current.Assets.Load<Template>("Models/" + Models[i])?.Root.GetInChildren<MeshRenderer>(true) is not { } source)
                continue;
            var scatter = new SceneObject(Models[i][(Models[i].LastIndexOf('/') + 1)..], root).Add<Scatter>();
            scatter.Materials = source.Materials;
            scatter.Mesh = source.Mesh;
            scatter.Places = [.. clumps[i]];
        }
    }

    static ScatterPlace Place(JsonElement x) =>
        new(new Vector3(x[1].GetSingle(), x[2].GetSingle(), x[3].GetSingle()), x[4].GetSingle(), x[5].GetSingle())
        {
            // The tint may be left out: a row of six values, or a null in the seventh place, gives
            // white.
            Tint = x.GetArrayLength() > 6 ? Color.Hex(x[6].GetString() ?? "#ffffff") : Color.White,
        };
}

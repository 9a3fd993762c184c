using System.Numerics;

namespace Zelk.Engine;

/// <summary>A picture that lies on the ground and whatever stands there, within a box around the object.</summary>
public sealed class Decal : Renderer
{
    static readonly Mesh Box = MakeBox();

    /// <summary>Width, height and depth of the box.</summary>
    public Vector3 Size { get; set; } = new(2, 2, 2);

    internal override Mesh? Shape => Box;

    /// <summary>Where the box is; tells the shader the way back into it.</summary>
    internal Matrix4x4 Arrange()
    {
        var place = Matrix4x4.CreateScale(Size) * SceneObject.World;
        if (Matrix4x4.Invert(place, out var back))
            Values.Set("_WorldToDecal", back);
        return place;
    }

    protected internal override void OnCreate()
    {
        Shadows = ShadowMode.Off;
        if (Materials.Length == 0)
            Materials = [new Material("Decal")];
    }

    protected override Bounds FindBounds(in Matrix4x4 world) => Bounds.Around(default, Size).Transform(world);

    static Mesh MakeBox()
    {
        var corners = new Vector3[8];
        for (var i = 0; i < 8; i++)
            corners[i] = new Vector3((i & 1) - 0.5f, ((i >> 1) & 1) - 0.5f, (i >> 2) - 0.5f);
        // Turned inside out, so that the box is drawn once, also with the camera inside.
        return new Mesh
        {
            Positions = corners,
            Triangles = [0, 1, 2, 1, 3, 2, 4, 6, 5, 5, 6, 7, 0, 4, 1, 1, 4, 5, 2, 3, 6, 3, 7, 6, 0, 2, 4, 2, 6, 4, 1, 5, 3, 3, 5, 7],
        };
    }
}

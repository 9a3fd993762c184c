using System.Numerics;

namespace Zelk.Engine;

/// <summary>
/// Triangles with colours in their corners. Seen from the front, a triangle's corners run clockwise.
/// Colours are linear; under ordinary materials their alpha is 1 for a lit surface and 0 for one that glows by itself.
/// </summary>
public sealed class Mesh : GraphicsResource
{
    Vector3[] positions = [];
    Vector3[] normals = [];
    Color[] colors = [];
    Vector2[] uv = [];
    int[][] submeshes = [[]];
    Bounds? bounds;
    Bounds[]? boneBounds;
    MeshLevels? levels;

    public Vector3[] Positions
    {
        get => positions;
        set
        {
            positions = value;
            bounds = null;
            MarkChanged();
        }
    }

    /// <summary>Empty, or one a corner.</summary>
    public Vector3[] Normals
    {
        get => normals;
        set
        {
            normals = value;
            MarkChanged();
        }
    }

    /// <summary>Empty for white, or one a corner.</summary>
    public Color[] Colors
    {
        get => colors;
        set
        {
            colors = value;
            MarkChanged();
        }
    }

    public Vector2[] Uv
    {
        get => uv;
        set
        {
            uv = value;
            MarkChanged();
        }
    }

    internal MeshLevels Levels => levels ??= new MeshLevels(this);

    /// <summary>Holds the colours instead of the corners, under <see cref="Uv"/>.</summary>
    internal Texture? Painting { get; init; }

    /// <summary>Three corners a triangle; one list for each material.</summary>
    public int[][] Submeshes
    {
        get => submeshes;
        set
        {
            submeshes = value.Length == 0 ? [[]] : value;
            MarkChanged();
        }
    }

    /// <summary>The first submesh, which is all of most meshes.</summary>
    public int[] Triangles
    {
        get => submeshes[0];
        set => Submeshes = [value];
    }

    /// <summary>Four bones a corner, as places in <see cref="BindPoses"/>, and how much each counts.</summary>
    public Vector4[] Joints { get; set; } = [];

    public Vector4[] Weights { get; set; } = [];

    /// <summary>For each bone the way from the mesh's space into the bone's, in the pose the mesh was made in.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    internal CellRim? Rim { get; set; }

    /// <summary>For each bone the box, in its own space, around what it carries.</summary>
    internal Bounds[] BoneBounds => boneBounds ??= FindBoneBounds();

    public bool IsSkinned => Joints.Length > 0;

    public Bounds Bounds
    {
        get => bounds ??= Bounds.Of(positions);
        set => bounds = value;
    }

    /// <summary>A page around the object's place that is seen from its back, like a <see cref="SpriteRenderer"/>.</summary>
    public static Mesh Page(float width = 1, float height = 1)
    {
        var (x, y) = (width / 2, height / 2);
        return new Mesh
        {
            Positions = [new(-x, -y, 0), new(-x, y, 0), new(x, y, 0), new(x, -y, 0)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Triangles = [0, 1, 2, 2, 3, 0],
        };
    }

    /// <summary>One to write into: meshes of models are shared by all who show them.</summary>
    public Mesh Copy() => new()
    {
        Name = Name,
        Positions = [.. positions],
        Normals = [.. normals],
        Colors = [.. colors],
        Uv = [.. uv],
        Submeshes = [.. submeshes.Select(x => (int[])[.. x])],
        Joints = Joints,
        Weights = Weights,
        BindPoses = BindPoses,
    };

    public void Clear()
    {
        Positions = [];
        (normals, colors, uv, submeshes) = ([], [], [], [[]]);
    }

    /// <summary>After writing into <see cref="Positions"/> in place.</summary>
    public void RecalculateBounds()
    {
        bounds = Bounds.Of(positions);
        MarkChanged();
    }

    /// <summary>Smooth normals from the triangles around each corner.</summary>
    public void RecalculateNormals()
    {
        if (normals.Length != positions.Length)
            normals = new Vector3[positions.Length];
        Array.Clear(normals);
        foreach (var triangles in submeshes)
            for (var i = 0; i + 2 < triangles.Length; i += 3)
            {
                var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
                var normal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
                normals[a] += normal;
                normals[b] += normal;
                normals[c] += normal;
            }
        for (var i = 0; i < normals.Length; i++)
            normals[i] = Maths.Normalize(normals[i]);
        MarkChanged();
    }

    Bounds[] FindBoneBounds()
    {
        // What a bone only helps to carry stays within the boxes of the others.
        const float LeastWeight = 0.25f;
        var boxes = new Bounds[BindPoses.Length];
        Array.Fill(boxes, Bounds.Nothing);
        for (var i = 0; i < Joints.Length; i++)
            for (var part = 0; part < 4; part++)
                if (Weights[i][part] >= LeastWeight && (int)Joints[i][part] is var bone && bone < boxes.Length)
                    boxes[bone] = boxes[bone].With(Vector3.Transform(positions[i], BindPoses[bone]));
        return boxes;
    }

    protected override void OnDestroyed()
    {
        Clear();
        levels = null;
    }
}

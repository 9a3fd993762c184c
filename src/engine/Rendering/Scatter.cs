using System.Numerics;

namespace Zelk.Engine;

/// <summary>One of many copies.</summary>
public readonly record struct ScatterPlace(Vector3 Position, float Yaw, float Scale = 1)
{
    /// <summary>Multiplied with the mesh's own colours, in shaders for leaves and grass.</summary>
    public Color Tint { get; init; } = Color.White;
}

/// <summary>Thousands of copies of one mesh, such as grass: no objects, only places. Set them once.</summary>
public sealed class Scatter : Renderer
{
    /// <summary>Copies in one square of the ground are drawn or left out together.</summary>
    const float Square = 10;

    readonly List<ScatterGroup> groups = [];
    Mesh? mesh;
    ScatterPlace[] places = [];

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            Arrange();
        }
    }

    /// <summary>Seen from the object.</summary>
    public ScatterPlace[] Places
    {
        get => places;
        set
        {
            places = value;
            Arrange();
        }
    }

    /// <summary>Counts arrangements, so that the window knows when its copy is old.</summary>
    [field: NonSerialized]
    internal int Version { get; private set; }

    [field: NonSerialized]
    internal IDisposable? Twin { get; set; }

    internal List<ScatterGroup> Groups => groups;

    /// <summary>The places in the order of the groups.</summary>
    [field: NonSerialized]
    internal (Matrix4x4 Place, Color Tint)[] Sorted { get; private set; } = [];

    protected internal override void OnEnable()
    {
        Arrange();
        base.OnEnable();
    }

    protected internal override void OnDestroy() => Twin?.Dispose();

    protected override Bounds FindBounds(in Matrix4x4 world)
    {
        var box = Bounds.Nothing;
        foreach (var group in groups)
            box = box.With(group.Bounds);
        return box.IsNothing ? new Bounds(world.Translation, world.Translation) : box;
    }

    void Arrange()
    {
        if (mesh == null || SceneObject is not { InScene: true })
            return;
        Version++;
        groups.Clear();
        var world = SceneObject.World;
        var all = Array.ConvertAll(places, x =>
            (Place: Matrix4x4.CreateScale(x.Scale) * Matrix4x4.CreateRotationY(x.Yaw * MathF.PI / 180) * Matrix4x4.CreateTranslation(x.Position) * world, x.Tint));
        Array.Sort(Array.ConvertAll(all, x => SquareOf(x.Place)), all);
        for (var i = 0; i < all.Length; i++)
        {
            var box = mesh.Bounds.Transform(all[i].Place);
            if (i > 0 && SquareOf(all[i].Place) == SquareOf(all[i - 1].Place))
                groups[^1] = groups[^1] with { Count = groups[^1].Count + 1, Bounds = groups[^1].Bounds.With(box) };
            else
                groups.Add(new ScatterGroup(i, 1, box));
        }
        Sorted = all;
        ShapeChanged();
    }

    static long SquareOf(Matrix4x4 place) => ((long)MathF.Floor(place.M43 / Square) << 32) + (long)MathF.Floor(place.M41 / Square);
}

readonly record struct ScatterGroup(int First, int Count, Bounds Bounds);

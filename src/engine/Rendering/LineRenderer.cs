/*
 * Keeps a line as points in world space and turns them into a strip of two corners a point.
 * Changes to points, widths or colours only clear a flag; OnAfterStep then rebuilds the strip
 * once, and also when the main camera or the object has moved. The corners are stored in the
 * object's own space, so the strip has to follow each change of its place to stay on the world
 * points.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>A ribbon through points of the world that turns its flat side to the main camera.</summary>
public sealed class LineRenderer : Renderer
{
    static readonly Material Plain = new("Blended");

    readonly Mesh ribbon = new();
    readonly List<Vector3> points = [];
    Vector3 eye;
    Matrix4x4 place;
    bool arranged;
    float startWidth = 0.1f;
    float endWidth = 0.1f;
    Color startColor = Color.White;
    Color endColor = Color.White;

    public int PointCount
    {
        get => points.Count;
        set
        {
            value = Math.Max(value, 0);
            // New points repeat the last one, or zero in an empty line, so a longer line grows no
            // stray piece before they are set.
            while (points.Count < value)
                points.Add(points.Count > 0 ? points[^1] : Vector3.Zero);
            if (points.Count > value)
                points.RemoveRange(value, points.Count - value);
            arranged = false;
        }
    }

    public float StartWidth
    {
        get => startWidth;
        set => Change(ref startWidth, value);
    }

    public float EndWidth
    {
        get => endWidth;
        set => Change(ref endWidth, value);
    }

    public Color StartColor
    {
        get => startColor;
        set => Change(ref startColor, value);
    }

    public Color EndColor
    {
        get => endColor;
        set => Change(ref endColor, value);
    }

    internal override Mesh? Shape => points.Count > 1 ? ribbon : null;

    protected override bool KeepsBounds => false;

    public Vector3 GetPoint(int index) => points[index];

    /// <summary>An index outside the line is ignored.</summary>
    public void SetPoint(int index, Vector3 place)
    {
        // The cast turns a negative index into a huge one, so one comparison covers both ends.
        if ((uint)index >= (uint)points.Count || points[index] == place)
            return;
        points[index] = place;
        arranged = false;
    }

    public void SetPoints(ReadOnlySpan<Vector3> places)
    {
        points.Clear();
        points.AddRange(places);
        arranged = false;
    }

    protected internal override void OnCreate()
    {
        Shadows = ShadowMode.Off;
        if (Materials.Length == 0)
            Materials = [Plain];
    }

    protected internal override void OnAfterStep()
    {
        // Without a main camera the ribbon faces a point high above the origin.
        var from = Camera.Main is { } camera ? camera.Position : new Vector3(0, 1000, 0);
        var world = SceneObject.World;
        if (arranged && from == eye && world == place)
            return;
        (arranged, eye, place) = (true, from, world);
        Arrange();
    }

    protected override Bounds FindBounds(in Matrix4x4 world)
    {
        var box = Bounds.Nothing;
        foreach (var point in points)
            box = box.With(point);
        // The whole width is more than the half by which the ribbon reaches out; a line without
        // points gets an empty box at the object's place.
        return box.IsNothing ? new Bounds(world.Translation, world.Translation) : box.Grown(MathF.Max(StartWidth, EndWidth));
    }

    void Arrange()
    {
        var n = points.Count;
        // Triangles depend on the number of points alone: three points give six corners and four
        // triangles. Otherwise the arrays are written in place.
        if (ribbon.Positions.Length != n * 2)
        {
            ribbon.Positions = new Vector3[n * 2];
            ribbon.Colors = new Color[n * 2];
            ribbon.Triangles = [.. Enumerable.Range(0, Math.Max(n - 1, 0)).SelectMany(i => (int[])[i * 2, (i * 2) + 1, (i * 2) + 2, (i * 2) + 1, (i * 2) + 3, (i * 2) + 2])];
        }
        Matrix4x4.Invert(place, out var toLocal);
        for (var i = 0; i < n; i++)
        {
            var t = n > 1 ? i / (n - 1f) : 0;
            // A point between two others takes its direction from both neighbours, an end from its
            // only one.
            var along = points[Math.Min(i + 1, n - 1)] - points[Math.Max(i - 1, 0)];
            // Half the width goes to each side: from 0.1 to 0.3 the middle of three points has t
            // 0.5, width 0.2 and offset 0.1.
            var side = Maths.Normalize(Vector3.Cross(along, eye - points[i])) * (Maths.Lerp(StartWidth, EndWidth, t) / 2);
            ribbon.Positions[i * 2] = Vector3.Transform(points[i] - side, toLocal);
            ribbon.Positions[(i * 2) + 1] = Vector3.Transform(points[i] + side, toLocal);
            ribbon.Colors[i * 2] = ribbon.Colors[(i * 2) + 1] = Color.Lerp(StartColor, EndColor, t);
        }
        // Writing into the arrays counts no change by itself; this call does, and renews the box.
        ribbon.RecalculateBounds();
    }

    void Change<T>(ref T field, T value) where T : IEquatable<T>
    {
        // An equal value leaves the flag as it was, so it can't hide an earlier change.
        arranged &= field.Equals(value);
        field = value;
    }
}

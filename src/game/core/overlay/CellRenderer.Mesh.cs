/*
 * Turns the cells handed to SetZone into one flat mesh and draws it after each step, as long as
 * there is a zone, a material and a pathfinder. BuildMesh goes over the grid afresh for each draw,
 * and Show passes the result to the mesh only if the zone is new or the triangles differ. SetZone
 * must come before BuildMesh, which relies on its corner and cell arrays. Neighbouring cells share
 * corners, so the surface has no steps between them.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Zelk;

public sealed partial class CellRenderer
{
    const float Nowhere = -999;
    const float Lift = 0.025f;

    Material? mMaterial;

    [NonSerialized]
    readonly Mesh _mesh = new();

    /// <summary>The corners of the zone's cells, row by row, one more than cells each way.</summary>
    [NonSerialized]
    Vector3[]? _vertices;

    [NonSerialized]
    Vector2[] _uv = [];

    [NonSerialized]
    Color[] _colors = [];

    [NonSerialized]
    readonly List<int> _indexes = [];

    /// <summary>The zone has changed since the mesh was made.</summary>
    [NonSerialized]
    bool _isNew;

    public void Draw()
    {
        var grid = Pathfinder.Instance;
        // ClearZone leaves _cells null, and that hides the danger colours along with the zone.
        if (mMaterial == null || _cells is null || grid == null)
            return;
        BuildMesh(grid);
        Graphics.Draw(_mesh, Matrix4x4.CreateTranslation(0, Lift, 0), mMaterial);
        Dangers.Draw();
    }

    protected override void OnDestroy()
    {
        _mesh.Destroy();
        Dangers.Destroy();
    }

    protected override void OnAfterStep() => Draw();

    /// <summary>Corners rise to the highest cell around them that can be walked, so that the zone follows the ground.</summary>
    public Mesh BuildMesh(Pathfinder grid)
    {
        var corners = _vertices!;
        // Heights start far down because MergeHeight keeps the larger one; last frame's heights
        // would otherwise never sink.
        Array.Fill(corners, new Vector3(0, Nowhere, 0));
        _indexes.Clear();
        var bounds = Bounds.Nothing;
        for (var row = 0; row < _sizeY; row++)
            for (var column = 0; column < _sizeX; column++)
            {
                if (grid.FindNodeByCell(_centerX + column, _centerY + row) is not { } cell)
                    continue;
                // With 3 columns a row has 4 corners: row 1, column 2 gives near 6 and far 10, so
                // the triangles are 6, 10, 11 and 11, 7, 6.
                var near = GetIndex(row, column, _sizeX + 1);
                var far = near + _sizeX + 1;
                Raise(ref corners[near], cell, 0, 0);
                Raise(ref corners[near + 1], cell, 1, 0);
                Raise(ref corners[far], cell, 0, 1);
                Raise(ref corners[far + 1], cell, 1, 1);
                // This check follows Raise on purpose: cells outside the zone still lift the
                // corners they share with it.
                if (cell is not { walkable: true, busyId: 0 } || !_cells![column + (row * _sizeX)])
                    continue;
                _indexes.AddRange(near, far, far + 1, far + 1, near + 1, near);
                bounds = bounds.With(corners[near]).With(corners[far + 1]);
            }
        Show(bounds);
        return _mesh;
    }

    /// <summary>Most frames change nothing, and then the graphics card need not hear of it.</summary>
    void Show(Bounds bounds)
    {
        // Comparing triangles catches a cell that got busy or blocked without a new SetZone.
        if (!_isNew && CollectionsMarshal.AsSpan(_indexes).SequenceEqual(_mesh.Triangles))
            return;
        _isNew = false;
        (_mesh.Positions, _mesh.Uv, _mesh.Colors, _mesh.Triangles) = (_vertices!, _uv, _colors, [.. _indexes]);
        _mesh.RecalculateNormals();
        _mesh.Bounds = bounds.IsNothing ? default : bounds.Grown(1);
    }

    void MakeCorners(int columns, int rows)
    {
        // 3 by 2 cells need 4 * 3 = 12 corners.
        var count = (columns + 1) * (rows + 1);
        (_vertices, _uv, _colors) = (new Vector3[count], new Vector2[count], new Color[count]);
        Array.Fill(_vertices, new Vector3(0, Nowhere, 0));
        Array.Fill(_colors, Color.White);
        for (var i = 0; i < count; i++)
            _uv[i] = new Vector2(i % (columns + 1), i / (columns + 1));
    }

    static void Raise(ref Vector3 corner, Node cell, int right, int ahead)
    {
        const float Size = Pathfinder.CellSize;
        corner = new Vector3(Size * (cell.x + right), MergeHeight(corner.Y, cell.yCoord, cell.walkable), Size * (cell.y + ahead));
    }
}

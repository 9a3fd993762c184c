/*
 * Sorts cells by the kind of harmful zone they lie in and draws each kind as one mesh in its own
 * colour. CellRenderer calls Clear, then Look for each free cell in reach, then Build; Draw
 * afterwards repeats the built meshes until the next round. Cells passed to Look should be
 * walkable, since corner heights come from walkable cells alone.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Colours the cells in reach whose air or ground would harm whoever stops there.</summary>
public sealed class DangerCells
{
    /// <summary>Somebody stands about so high over the ground of a cell.</summary>
    const float Chest = 1.5f;

    /// <summary>
    /// Shared by all instances and overwritten by each Look; entries from count on are left from
    /// earlier calls.
    /// </summary>
    static readonly Collider[] near = new Collider[32];

    /// <summary>
    /// Look compares exact types, so a class derived from one of these zones matches none of them.
    /// </summary>
    readonly Area[] areas = [new(typeof(ToxicZone), "#5fae5a"), new(typeof(RadiationZone), "#c9d94a"), new(typeof(DamageZone), "#ff7a33")];

    public int Count => areas.Sum(x => x.Cells.Count);

    public void Clear() => Array.ForEach(areas, x => x.Cells.Clear());

    /// <summary>Looks which zones a cell lies in, if any.</summary>
    public void Look(Node cell)
    {
        // Triggers are included, and the mask ~0 lets all layers through.
        var count = Physics.Overlap(cell.GetPosition() + new Vector3(0, Chest, 0), 0.1f, near, ~0, triggers: true);
        for (var i = 0; i < count; i++)
            if (near[i].SceneObject.Get<Zone>().Exists(out var zone) && Array.Find(areas, x => x.Zone == zone.GetType()) is { } area)
            {
                area.Cells.Add(cell);
                // Stops at the first match, so a cell within two zones gets one colour and is not
                // drawn twice.
                return;
            }
    }

    public void Build(Pathfinder grid) => Array.ForEach(areas, x => x.Build(grid));

    public void Draw() => Array.ForEach(areas, x => x.Draw());

    public void Destroy() => Array.ForEach(areas, x => x.Mesh.Destroy());

    /// <summary>All cells that one kind of zone harms, within one line.</summary>
    sealed class Area
    {
        /// <summary>
        /// Higher than the zone's 0.025 and lower than the fighters' 0.06, so the three layers
        /// don't share a plane.
        /// </summary>
        const float Lift = 0.05f;

        readonly Material material = new("Cells");

        /// <summary>
        /// Index of each corner already placed in this build; it must be cleared together with the
        /// lists it points into.
        /// </summary>
        readonly Dictionary<(int X, int Y), int> corners = [];

        public Area(Type zone, string color)
        {
            Zone = zone;
            material.Values.Set("_Color", Color.Hex(color));
            material.Values.Set("_Fill", 2.2f);
        }

        public Type Zone { get; }

        public Mesh Mesh { get; } = new();

        public List<Node> Cells { get; } = [];

        public void Build(Pathfinder grid)
        {
            corners.Clear();
            var (places, uv, triangles) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
            foreach (var cell in Cells)
            {
                // Two cells side by side share two corners, which makes 6 places instead of 8.
                var (a, b, c, d) = (Corner(cell.x, cell.y), Corner(cell.x, cell.y + 1), Corner(cell.x + 1, cell.y + 1), Corner(cell.x + 1, cell.y));
                triangles.AddRange([a, b, c, c, d, a]);
            }
            (Mesh.Positions, Mesh.Uv, Mesh.Triangles) = ([.. places], [.. uv], [.. triangles]);
            Mesh.RecalculateNormals();

            int Corner(int x, int y)
            {
                if (corners.TryGetValue((x, y), out var known))
                    return known;
                places.Add(new Vector3(x * Pathfinder.CellSize, HeightOf(grid, x, y), y * Pathfinder.CellSize));
                uv.Add(new Vector2(x, y));
                return corners[(x, y)] = places.Count - 1;
            }
        }

        public void Draw()
        {
            if (Cells.Count > 0)
                Graphics.Draw(Mesh, Matrix4x4.CreateTranslation(0, Lift, 0), material);
        }

        /// <summary>A corner lies as high as the highest of the cells that meet there.</summary>
        static float HeightOf(Pathfinder grid, int column, int row)
        {
            // A corner is asked for only by a cell that touches it, so a walkable cell always
            // replaces this start value.
            var height = float.NegativeInfinity;
            for (var x = column - 1; x <= column; x++)
                for (var y = row - 1; y <= row; y++)
                    if (grid.FindNodeByCell(x, y) is { walkable: true } cell)
                        height = MathF.Max(height, cell.yCoord);
            return height;
        }
    }
}

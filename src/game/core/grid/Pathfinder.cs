using System.Numerics;

namespace Zelk;

/// <summary>The grid of the current level, on which characters stand, walk and fight.</summary>
public sealed partial class Pathfinder : Component
{
    /// <summary>Metres.</summary>
    public const float CellSize = 2;

    static Pathfinder? instance;

    /// <summary>Column by column.</summary>
    public Node[] Map = [];

    /// <summary>How far down and up a step between neighbours may lead.</summary>
    public float MaxFalldownHeight = 1;

    public float ClimbLimit = 1;

    public int HeuristicAggression;

    public float MaxHighest = 100;

    public int Width = 1;

    public int Height = 1;

    PathData? _pathData;
    bool _enableOutMap = true;
    bool _overrideOutMap;
    Vector4 _overrideOutMapRect;

    /// <summary>Haze lies around the level.</summary>
    public bool EnableOutMap => _enableOutMap;

    /// <summary>Where the haze begins: the first cell and the size of what it leaves free.</summary>
    public Vector4 MapOutRect => _overrideOutMapRect;

    /// <summary>None where all ground is alike.</summary>
    public PathData? PathData
    {
        get => _pathData;
        set => _pathData = value;
    }

    /// <summary>None between levels.</summary>
    public static Pathfinder? Instance => instance == null ? null : instance;

    public static (int X, int Y) GetCell(Vector3 pos) => ((int)MathF.Floor(pos.X / CellSize), (int)MathF.Floor(pos.Z / CellSize));

    public static Vector2 GetPostionByCell(int x, int y) => new((CellSize * x) + (CellSize / 2), (CellSize * y) + (CellSize / 2));

    public int GetIndex(int x, int y) => y + (x * Height);

    public Node[] GetMap() => Map;

    public Node? FindNode(Vector3 pos)
    {
        var (x, y) = GetCell(pos);
        return FindNodeByCell(x, y);
    }

    public Node? FindNodeByCell(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height ? Map[GetIndex(x, y)] : null;

    /// <summary>The nearest cell of the grid's edge for places outside it.</summary>
    public Node FindNodeByCellClamped(int x, int y) => Map[GetIndex(Math.Clamp(x, 0, Width - 1), Math.Clamp(y, 0, Height - 1))];

    public Node FindAnyNode(Vector3 pos)
    {
        var (x, y) = GetCell(pos);
        return FindNodeByCellClamped(x, y);
    }

    public int FindNodeIDByCell(int x, int y) => FindNodeByCell(x, y)?.ID ?? -1;

    public Node? FindNodeByID(int id) => id >= 0 && id < Map.Length ? Map[id] : null;

    /// <summary>Keeps what the level stores of its cells, and numbers them; forced, it begins with bare ones.</summary>
    public void CreateMap(bool force)
    {
        if (force || Map.Length != Width * Height)
            Map = [.. Enumerable.Range(0, Width * Height).Select(_ => new Node())];
        for (var id = 0; id < Map.Length; id++)
        {
            var cell = Map[id];
            (cell.ID, cell.x, cell.y) = (id, id / Height, id % Height);
            var middle = GetPostionByCell(cell.x, cell.y);
            (cell.xCoord, cell.zCoord) = (middle.X, middle.Y);
        }
    }

    protected override void OnCreate() => instance = this;

    protected override void OnEnable()
    {
        instance = this;
        CreateMap(false);
        if (!_overrideOutMap)
            _overrideOutMapRect = new Vector4(0, 0, Width, Height);
        Graphics.Globals.Set("_MapOutRect", _overrideOutMapRect);
    }
}

using System.Numerics;

namespace Zelk;

/// <summary>Leads companions round poison, radiation and fire, if there is a way. Who is sent inside still goes there.</summary>
static class HarmMap
{
    const byte Harmful = 7;

    /// <summary>A level whose author has drawn other costs keeps them.</summary>
    public static void Draw()
    {
        if (!Pathfinder.Instance.Exists(out var grid) || grid.PathData != null)
            return;
        var zones = App.Current.Scene.FindAll<Zone>().Where(x => x is ToxicZone or RadiationZone or DamageZone).ToList();
        if (zones.Count == 0)
            return;
        var costs = new byte[grid.Map.Length];
        Array.Fill(costs, (byte)1);
        foreach (var zone in zones)
            foreach (var shape in zone.SceneObject.GetAll<Collider>())
                Mark(grid, shape, costs);
        grid.PathData = new PathData { CostData = costs };
    }

    static void Mark(Pathfinder grid, Collider shape, byte[] costs)
    {
        var ((left, near), (right, far)) = (Pathfinder.GetCell(shape.Bounds.Min), Pathfinder.GetCell(shape.Bounds.Max));
        for (var x = left; x <= right; x++)
            for (var y = near; y <= far; y++)
                if (grid.FindNodeByCell(x, y) is { } cell && Touches(shape, cell.GetPosition()))
                    costs[cell.ID] = Harmful;
    }

    static bool Touches(Collider shape, Vector3 middle)
    {
        var beside = Vector3.Abs(shape.Nearest(middle) - middle);
        return MathF.Max(beside.X, beside.Z) <= Pathfinder.CellSize / 2;
    }
}

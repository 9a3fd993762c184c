namespace Zelk;

/// <summary>A place that the art tools have laid out: it stands under this object, and the grid learns where one can walk.</summary>
public sealed class LaidOutPlace : Component
{
    /// <summary>Where the layout lies.</summary>
    public string Folder = "";

    protected override void OnCreate()
    {
        if (Layout.Load(Folder) is not { } layout)
        {
            Log.Error($"'{Name}' finds no layout in '{Folder}'.");
            return;
        }
        foreach (var light in layout.Build(Folder, lamps: true, SceneObject).GetAllInChildren<Light>())
            light.SceneObject.Add<DimByDay>();
    }

    protected override void OnEnable()
    {
        var grid = Pathfinder.Instance;
        if (grid != null)
            grid.MeasureGround();
    }
}

using System.Numerics;

namespace Zelk;

/// <summary>A place that the art tools have laid out: it stands under this object, and the grid learns where one can walk.</summary>
public sealed class LaidOutPlace : Component
{
    /// <summary>The part of a building's model that covers it.</summary>
    const string Roof = "Roof";

    const string Walls = "Walls";

    /// <summary>How far roofs reach out over the walls.</summary>
    const float Overhang = 0.45f;

    /// <summary>Where the layout lies.</summary>
    public string Folder = "";

    protected override void OnCreate()
    {
        if (Layout.Load(Folder) is not { } layout)
        {
            Log.Error($"'{Name}' finds no layout in '{Folder}'.");
            return;
        }
        var place = layout.Build(Folder, lamps: true, SceneObject);
        var lamps = place.GetAllInChildren<Light>();
        foreach (var lamp in lamps)
            lamp.SceneObject.Add<DimByDay>();
        foreach (var shown in place.GetAllInChildren<MeshRenderer>())
            if (shown.Name == Roof)
                Cover(shown, lamps);
    }

    /// <summary>Roof and walls go while the party is below; until then nobody can point at what they hide.</summary>
    static void Cover(MeshRenderer roof, List<Light> lamps)
    {
        var (building, eaves) = (roof.SceneObject.Parent!, roof.Mesh!.Bounds);
        var inside = new SceneObject("Inside", building) { Layer = roof.SceneObject.Layer };
        var room = inside.Add<BoxCollider>();
        room.IsTrigger = true;
        room.Size = new Vector3(eaves.Size.X - (Overhang * 2), eaves.Min.Y, eaves.Size.Z - (Overhang * 2));
        room.Center = new Vector3(eaves.Center.X, eaves.Min.Y / 2, eaves.Center.Z);
        // A glow in the air needs a lamp below it, and those of rooms hang from the roof.
        foreach (var lamp in lamps)
            if (Bounds.Around(room.Center, room.Size).Contains(building.ToLocal(lamp.Position)))
                lamp.Halo = 0;
        foreach (var part in building.Children.ToArray())
            if (part.Name is Roof or Walls)
                part.Parent = inside;
        // Nobody gets up there, and a pointer has to reach the room.
        foreach (var solid in roof.SceneObject.GetAll<Collider>())
            solid.Destroy();
        var zone = inside.Add<AutoOverlap>();
        zone._groundType = CreatureProto.SoundsData.GroundType.Wood;
        new SceneObject("Skylight", building) { LocalPosition = room.Center with { Y = eaves.Min.Y + 1 } }.Add<Skylight>().Room = zone;
        inside.Add<MixerParamCharacterOverlap>();
    }

    protected override void OnEnable()
    {
        var grid = Pathfinder.Instance;
        if (grid != null)
            grid.MeasureGround();
    }
}

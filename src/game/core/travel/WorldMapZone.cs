namespace Zelk;

/// <summary>Ground around a place on the map of the world. Who stands there may enter the place.</summary>
public class WorldMapZone : Component
{
    /// <summary>The level that lies there.</summary>
    public string LevelPath = "";

    public string EnterPoint = "EnterPoint";

    /// <summary>Seen from the first visit on.</summary>
    SceneObject? _visualZone;

    /// <summary>Found in the scene when the template names none.</summary>
    public WorldMapView? WorldMap;

    [NonSerialized]
    public bool showed;

    public bool CanFind = true;

    /// <summary>The first visit begins with a video.</summary>
    public bool showIntro;

    [field: NonSerialized]
    protected bool inZone { get; private set; }

    protected override void OnEnable()
    {
        if (WorldMap == null)
            WorldMap = App.Current.Scene.FindFirst<WorldMapView>();
    }

    protected override void OnStart()
    {
        if (_visualZone != null)
            _visualZone.SetActive(false);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // A parked car or a dropped thing opens no door.
        if (!CanFind || !LevelExit.IsPlayer(other))
            return;
        inZone = true;
        if (_visualZone != null)
            _visualZone.SetActive(true);
        Offer(EnterPoint);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!LevelExit.IsPlayer(other))
            return;
        inZone = false;
        if (WorldMap != null)
            WorldMap.OnLeaveZone();
    }

    protected void Offer(string enterPoint)
    {
        if (WorldMap != null)
            WorldMap.OnEnterZone(LevelPath, enterPoint, showIntro);
    }
}

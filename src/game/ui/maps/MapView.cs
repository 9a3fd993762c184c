/*
 * Shows a map picture behind a mask and names the places the party has heard of. LoadMap releases
 * the old picture and asks for the next; when that arrives, SetPicture resets the zoom, lays out
 * the places and raises OnUpdated. Position and Zoom both end in ApplyPositionAndZoom, which holds
 * them within their limits. Place views come from a pool, and a single vehicle marker is moved to
 * the place where the vehicle is parked.
 */
using System.Numerics;
using Zelk.Common;

namespace Zelk;

/// <summary>A map in a window, with the names of its places. It can be moved and enlarged, but always fills the window.</summary>
public sealed class MapView : Component
{
    /// <summary>
    /// Compared with a squared distance, so moves shorter than 0.00001 are ignored.
    /// </summary>
    const float SamePlace = 1e-10f;

    Picture _mapImage = null!;
    RectNode _maskRT = null!;
    float _maxZoom = 1;
    Vector2 _position;
    float _zoom = 1;
    Template? _placeTemplate;
    SceneObject? _placesContainer;
    EventList<bool> _globalAvailable = new();

    readonly List<MapPlaceView> _places = [];

    [NonSerialized]
    ObjectPool<MapPlaceView>? _placesPool;

    [NonSerialized]
    SceneObject? _carMarker;

    [NonSerialized]
    string _levelName = "";

    /// <summary>A new picture is in place.</summary>
    public EventList OnUpdated { get; private set; } = new();

    /// <summary>How far the map of the world reaches, in cells.</summary>
    [field: NonSerialized]
    public int[] WorldMapSize { get; private set; } = [0, 0];

    /// <summary>From the middle of the window to that of the picture, in units of the window.</summary>
    public new Vector2 Position
    {
        get => _position;
        set
        {
            if (Vector2.DistanceSquared(value, _position) >= SamePlace)
                SetPositionForce(value);
        }
    }

    public float Zoom
    {
        get => _zoom;
        set
        {
            // Zero or less becomes the smallest positive float, which ApplyPositionAndZoom then
            // raises to the least zoom that fills the window.
            value = value <= 0 ? float.Epsilon : value;
            if (value == _zoom)
                return;
            // What stands in the middle of the window stays there.
            _position *= value / _zoom;
            _zoom = value;
            ApplyPositionAndZoom();
        }
    }

    public void SetPositionForce(Vector2 position)
    {
        _position = position;
        ApplyPositionAndZoom();
    }

    public Vector2 GetSize() => _mapImage.Rect.Size;

    /// <summary>A point of the screen in parts of the picture, from its middle.</summary>
    public Vector2 GetNormalizedPosition(Vector2 screen) =>
        _mapImage.Rect.TryGetLocalPoint(screen, out var point) ? point / GetSize() : Vector2.Zero;

    public void ForceShowWorld(bool flag) => LoadMap(flag ? Game.World.GetWorldMapName : Game.World.LevelName);

    public void LoadMap(string? levelName)
    {
        var name = _levelName = levelName ?? "";
        _globalAvailable.Raise(!Game.World.IsOnWorldMap);
        Release();
        MapPictures.Load(name, sprite =>
        {
            // Loads may end after another map was asked for, or after this object is gone. name
            // belongs to this request and _levelName to the latest; a picture that comes too late
            // is released here, as nothing else will hold it.
            if (IsDestroyed || name != _levelName)
                MapPictures.Release(sprite);
            else
                SetPicture(sprite);
        });
    }

    public void ApplyPositionAndZoom()
    {
        var (picture, window) = (GetSize(), _maskRT.Size);
        // The larger ratio covers both sides: a picture of 1000 by 500 in a window of 400 by 400
        // needs the larger of 0.4 and 0.8.
        var min = MathF.Max(window.X / picture.X, window.Y / picture.Y);
        // The least zoom is applied last, so it wins over _maxZoom when a picture is small.
        _zoom = MathF.Max(MathF.Min(_zoom, _maxZoom), min);
        _mapImage.SceneObject.LocalScale = new Vector3(_zoom, _zoom, 1);
        // The picture may move by half of what sticks out, so the zoom must be settled first. At
        // 0.8 the same picture is 800 by 400 and may move 200 sideways, but not up or down.
        _position = ClampPosition(_position, ((picture * _zoom) - window) / 2);
        _mapImage.SceneObject.LocalPosition = new Vector3(_position, 0);
    }

    public static Vector2 ClampPosition(Vector2 position, Vector2 bounds) => Vector2.Clamp(position, -bounds, bounds);

    protected override void OnEnable()
    {
        // The pool and the vehicle marker come before LoadMap, since a picture that is already
        // there may arrive at once and SetupPlaces uses both.
        if (_placeTemplate != null && _placesContainer != null)
            _placesPool ??= new ObjectPool<MapPlaceView>(() => _placeTemplate.Instantiate(_placesContainer).Get<MapPlaceView>());
        if (_carMarker == null)
            _carMarker = MapPictures.MakeVehicle(SceneObject);
        GlobalEvents.AddListener<LevelLoaded>(HandleLevelChanged);
        LoadMap(Game.World.LevelName);
        ApplyPositionAndZoom();
    }

    protected override void OnDisable() => GlobalEvents.RemoveListener<LevelLoaded>(HandleLevelChanged);

    protected override void OnDestroy() => Release();

    void HandleLevelChanged(LevelLoaded loaded) => LoadMap(loaded.levelName);

    void Release()
    {
        MapPictures.Release(_mapImage.Sprite);
        _mapImage.Sprite = null;
    }

    void SetPicture(Sprite? sprite)
    {
        _mapImage.Sprite = sprite;
        // The size must be set before ApplyPositionAndZoom measures the picture. OnUpdated comes
        // last, because its listeners place markers by that size.
        _mapImage.SetNativeSize();
        _zoom = 1;
        SetupPlaces(_levelName);
        ApplyPositionAndZoom();
        OnUpdated.Raise();
    }

    void SetupPlaces(string levelName)
    {
        foreach (var place in _places)
        {
            place.SceneObject.SetActive(false);
            // Only the pool fills _places, so it exists whenever there is something to give back.
            _placesPool!.Release(place);
        }
        _places.Clear();
        if (_carMarker != null)
            _carMarker.SetActive(false);
        var known = MiniMapProto.Load(levelName);
        // Leaves WorldMapSize as it was, which MapPlayerView checks before it places its marker in
        // the world.
        if (_placesPool is null || known == null)
            return;
        WorldMapSize = known.worldSize;
        var vehicle = MapPictures.FindVehicle();
        foreach (var place in known.places)
        {
            if (!Game.World.map.HasLocation(place.id))
                continue;
            var view = _placesPool.Get()!;
            view.SceneObject.SetActive(true);
            view.Setup(place);
            _places.Add(view);
            // FindVehicle answers in lower case, and with an empty string when no vehicle is
            // parked.
            if (vehicle.Length > 0 && vehicle == place.id.ToLowerInvariant())
                ShowVehicle(view.SceneObject);
        }
    }

    void ShowVehicle(SceneObject place)
    {
        if (_carMarker == null)
            return;
        _carMarker.SetParent(place, keepWorld: false);
        _carMarker.LocalScale = Vector3.One;
        _carMarker.LocalPosition = Vector3.Zero;
        _carMarker.SetActive(true);
    }
}

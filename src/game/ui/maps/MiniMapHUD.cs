/*
 * Draws the map of the level or the world with fog, place names and markers for the player and the
 * goal. Every step runs Invalidate, which compares the picture, fog and captions with what was
 * last shown and renews them only on a difference. _toLocationName is the map wanted and
 * _levelName the one last asked for; ShowPicture loads when they differ. OnEnable starts with the
 * level and makes the place names, which OnDisable destroys.
 */
using System.Numerics;

namespace Zelk;

/// <summary>
/// The map for the mouse: a click sends the player there, the wheel zooms, the right button drags. It shows the level
/// or the world around it, under the fog of what nobody has seen.
/// </summary>
public sealed partial class MiniMapHUD : Component, ILocalizedText
{
    /// <summary>The map fills its window.</summary>
    const float FirstScale = 0.75f;

    SceneObject _point = null!;
    /// <summary>
    /// Marks the end of the player's path; hidden when there is none or another map than the
    /// level's is shown.
    /// </summary>
    SceneObject _move = null!;

    [NonSerialized]
    Texture _texture = null!;

    [NonSerialized]
    string _levelName = "";

    [NonSerialized]
    Vector2 _dragPos;

    /// <summary>
    /// Asks PlaceMarkers to centre on the player once. A new picture sets it again, because its
    /// size changes where the marker lies.
    /// </summary>
    [NonSerialized]
    bool _snapToPlayer = true;

    Label ScaleText = null!;
    Label MapText = null!;

    /// <summary>Says which map the button leads to; there is no other one on the map of the world.</summary>
    Label? _switch;

    [NonSerialized]
    string _toLocationName = "";

    [NonSerialized]
    byte[] _fogOfWar = [];

    /// <summary>
    /// The bytes last drawn. Comparing contents also notices an array that was changed in place; a
    /// fog longer than this would make CopyTo throw.
    /// </summary>
    [NonSerialized]
    readonly byte[] _drawnFog = new byte[Game.FogOfWarMapX * Game.FogOfWarMapY];

    SceneObject m_MapObjects = null!;
    AudioClipRef _audioMapSwitch = new();

    [NonSerialized]
    int[] _worldSize = [0, 0];

    [NonSerialized]
    Picture _mapImage = null!;

    [NonSerialized]
    RectNode _rect = null!;

    [NonSerialized]
    (float Scale, string Location) _written;

    static string Level => Game.World.LevelName ?? "";

    public bool IsVirtualWorldMapMode => _toLocationName != Level;

    float Scale
    {
        get => SceneObject.LocalScale.X;
        set => SceneObject.LocalScale = new Vector3(value);
    }

    /// <summary>
    /// Forgets what was written, so that WriteCaptions writes again on the next step.
    /// </summary>
    void ILocalizedText.UpdateText() => _written = default;

    public void Invalidate()
    {
        ShowPicture();
        PlaceMarkers();
        // The level's fog is fetched at each step; that of the world is loaded once, in
        // SwitchLocalAndWorldMap.
        if (!IsVirtualWorldMapMode)
            _fogOfWar = Game.World.FogOfWar;
        DrawFog();
        var onWorldMap = IsVirtualWorldMapMode || Game.World.IsOnWorldMap;
        foreach (var label in m_MapObjects.Children)
            label.SetActive(onWorldMap && Game.World.map.HasLocation(label.Name));
        WriteCaptions();
    }

    /// <summary>Keeps the picture over its window.</summary>
    public void UpdateMinimapPos()
    {
        var reach = Scale * _rect.Size / 2;
        var window = _rect.Parent!.Size / 2;
        var place = SceneObject.LocalPosition;
        // Both are half sizes. With a reach of 300 and a window of 200 the picture may move from
        // -100 to 100; if it is smaller than the window, both limits are 0 and it stays in the
        // middle.
        var held = Vector2.Clamp(new Vector2(place.X, place.Y), Vector2.Min(window - reach, Vector2.Zero), Vector2.Max(Vector2.Zero, reach - window));
        SceneObject.LocalPosition = new Vector3(held, place.Z);
    }

    public void SwitchLocalAndWorldMap()
    {
        var world = Game.World;
        if (world.IsOnWorldMap)
            return;
        _snapToPlayer = true;
        if (IsVirtualWorldMapMode)
            _toLocationName = Level;
        else
        {
            _fogOfWar = world.LoadFogOfWar(world.GetWorldMapName);
            _toLocationName = world.GetWorldMapName;
        }
        Invalidate();
        world.HUD.PlayUISound(_audioMapSwitch.Get());
    }

    public void ReleaseMap()
    {
        MapPictures.Release(_mapImage.Sprite);
        _mapImage.Sprite = null;
    }

    protected override void OnCreate()
    {
        _texture = new Texture(Game.FogOfWarMapX, Game.FogOfWarMapY, TextureFormat.Alpha);
        _mapImage = Get<Picture>()!;
        _rect = _mapImage.Rect;
        _mapImage.Material = new Material("Map");
        _mapImage.Material.Values.Set("_FogOfWar", _texture);
        _mapImage.Material.Values.Set("_Paper", App.Current.Assets.Load<Texture>(MapPictures.Unknown));
        // Hidden until ShowPicture has a sprite for it.
        _mapImage.Enabled = false;
    }

    protected override void OnEnable()
    {
        _toLocationName = Level;
        Scale = FirstScale;
        _snapToPlayer = true;
        // Names come from the world's map, even while the level is shown. Without its data none
        // are made, and _worldSize keeps its last value.
        var known = MiniMapProto.Load(Game.World.GetWorldMapName);
        if (known == null)
            return;
        _worldSize = known.worldSize;
        AddLocations(known.places);
    }

    protected override void OnStep() => Invalidate();

    protected override void OnDisable() => m_MapObjects.DestroyChildren();

    protected override void OnDestroy()
    {
        ReleaseMap();
        _texture.Destroy();
    }

    void AddLocations(MiniMapProto.Place[] places)
    {
        var vehicle = MapPictures.FindVehicle();
        var template = ResourceManager.Load<Template>("UI/Prefabs/MiniMapLocation", ResourceManager.EXT_TEMPLATE)!;
        foreach (var place in places)
        {
            if (!Game.World.map.HasLocation(place.id))
                continue;
            var made = template.Instantiate(m_MapObjects);
            made.Name = place.id;
            made.GetInChildren<Label>()!.Text = Localization.Localize(place.localization);
            var rect = made.Get<RectNode>()!;
            rect.AnchoredPosition = new Vector2(place.x, place.y);
            // Adds to the template's own size, which works because each object is fresh and gets
            // this once.
            rect.SizeDelta += new Vector2(place.w, place.h);
            made.Get<MiniMapLocationHUD>()!.SetBigMode(place.placeType == MiniMapProto.PlaceType.Location);
            made.SetActive(false);
            if (vehicle.Length > 0 && vehicle == place.id.ToLowerInvariant())
                MapPictures.MakeVehicle(made);
        }
    }

    void ShowPicture()
    {
        if (_levelName == _toLocationName)
            return;
        // Set before the load, so that the next steps do not ask again while the picture is on its
        // way.
        var name = _levelName = _toLocationName;
        ReleaseMap();
        MapPictures.Load(name, sprite =>
        {
            // The player may have turned to another map meanwhile.
            if (IsDestroyed || name != _levelName)
            {
                MapPictures.Release(sprite);
                return;
            }
            _mapImage.Sprite = sprite;
            _mapImage.Enabled = true;
            _mapImage.SetNativeSize();
            _snapToPlayer = true;
        });
    }

    void PlaceMarkers()
    {
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        var at = IsVirtualWorldMapMode ? MapPictures.ToWorldMap(_worldSize) : MapPictures.ToMap(player.Position);
        // The pattern also fails on a null or empty path, and then there is no goal.
        var goal = !IsVirtualWorldMapMode && player.Path is [.., var last] ? last : null;
        _move.SetActive(goal is not null);
        var size = _rect.Size;
        // Undoes the map's scale, so the markers keep their size on the screen: at 0.5 they get 2.
        _point.LocalScale = _move.LocalScale = new Vector3(1 / Scale);
        _point.LocalPosition = new Vector3((at * size) - (size / 2), 0);
        if (goal is not null)
            _move.LocalPosition = new Vector3((MapPictures.ToMap(goal.GetPosition()) * size) - (size / 2), 0);
        _point.LocalEuler = new Vector3(0, 0, -player.SceneObject.Euler.Y);
        if (!_snapToPlayer)
            return;
        // Brings the player to the middle: at scale 0.5 a marker at 200 needs the picture at -100.
        // UpdateMinimapPos may then pull it back, so near an edge the player stands off the
        // middle.
        _rect.AnchoredPosition = new Vector2(-_point.LocalPosition.X, -_point.LocalPosition.Y) * Scale;
        _snapToPlayer = false;
        UpdateMinimapPos();
    }

    void DrawFog()
    {
        if (_fogOfWar.AsSpan().SequenceEqual(_drawnFog))
            return;
        _fogOfWar.CopyTo(_drawnFog, 0);
        Fog.Soften(_drawnFog, _texture.Bytes);
        _texture.MarkChanged();
    }

    void WriteCaptions()
    {
        if (_written == (Scale, _toLocationName))
            return;
        _written = (Scale, _toLocationName);
        var meters = _toLocationName == Game.World.GetWorldMapName ? 100000 : 1000;
        // A smaller scale gives a larger number: for a level at 0.75 it is 1000 / 0.75, cut to
        // 1333.
        ScaleText.Text = Game.Format(Localization.Localize("pdamenu.scale"), (int)(meters / Scale));
        MapText.Text = Game.Format(Localization.Localize("pdamenu.location"), Localization.Localize("location." + _toLocationName.ToLowerInvariant()));
        if (_switch == null)
            return;
        _switch.Text = Localization.Localize(IsVirtualWorldMapMode ? "pdamenu.tolevel" : "pdamenu.toworld");
        // Hides the label's parent too, as SwitchLocalAndWorldMap does nothing when the party is
        // on the world map.
        _switch.SceneObject.Parent!.SetActive(!Game.World.IsOnWorldMap);
    }
}

/*
 * Loads a level over several frames and sets the party down in it. UpdateNextLevel stores and
 * clears the old level, then starts LoadLevel, which waits for the template, instantiates it and
 * fills it from the stored file or, on a first visit, from the level's own list of entities. Only
 * then does Enter run, where ParkVehicle may replace the entrance before PlacePlayer looks it up.
 * Template and geometry stay in fields until ReleaseLevel, which has to come before the next
 * OpenLevel overwrites them.
 */
using System.Diagnostics;
using System.Numerics;
using Zelk.SaveLoad;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>The second half of a change of level, spread over frames.</summary>
public sealed partial class Game
{
    /// <summary>The name of a level's root.</summary>
    const string LevelObject = "Level";

    /// <summary>An entrance that stands for the party's place on the map of the world.</summary>
    const string WorldMapEntrance = "_WorldMap";

    const string VehicleExit = "OutVehiclePoint";

    [NonSerialized]
    Template? _levelProto;

    [NonSerialized]
    SceneObject? _levelGeometry;

    public void ReleaseLevel()
    {
        var level = App.Current.Scene.Find(LevelObject);
        if (level != null)
            level.DestroyNow();
        ReleaseLevelResources();
    }

    public void ReleaseLevelResources()
    {
        if (_levelGeometry != null)
            _levelGeometry.DestroyNow();
        // The instance goes before the template it was made from. Clearing both fields keeps a
        // second call from releasing the same template again.
        ResourceManager.Release(_levelProto, isAddressable: true);
        (_levelGeometry, _levelProto) = (null, null);
    }

    /// <summary>
    /// Works with the names it was given: whoever asks for another level meanwhile is served afterwards.
    /// </summary>
    IEnumerator<Wait> LoadLevel(string level, string entrance, string left)
    {
        Zelk.Engine.Log.Info("<color=green>LoadLevelDelayed</color>");
        yield return Wait.FrameEnd;
        App.Current.Assets.DropUnused();
        Zelk.Engine.Log.Info("<color=green>LoadLevelStep0</color>");
        var place = new Arrival<Template>($"Levels/{level}/Level", ResourceManager.EXT_TEMPLATE);
        yield return Wait.Until(() => place.Done);
        Zelk.Engine.Log.Info("<color=green>LoadLevelStep1</color>");
        OpenLevel(level, place.Asset);
        HUD.GetLoadingWaitState?.SetShouldUpdate(true);
        // The stored file alone decides whether this is a first visit. If it exists, the level's
        // own list is not even requested, so entities come from one source and not from both.
        var (stored, source) = (SaveGameLogic.GetProgressPath(level + ".dat"), "");
        var visited = File.Exists(stored);
        Zelk.Engine.Log.Info($"<color=green>LoadLevelStep1 {(visited ? 0 : 1)}</color>");
        if (!visited)
        {
            var list = new Arrival<TextAsset>($"Levels/{level}/Entities", ResourceManager.EXT_SCRIPT);
            yield return Wait.Until(() => list.Done);
            source = list.Asset == null ? "" : list.Asset.Text;
        }
        Zelk.Engine.Log.Info($"<color=green>LoadLevel {stored} name: {(source.Length > 0 ? "Entities" : "")} </color>");
        if (visited || source.Length > 0)
            LoadItems(stored, source);
        _fogOfWar = LoadFogOfWar(visited ? level : "");
        OnFoWChanged.Raise();
        // Needs the entities in place, and may answer with another entrance than it was given, so
        // LevelLoaded reports where the party really arrived.
        entrance = Enter(entrance, left);
        GlobalEvents.PerformEvent(new LevelLoaded(level, entrance));
        HUD.GetCanvasesSwitcher.SetCanvasesEnabled(CanvasesSwitcher.CanvasKind.UI, false);
        CircleSavesController.Reset();
        // Until here UpdateNextLevel turns back at once; a request noted meanwhile is taken up in
        // a later frame, provided it names another level than this one.
        IsLevelLoading = false;
        Zelk.Engine.Log.Info($"###Level loaded in: {Stopwatch.GetElapsedTime(_levelLoadStartTime).TotalSeconds:0.00}");
    }

    /// <summary>A level that cannot be read is an empty one, which the player can leave again through a save.</summary>
    void OpenLevel(string name, Template? template)
    {
        if (template == null)
            Zelk.Engine.Log.Error($"There is no level '{name}'.");
        _levelProto = template;
        _levelGeometry = template == null ? new SceneObject(LevelObject) : template.Instantiate();
    }

    /// <summary>Puts the party where it arrives, and tells where that was.</summary>
    string Enter(string entrance, string left)
    {
        UpdateTerrainDrawDetailDistance();
        if (Player is not null)
            foreach (var mate in GetAllTeamMates())
                mate.OnLevelIn();
        // An empty entrance, as after a saved game, skips parking and placing: the party keeps its
        // loaded positions and is only respawned.
        if (entrance.Length > 0)
            entrance = ParkVehicle(entrance, left);
        if (PlayerCharacter is var player && player != null)
        {
            if (entrance.Length > 0)
                PlacePlayer(player, entrance);
            player.ReSpawn();
        }
        ShowTeamMate(entrance.Length > 0, entrance.Length > 0 && IsOnWorldMap);
        if (Player is { } control)
            control.CameraSnap = true;
        return entrance;
    }

    /// <summary>Who arrives by car leaves it where the level wants it. Tells where the party arrives then.</summary>
    string ParkVehicle(string entrance, string left)
    {
        if (_vehicle is not { } vehicle)
            return entrance;
        var scene = App.Current.Scene;
        if (vehicle.drive)
        {
            // On the world map, or in a level with a battle point for vehicles, the party stays in
            // the vehicle and keeps its entrance.
            if (IsOnWorldMap || scene.Find("EnterVehiclePointBattle") != null)
                return entrance;
            var park = scene.Find("EnterVehiclePoint");
            if (park == null)
                park = scene.Find(entrance);
            // Neither a parking point nor the entrance exists, so there is nowhere to eject to and
            // the party drives on.
            if (park == null)
                return entrance;
            VehicleEject(park.Position, park.Rotation);
            return VehicleExit;
        }
        // On foot, the vehicle is put out only on coming to the world map from the very level it
        // was left in, and on the same map. Coming from any other level leaves it alone.
        if (entrance != WorldMapEntrance || left != vehicle.location || _worldMapID != vehicle.worldmapId)
            return entrance;
        VehicleEject(new Vector3(m_WorldPos.X, 0, m_WorldPos.Y), Quaternion.Identity);
        return VehicleExit;
    }

    void PlacePlayer(CharacterComponent player, string entrance)
    {
        var point = App.Current.Scene.Find(entrance);
        // The map position is flat, so its Y becomes Z: (12, 30) puts the player at (12, 0, 30).
        // Elsewhere an entrance that is not found leaves the player in place.
        if (entrance == WorldMapEntrance)
            player.Position = new Vector3(m_WorldPos.X, 0, m_WorldPos.Y);
        else if (point != null)
        {
            (player.Position, player.SceneObject.Rotation) = (point.Position, point.Rotation);
            AimCamera(point);
        }
        // Comes second so that an object such as "EnterPoint.Camera" overrides the view taken from
        // the entrance itself; without one, the earlier aim stands.
        AimCamera(App.Current.Scene.Find(entrance + ".Camera"));
    }

    void AimCamera(SceneObject? from)
    {
        if (cameraControl == null || from == null)
            return;
        cameraControl.SetOrientX(from.Euler.Y);
        cameraControl.SetPosition(from.Position);
    }

    /// <summary>An asset on its way.</summary>
    sealed class Arrival<T> where T : EngineObject
    {
        public Arrival(string path, string ext) => ResourceManager.LoadAsync<T>(path, ext, asset => (Asset, Done) = (asset, true));

        public T? Asset { get; private set; }

        /// <summary>
        /// Tells only that the callback has run. Asset may still be null then, so whoever waits has
        /// to check it.
        /// </summary>
        public bool Done { get; private set; }
    }
}

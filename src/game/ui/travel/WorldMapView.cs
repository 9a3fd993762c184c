namespace Zelk;

/// <summary>
/// The journey over the map of the world. While the party walks hours go by, now and then it meets somebody, and where
/// a place lies it may enter.
/// </summary>
public sealed partial class WorldMapView : Component
{
    const float SizeOfTravellers = 0.5f;

    SceneObject _enterButton = null!;
    SceneObject _dateTime = null!;

    /// <summary>Makes camp in the open; on a doorstep there is only the way in.</summary>
    SceneObject? _campButton;

    /// <summary>The list of places, which would stand over a talk.</summary>
    SceneObject? _goals;

    Encounter _encounter = null!;

    /// <summary>The level where the party stands; empty on the way.</summary>
    [NonSerialized]
    string _zoneName = "";

    [NonSerialized]
    string _enterPoint = "";

    [NonSerialized]
    bool _showIntro;

    /// <summary>The party has been made as small as the map wants it.</summary>
    [NonSerialized]
    bool _setScale;

    public void OnEnterZone(string zoneName, string enterPoint, bool showIntro)
    {
        if (SceneObject.ActiveInHierarchy)
            (_zoneName, _enterPoint, _showIntro) = (zoneName, enterPoint, showIntro);
    }

    public void OnLeaveZone() => (_zoneName, _showIntro) = ("", false);

    public void Invalidate()
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.WorldViewMode = true;
        var player = Game.World.PlayerCharacter;
        if (_setScale || player == null)
            return;
        player.SceneObject.LocalScale = new(SizeOfTravellers);
        _setScale = true;
    }

    /// <summary>Sends the party to a place.</summary>
    public void OnMapClick(string mapName)
    {
        headedFor = mapName;
        if (marksOnly)
            return;
        var place = SceneObject.GetAllInChildren<WorldMapZone>().Find(x => x.LevelPath == mapName);
        if (place != null)
            Game.World.Player?.MoveTo(place.Position, 0, true);
    }

    public void OnSnapCameraClick()
    {
        if (Game.World.Player is { } player)
            player.CameraSnap = true;
    }

    protected override void OnEnable()
    {
        if (_vehicleTemplate.IsValid() && _markerVehicle == null && _vehicleTemplate.Get().Exists(out var vehicle))
            _markerVehicle = vehicle.Instantiate(SceneObject);
        ResetEncounterTime();
        _enterButton.SetActive(false);
        Game.World.HUD.HidePlayerMenu();
        Invalidate();
    }

    protected override void OnDisable()
    {
        (_enterPoint, _zoneName, _setScale) = ("", "", false);
        Game.World.HUD.ShowPlayerMenu();
        if (Game.World.cameraControl.Exists(out var camera))
            camera.WorldViewMode = false;
        if (_marker != null)
            _marker.SetActive(false);
        var player = Game.World.PlayerCharacter;
        if (player == null)
            return;
        player.SceneObject.LocalScale = new(1);
        player.SetVisible(true);
        Game.World.SetVisibleTeammates(true);
    }

    protected override void OnAfterStep()
    {
        Invalidate();
        var hud = Game.World.HUD;
        // What is pressed in a window, say to save, must not lead through the door behind it.
        var takesPad = hud.TakesPad && !hud.HasModal;
        // Whoever has met somebody has to answer first.
        var isFree = Game.World.Player is { LockInput: false };
        if (takesPad && InputManager.GetKeyUp(InputManager.GamepadAction.RStickClick))
            Camp();
        if (takesPad && InputManager.GetKeyUp(InputManager.GamepadAction.X))
            MarkNext();
        else if (isFree && Time.Now >= setsOutAt)
            SetOut();
        var onTheWay = _zoneName.Length == 0;
        _enterButton.SetActive(!onTheWay && !hud.HasWaitState);
        _dateTime.SetActive(onTheWay || hud.HasWaitState);
        if (_campButton != null)
            _campButton.SetActive(onTheWay);
        if (_goals != null)
            _goals.SetActive(!hud.Dialog.mInDialog);
        if (onTheWay)
            Travel();
        else if (takesPad && hud.IsReleased(InputManager.GamepadAction.A))
            OnZoneEnter();
        Game.World.SetVisibleTeammates(false);
        LeaveDryVehicle();
        if (!hud.HasWaitState)
            Game.World.PartyVehicle.TellPlace();
        PlaceMarkers();
    }
}

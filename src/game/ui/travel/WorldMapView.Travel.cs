namespace Zelk;

// What happens between two places, and on the doorstep of one.
public sealed partial class WorldMapView
{
    /// <summary>Milliseconds of the world's time in a second on foot: seven minutes.</summary>
    const float Haste = 420_000;

    const double SecondsToChoose = 1;

    /// <summary>Stands for a place that is still being built.</summary>
    const string Unfinished = "DEV";

    static readonly string[] Achievements = ["WANDERER_1", "TRAVELER_1", "EXPLORER_1"];

    /// <summary>Seconds; a meeting takes between one and two of these.</summary>
    static readonly float EncounterRefreshTime = 10;

    static float _checkEncounterTime = 10;

    /// <summary>The place in the list that a gamepad chose last.</summary>
    [NonSerialized]
    int goal = -1;

    [NonSerialized]
    string headedFor = "";

    /// <summary>Places are being looked through: nobody goes there yet.</summary>
    [NonSerialized]
    bool marksOnly;

    [NonSerialized]
    double setsOutAt = double.PositiveInfinity;

    /// <summary>Seconds on foot until the next meeting.</summary>
    public static float TimeToEncounter => _checkEncounterTime;

    public static void ResetEncounterTime() => _checkEncounterTime = Rand.Range(EncounterRefreshTime, 2 * EncounterRefreshTime);

    /// <summary>The next step on foot meets somebody.</summary>
    public static void StartEncounter() => _checkEncounterTime = 0;

    /// <summary>Rests where the party is: in the open, or in the place whose doorstep it stands on.</summary>
    public void Camp()
    {
        if (_zoneName.Length == 0)
            _encounter.Camping();
        else
            OnZoneEnter();
    }

    public void OnZoneEnter()
    {
        var world = Game.World;
        if (world.HUD.HasWindowModal)
        {
            Log.Detail("OnZoneEnter skip by HasWindowModal");
            return;
        }
        if (_zoneName == Unfinished)
        {
            world.HUD.InfoMessage.Show(InfoMessage.MessageType.Info, Localization.Localize("indevelopment.title"), Localization.Localize("indevelopment.msg"), null);
            return;
        }
        foreach (var achievement in Achievements)
            world.Services.ApplyAchievement(achievement, 1);
        world.UpdateWorldPos();
        if (_showIntro && IsFirstVisit("__INTRO_" + _zoneName))
            world.HUD.ShowVideo(_zoneName, _zoneName, _enterPoint, true, true);
        else
            world.NextLevel(_zoneName, _enterPoint, true, true);
    }

    /// <summary>
    /// A gamepad has no pointer for the list: each press marks the place below the last one. The party sets out once no
    /// other press follows.
    /// </summary>
    void MarkNext()
    {
        if (_goals == null || !_goals.Active || Game.World.PlayerCharacter == null)
            return;
        var places = _goals.GetAllInChildren<Button>();
        marksOnly = true;
        foreach (var _ in places)
        {
            goal = (goal + 1) % places.Count;
            places[goal].Click();
            // Nobody wants to go where the party stands already.
            if (headedFor != _zoneName)
                break;
        }
        marksOnly = false;
        setsOutAt = Time.Now + SecondsToChoose;
        for (var i = 0; i < places.Count; i++)
            if (places[i].SceneObject.GetInChildren<Label>().Exists(out var name))
                name.Bold = i == goal;
    }

    void SetOut()
    {
        setsOutAt = double.PositiveInfinity;
        if (!Game.World.HUD.HasModal)
            OnMapClick(headedFor);
    }

    static bool IsFirstVisit(string note)
    {
        if (Game.World.notebook.HasNote(note))
            return false;
        Game.World.notebook.AddNote(note);
        return true;
    }

    /// <summary>Nobody sits in a car that has run dry: it is parked, and the party walks.</summary>
    static void LeaveDryVehicle()
    {
        var (world, player) = (Game.World, Game.World.PlayerCharacter);
        if (!world.IsDriveVehicle || world.VehicleHasFuel || player == null || player.IsMoving)
            return;
        world.VehicleEject(player.Position, player.SceneObject.Rotation);
        // It bars the ground that it stands on.
        player.Teleport(player.Position, true, true);
    }

    void Travel()
    {
        if (Game.World.PlayerCharacter.Exists(out var player) && player.IsMoving)
        {
            _checkEncounterTime -= Time.Delta;
            Game.World.ScrollTime((long)(Time.Delta * Haste), false);
        }
        if (_checkEncounterTime >= 0)
            return;
        ResetEncounterTime();
        _encounter.Show();
    }
}

/*
 * Runs an encounter from its choice to its end. Show picks one, puts up its text and answers and
 * holds the player, and then a click on an answer moves things on. The ways out go through Close,
 * which gives back the game screen and the controls: Skip calls it and stays on the map,
 * EnterLevel calls it before it changes the level. Camping needs neither choice nor answers and
 * goes straight to EnterLevel.
 */
using Zelk.UI.Utils;
using static Zelk.EncountersProto;
using static Zelk.UI.Utils.CanvasesSwitcher;

namespace Zelk;

/// <summary>Tells the party on its way whom or what it has met, and lets it answer.</summary>
public sealed partial class Encounter : Component
{
    const string SkipText = "encounter.skip_caravan";
    const string AttackPoint = "AttackPoint_";
    /// <summary>
    /// Entrance draws a number from 1 to 3, since Range leaves out its upper bound, so a level that
    /// can be attacked needs the points AttackPoint_1 to AttackPoint_3.
    /// </summary>
    const int AttackPoints = 3;

    Picture _icon = null!;
    Label _description = null!;
    AudioClip? _showSound;
    EncounterSelector _prototypeSelector = null!;

    static CanvasesSwitcher Canvases => Game.World.HUD.GetCanvasesSwitcher;

    /// <summary>False when nobody is about, and then nothing happens.</summary>
    public bool Show()
    {
        var available = GetAvailableEncounters();
        var chosen = ChooseEncounter(available);
        if (chosen < 0)
            return false;
        var met = available[chosen];
        CloseScreens();
        // Noted as soon as it is shown, so an encounter that the player skips is used up too.
        if (met._once)
            Game.World.notebook.AddNote(OnceNote + met._type);
        Clear();
        SceneObject.SetActive(true);
        // The level is drawn once and shared by the answers, so whichever of them enters leads to
        // the same place.
        Offer(met, met._levels[Rand.Range(0, met._levels.Length)]);
        Game.World.LastEncounterType = met._type;
        Hold(true);
        Game.World.HUD.PlayUISound(_showSound);
        Game.World.PlayerCharacter!.Character.results.AddData(CharacterResults.Data.Encounters, 1);
        return true;
    }

    /// <summary>Looks for a place to spend the night.</summary>
    public void Camping()
    {
        var proto = _prototypeSelector.GetProto();
        if (proto == null)
            return;
        if (proto.camping._levels.Length == 0)
        {
            Log.Error($"The map '{Game.World.mLevelName}' has no level to camp in.");
            return;
        }
        Game.World.LastEncounterType = "Camp";
        EnterLevel(proto.camping._levels[Rand.Range(0, proto.camping._levels.Length)], "CampPoint", false);
    }

    public void Close()
    {
        Switch(CanvasKind.Game, true);
        Switch(CanvasKind.UI, false);
        SceneObject.SetActive(false);
        Hold(false);
    }

    public void EnterLevel(string levelName, string enterPoint, bool showIntro)
    {
        // Comes first so that the hold on the player does not outlast the encounter.
        Close();
        var world = Game.World;
        if (world.PlayerCharacter.Exists(out var player))
            player.Stop(false);
        world.UpdateWorldPos();
        // Whoever was met there last time is long gone.
        Game.ResetLevel(levelName);
        if (showIntro)
            world.HUD.ShowVideo(levelName, levelName, enterPoint, true, false);
        else
            world.NextLevel(levelName, enterPoint, true, false);
    }

    void Offer(EncounterData met, string level)
    {
        if (DeviceMetrics.IsDevicePhone)
            _description.FontSize = PhoneFontSize;
        _description.Text = Localization.Localize(met._desc);
        _icon.Sprite = met._icon.Get();
        _icon.Enabled = _icon.Sprite != null;
        met._icon.Release();
        // A chance that the player cannot pay for gets no answer at all.
        for (var i = 0; i < met.chances.Length; i++)
            if (HasCondition(met.chances[i]._condition))
                InitChance(i, GetAnswer(i), met.chances[i], level, met._showIntro);
        if (met._enter.Length > 0)
            InitAnswer(GetAnswer(_answersCount), Localization.Localize(met._enter), () => EnterLevel(level, Entrance(met._canAttack), met._showIntro));
        if (met._canSkip)
            InitAnswer(GetAnswer(_answersCount), Localization.Localize(SkipText), () => Skip(met));
    }

    void Skip(EncounterData met)
    {
        Close();
        // Without its note, an encounter that needs one stays unavailable until the note is
        // written again.
        if (met._triggerReset)
            Game.World.notebook.RemoveNote(met._trigger);
    }

    /// <summary>Whoever attacks chooses the side from which to come, and chance decides how well.</summary>
    internal static string Entrance(bool attacks) => attacks ? AttackPoint + Rand.Range(1, AttackPoints + 1) : "EnterPoint";

    static void CloseScreens()
    {
        var hud = Game.World.HUD;
        hud.DeactivatePDA();
        hud.DeactivateQuests();
        hud.DeactivateInventory();
        Switch(CanvasKind.Game, false);
        Switch(CanvasKind.UI, true);
    }

    static void Switch(CanvasKind kind, bool enabled)
    {
        // A kind without a canvas, or whose first canvas is already in the wanted state, is left
        // alone. So Close may also run when no encounter was on show, as it does for Camping.
        var canvas = Canvases.GetFirstCanvas(kind);
        if (canvas != null && canvas.Enabled != enabled)
            Canvases.SetCanvasesEnabled(kind, enabled);
    }

    /// <summary>The party stands and waits for the player's answer.</summary>
    static void Hold(bool held)
    {
        if (Game.World.Player is not { } player)
            return;
        // Both flags change together; Show sets them and Close has to clear them, or the input
        // would stay locked.
        player.LockInput = held;
        player.CharacterComponent.InWaiting = held;
    }
}

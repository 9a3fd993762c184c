/*
 * Runs the whole game without a window, types each console command as a player would and compares
 * both the printed answer and the resulting state. The commands form one long play-through in a
 * fixed order: later steps build on items, saves, characters and settings left by earlier ones.
 * Does collects mismatches in wrong instead of stopping, so one run reports them together, and it
 * notes the command names in typed. At the end that set must equal the console's own table, so a
 * new command without a line here fails the test.
 */
using System.Globalization;
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>Types every command into the running game.</summary>
public sealed class CommandTests : IDisposable
{
    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    readonly HashSet<string> typed = [];
    readonly List<string> wrong = [];

    /// <summary>
    /// Goes through the main menu because NewGame needs a world whose player character is ready.
    /// The console is opened last, after the level has arrived.
    /// </summary>
    public CommandTests()
    {
        Localization.Setup("en", true);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 20));
        Game.World.NewGame(true);
        Game.World.NextLevel("Camp", "EnterPoint", false, false);
        Arrive("Camp");
        Game.World.HUD.ShowConsole();
        // Goes through Say and not Does, so it stays out of typed, which is compared with the
        // command table.
        Say("grantmeconsoles");
    }

    static Game World => Game.World;

    /// <summary>
    /// Looked up anew at each use, because SetPlayerCharacter, Swap and loading a level change who
    /// the player is. A kept reference would go on pointing at the former one.
    /// </summary>
    static Character Player => World.PlayerCharacter!.Character;

    static CharacterProtoStats Stats => Player.GetProtoStats()!;

    /// <summary>
    /// Includes inactive objects, so things that a command has switched off can still be counted
    /// and checked.
    /// </summary>
    static T[] All<T>() where T : class => [.. App.Current.Scene.FindAll<T>(inactiveToo: true)];

    /// <summary>
    /// These settings are static and outlive the app, so what the commands changed is put back for
    /// the tests that follow.
    /// </summary>
    public void Dispose()
    {
        (Screen.Quality, DrawingLimits.Tier, DrawingLimits.DroppedMipLevels, DrawingLimits.FrameRate) = (3, 3, 0, 60);
        (DrawingLimits.Shadows, DrawingLimits.ShadowDistance, DrawingLimits.ShaderDetail) = (ShadowQuality.All, 150, 299);
        Time.Scale = 1;
        app.Dispose();
    }

    [Fact]
    public void Every_command_does_what_it_says()
    {
        // Travel has to come last, as it leaves the level, and in the end the game, that the other
        // steps work in.
        ChangeThePlayer();
        ChangeTheStory();
        ChangeOthers();
        ChangeTheMachine();
        ChangeThePicture();
        Travel();
        // Compared first and as one text, so a failure shows the collected mismatches at once.
        Assert.Equal("", string.Join("\n", wrong));
        Assert.Equal(Console.CommandDelegate.Keys.Order(), typed.Order());
    }

    void ChangeThePlayer()
    {
        Does("Radiation 20", "", () => Player.Radiation!.Value, 20f);
        // Without an argument the command prints the current value. The pair 0 and 0 means that
        // there is no state to compare, just the answer; many lines below do the same.
        Does("Radiation", "20", () => 0, 0);
        Does("Hunger 300", "", () => Player.HungerAddiction!.Value, 300);
        // The expected text is built before the command runs, in the invariant culture so that the
        // machine's language does not alter it.
        Does("AP", Player.AP.ToString(CultureInfo.InvariantCulture), () => 0, 0);
        // Upper case on purpose: commands are found whatever their case, and typed counts both
        // spellings as one.
        Does("TOXIC 12.5", "", () => Player.Toxic!.Value, 12.5f);
        Does("Toxic", "12.5", () => 0, 0);
        Does("Hero", "", () => (Stats.GetPrimaryValue(Primary.Luck), Stats.GetSkillBonus(Skill.Speech)), (10, 100));
        Does("AddPerk Leader", "", () => Stats.PerksObservable.Contains(Perk.Leader), true);
        Does("RemovePerk Leader", "", () => Stats.PerksObservable.Contains(Perk.Leader), false);
        Does("Rolling", "", () => Player.Rolling!.Value, 4);
        // BlindLeft holds the world time at which blindness ends, not a remaining span.
        Does("Blind", "", () => Player.BlindLeft.Value > World.worldTime.Time, true);
        Does("AddXP 100", "", () => Stats.ExperiencePointsObservable.Value, 100);
        Does("AddXP", "Current XP : 100", () => 0, 0);
        Does("AddBattleXP", "Current XP : 100", () => 0, 0);
        // Zero must not offer a level, while leaving out the number does. The order matters, since
        // HasLevelUp is still false at this point.
        Does("AddLevel 0", "", () => World.HasLevelUp, false);
        Does("AddLevel", "", () => World.HasLevelUp, true);
        Does("AddLevel 2", "", () => Stats.GetBaseObservable(Stat.Level).Value, 3);
        Does("AddItem Rope 4", "added Rope", () => Player.Inventory.GetItems().Single(x => x.Prototype!.Name == "Rope").Count, 4);
        Does("AddItem Nothing", "Cannt find", () => 0, 0);
        Does("Items", "Rope", () => 0, 0);
        Does("UnlockCraft", "", () => ResourceManager.LoadAll<CraftProto>("Entities/Craft", ".asset").All(World.HasRecipe), true);
    }

    void ChangeTheStory()
    {
        Does("HasNote seen", "SEEN: NO", () => 0, 0);
        // Keys are turned to upper case, so the note typed as "seen" is found as "SEEN". Quest
        // names behave the same way.
        Does("AddNote seen", "", () => World.notebook.HasNote("SEEN"), true);
        Does("HasNote seen", "SEEN: YES", () => 0, 0);
        Does("RemoveNote seen", "", () => World.notebook.HasNote("SEEN"), false);
        Does("StatusQuest water", "WATER: NO", () => 0, 0);
        Does("AddQuest water", "", () => World.quest.GetStatus("WATER"), Quest.Status.Active);
        Does("DoneQuest water", "", () => World.quest.GetStatus("WATER"), Quest.Status.Done);
        Does("StatusQuest water", "WATER: DONE", () => 0, 0);
        Does("SetFractionRelationship player wardens 7", "", () => World.relationship.Get("player", "wardens"), 7);
        Does("PlayDialog Nobody", "Wrong dialog \"Nobody\" name", () => 0, 0);
        Does("PlayDialog Cook Nobody", "Dialog owner \"Nobody\" was not found", () => 0, 0);
        // A wrong node must fail before the dialog opens; the next line shows that the same pair
        // does open one.
        Does("PlayDialog Cook Cook nowhere", "Wrong node \"nowhere\" id", () => World.HUD.Dialog.InDialog, false);
        Does("PlayDialog Cook Cook", "", () => World.HUD.Dialog.InDialog, true);
        // Closes the dialog so that the commands after it act on the running game.
        World.HUD.Dialog.End();
        // Starts a sequence that would add a note after a wait of 1. The ninety frames in Later
        // must outlast that wait, or the missing note would prove nothing about StopStates.
        World.PlayState(CacheGameData.LoadSequence(ScriptWorld.Text("wait: WaitNode late, waitTime 1; late: NotebookAddNoteNode, note_key LATE"), ""), World.SceneObject, false);
        Does("StopStates", "", () => Later(() => World.notebook.HasNote("LATE")), false);
        // The expected value is computed before the command is typed, the lambda is read
        // afterwards, so this compares the old hour plus 8 with the new one.
        Does("ScrollTime 8", "", () => World.worldTime.Hours, World.worldTime.Hours + 8);
        Does("WorldTimeScale 3", "", () => World.worldTime.TimeScale, 3);
        Does("timescale", "timescale 1", () => Time.Scale, 1f);
        Does("timescale 2", "", () => Time.Scale, 2f);
        // A huge factor is held at 100. The next line returns to 1, because the frames run later
        // depend on it.
        Does("timescale 1e38", "", () => Time.Scale, 100f);
        Does("timescale 1", "", () => Time.Scale, 1f);
        Does("SetEncounter Wolves", "", () => World.LastEncounterType, "Wolves");
        Does("AddLocation Street", "", () => 0, 0);
        Does("UnlockMap", "", () => 0, 0);
        Does("Fog 0", "", () => All<EnvironmentLevel>().Single().EnableFog, false);
        Does("Fog 1", "", () => All<EnvironmentLevel>().Single().EnableFog, true);
    }

    void ChangeOthers()
    {
        // Outside battles nobody runs out of action points or stays down.
        Fight("Cook", "Guard");
        Does("AP 3", "", () => Player.AP, 3);
        Does("StunCharacter Cook", "", () => Who("Cook").StunLeft, 3);
        // The answer speaks of 2 turns while the counter stands at 3, the same value that
        // StunCharacter leaves.
        Does("Stun Guard", "Guard stunned for 2 turns", () => Who("Guard").StunLeft, 3);
        Does("Stun Nobody", "Fail!", () => 0, 0);
        // The remaining commands are meant for the world outside a battle.
        World.battle.EndBattle();
        Does("AddEffect moonshine Nobody", "Wrong character \"Nobody\" name", () => 0, 0);
        Does("AddEffect moonshine Cook", "", () => Who("Cook").Effects.Count, 1);
        Does("Panic Cook", "", () => Who("Cook").PanicLeft, 5);
        // Teleport goes to the point under the cursor. The target is 4 units away and the limit is
        // 3, so a player who stayed put would not pass.
        PointAt(World.PlayerCharacter!.Position + new Vector3(4, 0, 0));
        Does("Teleport", "", () => Vector3.Distance(World.PlayerCharacter!.Position, Game.GetPointOnTerrainByCursor()) < 3, true);
        // The arguments are creature, character and name, in that order; the next line changes the
        // creature alone.
        Does("SpawnCharacter Man Settler Fedot", "", () => Who("Fedot").CharProto!.Name, "Settler");
        Does("ResetCreature Fedot Woman", "", () => Who("Fedot").creatureProto!.Name, "Woman");
        Does("ResetCharacter Fedot", "", () => (Who("Fedot").GetProtoStats()!.GetPrimaryValue(Primary.Luck), Who("Fedot").GetProtoStats()!.FreeSpecPointsObservable.Value), (1, 999));
        Does("KnowAllNames", "", () => Who("Guard").HasKey("__SHOWNAME"), true);
        Does("Kill Fedot", "", () => World.FindCharacterByName("Fedot")!.IsDead, true);
        Does("ReCall Fedot", "", () => World.FindCharacterByName("Fedot")!.IsDead, false);
        // IsDead is read right after the command in the lines above, whereas InDead is given
        // ninety frames to follow.
        Does("Kill Fedot", "", () => Later(() => Who("Fedot").InDead), true);
        // Explosion acts where the cursor is, so it is laid on the Guard first.
        PointAt(World.FindCharacterByName("Guard")!.Position);
        Does("doll 5", "RagdollDebugForce", () => 0, 0);
        Does("Explosion", "", () => Who("Guard").HasDamage, true);
        // Makes the Scout a teammate, which separates the two forms of KillAll: the first spares
        // him, the second does not, and both spare the player.
        Who("Scout").Caps.Set(Character.CharacterCaps.TeamMate);
        Does("KillAll skipTeammates", "", () => (Who("Trainer").HP, Who("Scout").HP > 0, Player.HP > 0), (0, true, true));
        Does("KillAll", "", () => (Who("Scout").HP, Player.HP > 0), (0, true));
        Does("SetPlayerCharacter Nobody", "There is no 'Nobody'", () => 0, 0);
        // From here on Player means the Scout.
        Does("SetPlayerCharacter Scout", "", () => Player.CharProto!.Name, "Scout");
    }

    void ChangeTheMachine()
    {
        Does("Help", "toggle_isometric", () => 0, 0);
        Does("test", "Command result", () => 0, 0);
        Does("FPS 30", "", () => DrawingLimits.FrameRate, 30);
        // The typed 9 ends as a multiplier of 5.
        Does("CameraDistance 9", "", () => World.cameraControl!.GetMultiplier(), 5);
        Does("MusicOff", "", () => World.HUD.AudioMixer!.Get("MusicVolume"), -80f);
        Does("inputType", "KeyMouse", () => 0, 0);
        Does("inputType 2", "", () => InputManager.InputType, InputType.PS4);
        // Back to keyboard and mouse, by which the rest of the test types and points.
        Does("inputType 0", "", () => InputManager.InputType, InputType.KeyMouse);
        // A number out of range prints the usage and leaves the setting as it was; set_quality 6
        // below is the same case.
        Does("set_shadows 3", "Usage: (0", () => DrawingLimits.Shadows, ShadowQuality.All);
        Does("set_shadows 1", "", () => DrawingLimits.Shadows, ShadowQuality.Hard);
        // A word that is no number changes nothing, so the distance is still 150.
        Does("shadow_dist far", "", () => DrawingLimits.ShadowDistance, 150f);
        Does("shadow_dist 40.5", "", () => DrawingLimits.ShadowDistance, 40.5f);
        Does("shadow_dist", "Cur value = 40.5", () => 0, 0);
        Does("gLOD 200", "", () => DrawingLimits.ShaderDetail, 200);
        Does("gTier 2", "", () => DrawingLimits.Tier, 2);
        Does("set_texture_limit 1", "", () => DrawingLimits.DroppedMipLevels, 1);
        // Depends on its place: the tier was set to 2 two lines above, and the quality is still 3
        // until set_quality 4.
        Does("print_stats", "Tier: Tier2 Quality: 3", () => 0, 0);
        Does("set_quality 6", "Usage: set_quality <0-5>", () => Screen.Quality, 3);
        Does("set_quality 4", "", () => Screen.Quality, 4);
        Does("set_autosave_timeout 90", "", () => World.CircleSavesController.Timeout, 90f);
        Does("set_joysticks_accel 2.5", "", () => World.HUD.CameraJoystick.Accel, 2.5f);
        Does("set_joysticks_accel", "Current value - 2.5", () => 0, 0);
        Does("clear_cache", "", () => 0, 0);
        Does("copy_saves", "", () => SaveGameLogic.SaveExist(1), false);
        // The value is accepted in upper case, echoed in lower case and stored as 2. The unknown
        // style after it must leave the 2 alone.
        Does("UI_Style PAD", "UI_Style pad", () => Preferences.GetInt("UI_Style"), 2);
        Does("UI_Style watch", "Wrong value", () => Preferences.GetInt("UI_Style"), 2);
    }

    void ChangeThePicture()
    {
        // The extra word makes the command refuse. The expected count is taken before typing, so
        // this shows that nothing was switched.
        Does("toggle_particles off now", "Usage: (on|off)", () => Seen<Particles>(), Seen<Particles>());
        // Case matters for this argument: "On" hides the particles and "on" brings them back,
        // whereas toggle_isometric below takes "On" as on.
        Does("toggle_particles On", "", () => Seen<Particles>(), 0);
        Does("toggle_particles on", "", () => Seen<Particles>() > 0, true);
        Does("toggle_lights spot off", "Usage: (all", () => 0, 0);
        // Both the kind and the name after "ignore:" match regardless of case, so just the light
        // called Sun may stay lit.
        Does("toggle_lights ALL off ignore:sun", "toggle False light <", () => All<Light>().Where(x => x.SceneObject.Active).All(x => x.Name == "Sun"), true);
        Does("toggle_lights all on", "toggle True light <", () => All<Light>().All(x => x.SceneObject.Active), true);
        foreach (var word in new[] { "toggle_veg", "toggle_atest", "toggle_ablend", "toggle_water" })
            Does(word + " off", "", () => 0, 0);
        Does("toggle_terrain off", "", () => All<MeshRenderer>().Count(x => x.Enabled && x.SceneObject.Layer == Layers.Find("Terrain")), 0);
        Does("toggle_trees off", "", () => All<Scatter>().Count(x => x.Enabled), 0);
        // The command is spelled with three n in the console's table, and the name typed here has
        // to match it.
        Does("toggle_skinnned off", "", () => Seen<SkinnedRenderer>(), 0);
        Does("toggle_fps on", "", () => World.HUD.GetDebugCanvas!.SceneObject.Find("FrameRate")!.Get<Label>()!.Enabled, true);
        Does("toggle_ui off", "", () => World.HUD.GetCanvasesSwitcher.GetFirstCanvas(UI.Utils.CanvasesSwitcher.CanvasKind.Game)!.Enabled, false);
        Does("toggle_ui on", "", () => World.HUD.GetCanvasesSwitcher.GetFirstCanvas(UI.Utils.CanvasesSwitcher.CanvasKind.Game)!.Enabled, true);
        Does("hide_ui on", "", () => World.HUD.SceneObject.Get<UiGroup>()!.Alpha, 0f);
        // Made visible again before travelling, where a dialog answer has to be chosen.
        Does("hide_ui off", "", () => World.HUD.SceneObject.Get<UiGroup>()!.Alpha, 1f);
        Does("toggle_isometric On", "", () => (World.cameraControl!.isometric, Preferences.GetInt("CAMERA_ISOMETRIC")), (true, 1));
    }

    void Travel()
    {
        Does("Pobeda 30", "", () => (World.IsDriveVehicle, World.Vehicle!.fuel), (true, 30f));
        // Without a number 25 is added: 30 + 25 = 55.
        Does("addFuel", "", () => World.Vehicle!.fuel, 55f);
        Does("ChangeLocation Camp", "Please enter a new location", () => 0, 0);
        // Saved while in Camp; LoadGame 7 further down relies on this slot.
        Does("SaveGame 7", "", () => SaveGameLogic.SaveExist(7), true);
        Does("ChangeLocation Nowhere", "There is no level 'Nowhere'", () => World.LevelName, "Camp");
        Does("ChangeLocation Street", "", () => 0, 0);
        Arrive("Street");
        var car = App.Current.Scene.Find("PlayerVehicle")!;
        // Entering a level puts the player on foot, with the car standing within 5 units.
        Assert.Equal((false, true), (World.IsDriveVehicle, Vector3.Distance(World.PlayerCharacter!.Position, car.Position) < 5));
        World.Player!.DefultMenuAction = ContextMenuHUD.MenuType.Use;
        car.Get<InteractiveComponent>()!.Use(World.PlayerCharacter);
        Assert.True(app.RunUntil(() => World.HUD.Dialog.InDialog, 10), "the car offers nothing");
        // Gives the dialog time to bring up its answers before one is chosen.
        app.RunFrames(30);
        Answers.Choose(Localization.Translate("#shore.car.drive"));
        Arrive("WorldMap");
        // On the world map the player drives, and the car is no longer an object of the scene.
        Assert.Equal((true, true), (World.IsDriveVehicle, App.Current.Scene.Find("PlayerVehicle") == null));
        World.Vehicle = null;
        Does("ResetLocation Camp", "", () => File.Exists(SaveGameLogic.GetProgressPath("Camp.dat")), false);
        // The current level is WorldMap, so reaching Camp proves that the save was loaded.
        Does("LoadGame 7", "", () => 0, 0);
        Arrive("Camp");
        Does("Encounter wolves", "", () => World.LastEncounterType, "wolves");
        Arrive("Way_Den");
        Does("Encounter", "Wolves", () => 0, 0);
        Does("Bug", "", () => (World.console.IsActive, File.Exists(SaveGameLogic.GetProgressPath("Way_Den.dat"))), (false, true));
        // Bug has closed the console, as the line above checks, so it is opened again for the
        // commands that remain.
        World.HUD.ShowConsole();
        PointAt(World.PlayerCharacter!.Position + new Vector3(4, 0, 0));
        Does("SpawnCharacter Man Settler Fedot", "", () => World.FindCharacterByName("Fedot") != null, true);
        PointAt(World.FindCharacterByName("Fedot")!.Position);
        // Kept before the swap, because afterwards the name would be that of the new player.
        var old = World.PlayerCharacter!.Name;
        Does("Swap", "", () => 0, 0);
        Arrive("Way_Den");
        // A harmless command, used to check the outcome of Swap once the level is ready again.
        Does("test", "Command result", () => (World.PlayerCharacter!.Name, World.FindCharacterByName(old)!.IsPlayer), ("Fedot", false));
        Does("MainMenu", "", () => 0, 0);
        Assert.True(app.RunUntil(() => World.IsMainMenuMode && !World.console.IsActive, 20));
    }

    /// <summary>
    /// Meant for use inside the seen function of Does, where it lets ninety frames pass between the
    /// command and the look at the state.
    /// </summary>
    T Later<T>(Func<T> seen)
    {
        app.RunFrames(90);
        return seen();
    }

    /// <summary>
    /// The player must join first, then the others by name; a few frames let the battle take hold.
    /// </summary>
    void Fight(params string[] others)
    {
        World.battle.ToBattle(World.PlayerCharacter!, false);
        foreach (var other in others)
            World.battle.ToBattle(World.FindCharacterByName(other)!, false);
        app.RunFrames(5);
    }

    static int Seen<T>() where T : Component => All<T>().Count(x => x.SceneObject.Active);

    static Character Who(string name) => World.FindCharacterByName(name)!.Character;

    /// <summary>
    /// Lets the camera settle for sixty frames before the place is projected, since the screen
    /// position depends on where the camera stands. The cursor stays there, so a later camera move
    /// makes it point elsewhere.
    /// </summary>
    void PointAt(Vector3 place)
    {
        World.Player!.CameraSnap = true;
        app.RunFrames(60);
        var at = Camera.Main!.WorldToScreen(place);
        app.Get<InputSource>().Play().MoveTo(new Vector2(at.X, at.Y)).Run();
    }

    /// <summary>
    /// The level name alone is not enough: loading must be over and the HUD must have stopped
    /// waiting. On a timeout the mismatches so far are added to the message, since they may explain
    /// it.
    /// </summary>
    void Arrive(string level) => Assert.True(app.RunUntil(() => World.LevelName == level && !World.IsLevelLoading && !World.HUD.HasWaitLoading, 30), $"{level} did not come, {World.LevelName} did. {string.Join("\n", wrong)}");

    /// <summary>
    /// Types the line, then judges answer and state separately. An empty answer means that no error
    /// mark or exception may be printed; otherwise the text must occur in the output, case
    /// included. The seen function runs after the command, but expected is evaluated by the caller
    /// before it.
    /// </summary>
    void Does<T>(string line, string answer, Func<T> seen, T expected)
    {
        typed.Add(line.Split(' ')[0].ToLowerInvariant());
        var said = Say(line);
        if (answer.Length == 0 ? said.Contains("<<<") || said.Contains("exception") : !said.Contains(answer))
            wrong.Add(said);
        // The "is var" pattern matches null too and serves to read the state once, for both the
        // comparison and the message.
        if (seen() is var found && !Equals(expected, found))
            wrong.Add($"{line}: {found} and not {expected}");
    }

    /// <summary>What the console then writes.</summary>
    string Say(string line)
    {
        var console = World.console;
        var before = console.Lines.Count;
        World.HUD.GetDebugCanvas!.SceneObject.GetInChildren<InputField>()!.Text = line;
        app.Get<InputSource>().Play().Tap(KeyCode.Return).Run();
        // The new lines are found by skipping the old count, which holds as long as the log drops
        // nothing. A log that has reached its limit therefore fails here rather than giving a
        // wrong answer.
        Assert.True(console.Lines.Count < Console.MAX_LOG_SIZE);
        return string.Join("\n", console.Lines.Skip(before));
    }
}

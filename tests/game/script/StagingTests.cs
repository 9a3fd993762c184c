/*
 * Plays small scripts against a staged level and checks what they do to it. A script is written in
 * a shorthand, which Play turns into a sequence and starts on owner, so steps that name no object
 * act on that character. The first theory compares two Look snapshots taken around the play; the
 * question and go-on theories let the script write a map id and read that back; the rest watch the
 * HUD's wait state while time runs. xUnit builds a new instance for each case, so the constructor
 * sets the place up afresh and Dispose ends it.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What steps do to a place with a door, a chest, a barrel, a radio, somebody to whom the script belongs, and the player.</summary>
public sealed class StagingTests : IDisposable
{
    readonly StockWorld world = new();
    /// <summary>
    /// Host of the scripts: Play starts them on this character's object, so StopState on the same
    /// object is what ends them.
    /// </summary>
    readonly CharacterComponent owner;
    readonly CameraControl camera;
    readonly AudioSource radio;
    /// <summary>
    /// Held from the start so that Look can tell a hidden barrel from a removed one, which compares
    /// equal to null.
    /// </summary>
    readonly SceneObject barrel;

    /// <summary>
    /// Runs once, before the first case. Scripts name their nodes as text, so the assembly has to
    /// be registered before a sequence is loaded.
    /// </summary>
    static StagingTests() => ClassCreator.Add(typeof(Note).Assembly);

    public StagingTests()
    {
        owner = world.Enter("Man", "Stray", new Vector3(9, 0, 5));
        owner.SceneObject.Name = "Owner";
        // The values matter to the rows: lock level 50 refuses an opening that brings only 30, and
        // the barrel's quarter turn about the vertical axis makes a move along its own z show up
        // along world x.
        Game.World.LoadItems("", """
            [ { "name": "Gate", "class": "Door", "proto": "PlankDoor", "lockLevel": 50, "transform": { "pos": [15, 0, 5] } },
              { "name": "Crate", "class": "Chest", "proto": "Crate", "transform": { "pos": [15, 0, 15] } },
              { "name": "Barrel", "class": "Interactive", "proto": "Barrel", "transform": { "pos": [5, 0, 15], "rot": [0, 90, 0] } } ]
            """);
        barrel = Find("Barrel")!;
        radio = new SceneObject("Radio").Add<AudioSource>();
        radio.Clip = StockWorld.Load<AudioClip>("Music/Explore");
        // The radio has to be playing already, or StopSoundNode would have nothing to change and
        // HasPlayingSoundNode would not answer yes for it.
        radio.Play();
        var eye = new SceneObject("Camera") { Tag = Camera.MainTag };
        eye.Add<Camera>();
        // The component is added bare, so its pivot and distance are set here, before the frames
        // at the end of the constructor run.
        camera = eye.Add<CameraControl>();
        (camera.m_CameraPivot, camera._distance) = (new SceneObject("Pivot"), 20);
        // A named point for steps that take one. The camera and the head look keep its height (1 9
        // 1), whereas a player placed there ends at height 0.
        new SceneObject("Hill").Position = new Vector3(1, 9, 1);
        // The location steps compare with this name without regard to case: both camp and CAMP
        // match it, Street does not.
        Game.World.mLevelName = "Camp";
        // Lets the new objects settle, so that nothing from the setup shows up later as the work
        // of a step.
        world.Run(0.2);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The expected text holds just the Look lines that are new after the play, in Look's order; an
    /// empty one means that nothing observed differs. The barrel stands at 5 0 15, turned by 90
    /// degrees, so a move by 0 0 1 ends at 6 0 15, but at 5 0 16 once its rotation is reset. A
    /// slash before another node starts a second script, as in the row where PlayerLevelOutNode
    /// holds its branch back until PlayerToLocationNode is played.
    /// </summary>
    [Theory]
    [InlineData("OpenDoorNode, objectName Gate", "gate open 0")]
    [InlineData("OpenDoorNode, objectName Gate, openOrClose false", "gate shut 0")]
    [InlineData("OpenDoorNode, objectName Gate, lockLevel 30", "")]
    [InlineData("OpenDoorNode x, objectName Gate; x: OpenDoorNode, objectName Gate, lockLevel 30", "gate shut 30")]
    [InlineData("OpenDoorNode x, objectName Gate; x: CloseDoorNode, objectName Gate", "gate shut 0")]
    [InlineData("OpenDoorNode x, objectName Gate; x: CloseIfOpenNode, objectName Gate", "gate shut 0")]
    [InlineData("OpenDoorNode x, objectName Gate; x: LockDoorLockerNode, objectName Gate, lockLevel 7", "gate open 0")]
    [InlineData("LockDoorLockerNode, objectName Gate, lockLevel 7", "gate shut 7")]
    [InlineData("LockChestLockerNode, objectName Crate, lockLevel 7", "crate 7 0")]
    [InlineData("GenPinLockerNode, objectName Crate, key N", "crate 0 3030")]
    [InlineData("ActiveObjectNode, objectName Barrel, active false", "barrel hidden")]
    [InlineData("CharacterInOutNode, objectName Barrel", "barrel hidden")]
    [InlineData("ObjectRemoveNode, objName Barrel", "barrel gone")]
    [InlineData("MoveObjectNode, objectName Barrel, pos 0 0 1", "barrel 6 0 15")]
    [InlineData("TransformSetPositionNode, objectName Barrel, pos 1 2 3, worldSpace true", "barrel 1 2 3")]
    [InlineData("TransformSetRotationNode x, objectName Barrel; x: MoveObjectNode, objectName Barrel, pos 0 0 1", "barrel 5 0 16")]
    [InlineData("TransformSetScaleNode, objectName Barrel, scale 2 2 2, worldSpace true", "barrel size 2")]
    [InlineData("AddSpawnPointNode x, spawnName There, pos 3 0 4; x: CameraMoveToNode, pointName There, time 0", "camera staged 3 0 4")]
    [InlineData("PlaySoundNode, sound Sounds/Animals/Wolf_Howl", "hears Wolf_Howl")]
    [InlineData("PlayUISoundNode, sound Sounds/Interface/Quest", "hears Quest")]
    [InlineData("StopSoundNode, objectName Radio", "radio off")]
    [InlineData("CharacterRandomIdleNode x; x: PlayAnimNode, anim Die", "pose Die")]
    [InlineData("AnimSpeedNode, speed 2", "speed 2")]
    [InlineData("TriggerAnimNode, trigger Reload", "pose Reload")]
    [InlineData("AnimTriggerNode, triger Reload", "pose Reload")]
    [InlineData("AnimatorTriggerNode, triger Reload", "pose Reload")]
    [InlineData("CharacterTriggerAnimation, triger Reload", "pose Reload")]
    [InlineData("CharacterHeadLookNode, objectName Hill", "looks 1 9 1")]
    [InlineData("VehicleSetupNode x, proto Barrel; x: VehicleAddFuelNode y, value 100; y: VehicleDriveNode", "vehicle 55 driven")]
    [InlineData("VehicleSetupNode x, proto Barrel; x: VehicleDriveNode y; y: PlaceCarNode, enterVehiclePointName Hill, playerPointName Radio", "vehicle 0 parked, player 1 0 1")]
    [InlineData("VehicleSetupNode x, proto Barrel; x: VehicleEjectNode", "vehicle 0 parked")]
    [InlineData("EncounterAddChancePercentNode x, key HUNT, value 10; x: EncounterAddChancePercentNode, key HUNT, value 10", "hunts 20")]
    [InlineData("SetEncounterTypeNode x, encType Trade; x: EncounterTypeNode y, encType Trade; y: SetWorldMapIDNode, worldmapID North", "map North")]
    [InlineData("EncounterTypeNode x, encType Trade; x: SetWorldMapIDNode, worldmapID North", "")]
    [InlineData("PlayerMapLocationNode x, mapName camp; x: SetWorldMapIDNode, worldmapID North", "map North")]
    [InlineData("PlayerMapLocationNode x, mapName Street; x: SetWorldMapIDNode, worldmapID North", "")]
    [InlineData("PlayerLevelOutNode x; x: SetWorldMapIDNode, worldmapID North", "")]
    [InlineData("PlayerLevelOutNode x; x: SetWorldMapIDNode, worldmapID North/PlayerToLocationNode, levelName Camp, entrance Hill", "map North")]
    [InlineData("EncounterStartNode", "meets somebody")]
    [InlineData("PlayerSetNameNode, text Vera", "name Vera")]
    [InlineData("TVSwitchNode, tvShow 2", "television 2")]
    [InlineData("ScrollTimeNode, hours 2", "hour 2")]
    [InlineData("ScrollTimeNode x, hours 5; x: SetMidnightTimeNode", "hour 24")]
    [InlineData("ScrollTimeNode x, hours 2; x: PlayerResetWorldTimeNode", "")]
    [InlineData("CameraMoveToNode, pointName Hill, time 0", "camera staged 1 9 1")]
    [InlineData("CinematicBeginNode", "waits PlayerWaitState")]
    [InlineData("CinematicBeginNode x; x: CameraMoveToNode y, pointName Hill; y: CinematicEndNode", "")]
    [InlineData("PlayerWaitNode, lock true", "waits PlayerWaitState")]
    [InlineData("FlashSplashNode, waitTime 2", "waits FlashSplashState")]
    [InlineData("FlashSplashNode x, waitTime 0.1, waitEnd true; x: SetWorldMapIDNode, worldmapID North", "map North")]
    [InlineData("InteractiveShowPocketNode/InteractiveShowPocketNode", "")]
    [InlineData("ExplosionNode, objectName Barrel, damageRadius 2, damageMin 900, damageMax 900", "barrel gone")]
    public void A_step_does_what_it_is_for(string steps, string change)
    {
        // GenPinLockerNode takes its pin from the player's value N, hence 3030 in the crate row.
        // It is stored ahead of the first look, so it is no change itself.
        Game.World.PlayerCharacter!.Character.AddKeyValue("N", "3030");
        var before = Look();
        // Several scripts start one after another with no frame between them, so the second meets
        // the first while that may still be waiting.
        foreach (var script in steps.Split('/', StringSplitOptions.TrimEntries).Aggregate(new List<string>(), Join))
            Play(script);
        // Long enough for the flash of 0.1 to end and go on to its branch, short enough for the
        // flash of 2 to be still waiting.
        world.Run(0.4);
        // Except is a set difference: it reports lines that appeared, not lines that vanished.
        // Blank lines drop out because the first look already has some, for instance for the
        // missing vehicle.
        Assert.Equal(change, string.Join(", ", Look().Except(before)));
        // Needed beside the comparison, since some rows expect no change and a step that failed
        // could look just the same.
        Assert.Empty(world.Errors);
    }

    /// <summary>
    /// The number is the branch taken: 0 for the first output, yes, and 1 for the second, no.
    /// </summary>
    [Theory]
    [InlineData("DoorIsOpenNode, objectName Gate", 1)]
    [InlineData("OpenableIsOpenNode, objectName Gate", 1)]
    [InlineData("LockerIsOpenNode, objectName Gate", 1)]
    [InlineData("LockerIsOpenNode, objectName Crate", 0)]
    [InlineData("HasPlayingSoundNode, objectName Radio", 0)]
    [InlineData("HasPlayingSoundNode, objectName Gate", 1)]
    [InlineData("HasPublicEventNode, event None", 0)]
    [InlineData("HasPublicEventNode, event Pumpkin", 1)]
    [InlineData("TVShowNode", 0)]
    [InlineData("IsCarAvailableNode", 1)]
    [InlineData("VehicleHasFuelNode", 1)]
    [InlineData("VehicleFuelFitInsideNode, fuel 1", 1)]
    [InlineData("PlayerVehicleOnLocationNode", 1)]
    [InlineData("PlayerWhereMapLocationNode, mapName CAMP", 0)]
    [InlineData("PlayerWhereWorldMapNode, loc North", 1)]
    [InlineData("HasLocationNode, loc Camp", 1)]
    public void A_question_about_the_place_is_answered(string question, int answer)
    {
        // At most two parts, so further commas stay within the arguments.
        var parts = question.Split(',', 2);
        // The branch names go between the node and its arguments: "DoorIsOpenNode, objectName
        // Gate" becomes "DoorIsOpenNode yes no, objectName Gate", followed by one map step for
        // each branch.
        Play($"{parts[0]} yes no{(parts.Length > 1 ? "," + parts[1] : "")}; yes: SetWorldMapIDNode, worldmapID 0; no: SetWorldMapIDNode, worldmapID 1");
        // No frame has run since Play, so a question has to be answered while the script is being
        // started.
        Assert.Equal(answer.ToString(CultureInfo.InvariantCulture), Game.World.GetWorldMapShortId);
        Assert.Empty(world.Errors);
    }

    /// <summary>
    /// Looks only at whether the script reaches the step named end, not at what the tested step
    /// did.
    /// </summary>
    [Theory]
    [InlineData("AddPlayerPrefNode, key T")]
    [InlineData("BattleWaitTimeNode")]
    [InlineData("CreateRandomSeedNode x, key S; x: RestoreRandomSeedNode end, key S")]
    [InlineData("DelayNode")]
    [InlineData("WaitRandomNode, waitTimeMin 0.1, waitTimeMax 0.2")]
    [InlineData("CloseBackpackNode")]
    [InlineData("PlayerFixPositionIfInObstacleNode end end")]
    [InlineData("ResetLevelDataNode, level Street")]
    [InlineData("SetExplosiveTimerNode, value 5")]
    [InlineData("AnimatorSetDefaultAnimTreeNode")]
    [InlineData("CharacterWaitAnimationNode")]
    [InlineData("CharacterHeadLookOverrideNode, override true")]
    [InlineData("SetAnimationOverrideNode, anim Idle")]
    [InlineData("SetAnimationOverrideListNode")]
    [InlineData("CameraLookAtNode, pointName Hill, time 0.1, waitEnd true")]
    [InlineData("CameraShakeNode, bias 1, speed 9, iteration 2")]
    [InlineData("CameraSnapNode, orientation true")]
    [InlineData("HudCutSceneNode, show true")]
    [InlineData("InputVibrationNode, vibrationTime 0.1")]
    [InlineData("EnableSoundNode, enableSound false")]
    [InlineData("OpenableNode, objectName Gate, force true")]
    [InlineData("CloseOpenableNode, objectName Gate")]
    [InlineData("PostProcessBeginNode")]
    [InlineData("PostProcessEndNode")]
    [InlineData("WaitLoadingStateNode")]
    [InlineData("PlayerResetNotificationsNode")]
    [InlineData("ShowPDAWorldMapNode")]
    [InlineData("SteamAchievementNode")]
    [InlineData("GameHighlightNode")]
    [InlineData("GameHighlightShowBarNode")]
    [InlineData("TutorialEventNode, event LevelUp")]
    [InlineData("PlayerSetWorldPosNode, px 3")]
    [InlineData("AddLocationToMapNode, location Dam")]
    public void A_script_goes_on_after_a_step(string step)
    {
        var parts = step.Split(',', 2);
        // A lone node gets end as its output: DelayNode becomes "DelayNode end". If the first part
        // already contains a space, the row names its outputs itself, as the random seed pair
        // does, and must lead to end on its own.
        Play((parts[0].Contains(' ', StringComparison.Ordinal) ? parts[0] : parts[0] + " end") + (parts.Length > 1 ? "," + parts[1] : "") + "; end: SetWorldMapIDNode, worldmapID End");
        // Has to outlast the longest wait in the rows; WaitRandomNode may take up to 0.2.
        world.Run(0.6);
        Assert.Equal("End", Game.World.GetWorldMapShortId);
        Assert.Empty(world.Errors);
    }

    /// <summary>Nobody else would ever let the player act again.</summary>
    [Theory]
    [InlineData("PlayerWaitNode x, lock true; x: WaitNode, waitTime 99")]
    [InlineData("CinematicBeginNode x; x: CameraMoveToNode, pointName Hill, time 99, waitEnd true")]
    public void A_stopped_script_gives_the_orders_back(string script)
    {
        var hud = Game.World.HUD;
        Play(script);
        world.Run(0.1);
        Assert.True(hud.HasWaitState);
        // The wait belongs to the script on owner, so stopping the state of another object, even
        // the player's, must not lift it.
        Game.World.StopState(world.Player.SceneObject);
        Assert.True(hud.HasWaitState);
        Game.World.StopState(owner.SceneObject);
        // Both are checked because the second script also puts the camera into cinematic mode,
        // which has to end with the wait.
        Assert.Equal((false, false), (hud.HasWaitState, camera.cinematicMode));
    }

    /// <summary>
    /// The scene lasts about 0.4: a wait of 0.1, a jump of the game clock by an hour, then a wait
    /// of 0.3. The first check at 0.2 falls inside it and the second at 0.7 after it. If the
    /// skipped hour counted towards the waits, the scene would already be over at the first check.
    /// </summary>
    [Theory]
    [InlineData("x")]
    [InlineData("x skip")]
    public void A_cut_scene_outlasts_the_time_that_passes_in_it(string branches)
    {
        Play($"CinematicBeginNode {branches}; skip: WaitNode end, waitTime 99; x: WaitNode y, waitTime 0.1; y: ScrollTimeNode z, hours 1; z: WaitNode end, waitTime 0.3; end: CinematicEndNode");
        world.Run(0.2);
        Assert.True(Game.World.HUD.HasWaitState);
        world.Run(0.5);
        Assert.False(Game.World.HUD.HasWaitState);
    }

    [Fact]
    public void An_answer_that_lets_time_pass_does_not_end_a_cut_scene()
    {
        // Ask is named in the script below, so its assembly must be registered before Play loads
        // the sequence.
        ClassCreator.Add(typeof(Ask).Assembly);
        Play("CinematicBeginNode ask skip; skip: WaitNode end, waitTime 99; ask: Ask y; y: ScrollTimeNode z, hours 1; z: WaitNode end, waitTime 0.3; end: CinematicEndNode");
        world.Run(0.1);
        // Answer is static and set once the script has reached Ask, hence the frames run before
        // it. Choosing 0 leads to y, where the clock jumps.
        Ask.Answer!(0);
        // Only 0.1 of the 0.3 in z has passed now, so the scene must still hold the player.
        world.Run(0.1);
        Assert.True(Game.World.HUD.HasWaitState);
        world.Run(0.5);
        Assert.False(Game.World.HUD.HasWaitState);
    }

    /// <summary>
    /// Starts the steps at once on owner. The entry step is named do, so rows must not use that
    /// name for a step of their own.
    /// </summary>
    void Play(string steps)
    {
        // The shorthand knows only plain values, so a quoted triple such as "0 0 1" is rewritten
        // as the array that a vector needs. The pattern takes unsigned whole numbers only; a
        // negative or fractional position would stay a string.
        var script = Regex.Replace(ScriptWorld.Text("do: " + steps), @"""(\d+) (\d+) (\d+)""", @"[""$1"", ""$2"", ""$3""]");
        Game.World.PlayState(CacheGameData.LoadSequence(script, "test"), owner.SceneObject, false);
    }

    /// <summary>A slash also stands in paths.</summary>
    static List<string> Join(List<string> scripts, string part)
    {
        // A part belongs to the previous script unless its first word ends in Node.
        // "PlaySoundNode, sound Sounds/Animals/Wolf_Howl" is split in three and put together
        // again, while "North/PlayerToLocationNode, ..." stays two scripts. The first part is
        // taken whatever its name.
        if (scripts.Count > 0 && !part.Split(',', ' ')[0].EndsWith("Node", StringComparison.Ordinal))
            scripts[^1] += "/" + part;
        else
            scripts.Add(part);
        return scripts;
    }

    /// <summary>
    /// Describes everything the rows can change, one line for each matter. Every line needs its own
    /// prefix, because Except compares whole texts and equal lines would hide each other.
    /// </summary>
    List<string> Look()
    {
        var (game, player) = (Game.World, world.Player.Character);
        var (gate, crate) = (Find("Gate")!.Get<DoorComponent>()!, Find("Crate")!.Get<ChestComponent>()!);
        var animator = owner.Animation!;
        // Sounds and poses are limited to those the rows ask for, so that other noises and idle
        // animations do not count as changes. A removed barrel reports size 1, its size at the
        // start, so that only "barrel gone" is new.
        return
        [
            $"gate {(gate.IsOpen ? "open" : "shut")} {gate.locker!.lockLevel}",
            $"crate {crate.locker!.lockLevel} {crate.locker.pinCode}",
            barrel == null ? "barrel gone" : !barrel.Active ? "barrel hidden" : "barrel " + Text(barrel.Position),
            $"barrel size {(barrel == null ? 1 : barrel.LocalScale.X):0.#}",
            radio.IsPlaying ? "radio on" : "radio off",
            .. world.Heard.Distinct().Where(x => x is "Wolf_Howl" or "Quest").Select(x => "hears " + x),
            animator.CurrentState().Name is "Die" or "Reload" ? "pose " + animator.CurrentState().Name : "",
            $"speed {animator.Speed}",
            "looks " + Text(owner.HeadLookTarget),
            game.Vehicle is { } vehicle ? $"vehicle {vehicle.fuel} {(vehicle.drive ? "driven" : "parked")}" : "",
            "player " + Text(world.Player.Position),
            "hunts " + player.GetValue("_ENC_CPR_HUNT"),
            "map " + game.GetWorldMapShortId,
            WorldMapView.TimeToEncounter == 0 ? "meets somebody" : "",
            "name " + game.PlayerName,
            "television " + player.GetValue("_TV_SHOW"),
            "hour " + game.worldTime.Hours,
            camera.cinematicMode ? "camera staged " + Text(camera.SceneObject.Position) : "",
            game.HUD.CurrentWaitState is { } state ? "waits " + state.GetType().Name : "",
        ];
    }

    static SceneObject? Find(string name) => App.Current.Scene.Find(name);

    /// <summary>
    /// Rounds to whole units, so small drifts in position do not count as a change, and does not
    /// depend on the machine's culture.
    /// </summary>
    static string Text(Vector3 at) => string.Create(CultureInfo.InvariantCulture, $"{at.X:0} {at.Y:0} {at.Z:0}");
}

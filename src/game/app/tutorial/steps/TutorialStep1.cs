namespace Zelk;

/// <summary>The first look around: the controls of play, and the first things worth a visit.</summary>
public sealed class TutorialStep1 : TutorialStepBase
{
    const string _stepId = "step_1";

    readonly string[] names =
    [
        "game_to_pda", "game_to_quests", "game_to_menu", "game_shoot_type", "game_shoot_mode", "game_current_weapon", "game_swap_weapon", "game_panel",
        "battle_panel", "game_scanner", "game_move_joystick", "game_camera_joystick", "game_log", "Demo_Radio", "Demo_stalker_dead_auto",
    ];

    readonly string[] _entities = ["Demo_Radio", "Demo_stalker_dead_auto"];

    public static bool IsDone => TutorialHelpers.CheckStepCompletition(_stepId);

    public override string Id => _stepId;

    protected override bool OnEvent(TutorialEvent e)
    {
        if (e != TutorialEvent.CutsceneFinished || IsCompleted)
            return false;
        foreach (var name in _entities)
            PointOut(name);
        Overlay.SetHints("movementHints", true);
        return Show([.. FindFirst(), Item("game_move_hint"), Item("game_use_hint"), Item("game_move_stick_hint")], () => Overlay.SetHints("movementHints", false));
    }

    /// <summary>The rest is explained when it matters, or when the player asks; nobody wants to hear all of it before the first step.</summary>
    List<ITutorialItem?> FindFirst() => Items(names).FindAll(x => x!.Priority <= 1);

    static void PointOut(string name)
    {
        var thing = GameUtils.FindInLevel(name);
        if (thing != null && thing.Get<EntityComponent>() != null && thing.Get<Tutorial3DItem>() == null)
            thing.Add<Tutorial3DItem>().Init(thing, name);
    }
}

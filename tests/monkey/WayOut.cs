using Zelk.Engine;

namespace Zelk.RandomPlay;

/// <summary>At any moment Esc, pressed until nothing more closes, leads to the menu, and from there back into play.</summary>
sealed class WayOut(Monkey monkey)
{
    const int MostWindows = 12;

    /// <summary>Seconds for which a talk, a scene, a film or a loading picture may have the screen.</summary>
    const int LongestWait = 90;

    /// <summary>The menu slides.</summary>
    const int FramesToSlide = 60;

    static Game World => Game.World;

    static PlayerHUD Hud => World.HUD;

    static bool IsAway => World == null || World.IsMainMenuMode || World.PlayerCharacter == null || World.PlayerCharacter.IsDead;

    /// <summary>Talks, scenes, films and loading pictures don't heed it.</summary>
    static bool IsHeld => World.IsLevelLoading || Hud.HasWaitState || Hud.Dialog.mInDialog || IsStaged;

    static bool IsStaged => World.cameraControl.Exists(out var camera) && camera.cinematicMode;

    static bool IsInPlay => !Hud.HasModal && !Hud.m_Canvas.Enabled && !Hud.m_Menu.Active && Time.Scale == 1;

    public void Find()
    {
        if (IsAway)
            return;
        for (var i = 0; i < LongestWait && !IsAway && !Hud.m_Menu.Active; i++)
        {
            if (Hud.Dialog.mInDialog && Hud.Dialog.AnswersCount > 0)
                Hud.Dialog.Choose(i % Hud.Dialog.AnswersCount);
            monkey.Press(KeyCode.Escape);
            monkey.Step(FramesToSlide);
        }
        if (IsAway)
            return;
        if (!Hud.m_Menu.Active)
        {
            monkey.Report($"Esc doesn't lead to the menu: {Describe()}", "menu " + Describe());
            Recover();
            return;
        }
        // A lesson may have waited for the player's return.
        for (var i = 0; i < MostWindows && !IsAway && !IsHeld && !IsInPlay; i++)
        {
            monkey.Press(KeyCode.Escape);
            monkey.Step(FramesToSlide);
        }
        if (!IsAway && !IsHeld && !IsInPlay)
        {
            monkey.Report($"Esc doesn't lead back into play: {Describe()}", "play " + Describe());
            Recover();
        }
    }

    internal static string Describe()
    {
        var open = new List<string>();
        void Add(bool holds, string what)
        {
            if (holds)
                open.Add(what);
        }

        Add(World.IsLevelLoading, "loading");
        Add(Hud.HasWaitState, Hud.CurrentWaitState?.GetType().Name ?? "");
        Add(IsStaged, "scene");
        Add(Hud.Dialog.mInDialog, "talk");
        Add(Hud.Barter.IsShown, "trade");
        Add(Hud.Inventory.IsShown, "bag");
        Add(Hud.m_CharStats.IsShown, "sheet");
        Add(Hud.m_Menu.Active, "menu");
        Add(Hud.m_MsgBox.IsShown, "question");
        Add(Hud.TutorialOverlay.IsShown, "lesson");
        Add(Hud.ContextMenu.IsShown, "ring");
        Add(Hud.m_Canvas.Enabled, "windows");
        Add(Hud.IsBlurEnabled, "blur");
        Add(Hud.Memo.IsShown || Hud.m_BombTimer.IsShown || Hud.moveItem.IsShown || Hud.pinMenu.IsShown, "note or question");
        Add(World.Player is { LockInput: true }, "locked");
        Add(World.console.IsActive, "console");
        Add(World.battle.InBattle, "battle");
        Add(Time.Scale != 1, $"time x {Time.Scale}");
        Add(InputManager.InputType != InputType.KeyMouse, $"{InputManager.InputType}");
        return string.Join(", ", open);
    }

    /// <summary>So that one fault doesn't hide all others.</summary>
    static void Recover() => Scenes.Load("MainMenu");
}

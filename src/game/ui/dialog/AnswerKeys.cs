using static Zelk.InputManager;

namespace Zelk;

/// <summary>Lets the player answer without the mouse: by the number of an answer, and by the usual keys where there is only one.</summary>
public sealed class AnswerKeys : Component
{
    DialogHUD dialog = null!;

    protected override void OnStep()
    {
        if (Game.World.HUD.TutorialOverlay.IsShown)
            return;
        for (var i = 0; i < dialog.AnswersCount; i++)
            if (Engine.Input.Down(KeyCode.Digit1 + i) || Engine.Input.Down(KeyCode.Keypad1 + i))
            {
                dialog.Choose(i);
                return;
            }
        if (dialog.AnswersCount == 1 && InputManager.InputType == InputType.KeyMouse && (Engine.Input.Down(KeyCode.Space) || Engine.Input.Down(KeyCode.Return)))
            dialog.Choose(0);
    }
}

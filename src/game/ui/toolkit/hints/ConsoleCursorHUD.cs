/*
 * Switches between two marks, one for attacks and one for everything else, and places the current
 * one over a point of the world. SetMode picks the mark, and ShowCursor wakes the whole object if
 * needed and moves only that mark.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Marks the point of the world that a gamepad aims at.</summary>
public sealed class ConsoleCursorHUD : Component
{
    SceneObject cursorPointer = null!;
    SceneObject cursorAttack = null!;

    /// <summary>
    /// Starts true so that the SetMode in OnStart sees a change and sets both marks; with false it
    /// would return early.
    /// </summary>
    [NonSerialized]
    bool isAttack = true;

    public void SetMode(PlayerHUD.ActionCursorMode mode)
    {
        var attacks = mode is not (PlayerHUD.ActionCursorMode.Normal or PlayerHUD.ActionCursorMode.CapturePoint);
        if (attacks == isAttack)
            return;
        isAttack = attacks;
        cursorPointer.SetActive(!attacks);
        cursorAttack.SetActive(attacks);
    }

    public void ShowCursor(Vector3 point)
    {
        if (!SceneObject.ActiveInHierarchy)
            SceneObject.SetActive(true);
        var mark = (isAttack ? cursorAttack : cursorPointer).Get<RectNode>()!;
        mark.AnchoredPosition = CanvasHelper.WorldToCanvas(Canvas.Of(SceneObject)!, point);
    }

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnStart() => SetMode(PlayerHUD.ActionCursorMode.CapturePoint);
}

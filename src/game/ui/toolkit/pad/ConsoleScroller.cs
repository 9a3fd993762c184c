using static Zelk.InputManager;

namespace Zelk;

/// <summary>The right stick moves a text that has no controls to go to.</summary>
public sealed class ConsoleScroller : Component
{
    /// <summary>Units a second, for a stick that reaches 0.3 at its end.</summary>
    const float Speed = 2400;

    ScrollView? scroll;

    protected override void OnStep()
    {
        var push = GetAxis(GamepadAxis.RightStickY);
        if (push == 0 || scroll == null || scroll.Content == null)
            return;
        scroll.Content.AnchoredPosition -= new System.Numerics.Vector2(0, push * Speed * Time.RealDelta);
        scroll.VerticalPosition = Maths.Clamp01(scroll.VerticalPosition);
    }
}

/*
 * Wraps single properties of scene and interface objects as tweens: each method hands Tweens.To a
 * target, a property name and two lambdas that read and write the value. The name serves only as a
 * key, by which a new tween stops a running one of the same target. The start value is read at the
 * tween's first step after its delay, not at the call.
 */
using System.Numerics;

namespace Zelk.Engine;

/// <summary>The usual things to move.</summary>
public static class TweenTargets
{
    public static Tween ColorTo(this Graphic graphic, Color color, float seconds) =>
        Tweens.To(graphic, nameof(Graphic.Color), () => graphic.Color, x => graphic.Color = x, color, seconds);

    /// <summary>
    /// Shares the key Color with ColorTo, because setting Alpha rewrites Color; whichever starts
    /// later stops the other.
    /// </summary>
    public static Tween AlphaTo(this Graphic graphic, float alpha, float seconds) =>
        Tweens.To(graphic, nameof(Graphic.Color), () => graphic.Alpha, x => graphic.Alpha = x, alpha, seconds);

    public static Tween AlphaTo(this UiGroup group, float alpha, float seconds) =>
        Tweens.To(group, nameof(UiGroup.Alpha), () => group.Alpha, x => group.Alpha = x, alpha, seconds);

    public static Tween AnchoredTo(this RectNode rect, Vector2 position, float seconds) =>
        Tweens.To(rect, nameof(RectNode.AnchoredPosition), () => rect.AnchoredPosition, x => rect.AnchoredPosition = x, position, seconds);

    /// <summary>
    /// Target and key differ from those of AnchoredTo, so neither stops the other.
    /// </summary>
    public static Tween MoveTo(this SceneObject moved, Vector3 position, float seconds) =>
        Tweens.To(moved, nameof(SceneObject.Position), () => moved.Position, x => moved.Position = x, position, seconds);

    public static Tween ScaleTo(this SceneObject scaled, Vector3 scale, float seconds) =>
        Tweens.To(scaled, nameof(SceneObject.LocalScale), () => scaled.LocalScale, x => scaled.LocalScale = x, scale, seconds);

    public static Tween ValueTo(this Slider slider, float value, float seconds) =>
        Tweens.To(slider, nameof(Slider.Value), () => slider.Value, x => slider.Value = x, value, seconds);

    public static Tween FillTo(this Picture picture, float amount, float seconds) =>
        Tweens.To(picture, nameof(Picture.FillAmount), () => picture.FillAmount, x => picture.FillAmount = x, amount, seconds);
}

/*
 * Fades the button's graphic and its label to the same colour. ShowState picks the colour for the
 * state, and ColorTween applies it to both.
 */
namespace Zelk;

/// <summary>A button whose text takes its colour too. For windows of add-ons.</summary>
public sealed class UIButtonEx : Button
{
    Label? _text;

    public void ColorTween(Color color, bool instant)
    {
        // Looked for at the first tint if none is set, and again at each later one while none is
        // found.
        if (_text == null)
            _text = SceneObject.GetInChildren<Label>(inactiveToo: true);
        var seconds = instant ? 0 : Colors.Fade;
        // Target goes first; the object's own Graphic only stands in for it.
        var image = Target != null ? Target : Get<Graphic>();
        if (image != null)
            image.FadeTint(color, seconds);
        if (_text != null)
            _text.FadeTint(color, seconds);
    }

    protected override void ShowState(FrameState state, bool instant)
    {
        if (!SceneObject.ActiveInHierarchy || Transition != Transition.Tint)
            return;
        var color = state switch
        {
            FrameState.Normal => Colors.Normal,
            FrameState.Highlighted => Colors.Highlighted,
            FrameState.Pressed => Colors.Pressed,
            FrameState.Disabled => Colors.Disabled,
            _ => Color.Black,
        };
        ColorTween(color * Colors.Multiplier, instant);
    }
}

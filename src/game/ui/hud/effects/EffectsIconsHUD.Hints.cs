/*
 * Chooses one picture of the row and explains it through _tooltip. Pointer events and shoulder
 * buttons only set _tooltipObject; the text is written by UpdateTooltipText, which OnStep calls in
 * every frame, so it keeps up with the time left. StepThrough runs after it, and a button press
 * therefore shows its note one frame later. What a picture stands for is read from its object's
 * name.
 */
using System.Numerics;
using static Zelk.InputManager;

namespace Zelk;

// The pointer, or the shoulder buttons of a gamepad, ask what a picture means.
public sealed partial class EffectsIconsHUD
{
    /// <summary>
    /// A gamepad has no event for leaving a picture, so its note closes once more than this time
    /// has passed since the last press, or when the stick is moved.
    /// </summary>
    const float PadHintSeconds = 4;
    const float StickMoved = 0.2f;

    StatInfoHUD? _tooltip;

    /// <summary>The picture that is explained now.</summary>
    [NonSerialized]
    SceneObject? _tooltipObject;

    /// <summary>
    /// Outlives the note, while pictures may come and go, so StepThrough brings it into range
    /// before using it.
    /// </summary>
    [NonSerialized]
    int tooltipIdx;

    [NonSerialized]
    double showTime;

    /// <summary>A gamepad has asked.</summary>
    [NonSerialized]
    bool isSown;

    public void CreateTooltip(SceneObject picture)
    {
        if (_tooltip == null)
            return;
        var triggers = picture.GetOrAdd<EventTriggers>();
        triggers.AddPointer(UiEventKind.PointerEnter, _ => OnPointerEnter(picture));
        triggers.AddPointer(UiEventKind.PointerLeave, _ => OnPointerExit());
    }

    public void OnPointerEnter(SceneObject picture)
    {
        if (_tooltip != null)
            _tooltipObject = picture;
    }

    public void OnPointerExit() => HideTooltip();

    /// <summary>Explains the picture as it is now: effects run out meanwhile.</summary>
    public void UpdateTooltipText()
    {
        if (_tooltip == null || _tooltipObject == null)
            return;
        var name = _tooltipObject.Name[Prefix.Length..];
        // What follows the prefix is "icon@id" for an effect and a bare class name for a
        // condition, so the sign decides where to look.
        var at = name.IndexOf('@');
        var text = at < 0 ? TellCondition(name) : TellEffect(name);
        if (text is null)
            return;
        var corner = _tooltipObject.Get<RectNode>()!.LocalMin;
        _tooltip.Show(_tooltipObject.Position, new Vector2(corner.X, -corner.Y), $"<color=#c8c8c8>{text}</color>", "");
    }

    /// <summary>What is left of an effect; the text stays as it is when that is over.</summary>
    public static void DescSpecialCase(Effect effect, ref string text)
    {
        if (PerkEffectIconHolder.TimeLeftOf(effect) is { Length: > 0 } left)
            text = left;
    }

    protected override void OnDisable() => OnPointerExit();

    static string? TellCondition(string name)
    {
        if (!Array.Exists(View.Character.Conditions, x => x.GetType().Name == name))
            return null;
        return Title("condition." + name) + Localization.Localize($"condition.{name}_info");
    }

    static string? TellEffect(string name)
    {
        foreach (var effect in View.Character.Effects)
        {
            // IconOf is asked just as when the picture was made, so an effect that is no longer
            // active is passed over.
            if (!IconOf(effect, View.Character).Exists(out var icon) || !IsNamed(name, icon, effect))
                continue;
            var (text, left) = (Title("effects." + icon.Name), "");
            DescSpecialCase(effect, ref left);
            if (left.Length > 0)
                text += left + "\n";
            PlayerHUD.GetEffectDesc(effect.Proto, ref text, false);
            return text.TrimEnd();
        }
        return null;
    }

    static string Title(string key) => $"{Localization.TagBeginBold}{Localization.Localize(key)}{Localization.TagEndBold}\n";

    /// <summary>A gamepad goes from picture to picture. Its first press shows the one where it stopped last.</summary>
    void StepThrough()
    {
        if (InputManager.InputType == InputType.KeyMouse || _images.Count == 0)
            return;
        var (back, on) = (GetKeyUp(GamepadAction.LB), GetKeyUp(GamepadAction.RB));
        if (back || on)
        {
            // If both buttons are released in the same frame, going back wins.
            if (isSown)
                tooltipIdx += back ? -1 : 1;
            // With three pictures, back from 0 gives -1 and wraps to 2, and on from 2 gives 3 and
            // wraps to 0. An index left too high by pictures that have gone also becomes 0.
            tooltipIdx = tooltipIdx < 0 ? _images.Count - 1 : tooltipIdx >= _images.Count ? 0 : tooltipIdx;
            (_tooltipObject, isSown, showTime) = (HolderOf(tooltipIdx), true, Time.RealNow);
        }
        else if (isSown && (Time.RealNow - showTime > PadHintSeconds || MathF.Abs(GetAxis(GamepadAxis.LeftStickX, GamepadAxis.LeftStickY)) > StickMoved))
            HideTooltip();
    }

    /// <summary>
    /// Clearing isSown as well makes the next press show the picture at tooltipIdx again instead of
    /// moving on.
    /// </summary>
    void HideTooltip()
    {
        (_tooltipObject, isSown) = (null, false);
        if (_tooltip != null)
            _tooltip.Hide();
    }
}

/*
 * Builds a row of icons and texts from _help, once, when it is first enabled with a gamepad layout
 * at hand. Invalidate places the blocks from left to right and centres the row, while UpdateText
 * throws the old row away and builds another. OnStep shows or hides the row through the alpha of
 * its group, so the object itself stays active.
 */
using System.Numerics;
using static Zelk.GamepadLayout;

namespace Zelk;

/// <summary>A row along the edge of a screen that tells what the buttons of the gamepad do there.</summary>
public sealed class GamepadHelp : Component
{
    const float Start = 32;
    const float AfterIcon = 10;
    const float AfterText = 30;

    HelpType[] _help = [];
    SceneObject _panel = null!;

    [NonSerialized]
    bool _visible = true;

    /// <summary>After another language or gamepad was chosen.</summary>
    public static void UpdateAll()
    {
        // Hidden rows are included because enabling them later would leave a row already built as
        // it is.
        foreach (var row in App.Current.Scene.FindAll<GamepadHelp>(inactiveToo: true))
            row.UpdateText();
    }

    public void SetVisible(bool visible) => _visible = visible;

    public void UpdateText()
    {
        // Invalidate builds nothing while the panel has children, so the old blocks have to go
        // first.
        GameUtils.DestroyChildren(_panel);
        Invalidate();
    }

    public void Invalidate()
    {
        if (_panel.Children.Count > 0 || !InputManager.GetGamepadLayout.Exists(out var layout))
            return;
        var x = Start;
        foreach (var help in _help)
            x += AddBlock(help, x);
        // The block for Help closes the row, whatever _help holds.
        x += AddBlock(HelpType.Help, x);
        var panel = _panel.Get<RectNode>()!;
        // Half the scaled length to the left centres the row. A length of 400 at a scale of 1.5
        // gives an X of -300 and a width of 600.
        panel.AnchoredPosition = panel.AnchoredPosition with { X = -x / 2 * _panel.LocalScale.X };
        Get<RectNode>()!.SetWidth(x * _panel.LocalScale.X);
    }

    /// <returns>Where the next block begins, from here.</returns>
    public float AddBlock(HelpType h, float x)
    {
        // Needs a layout, which Invalidate has checked before it calls.
        var layout = InputManager.GetGamepadLayout!;
        var bind = layout.GetBind(h);
        var icon = layout.helpIcon!.Instantiate(_panel).Get<Picture>()!;
        icon.Sprite = layout.PictureOf(bind.button);
        icon.SetNativeSize();
        icon.Rect.AnchoredPosition = new Vector2(x, 0);
        var half = icon.Rect.Size.X / 2;
        var text = layout.helpText!.Instantiate(_panel).Get<Label>()!;
        text.Text = Localization.Localize(bind.locale);
        text.Rect.AnchoredPosition = new Vector2(x + half + AfterIcon, 0);
        // Only half the icon counts, as x is taken for its middle. An icon 40 wide and a text of
        // 100 give 20 + 10 + 100 + 30 = 160, so a block at 32 is followed by one at 192.
        return half + AfterIcon + text.PreferredWidth + AfterText;
    }

    protected override void OnEnable() => Invalidate();

    protected override void OnStep()
    {
        if (Get<UiGroup>().Exists(out var group))
            group.Alpha = _visible && Game.ConsoleHelpVisible && IsAsked ? 1 : 0;
    }

    /// <summary>Of several windows the one around the selected control.</summary>
    bool IsAsked => Ui.Selected == null || Ui.Selected.GetInParents<ConsoleAction>() == SceneObject.GetInParents<ConsoleAction>();
}

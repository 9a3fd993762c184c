using System.Globalization;
using Zelk.UI.Utils;

namespace Zelk;

/// <summary>Asks for a code of four digits, each on a wheel of its own.</summary>
public sealed class PinMenuHUD : Component
{
    const int DIGITS_COUNT = 4;

    /// <summary>The first digit first.</summary>
    Label[] _digitsTexts = [];

    [NonSerialized]
    int _count;

    [NonSerialized]
    PINFunction? _action;

    /// <summary>Takes the number, or -1 when the player gave up.</summary>
    public delegate void PINFunction(int enteredPin);

    public bool IsShown => SceneObject.Active;

    public void Show(PINFunction action)
    {
        var hud = Game.World.HUD;
        // The way to the lock took its time, and the player may have opened something meanwhile.
        hud.CloseScreens();
        SceneObject.SetActive(true);
        hud.SetWaitState(new PlayerHUD.ShowPopupState(SceneObject));
        hud.SetBlur(true, null, true);
        hud.GetCanvasesStackedSwitcher.Push(CanvasesSwitcher.CanvasKind.UI);
        (_action, _count) = (action, 0);
        Invalidate();
    }

    /// <summary>Turns one wheel. The last one is called 10, those before it 100, 1000 and 10000.</summary>
    public void Up(int digit) => Turn(digit, digit / 10);

    public void Down(int digit) => Turn(digit, digit - (digit / 10));

    public void Done()
    {
        Hide();
        Answer(_count);
    }

    public void Cancel()
    {
        Answer(-1);
        Hide();
    }

    public bool Invalidate()
    {
        var digits = _count.ToString("D" + DIGITS_COUNT, CultureInfo.InvariantCulture);
        for (var i = 0; i < _digitsTexts.Length; i++)
            _digitsTexts[i].Text = digits[i..(i + 1)];
        return true;
    }

    /// <summary>Typed digits come in from the right.</summary>
    protected override void OnStep()
    {
        for (var digit = 0; digit < 10; digit++)
            if (Engine.Input.Down(KeyCode.Digit0 + digit) || Engine.Input.Down(KeyCode.Keypad0 + digit))
            {
                _count = ((_count * 10) + digit) % 10000;
                Invalidate();
            }
    }

    /// <summary>A wheel goes from 9 to 0 without moving the next.</summary>
    void Turn(int digit, int by)
    {
        var low = _count % digit;
        _count += ((low + by) % digit) - low;
        Invalidate();
    }

    void Hide()
    {
        SceneObject.SetActive(false);
        var hud = Game.World.HUD;
        hud.GetCanvasesStackedSwitcher.Pop(CanvasesSwitcher.CanvasKind.UI);
        hud.SetBlur(false, null, true);
    }

    void Answer(int number)
    {
        var action = _action;
        _action = null;
        action?.Invoke(number);
    }
}

/*
 * Lets the player set a fuse of 10 to 180 seconds and hands the result to the callback given to
 * Show. Slider and buttons all go through Set, which stores the count and has Invalidate clamp and
 * print it. Done and Cancel pass the answer on, then close the window.
 */
using System.Globalization;

namespace Zelk;

/// <summary>Asks in how many seconds an explosive is to go off.</summary>
public sealed class BombTimerHUD : Component
{
    const string INFO_LOC = "time_bomb.info";
    const int TIMER_MIN = 10;
    const int TIMER_MAX = 180;
    /// <summary>
    /// Seconds per notch: the slider runs from 1 to 18, and OnValueChaned multiplies back to
    /// seconds.
    /// </summary>
    const int STEP = 10;

    Label _textCount = null!;
    Label _textCaption = null!;
    Label _info = null!;
    Slider _slider = null!;

    [NonSerialized]
    int _count;

    [NonSerialized]
    BombTimerFunction? _action;

    /// <summary>Takes the seconds, or -1 when the player thought better of it.</summary>
    public delegate void BombTimerFunction(int time);

    public bool IsShown => SceneObject.Active;

    public void Show(Explosive item, BombTimerFunction action)
    {
        // Without a prototype the window stays shut and the action is never called.
        var proto = item.Prototype;
        if (proto == null)
            return;
        SceneObject.SetActive(true);
        Game.World.HUD.SetWaitState(new PlayerHUD.ShowPopupState(SceneObject));
        (_slider.Min, _slider.Max) = (TIMER_MIN / STEP, TIMER_MAX / STEP);
        _slider.Value = _slider.Min;
        _info.Text = Game.Format(Localization.Localize(INFO_LOC), proto.Reach, proto.DamageMin, proto.DamageMax);
        _textCaption.Text = proto.Caption;
        (_action, _count) = (action, 0);
        // Lifts the count from 0 to the minimum of 10 and prints it.
        Invalidate();
    }

    public void OnValueChaned(float value) => Set((int)value * STEP);

    public void Up() => Set(_count + STEP);

    public void Down() => Set(_count - STEP);

    public void All() => Set(TIMER_MAX);

    public void Done()
    {
        Answer(_count);
        var player = Game.World.PlayerCharacter;
        var place = player == null ? "" : string.Create(CultureInfo.InvariantCulture, $"({player.Position.X:0.0}, {player.Position.Y:0.0}, {player.Position.Z:0.0})");
        Game.World.SendAnalyticEvent("activate_tnt", new Dictionary<string, object> { ["timer"] = _count, ["player_position"] = place }, true, true, true);
        Close();
        Game.World.TutorialController.HandleEvent(TutorialEvent.BombPrepared);
    }

    public void Cancel()
    {
        Answer(-1);
        Close();
    }

    public void Close() => SceneObject.SetActive(false);

    /// <returns>Whether the time was one that the fuse can burn.</returns>
    public bool Invalidate()
    {
        // Kept to tell whether clamping changed it: Down at 10 asks for 0, gets 10 and returns
        // false. A count of 70 reads 1:10.
        var wanted = _count;
        _count = Math.Clamp(_count, TIMER_MIN, TIMER_MAX);
        _textCount.Text = $"{_count / 60}:{_count % 60:00}";
        return _count == wanted;
    }

    void Set(int count)
    {
        _count = count;
        Invalidate();
    }

    void Answer(int time)
    {
        // Cleared before the call, so a second answer reaches nobody.
        var action = _action;
        _action = null;
        action?.Invoke(time);
    }
}

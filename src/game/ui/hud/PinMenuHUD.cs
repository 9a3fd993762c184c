namespace Zelk;

/// <summary>Asks for a code of four digits, each on a wheel of its own.</summary>
public sealed class PinMenuHUD : Component
{
    [NonSerialized]
    int _count;

    [NonSerialized]
    PINFunction? _action;

    /// <summary>Takes the number, or -1 when the player gave up.</summary>
    public delegate void PINFunction(int enteredPin);

    public bool IsShown => SceneObject.Active;

    public void Show(PINFunction action)
    {
        (_action, _count) = (action, 0);
        SceneObject.SetActive(true);
    }

    /// <summary>Turns one wheel. The last one is called 10, those before it 100, 1000 and 10000.</summary>
    public void Up(int digit) => Turn(digit, digit / 10);

    public void Down(int digit) => Turn(digit, digit - (digit / 10));

    public void Done()
    {
        SceneObject.SetActive(false);
        Answer(_count);
    }

    public void Cancel()
    {
        Answer(-1);
        SceneObject.SetActive(false);
    }

    /// <summary>A wheel goes from 9 to 0 without moving the next.</summary>
    void Turn(int digit, int by)
    {
        var low = _count % digit;
        _count += ((low + by) % digit) - low;
    }

    void Answer(int number)
    {
        var action = _action;
        _action = null;
        action?.Invoke(number);
    }
}

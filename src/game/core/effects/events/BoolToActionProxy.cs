namespace Zelk;

/// <summary>Turns a flag into one of two events. No level has one yet: it waits for authors.</summary>
public sealed class BoolToActionProxy : Component
{
    EventList _onTrue = new();
    EventList _onFalse = new();

    public void HandleValue(bool flag) => (flag ? _onTrue : _onFalse).Raise();
}

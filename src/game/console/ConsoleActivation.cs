namespace Zelk;

/// <summary>Five taps on something inconspicuous bring up the button of the console.</summary>
public sealed class ConsoleActivation : Component
{
    const int Taps = 5;

    [NonSerialized]
    int _index;

    public void ActivateToggle()
    {
        if (++_index >= Taps)
            Game.World.HUD.ActivateConsole();
    }

    protected override void OnDisable() => _index = 0;
}

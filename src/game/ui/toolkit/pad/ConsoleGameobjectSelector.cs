namespace Zelk;

/// <summary>Shows some objects to those who play with a gamepad, and others to those who don't.</summary>
public sealed class ConsoleGameobjectSelector : Component
{
    SceneObject[] consoleObjects = [];
    SceneObject[] keymouseObjects = [];

    /// <summary>The settings may change it while the screen is up.</summary>
    [NonSerialized]
    bool byPad;

    protected override void OnStart() => Show();

    protected override void OnStep()
    {
        if (byPad != PadSelection.IsUsed)
            Show();
    }

    void Show()
    {
        byPad = PadSelection.IsUsed;
        foreach (var one in consoleObjects)
            one.SetActive(byPad);
        foreach (var one in keymouseObjects)
            one.SetActive(!byPad);
    }
}

namespace Zelk;

/// <summary>Begins with the first of several toggles whenever they appear, and tells all who listen. For windows of add-ons.</summary>
public sealed class ToggleGroupInitializer : Component
{
    Toggle[] _toggles = [];

    protected override void OnEnable()
    {
        if (_toggles.Length == 0)
            return;
        foreach (var toggle in _toggles)
            Set(toggle, false);
        Set(_toggles[0], true);
    }

    // Said twice where it really changed: those who listen must hear it in either case.
    static void Set(Toggle toggle, bool on)
    {
        toggle.IsOn = on;
        toggle.OnChanged.Raise(on);
    }
}

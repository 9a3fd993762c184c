namespace Zelk;

/// <summary>Writes the key of an action on its button, as the player has bound it.</summary>
public sealed class KeyName : Component
{
    InputManager.Action _action;

    /// <summary>After keys were bound anew.</summary>
    public static void UpdateAll()
    {
        foreach (var name in App.Current.Scene.FindAll<KeyName>(inactiveToo: true))
            name.Show();
    }

    protected override void OnEnable() => Show();

    void Show()
    {
        if (Get<Label>().Exists(out var label))
            label.Text = CapOf(InputManager.GetCode(_action));
    }

    /// <summary>What is printed on the key, which is short.</summary>
    static string CapOf(KeyCode key) => key switch
    {
        KeyCode.None => "",
        KeyCode.Escape => "Esc",
        KeyCode.Return => "Enter",
        KeyCode.Backspace => "Back",
        KeyCode.Delete => "Del",
        KeyCode.Insert => "Ins",
        KeyCode.PageUp => "PgUp",
        KeyCode.PageDown => "PgDn",
        KeyCode.LeftShift or KeyCode.RightShift => "Shift",
        KeyCode.LeftControl or KeyCode.RightControl => "Ctrl",
        KeyCode.LeftAlt or KeyCode.RightAlt => "Alt",
        >= KeyCode.Digit0 and <= KeyCode.Digit9 => $"{key - KeyCode.Digit0}",
        _ => key.ToString(),
    };
}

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
        if (Get<Label>() is var label && label != null)
            label.Text = InputManager.GetCode(_action) is var key && key == KeyCode.None ? "" : key.ToString();
    }
}

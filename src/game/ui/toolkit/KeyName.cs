namespace Zelk;

/// <summary>Writes the key of an action on its button, as the player has bound it.</summary>
public sealed class KeyName : Component
{
    InputManager.Action _action;

    protected override void OnEnable()
    {
        if (Get<Label>() is var label && label != null)
            label.Text = InputManager.GetCode(_action).ToString();
    }
}

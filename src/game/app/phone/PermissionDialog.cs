/*
 * Lets a caller fill in a message and two buttons through chained calls, then show them. The
 * setters put the words up at once but only store the deeds, which the handlers from OnStart run.
 */
namespace Zelk;

/// <summary>A message with two buttons whose words and deeds the caller chooses. It stays until the scene ends.</summary>
public sealed class PermissionDialog : Component
{
    Label _message = null!;
    Button _leftButton = null!;
    Button _rightButton = null!;

    [NonSerialized]
    Action? _leftButtonAction;

    [NonSerialized]
    Action? _rightButtonAction;

    public PermissionDialog SetMessage(string message)
    {
        _message.Text = message;
        return this;
    }

    public PermissionDialog SetLeftButton(string text, Action action)
    {
        // Set before Show switches the dialog on, so the label must be found while inactive too.
        _leftButton.SceneObject.GetInChildren<Label>(inactiveToo: true)!.Text = text;
        _leftButtonAction = action;
        return this;
    }

    public PermissionDialog SetRightButton(string text, Action action)
    {
        _rightButton.SceneObject.GetInChildren<Label>(inactiveToo: true)!.Text = text;
        _rightButtonAction = action;
        return this;
    }

    public void Show() => SceneObject.SetActive(true);

    protected override void OnStart()
    {
        // Reads the field at each click, so a deed set later replaces the earlier one.
        _leftButton.OnClick.Add(() => _leftButtonAction?.Invoke(), this);
        _rightButton.OnClick.Add(() => _rightButtonAction?.Invoke(), this);
    }
}

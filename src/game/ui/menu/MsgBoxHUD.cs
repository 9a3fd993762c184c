namespace Zelk;

/// <summary>A question with yes and no.</summary>
public class MsgBoxHUD : Component
{
    Label? m_Text;

    /// <summary>What asked the question; it goes off when the answer is no.</summary>
    Toggle? _exitToggle;

    /// <summary>The control that was selected before; a gamepad goes on there.</summary>
    [NonSerialized]
    SceneObject? _before;

    public delegate void ButtonDelegate();

    [field: NonSerialized]
    public ButtonDelegate? OnYesHandler { get; set; }

    [field: NonSerialized]
    public ButtonDelegate? OnNoHandler { get; set; }

    public bool IsShown => SceneObject.Active;

    public void Show(string text, ButtonDelegate? yes, ButtonDelegate? no, Anchor align)
    {
        if (m_Text != null)
            (m_Text.Align, m_Text.Text) = (align, text);
        (OnYesHandler, OnNoHandler) = (yes, no);
        if (!IsShown)
            _before = Ui.Selected;
        SceneObject.SetActive(true);
    }

    public void OnYes()
    {
        // The answer may lead to another question.
        Hide();
        OnYesHandler?.Invoke();
    }

    public void OnNo()
    {
        OnNoHandler?.Invoke();
        if (_exitToggle != null)
            _exitToggle.SetSilently(false);
        Hide();
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        if (_before != null && _before.ActiveInHierarchy)
            Ui.Selected = _before;
        _before = null;
    }
}

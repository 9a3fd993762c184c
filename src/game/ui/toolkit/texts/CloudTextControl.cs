namespace Zelk;

/// <summary>Lets the frame of a field show that it is empty, or that what was typed will not do. For windows of add-ons.</summary>
public sealed class CloudTextControl : Component
{
    Animator? _animator;
    InputField _inputField = null!;

    public string text
    {
        get => _inputField.Text;
        set => _inputField.Text = value;
    }

    public bool IsEmpty => string.IsNullOrWhiteSpace(_inputField.Text);

    /// <summary>For the field's change.</summary>
    public void HandleTextChange(string val)
    {
        Tell("empty", IsEmpty);
        Tell("error", false);
    }

    public void SetTextError(bool isError) => Tell("error", isError);

    protected override void OnEnable()
    {
        _inputField.Text = "";
        Tell("error", false);
    }

    void Tell(string state, bool holds)
    {
        if (_animator != null)
            _animator.SetBool(state, holds);
    }
}

/*
 * Plays the HUD's sounds for the chosen type of button, looked up anew at each event. The mouse
 * sounds on press or on click, as _skipUpSound decides, and only with button 0; submit and
 * selection depend on PadSelection instead.
 */
namespace Zelk;

/// <summary>The sounds of a button, one a click.</summary>
public sealed class UIBtnHUD : Component, IPointerClick, IPointerDown, ISubmit, ISelect
{
    BtnType m_Type;

    /// <summary>Sounds when the button is let go instead of when it is pressed.</summary>
    bool _skipUpSound;

    [NonSerialized]
    Button? _button;

    /// <summary>
    /// The member's number goes to the HUD as an index, so their order matters.
    /// </summary>
    public enum BtnType
    {
        ButtonType1,
        ButtonType2,
        ButtonType3,
        ButtonType4,
        ButtonType5,
    }

    PlayerHUD.ButtonSound Sounds => WidgetSounds.OfButton((int)m_Type);

    /// <summary>
    /// Without a Button, or before OnStart has looked for it, this counts as open.
    /// </summary>
    bool IsOpen => _button == null || _button.Interactable;

    public void OnPointerClick(PointerEvent e)
    {
        if (_skipUpSound && IsOpen && e.Button == 0)
            WidgetSounds.Play(Sounds.m_AudioUp);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!_skipUpSound && IsOpen && e.Button == 0)
            WidgetSounds.Play(Sounds.m_AudioDown);
    }

    public void OnSubmit(UiEvent e)
    {
        if (PadSelection.IsUsed)
            WidgetSounds.Play(Sounds.m_AudioDown);
    }

    public void OnSelect(UiEvent e)
    {
        if (PadSelection.IsMoving)
            WidgetSounds.Play(Sounds.m_AudioSelection);
    }

    protected override void OnStart() => _button = Get<Button>();
}

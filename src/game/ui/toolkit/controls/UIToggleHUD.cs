/*
 * Plays sounds for the Toggle beside it. A click goes by type: a switch has sounds for on and off,
 * a tab borrows a button's sound and is heard only if it is on. Submit and selection use a
 * button's sounds for either type.
 */
namespace Zelk;

/// <summary>The sound of a switch or of a tab.</summary>
public sealed class UIToggleHUD : Component, IPointerClick, ISubmit, ISelect
{
    /// <summary>
    /// Both are indices for OfButton, counted as in UIBtnHUD.BtnType: 1 is ButtonType2, 3 is
    /// ButtonType4.
    /// </summary>
    const int SwitchButton = 1;
    const int TabButton = 3;

    ToggleType type;

    [NonSerialized]
    Toggle? _toggle;

    public enum ToggleType
    {
        Type1 = 0,
        TabHeader = 2,
    }

    public void OnPointerClick(PointerEvent e)
    {
        // The two methods below read _toggle without a check, so this must come first.
        if (_toggle == null)
            return;
        if (type == ToggleType.TabHeader)
            PlayTabSound();
        else if (type == ToggleType.Type1)
            PlayDefaultSound();
    }

    public void OnSubmit(UiEvent e)
    {
        if (PadSelection.IsUsed)
            WidgetSounds.Play(WidgetSounds.OfButton(SwitchButton).m_AudioDown);
    }

    public void OnSelect(UiEvent e)
    {
        if (PadSelection.IsMoving)
            WidgetSounds.Play(WidgetSounds.OfButton(SwitchButton).m_AudioSelection);
    }

    public void PlayDefaultSound()
    {
        if (!WidgetSounds.TryGetHud(out var hud))
            return;
        var sound = hud.GetToggleSound((int)type);
        hud.PlayUISound(_toggle!.IsOn ? sound.off : sound.on);
    }

    public void PlayTabSound()
    {
        if (_toggle!.IsOn)
            WidgetSounds.Play(WidgetSounds.OfButton(TabButton).m_AudioDown);
    }

    protected override void OnStart() => _toggle = Get<Toggle>();
}

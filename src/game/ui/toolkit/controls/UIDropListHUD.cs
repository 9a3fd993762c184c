/*
 * Plays the HUD's drop-down sounds: click and submit share one, while selection has two, depending
 * on whether the list is open.
 */
namespace Zelk;

/// <summary>The sounds of a drop-down list.</summary>
public sealed class UIDropListHUD : Component, IPointerClick, ISubmit, ISelect
{
    DropListType type;

    /// <summary>
    /// Set in OnStart; IsListShown, and OnSelect through it, must not be called earlier.
    /// </summary>
    [NonSerialized]
    DropDown _dropdown = null!;

    public enum DropListType
    {
        Type1,
    }

    public bool IsListShown => _dropdown.IsOpen;

    PlayerHUD.DropListSound Sounds => WidgetSounds.TryGetHud(out var hud) ? hud.GetDropListSound((int)type) : default;

    public void OnPointerClick(PointerEvent e) => WidgetSounds.Play(Sounds.show);

    public void OnSubmit(UiEvent e) => WidgetSounds.Play(Sounds.show);

    public void OnSelect(UiEvent e) => WidgetSounds.Play(IsListShown ? Sounds.confirm : Sounds.select);

    protected override void OnStart() => _dropdown = Get<DropDown>()!;
}

namespace Zelk;

/// <summary>The sounds of a drop-down list.</summary>
public sealed class UIDropListHUD : Component, IPointerClick, ISubmit, ISelect
{
    DropListType type;

    [NonSerialized]
    DropDown _dropdown = null!;

    public enum DropListType
    {
        Type1,
    }

    public bool IsListShown => _dropdown.IsOpen;

    PlayerHUD.DropListSound Sounds => Game.World.HUD.GetDropListSound((int)type);

    public void OnPointerClick(PointerEvent e) => Game.World.HUD.PlayUISound(Sounds.show);

    public void OnSubmit(UiEvent e) => Game.World.HUD.PlayUISound(Sounds.show);

    public void OnSelect(UiEvent e) => Game.World.HUD.PlayUISound(IsListShown ? Sounds.confirm : Sounds.select);

    protected override void OnStart() => _dropdown = Get<DropDown>()!;
}

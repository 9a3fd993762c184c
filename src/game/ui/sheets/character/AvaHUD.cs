namespace Zelk;

/// <summary>The portrait of whoever the screen shows.</summary>
public sealed class AvaHUD : Component
{
    Picture _avaImage = null!;

    public void Invalidate() => HUDHelper.AssignAvaImage(_avaImage, CharacterSelectorHUD.GetCurrent());

    protected override void OnEnable() => Invalidate();
}

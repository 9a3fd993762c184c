namespace Zelk;

/// <summary>The portrait of whoever a screen has turned to.</summary>
public sealed class CharacterIconView : CharacterFollower
{
    Picture _icon = null!;

    public void SetIcon(CharacterComponent cc) => HUDHelper.AssignAvaImage(_icon, cc);

    protected override void Show(CharacterComponent character) => SetIcon(character);
}

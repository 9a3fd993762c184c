namespace Zelk;

/// <summary>The portrait of whoever a screen has turned to.</summary>
public sealed class CharacterIconView : CharacterFollower
{
    Picture _icon = null!;

    public void SetIcon(CharacterComponent cc) => HUDHelper.AssignAvaImage(_icon, cc);

    /// <summary>For add-ons that exchange the player's character while its face is shown.</summary>
    public void ReSubscribeOnPlayer(CharacterComponent? from, CharacterComponent? to)
    {
        if (to != null)
            SetIcon(to);
    }

    protected override void Show(CharacterComponent character) => SetIcon(character);
}

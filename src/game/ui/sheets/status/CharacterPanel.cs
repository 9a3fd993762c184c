/*
 * Fills the panel from whoever CharacterSelectorHUD returns as current, each time it is enabled or
 * told to refresh.
 */
namespace Zelk;

/// <summary>The party member that is selected: name, face and level.</summary>
public sealed class CharacterPanel : Component
{
    Label _charName = null!;
    Picture _avaImage = null!;
    Label? _levelText;

    public void UpdateInfo()
    {
        var member = CharacterSelectorHUD.GetCurrent();
        _charName.Text = member.GetShortName();
        HUDHelper.AssignAvaImage(_avaImage, member);
    }

    public void SetLevel(int level)
    {
        if (_levelText != null)
            _levelText.Text = $"{level}";
    }

    /// <summary>
    /// Nothing here subscribes to the selection or the level, so a later change shows only when
    /// this or one of the two setters runs again.
    /// </summary>
    public void InvalidateCharacter()
    {
        UpdateInfo();
        SetLevel(CharacterSelectorHUD.GetCurrent().Character.GetProtoStats()!.GetBaseObservable(CharacterStats.Stat.Level).Value);
    }

    protected override void OnEnable() => InvalidateCharacter();
}

/*
 * Fills the partner's side of the talk window: picture, name, health bar and fades. Init sets the
 * picture and the bar's value but hides the bar; a later UpdateName decides whether it shows,
 * using the _teammate that Init stored. Any of the widgets may be absent, so each is checked for
 * null before use.
 */
namespace Zelk;

// Who the player talks with.
public sealed partial class DialogHUD
{
    /// <summary>
    /// AddPhraseToHistory compares the shown name with this, and then puts a dash before the phrase
    /// instead of a name.
    /// </summary>
    public const string DIALOG_DEFAULT_NAME = "...";
    public const float UNKNOWN_NAME_ALPHA = 0.3f;

    const float CrossFadeTime = 0.5f;

    /// <summary>Lies between the world and the window.</summary>
    Picture? _fadeBackground;
    Picture? mAvatar;
    Label? _dialogName;
    SceneObject? _healthBarPanel;
    Slider? _healthBar;

    public Sprite? GetDialogAva() => mAvatar == null ? null : mAvatar.Sprite;

    public string GetDialogName() => _dialogName == null ? "" : _dialogName.Text;

    public float GetDisplayNameAlpha() => _dialogName == null ? 1 : _dialogName.Alpha;

    /// <summary>Somebody whose name the player doesn't know shows as dots.</summary>
    public void UpdateName(string? name)
    {
        if (_dialogName == null)
            return;
        var known = !string.IsNullOrEmpty(name);
        (_dialogName.Text, _dialogName.Alpha) = known ? (name!, 1) : (DIALOG_DEFAULT_NAME, UNKNOWN_NAME_ALPHA);
        // An unknown name hides the bar for everybody, a known one shows it only for a companion.
        // Otherwise the bar stays as it was, hidden since Init.
        if (!known || _teammate)
            ShowHealthBar(known);
    }

    public void UpdateAva(Sprite? ava, bool hideName)
    {
        if (mAvatar != null)
            (mAvatar.Sprite, mAvatar.Enabled) = (ava, ava != null);
        if (_dialogName != null)
            _dialogName.SceneObject.SetActive(!hideName);
    }

    public void UpdateHealthBar(float health)
    {
        if (_healthBar != null)
            _healthBar.SetSilently(health);
    }

    /// <summary>Darkens the partner's picture, or brings it back.</summary>
    public void AvatarFade(bool fade, bool crossFade)
    {
        if (mAvatar != null)
            mAvatar.FadeTint(fade ? Color.Black : Color.White, crossFade ? CrossFadeTime : 0);
    }

    /// <summary>Hides the world behind the window, or shows it again.</summary>
    public void BackgroundFade(bool fade, bool crossFade)
    {
        if (_fadeBackground != null)
            _fadeBackground.Color = fade ? Color.Black : Color.Clear;
    }

    void ClearFades()
    {
        // Init calls this so that no fade from an earlier talk carries over; without the
        // cross-fade the tint gets a duration of 0.
        AvatarFade(false, false);
        BackgroundFade(false, false);
    }

    void ShowHealthBar(bool shown)
    {
        if (_healthBarPanel != null)
            _healthBarPanel.SetActive(shown);
    }
}

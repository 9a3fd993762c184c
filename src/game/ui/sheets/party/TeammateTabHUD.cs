/*
 * Stands for a place in the party, not for a fixed person: the member is looked up by index
 * whenever the tab is clicked. A click passes the choice to CharacterSelectorHUD and tells the
 * bar's listeners through the shared tab event; a drop raises the other shared event with the slot
 * and this index. The bar calls Init right after making the tab, and sets IsOn when the shown
 * member changes.
 */
using Zelk.Utils;

namespace Zelk;

/// <summary>The tab of one party member. It takes items that are dropped on it.</summary>
public sealed class TeammateTabHUD : Component
{
    const float OtherAlpha = 0.25f;

    const float FadeSeconds = 0.1f;

    string WeightLocalization = "playerinfo.pocket_weight_left";
    Selectable _button = null!;
    Label _text = null!;
    Label? _weightText;
    ObjectsDisablerEnabler? _sortDisabler;
    Animator? _animator;
    Toggle? _toggle;
    Picture? _avaImage;

    /// <summary>
    /// 0 is the player and 1 the first team mate, as CharacterSelectorHUD counts them.
    /// </summary>
    [NonSerialized]
    int _index;

    [NonSerialized]
    EventList? _tabAction;

    [NonSerialized]
    TeammateTabDropEvent? _tabActionDropItem;

    [NonSerialized]
    InventoryDropZone? _zone;

    public int index
    {
        get => _index;
        set => _index = value;
    }

    /// <summary>None when the party has shrunk since the tab was made.</summary>
    public CharacterComponent? CharacterComponent => CharacterSelectorHUD.GetCharacterByIndex(_index);

    public bool IsOn
    {
        // Without a toggle this reads false and setting it does nothing.
        get => _toggle != null && _toggle.IsOn;
        set
        {
            if (_toggle != null)
                _toggle.IsOn = value;
        }
    }

    /// <param name="sortDisabler">The sort buttons of the screen, which appear afresh for another member.</param>
    public void Init(CharacterComponent character, int index, string tabName, EventList tabAction, TeammateTabDropEvent tabActionDropItem, ObjectsDisablerEnabler? sortDisabler)
    {
        (_tabAction, _tabActionDropItem, _index, _sortDisabler) = (tabAction, tabActionDropItem, index, sortDisabler);
        _text.Text = tabName;
        if (_avaImage != null)
            HUDHelper.AssignAvaImage(_avaImage, character);
        UpdateWeight(character);
    }

    /// <summary>
    /// Returns at once; the text changes a frame later, in Setup.
    /// </summary>
    public void UpdateWeight(CharacterComponent character) => StartRoutine(Setup(character));

    /// <summary>The tabs of the others fade back.</summary>
    public void UpdateTextAndColors(bool blend, int index)
    {
        var colors = _button.Colors;
        // Colors is read, changed as a copy and assigned back whole. Without blending the fade
        // lasts 0 seconds, so the new alpha shows immediately.
        _button.Colors = colors with { Normal = colors.Normal.WithAlpha(index == _index ? 1 : OtherAlpha), Fade = blend ? FadeSeconds : 0 };
    }

    public void ClickTab()
    {
        var character = CharacterComponent;
        // SetCharacter returns false when the index stays the same, so clicking the tab of the
        // member already shown raises nothing.
        if (character == null || !CharacterSelectorHUD.SetCharacter(character))
            return;
        _tabAction?.Raise();
        if (_sortDisabler == null)
            return;
        // Off and on again within one call, so that the component goes through its disabling and
        // enabling anew for the new member.
        _sortDisabler.Enabled = false;
        _sortDisabler.Enabled = true;
    }

    public void OnValueChanged()
    {
        if (_animator != null)
            _animator.SetBool("IsOn", IsOn);
    }

    public void OnDropItem(InventorySlot slot) => _tabActionDropItem?.Raise(slot, _index);

    protected override void OnEnable() => OnValueChanged();

    /// <summary>
    /// Drops are wired here and not in OnEnable, so that showing the tab again doesn't add the
    /// handler a second time.
    /// </summary>
    protected override void OnStart()
    {
        _zone = SceneObject.Get<InventoryDropZone>();
        if (_zone != null)
            _zone.OnDrop += OnDropItem;
        OnValueChanged();
    }

    /// <summary>Waits a frame, since whoever moved an item tells before the new weight is known.</summary>
    IEnumerator<Wait> Setup(CharacterComponent cc)
    {
        yield return Wait.NextFrame;
        // Checked after the wait, for the state of that later frame. The text gets the carried
        // weight first and the limit second, both turned from grams into kilograms.
        if (_weightText != null && cc != null)
            _weightText.Text = Game.Format(Localization.Localize(WeightLocalization), Game.GramsToKg(cc.Character.TotalWeight), Game.GramsToKg(cc.Character.Stats.CarryWeight));
    }
}

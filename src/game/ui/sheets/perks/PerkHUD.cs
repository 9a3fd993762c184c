using static Zelk.CharacterStats;

namespace Zelk;

/// <summary>
/// A perk on the character sheet, which takes room only while the shown character has it. When a character is made,
/// all are there, and a click learns or gives back.
/// </summary>
public sealed class PerkHUD : Component, IExplained
{
    public Perk perkType;
    public Label textValue = null!;

    StatInfoHUD? _info;

    /// <summary>For add-ons that make characters in rows like these; NewGameCreator has cards.</summary>
    bool _createMode;

    /// <summary>All that is seen of the row.</summary>
    SceneObject? _look;
    Selectable? _button;

    [NonSerialized]
    bool _active;

    [NonSerialized]
    bool? shown;

    public void ShowInfo()
    {
        if (_info != null && (_active || _createMode))
            _info.ShowAt(SceneObject, StatHint.Describe("perks." + perkType));
    }

    public void HideInfo()
    {
        if (_info != null)
            _info.HideAt(SceneObject);
    }

    public void Init()
    {
        textValue.Text = Localization.Localize("perks." + perkType);
        TakeRoom(true);
    }

    public void Reset()
    {
        textValue.Text = "";
        TakeRoom(false);
    }

    /// <summary>Only the player chooses perks, whoever is shown.</summary>
    public void OnClickPerk()
    {
        var perks = Game.World.PlayerCharacter!.Character.GetProtoStats()!.PerksObservable;
        var points = Game.World.freePerkPoints;
        if (perks.Remove(perkType))
        {
            points.Set(points.Value + 1);
            return;
        }
        if (points.Value <= 0)
            return;
        perks.Add(perkType);
        // The new perk takes the place, and the point, of one that it excludes.
        var replaced = 0;
        foreach (var other in AntipodesPerk.Of(perkType))
            if (perks.Remove(other))
                replaced++;
        points.Set(points.Value + replaced - 1);
    }

    /// <summary>What is chosen is lit, and darkens while it is pressed; the rest the other way round.</summary>
    internal static void ShowChoice(Selectable button, bool chosen)
    {
        var colors = button.Colors;
        button.Colors = colors with
        {
            Normal = colors.Normal.WithAlpha(chosen ? 1 : 0.5f),
            Highlighted = colors.Highlighted.WithAlpha(chosen ? 0.9f : 0.6f),
            Pressed = colors.Pressed.WithAlpha(chosen ? 0.5f : 1),
        };
    }

    protected override void OnEnable() => shown = null;

    protected override void OnStep()
    {
        _active = CharacterSelectorHUD.GetCurrent().HasPerk(perkType);
        if (_active == shown)
            return;
        shown = _active;
        if (_active || _createMode)
            Init();
        else
            Reset();
        if (_createMode && _button != null)
            ShowChoice(_button, _active);
    }

    void TakeRoom(bool takes)
    {
        var item = SceneObject.Get<LayoutItem>();
        if (item != null)
            item.Ignore = !takes;
        if (_look != null)
            _look.SetActive(takes);
        if (_button != null && InputManager.InputType != InputType.KeyMouse)
            _button.Interactable = takes;
    }
}

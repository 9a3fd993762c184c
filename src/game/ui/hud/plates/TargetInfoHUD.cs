using System.Numerics;

namespace Zelk;

/// <summary>A plate over somebody or something: how it fares, the player's chance to hit it, how strong it is.</summary>
public sealed partial class TargetInfoHUD : Component, ILocalizedText
{
    static readonly Vector3 CTH_POS_WITH_STARS = new(-0.77f, 0.373f, 0);
    static readonly Vector3 CTH_POS_NO_STARS = new(-0.27f, 0.373f, 0);

    [NonSerialized]
    Mode _mode;

    [NonSerialized]
    int _cacheMaxHP;

    [NonSerialized]
    int _cacheHP;

    [NonSerialized]
    int _cacheCTH = -1;

    [NonSerialized]
    Color? barColor;

    [NonSerialized]
    (string? Name, int Ammo, int Capacity) shownWeapon;

    public enum Mode
    {
        /// <summary>Nobody needs the plate.</summary>
        None,

        /// <summary>A level with numbers.</summary>
        HPBar,

        /// <summary>In words, as one sees it from afar.</summary>
        CharacterHP,
        ObjectHP,
    }

    /// <summary>Whose plate it is. Who clicks the plate means them.</summary>
    [field: NonSerialized]
    public EntityComponent? Owner { get; set; }

    public bool IsFree => _mode == Mode.None && _alpha <= 0;

    /// <summary>Begins to show a target.</summary>
    public void Init(Mode mode, int maxHP, int power, Color barColor)
    {
        ChooseTexts();
        shownWeapon = default;
        (_mode, toEnlarge, _alpha, _elements.Alpha, arriving) = (mode, false, 0, 0, ArrivalFrames);
        (isSeen, presence, IsHovered) = (true, 1, false);
        SetMaxHP(maxHP);
        SetPower(power);
        SceneObject.SetActive(true);
        SetBarColor(barColor);
        ShowHPBar(mode == Mode.HPBar);
    }

    public void Free() => (_mode, _cacheHP, _cacheCTH, Owner) = (Mode.None, 0, -1, null);

    public void SetMaxHP(int maxHp) => _cacheMaxHP = maxHp;

    /// <summary>Up to three stars.</summary>
    public void SetPower(int power)
    {
        for (var i = 0; i < _power.Length; i++)
            _power[i].SetActive(i < power);
        _cthTransform.LocalPosition = power > 0 ? CTH_POS_WITH_STARS : CTH_POS_NO_STARS;
        FitBoard();
    }

    public void SetBarColor(Color barColor)
    {
        if (this.barColor == barColor)
            return;
        this.barColor = barColor;
        Paint(_hpBar, barColor);
        Paint(_hpParts, barColor);
    }

    public void ShowHPBar(bool value)
    {
        _hpBar.SceneObject.SetActive(value);
        _hpParts.SceneObject.SetActive(!value);
    }

    public void SetHP(int hp)
    {
        if (_mode == Mode.None || hp == _cacheHP || (_mode != Mode.HPBar && _cacheMaxHP <= 0))
            return;
        _cacheHP = hp;
        var part = (float)hp / _cacheMaxHP;
        if (_mode == Mode.HPBar)
        {
            _hp.Text = $"{hp}/{_cacheMaxHP}";
            _hpBar.Value = part;
        }
        else
        {
            var step = Math.Clamp((int)(part * Steps), 0, Steps);
            _hpParts.Value = (step + 1f) / (Steps + 1);
            _hp.Text = Localization.Localize($"{(_mode == Mode.CharacterHP ? "aim.status." : "aim.status_obj.")}{step}");
        }
        FitShadow();
    }

    /// <summary>The player's chance to hit, in percent; 0 when there is none.</summary>
    public void SetCTH(int cth)
    {
        if (cth == _cacheCTH)
            return;
        _cacheCTH = cth;
        _cth.Text = cth > 0 ? $"{cth}%" : "--";
        _cth.SceneObject.SetActive(cth > 0);
    }

    /// <summary>What a selected target holds, and how much is loaded.</summary>
    public void SetWeaponInfo(string weaponName, int ammoCount, int AmmoCapacity, bool selected)
    {
        var shown = (weaponName, ammoCount, AmmoCapacity);
        if (selected && shown != shownWeapon)
        {
            shownWeapon = shown;
            var name = Localization.Localize($"weapon.{weaponName}.short");
            (_weapon.Wrap, _weapon.Text) = (false, AmmoCapacity > 0 ? $"{name} {ammoCount}/{AmmoCapacity}" : name);
            FitBoard();
        }
        if (_weapon.Enabled == selected)
            return;
        _weapon.Enabled = selected;
        FitBoard();
    }

    /// <summary>Whom of the party a shot at the target may hit instead, where else its weapon stands.</summary>
    public void SetRisk(string text)
    {
        shownWeapon = default;
        if (_weapon.Enabled && _weapon.Text == text)
            return;
        (_weapon.Wrap, _weapon.Text, _weapon.Enabled) = (true, text, true);
        FitBoard();
    }

    void ILocalizedText.UpdateText()
    {
        if (_mode == Mode.None)
            return;
        ChooseTexts();
        FitBoard();
        shownWeapon = default;
        var hp = _cacheHP;
        _cacheHP = int.MinValue;
        SetHP(hp);
    }

    /// <summary>The theme's own red and green for foes and friends; anything else as it is.</summary>
    static void Paint(Bar bar, Color color)
    {
        var fill = color == PlayerHUD.DefaultTargetInfoEnemyColor ? "Health" : color == PlayerHUD.DefaultTargetInfoTeammateColor ? "Healing" : "Plain";
        (bar.Fill, bar.Color) = (fill, fill == "Plain" ? color : Color.White);
    }
}

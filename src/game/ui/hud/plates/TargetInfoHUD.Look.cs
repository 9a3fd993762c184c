using System.Numerics;

namespace Zelk;

/// <summary>The parts of a plate, which its template names.</summary>
public sealed partial class TargetInfoHUD
{
    /// <summary>A condition shows in one more piece than this.</summary>
    const int Steps = 3;

    Canvas _canvas = null!;
    UiGroup _elements = null!;

    /// <summary>The plate itself. It grows to the left for the stars, and downwards for the weapon.</summary>
    Frame _board = null!;

    SceneObject _cthTransform = null!;
    Label _cth = null!;
    Bar _hpBar = null!;
    Bar _hpParts = null!;
    Picture _hpShadow = null!;
    SceneObject[] _power = [];
    Label _hpCommon = null!;
    Label _hpZh = null!;
    Label _weaponInfo = null!;
    Label _weaponInfoZh = null!;

    [NonSerialized]
    Label _hp = null!;

    [NonSerialized]
    Label _weapon = null!;

    [NonSerialized]
    Vector2 boardSize;

    [NonSerialized]
    float lineHeight;

    /// <summary>All but the bar.</summary>
    [NonSerialized]
    Graphic[] _words = [];

    /// <summary>Friends and bystanders show nothing but their bar until they are pointed at: one sees who fights.</summary>
    internal bool IsBrief => (IsFriend || IsCrowded) && !IsPointedOut;

    internal bool IsFriend => barColor == PlayerHUD.DefaultTargetInfoTeammateColor;

    /// <summary>So many others are nearer to the player that its words would land far from its owner.</summary>
    internal bool IsCrowded { get; set; }

    /// <summary>The part of it that is drawn.</summary>
    RectNode Shown => !IsBrief ? _board.Rect : _hpBar.SceneObject.Active ? _hpBar.Rect : _hpParts.Rect;

    protected override void OnCreate()
    {
        AddMissing();
        (boardSize, lineHeight) = (_board.Rect.Size, _weaponInfo.Rect.Size.Y);
        _words = [_board, _cth, _hpShadow, _hpCommon, _hpZh, _weaponInfo, _weaponInfoZh, .. _power.Select(x => x.Get<Label>()!)];
        ChooseTexts();
    }

    void ChooseTexts()
    {
        var chinese = Localization.GetDetectLanguage() == "zh";
        _hpCommon.Enabled = _hpZh.Enabled = _weaponInfo.Enabled = _weaponInfoZh.Enabled = false;
        (_hp, _weapon) = chinese ? (_hpZh, _weaponInfoZh) : (_hpCommon, _weaponInfo);
        _hp.Enabled = true;
    }

    void ShowWords(bool shown, float seconds)
    {
        foreach (var part in _words)
            part.FadeTint(shown ? Color.White : Color.Clear, seconds);
    }

    void FitBoard()
    {
        // A blast may reach so many that their names need more than one line.
        _weapon.Rect.SetHeight(MathF.Max(lineHeight, _weapon.PreferredHeight));
        var stars = _cthTransform.LocalPosition.X - CTH_POS_NO_STARS.X;
        _board.Rect.Size = boardSize + new Vector2(-stars / _board.SceneObject.LocalScale.X, _weapon.Enabled ? _weapon.Rect.Size.Y : 0);
    }

    /// <summary>Lays a dark ground behind the text, as wide as that is.</summary>
    void FitShadow()
    {
        var width = GetWidth(_hp);
        if (width <= 0)
            return;
        _hpShadow.Rect.SetWidth((width * 0.15f) + 0.23f);
        _hpShadow.SceneObject.LocalScale = Vector3.One;
    }

    /// <summary>In letters' own measure, of which one is 0.15 units of the world.</summary>
    static float GetWidth(Label text) => text.PreferredWidth * text.SceneObject.LocalScale.X / 0.15f;

    /// <summary>A plate without a template works too, only nothing of it is seen.</summary>
    void AddMissing()
    {
        if (_board != null)
            return;
        _cthTransform = new SceneObject("Chance", SceneObject);
        (_canvas, _elements, _board, _cth) = (Make<Canvas>(), Make<UiGroup>(), Make<Frame>(), Make<Label>());
        (_hpBar, _hpParts, _hpShadow) = (Make<Bar>(), Make<Bar>(), Make<Picture>());
        (_hpCommon, _hpZh, _weaponInfo, _weaponInfoZh) = (Make<Label>(), Make<Label>(), Make<Label>(), Make<Label>());
    }

    T Make<T>() where T : Component, new() => new SceneObject(typeof(T).Name, SceneObject).Add<T>();
}

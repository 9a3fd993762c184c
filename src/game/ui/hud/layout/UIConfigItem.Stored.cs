using System.Numerics;

namespace Zelk;

public sealed partial class UIConfigItem
{
    const string ShiftX = "_shift_x";
    const string ShiftY = "_shift_y";
    const string ScaleKey = "_scale";
    const string EnableKey = "_enable";

    /// <summary>Whoever shows the instrument again doesn't know that the player has hidden it.</summary>
    public void Show(bool shown) => SceneObject.SetActive(shown && Preferences.GetInt(_id + EnableKey, 1) > 0);

    protected override void OnEnable() => Remember();

    /// <summary>Its own place and what the player has made of it, once.</summary>
    void Remember()
    {
        if (_inited)
            return;
        _inited = true;
        if (Preferences.Has(_id + ShiftX) && Preferences.Has(_id + ShiftY))
            _shift = new Vector2(Preferences.GetFloat(_id + ShiftX), Preferences.GetFloat(_id + ShiftY));
        if (Preferences.Has(_id + ScaleKey))
            _scale = Maths.Clamp(Preferences.GetFloat(_id + ScaleKey), _minScale, _maxScale);
        _enable = Preferences.GetInt(_id + EnableKey, 1) > 0;
        (_defaultPos, _defaultEnable) = (Rect.AnchoredPosition, SceneObject.Active);
        if (_between != null)
            _betweenPlace = SceneObject.ToLocal(_between.Position);
        ApplyValues();
    }
}

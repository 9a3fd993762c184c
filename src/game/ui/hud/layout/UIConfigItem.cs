using System.Numerics;

namespace Zelk;

/// <summary>An instrument of play that players may move, scale and perhaps hide. What they chose is an offset from the place that the interface gives it.</summary>
public sealed partial class UIConfigItem : Component
{
    /// <summary>Where the keys of its stored values begin.</summary>
    string _id = "";

    /// <summary>Players may hide it.</summary>
    bool _switchable;
    float _minScale = 0.1f;
    float _maxScale = 3;

    /// <summary>It can be arranged though it is not in view now.</summary>
    bool _editAlways;

    [NonSerialized]
    bool _inited;

    [NonSerialized]
    Vector2 _defaultPos;

    [NonSerialized]
    bool _defaultEnable;

    [NonSerialized]
    Vector2 _shift;

    [NonSerialized]
    float _scale = 1;

    [NonSerialized]
    bool _enable = true;

    [NonSerialized]
    bool _editMode;

    public EventList OnSelect { get; set; } = new();

    public EventList OnDeselect { get; set; } = new();

    public EventList OnEnterEditing { get; set; } = new();

    public EventList OnExitEditing { get; set; } = new();

    public EventList OnSwitchOn { get; set; } = new();

    public EventList OnSwitchOff { get; set; } = new();

    public bool Switchable => _switchable;

    public bool EditAlways => _editAlways;

    public new Vector2 Position
    {
        get => Rect.AnchoredPosition;
        set
        {
            _shift = value - _defaultPos;
            ApplyValues();
            Preferences.Set(_id + ShiftX, _shift.X);
            Preferences.Set(_id + ShiftY, _shift.Y);
        }
    }

    public float Scale
    {
        get => _scale;
        set
        {
            _scale = Maths.Clamp(value, _minScale, _maxScale);
            ApplyValues();
            Preferences.Set(_id + ScaleKey, _scale);
        }
    }

    public bool Enable
    {
        get => _enable;
        set
        {
            if (!_switchable)
                return;
            _enable = value;
            ApplyValues();
            Preferences.Set(_id + EnableKey, value ? 1 : 0);
        }
    }

    RectNode Rect => Get<RectNode>()!;

    public void ApplyValues()
    {
        Place();
        if (_editMode)
            (_enable ? OnSwitchOn : OnSwitchOff).Raise();
        else
            SceneObject.SetActive(_enable && _defaultEnable);
    }

    public void ToogleEdit(bool active)
    {
        if (active)
        {
            // One that was never seen doesn't know its place yet.
            Remember();
            var isShown = SceneObject.Active;
            _editMode = true;
            _enable = isShown;
            ApplyValues();
            SceneObject.SetActive(isShown || _editAlways);
            OnEnterEditing.Raise();
            return;
        }
        _editMode = false;
        ApplyValues();
        OnDeselect.Raise();
        OnExitEditing.Raise();
    }

    public void ResetShift()
    {
        Position = _defaultPos;
        Scale = 1;
        Enable = _defaultEnable;
    }

    public RectNode ParentRect() => SceneObject.Parent!.Get<RectNode>()!;

    public bool PointIsInside(Vector2 point) => Rect.ContainsScreenPoint(point);

    public void SetSelected(bool flag) => (flag ? OnSelect : OnDeselect).Raise();
}

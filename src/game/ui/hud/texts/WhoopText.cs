using System.Numerics;

namespace Zelk;

/// <summary>One short text that stays with a place or somebody in the world.</summary>
public sealed class WhoopText : Component
{
    const float DEFAULT_TIME = 5;
    const float LONG_TIME = 7;
    const int LongText = 30;

    /// <summary>How much larger letters are that are soon gone, and have nothing behind them.</summary>
    const float BriefSize = 1.4f;

    /// <summary>Further off, as a share of the picture's height, words would seem to be somebody else's.</summary>
    const float Furthest = 0.12f;

    /// <summary>From the middle of a plate's tip to its corner.</summary>
    const float TipMargin = 22;

    static readonly Vector2 PlateMargin = new(20, 8);

    /// <summary>Seconds left.</summary>
    [NonSerialized]
    public float time = DEFAULT_TIME;

    /// <summary>Dark ground under what somebody says.</summary>
    RectNode? plate;

    /// <summary>Points from there at who says it.</summary>
    RectNode? tip;

    [NonSerialized]
    Label _text = null!;

    [NonSerialized]
    float letters;

    [NonSerialized]
    RectNode _rect = null!;

    [NonSerialized]
    Vector3 _snapPoint;

    /// <summary>Where it was last: whoever spoke may be gone by now.</summary>
    [NonSerialized]
    Vector3 _place;

    [NonSerialized]
    SceneObject? _tracking;

    [NonSerialized]
    Action<WhoopText?>? _onEnd;

    [NonSerialized]
    Canvas _canvas = null!;

    /// <summary>What to show once the text comes into view.</summary>
    [NonSerialized]
    string _cachedMsg = "";

    [NonSerialized]
    Color _cachedColor = Color.White;

    public Color Color
    {
        get => _text.Color;
        set => _text.Color = value;
    }

    /// <summary>Moves it away from its place, in units of the interface.</summary>
    [field: NonSerialized]
    public Vector2 Offset { get; set; }

    public bool Visible
    {
        get => _text.Enabled;
        set
        {
            _text.Enabled = value;
            if (plate != null)
                plate.SceneObject.SetActive(value && HasPlate);
        }
    }

    /// <summary>Not for numbers that rise and fade.</summary>
    [field: NonSerialized]
    public bool HasPlate { get; set; } = true;

    public string Text => _cachedMsg.Length > 0 ? _cachedMsg : _text.Text;

    public SceneObject? GetTracking => _tracking;

    public RectNode GetRectTransform => _rect;

    /// <param name="pos">A place, or how far from the followed object.</param>
    public void Setup(string msg, Vector3 pos, SceneObject? tracking, Color textColor, Action<WhoopText?>? onEnd, Canvas canvas, RectNode parent, Camera? camera)
    {
        (_onEnd, _tracking, _snapPoint, _place, _canvas, Offset) = (onEnd, tracking, pos, pos, canvas, Vector2.Zero);
        time = msg.Length > LongText ? LONG_TIME : DEFAULT_TIME;
        (_cachedMsg, _cachedColor) = (msg, textColor);
        _text.FontSize = letters * (HasPlate ? 1 : BriefSize);
        Invalidate(camera, 1);
        UpdateVisibility(parent);
    }

    /// <param name="free">Where there is room; none for a text that is soon gone.</param>
    internal void Invalidate(Camera? camera, float lerpFactor, FreeArea? free = null)
    {
        if (_tracking != null)
            _place = _tracking.Position + _snapPoint;
        var target = CanvasHelper.WorldToCanvas(_canvas, _place, camera) + Offset;
        if (free is not null && camera != null)
        {
            var above = target;
            target = FindRoom(target, camera, free);
            PointTip(above.X - target.X);
        }
        _rect.AnchoredPosition = Vector2.Lerp(_rect.AnchoredPosition, target, Maths.Clamp01(lerpFactor));
    }

    /// <summary>A text outside the picture is not set before it is seen.</summary>
    public bool UpdateVisibility(RectNode parent)
    {
        var visible = RectTransformHelper.IsOverlapInWorld(_rect, parent);
        if (visible && _cachedMsg.Length > 0)
        {
            (_text.Text, _text.Color) = (_cachedMsg, _cachedColor);
            _cachedMsg = "";
            if (plate != null)
                plate.Size = new Vector2(MathF.Min(_text.PreferredWidth, _text.Rect.Size.X), _text.PreferredHeight) + PlateMargin;
        }
        Visible = visible;
        return visible;
    }

    /// <summary>Nobody says what merely stands over something.</summary>
    public void ShowTip(bool spoken)
    {
        if (tip != null)
            tip.SceneObject.SetActive(spoken);
    }

    /// <summary>Frees the text, and only then tells: whoever hears of it may ask for the next one.</summary>
    public void EndWhoop()
    {
        var onEnd = _onEnd;
        ResetWhoop();
        onEnd?.Invoke(this);
    }

    public void ResetWhoop()
    {
        Visible = false;
        ShowTip(true);
        (_tracking, _onEnd, _cachedMsg, time) = (null, null, "", DEFAULT_TIME);
    }

    /// <param name="aside">Where the speaker is, seen from the middle of the words.</param>
    void PointTip(float aside)
    {
        if (tip == null || plate == null || _tracking == null)
            return;
        var reach = MathF.Max((plate.Size.X / 2) - TipMargin, 0);
        tip.AnchoredPosition = tip.AnchoredPosition with { X = Maths.Clamp(aside, -reach, reach) };
    }

    static bool IsFarOutside(Vector2 point)
    {
        var outside = Vector2.Abs(point - (Screen.Size / 2)) - (Screen.Size / 2);
        return MathF.Max(outside.X, outside.Y) > Furthest * Screen.Height;
    }

    /// <summary>
    /// Who is in the picture, or nearly, can be read to the end. Words are gone sooner than plates, which they cover where
    /// there is no other room.
    /// </summary>
    Vector2 FindRoom(Vector2 wanted, Camera camera, FreeArea free)
    {
        var pixels = Screen.Height / _canvas.Size.Y;
        var size = (HasPlate && plate != null ? plate.Size : new Vector2(MathF.Min(_text.PreferredWidth, _text.Rect.Size.X), _text.PreferredHeight)) * pixels;
        var middle = ((wanted + (_canvas.Size / 2)) * pixels) + new Vector2(0, size.Y / 2);
        var speaker = camera.WorldToScreen(_tracking == null ? _place : _tracking.Position);
        if (speaker.Z <= 0 || (IsFarOutside(new Vector2(speaker.X, speaker.Y)) && IsFarOutside(middle)))
            return wanted;
        var found = free.Near(middle, size / 2, _tracking == null ? 0 : speaker.Y, Furthest);
        free.Take(found, size / 2);
        return wanted + ((found - middle) / pixels);
    }

    protected override void OnCreate()
    {
        var words = SceneObject.GetInChildren<Label>(inactiveToo: true);
        _text = words == null ? SceneObject.Add<Label>() : words;
        letters = _text.FontSize;
        _rect = SceneObject.GetOrAdd<RectNode>();
    }
}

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

    /// <summary>From a plate to the picture's edge; phones have a row of buttons there.</summary>
    const float EdgeMargin = 8;
    const float PhoneEdgeMargin = 74;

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

    /// <param name="taken">Where the text is not to be; none for one that is soon gone.</param>
    /// <param name="hanging">What else it is not to be behind.</param>
    internal void Invalidate(Camera? camera, float lerpFactor, TakenPlaces? taken = null, HangingParts? hanging = null)
    {
        if (_tracking != null)
            _place = _tracking.Position + _snapPoint;
        var target = CanvasHelper.WorldToCanvas(_canvas, _place, camera) + Offset;
        if (taken is not null && camera != null)
        {
            target = KeepInPicture(target, camera, hanging);
            var above = target with { Y = target.Y + FindRoom(target, camera, taken) };
            // Words are gone sooner than the plate below them, so they rather cover it than hide behind the clock.
            if (hanging is not null && plate != null)
                above.Y = MathF.Max(target.Y, above.Y - HowFarDown(above, hanging));
            target = above;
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
        (_tracking, _onEnd, _cachedMsg, time) = (null, null, "", DEFAULT_TIME);
    }

    /// <summary>Who is seen to speak can be read to the end.</summary>
    Vector2 KeepInPicture(Vector2 at, Camera camera, HangingParts? hanging)
    {
        if (plate == null || _tracking == null)
            return at;
        var half = _canvas.Size / 2;
        var speaker = CanvasHelper.WorldToCanvas(_canvas, _tracking.Position, camera);
        var kept = at;
        if (MathF.Abs(speaker.X) < half.X && MathF.Abs(speaker.Y) < half.Y)
        {
            var room = half - new Vector2(plate.Size.X / 2, plate.Size.Y) - new Vector2(DeviceMetrics.IsDevicePhone ? PhoneEdgeMargin : EdgeMargin);
            var aside = MathF.Max(room.X, 0);
            // Below the speaker's feet it would seem to be somebody else's.
            kept = new Vector2(Maths.Clamp(at.X, -aside, aside), MathF.Min(at.Y, MathF.Max(room.Y, speaker.Y)));
            if (hanging is not null && kept.Y - HowFarDown(kept, hanging) is var lower && lower >= speaker.Y)
                kept.Y = lower;
        }
        if (tip != null)
        {
            var reach = MathF.Max((plate.Size.X / 2) - TipMargin, 0);
            tip.AnchoredPosition = tip.AnchoredPosition with { X = Maths.Clamp(at.X - kept.X, -reach, reach) };
        }
        return kept;
    }

    float HowFarDown(Vector2 at, HangingParts hanging)
    {
        var (pixels, half) = (Screen.Height / _canvas.Size.Y, new Vector2(plate!.Size.X / 2, 0));
        var foot = at + (_canvas.Size / 2);
        return hanging.HowFarDown((foot - half) * pixels, (foot + half + new Vector2(0, plate.Size.Y)) * pixels) / pixels;
    }

    float FindRoom(Vector2 at, Camera camera, TakenPlaces taken)
    {
        var metres = camera.HeightAt(1) / _canvas.Rect.Size.Y;
        var half = MathF.Min(_text.PreferredWidth, _text.Rect.Size.X) / 2;
        var (left, right, top) = (at.X - half, at.X + half, at.Y + _text.PreferredHeight);
        return taken.Take((left * metres, at.Y * metres, right * metres, top * metres)) / metres;
    }

    protected override void OnCreate()
    {
        var words = SceneObject.GetInChildren<Label>(inactiveToo: true);
        _text = words == null ? SceneObject.Add<Label>() : words;
        letters = _text.FontSize;
        _rect = SceneObject.GetOrAdd<RectNode>();
    }
}

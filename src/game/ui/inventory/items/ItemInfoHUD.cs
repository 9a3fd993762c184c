using System.Numerics;

namespace Zelk;

/// <summary>Tells about an item, beside its cell.</summary>
public sealed class ItemInfoHUD : Component
{
    static readonly (float Panel, float Text) Wide = (575, 500);
    static readonly (float Panel, float Text) Narrow = (450, 370);

    Label _caption = null!;
    Label _text = null!;
    Label _weight = null!;
    RectNode _rect = null!;

    /// <summary>The item itself, where it is told of from its cell.</summary>
    Picture? _picture;

    /// <summary>The width that its template gives it; 0 until that changes.</summary>
    [NonSerialized]
    float most;

    [NonSerialized]
    bool _canShow = true;

    [NonSerialized]
    bool _show;

    /// <summary>Goes by itself, and until then nothing keeps it away.</summary>
    [NonSerialized]
    bool _alwaysShow;

    [NonSerialized]
    Vector3 _position;

    [NonSerialized]
    Routine? _updateVisibilityCoroutine;

    /// <summary>There was no room on the left of the cell.</summary>
    public bool IsOnTheRight => _rect.Pivot.X == 0;

    /// <param name="weight">Grams of one piece.</param>
    /// <param name="duration">Seconds; 0 until somebody hides it.</param>
    public void ShowInfo(Component obj, string caption, string text, int weight, int totalWeight, int offsetX, int offsetY, float duration)
    {
        (_caption.Text, _text.Text) = (caption, text.Replace("\n</color>", "</color>"));
        _weight.Text = weight == totalWeight
            ? Game.Format(Localization.Localize("playerinfo.itemweight"), Game.GramsToKg(weight))
            : Game.Format(Localization.Localize("playerinfo.itemweight2"), Game.GramsToKg(weight), Game.GramsToKg(totalWeight));
        if (_picture != null)
            _picture.Sprite = obj is InventorySlot slot ? slot.Image.Sprite : null;
        PlaceBeside(obj, offsetX, offsetY);
        _show = true;
        UpdateVisible();
        _alwaysShow = MathF.Abs(duration) > 1e-4f;
        if (!_alwaysShow)
            return;
        StopTimer();
        SceneObject.SetActive(false);
        SceneObject.SetActive(true);
        _updateVisibilityCoroutine = StartRoutine(HideAfter(duration));
    }

    public void Show()
    {
        _show = true;
        UpdateVisible();
    }

    public void Hide()
    {
        _show = false;
        UpdateVisible();
    }

    /// <summary>Keeps it away meanwhile, whatever else is wanted.</summary>
    public void CanShow(bool show)
    {
        if (_canShow == show)
            return;
        _canShow = show;
        UpdateVisible();
    }

    public void UpdateVisible() => SceneObject.SetActive(_show && (_canShow || _alwaysShow));

    public void ChangeWidth(bool changeWidth)
    {
        var (panel, text) = changeWidth ? Narrow : Wide;
        // Small screens have less room for it from the start.
        most = most == 0 ? _rect.Size.X : most;
        _rect.SetWidth(MathF.Min(panel, most));
        _text.Rect.SetWidth(text);
    }

    public void ChangePosition() => StartRoutine(KeepOnScreen());

    public void InitView() => _rect.SceneObject.Position = _position;

    public RectNode GetRectTransform() => _rect;

    protected override void OnEnable()
    {
        SceneObject.SiblingIndex = 0;
        InitView();
        ChangePosition();
    }

    protected override void OnDisable() => StopTimer();

    /// <summary>To the left of it, level with its upper edge or, in the lower half of the screen, with its lower one.</summary>
    void PlaceBeside(Component obj, int offsetX, int offsetY)
    {
        var (at, size) = (obj.Position, SizeOnScreen(RectNode.Of(obj.SceneObject)));
        var isHigh = at.Y > Screen.Height / 2;
        var left = at.X + offsetX;
        // Where there is no room on the left, there is some on the right.
        var fits = left >= SizeOnScreen(_rect).X;
        _rect.Pivot = new Vector2(fits ? 1 : 0, isHigh ? 1 : 0);
        _position = new Vector3(fits ? left : at.X - offsetX + size.X, at.Y + offsetY - (isHigh ? 0 : size.Y), at.Z);
        InitView();
    }

    internal static Vector2 SizeOnScreen(RectNode? rect) =>
        rect == null ? Vector2.Zero : rect.Size * new Vector2(rect.SceneObject.WorldScale.X, rect.SceneObject.WorldScale.Y);

    /// <summary>How high the text makes it is known in the next frame.</summary>
    IEnumerator<Wait> KeepOnScreen()
    {
        yield return Wait.NextFrame;
        if (SizeOnScreen(_rect).Y > Screen.Height / 2)
        {
            _rect.Pivot = _rect.Pivot with { Y = 0.5f };
            _position.Y = Screen.Height / 2;
            InitView();
        }
        SceneObject.SiblingIndex = int.MaxValue;
    }

    IEnumerator<Wait> HideAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        _updateVisibilityCoroutine = null;
        (_alwaysShow, _show) = (false, false);
        SceneObject.SetActive(false);
    }

    void StopTimer()
    {
        _updateVisibilityCoroutine?.Stop();
        _updateVisibilityCoroutine = null;
    }
}

using System.Numerics;

namespace Zelk;

/// <summary>
/// A ring of what can be done with a target. It shows a moment after the press that asked for it: a quick tap ends
/// the request before, and takes the obvious entry.
/// </summary>
public sealed partial class ContextMenuHUD : Component
{
    /// <summary>Keeps the ring's edge off the screen's.</summary>
    const float Margin = 6;

    /// <summary>What is seen: the ring, with the word below it.</summary>
    SceneObject elements = null!;

    AudioClip? m_SoundShown;

    /// <summary>Stands over the ring.</summary>
    Label? title;

    /// <summary>On only while the ring shows, so that it catches no pointer before.</summary>
    Canvas _menuCanvas = null!;

    [NonSerialized]
    bool _shown;

    [NonSerialized]
    Vector2 _cachedPosition;

    [NonSerialized]
    Routine? delayedShow;

    public event OnChoiceHandler? onChoiceHandler;

    public bool IsShown => _shown;

    public bool InContextMenu => _shown;

    /// <summary>A request is open, whether or not the ring shows yet.</summary>
    [field: NonSerialized]
    public new bool IsActive { get; set; }

    /// <summary>The ring waits for a click. Otherwise it ends with the press that opened it.</summary>
    [field: NonSerialized]
    public bool ShowOnClick { get; set; }

    /// <summary>Opens a request, unless there is nothing to choose between.</summary>
    public void Show(Params param, OnChoiceHandler handler, Vector2 position, float delay, bool showOnClick)
    {
        StopShowing();
        if (Offer(param.Mask) < 2)
            return;
        onChoiceHandler = handler;
        selected = firstSelected = param.DefaultSelect;
        elements.SetActive(false);
        if (title != null)
        {
            title.Text = param.Title ?? "";
            title.SceneObject.Parent!.SetActive(title.Text.Length > 0);
        }
        (_cachedPosition, restedAt, unmeant, pointedAt) = (position, Engine.Input.Pointer, null, null);
        SceneObject.SetActive(true);
        Place();
        (IsActive, ShowOnClick) = (true, showOnClick);
        if (delay < 1e-5f)
            DoShow();
        else
            delayedShow = StartRoutine(ShowAfter(delay));
    }

    public void ShowForce() => DoShow();

    /// <summary>Closes the request and tells the choice: the obvious one while the ring is not seen, then the highlighted one.</summary>
    public void Hide()
    {
        StopShowing();
        StopLapse();
        // Also when the ring was never seen: left active, it would hear the press that asks for the next one.
        SceneObject.SetActive(false);
        if (_shown)
        {
            _shown = false;
            SetGestures(true);
            _menuCanvas.Enabled = false;
        }
        var choice = IsActive ? selected : MenuType.None;
        ClearHighlight();
        // Before anybody is told, who may open the next request.
        ShowOnClick = IsActive = false;
        if (choice is MenuType.None or MenuType.Stub)
            return;
        onChoiceHandler?.Invoke(choice);
        Game.World.HUD.JoystickCursor.SetActive(false);
        Game.World.HUD.cellMarker.Clear();
    }

    /// <summary>Nothing is chosen.</summary>
    public void Cancel() => selected = MenuType.None;

    protected override void OnCreate()
    {
        // Without a template nothing is seen, yet requests are answered.
        if (elements == null)
            elements = new SceneObject("Elements", SceneObject);
        if (_menuCanvas == null)
            _menuCanvas = elements.Add<Canvas>();
        _menuCanvas.Enabled = _shown;
    }

    /// <summary>A finger that slides to an entry must not move the camera.</summary>
    internal static void SetGestures(bool on)
    {
        if (Game.World.cameraControl.Exists(out var camera))
            camera.SetGesturesEnabled(on);
    }

    IEnumerator<Wait> ShowAfter(float delay)
    {
        yield return Wait.Seconds(delay);
        delayedShow = null;
        DoShow();
    }

    void DoShow()
    {
        if (_shown || selected == MenuType.None)
            return;
        SetGestures(false);
        SceneObject.SetActive(true);
        _menuCanvas.Enabled = true;
        Game.World.HUD.PlayUISound(m_SoundShown);
        // From now on only what is highlighted counts.
        selected = MenuType.None;
        ResetSelection();
        elements.SetActive(true);
        Place();
        _shown = true;
    }

    void StopShowing()
    {
        delayedShow?.Stop();
        delayedShow = null;
    }

    /// <summary>Around the target, as far as the screen allows.</summary>
    void Place()
    {
        SceneObject.Position = new Vector3(_cachedPosition, 0);
        var rect = RectNode.Of(elements);
        if (rect == null)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        var (min, max) = (new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
        var shift = Vector2.Max(new Vector2(Margin) - min, Vector2.Zero) - Vector2.Max(max - Screen.Size + new Vector2(Margin), Vector2.Zero);
        SceneObject.Position += new Vector3(shift, 0);
    }
}

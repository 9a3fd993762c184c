using System.Numerics;

namespace Zelk.UI.Utils;

/// <summary>Tells whether a touch is meant for the interface or for the world behind it.</summary>
public static class UIHelper
{
    /// <summary>The tag of what lies on the interface's layer and is none of it: the area that catches touches on the world.</summary>
    public const string UI_IGNORE_TAG = "IgnoreUICheck";

    static readonly int UI_LAYER_ID = Layers.Find("UI");
    static readonly List<SceneObject> _raycastResults = [];

    static int _lastFrame = -1;
    static bool _cachedResult;

    /// <summary>The same answer for all who ask in one frame.</summary>
    public static bool IsPointerOverUI()
    {
        if (_lastFrame == Time.Frame)
            return _cachedResult;
        _lastFrame = Time.Frame;
        _cachedResult = false;
        foreach (var touch in Engine.Input.Touches)
            if (IsPointerOverUI(StandaloneInputModuleEx.GetLastPointer(touch.Finger)) || CheckObjectsUnderPoint(touch.Position))
                return _cachedResult = true;
        return false;
    }

    public static bool IsPointerOverUI(PointerEvent? e) => e is not null && (Counts(e.Pressed) || Counts(e.Dragged) || Counts(e.Entered));

    public static bool CheckObjectsUnderPoint(Vector2 pos)
    {
        Ui.HitAll(pos, _raycastResults);
        return _raycastResults.Exists(Counts);
    }

    public static void AddEventTriggerEntry(EventTriggers trigger, UiEventKind kind, Action<PointerEvent> onEvent) =>
        trigger.AddPointer(kind, onEvent);

    static bool Counts(SceneObject? found) => found != null && found.Layer == UI_LAYER_ID && found.Tag != UI_IGNORE_TAG;
}

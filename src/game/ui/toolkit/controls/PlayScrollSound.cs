/*
 * Each change of the scroll bar handed to SetScroll compares the height of the slot's first corner
 * with the one before, and plays the HUD's sound if it has passed zero.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Clicks when a row of a list is scrolled over the lower edge of the screen.</summary>
public sealed class PlayScrollSound : Component
{
    RectNode? _slot;
    ScrollbarType type;

    [NonSerialized]
    ScrollBar? _scrollBar;

    [NonSerialized]
    float _previousSlotPos;

    public enum ScrollbarType
    {
        TypeSimple,
        TypeMechanical,
        TypeElectronic,
    }

    public void SetScroll(ScrollBar? scrollBar)
    {
        _scrollBar = scrollBar;
        if (_scrollBar != null)
            _scrollBar.OnChanged.Add(PlaySound);
    }

    public void PlaySound(float value)
    {
        if (_slot == null)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        _slot.GetCorners(corners);
        var edge = corners[0].Y;
        // Negative only if the signs differ: from 5 to -3 gives -15 and sounds, from 5 to 2 gives
        // 10 and does not. The first call multiplies by 0 and stays silent.
        if (edge * _previousSlotPos < 0 && WidgetSounds.TryGetHud(out var hud))
            hud.PlayUISound(hud.GetScrollbarSound((int)type).change);
        _previousSlotPos = edge;
    }

    protected override void OnDestroy()
    {
        if (_scrollBar != null)
            _scrollBar.OnChanged.Remove(PlaySound);
    }
}

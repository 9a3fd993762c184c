namespace Zelk;

/// <summary>Lies over a popup and forwards the clicks of those who could read what they click away.</summary>
public sealed class TutorialClicks : Component, IPointerDown, IPointerClick
{
    TutorialOverlay _overlay = null!;

    [NonSerialized]
    bool counts;

    public void OnPointerDown(PointerEvent e) => counts = _overlay.CanBeRead;

    public void OnPointerClick(PointerEvent e)
    {
        if (counts)
            _overlay.HandleClick(e);
    }
}

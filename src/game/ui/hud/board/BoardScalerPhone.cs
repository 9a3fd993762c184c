using System.Numerics;

namespace Zelk;

/// <summary>Lifts the board above the round corners of a phone whose screen leaves no room below.</summary>
public sealed class BoardScalerPhone : Component
{
    float _offsetY;
    RectNode _boardRect = null!;
    RectNode? _skipTurnButtonRect;
    RectNode? _highlightToggleRect;

    protected override void OnCreate()
    {
        if (!DeviceMetrics.IsDevicePhone || Screen.SafeArea.W < Screen.Size.Y)
            return;
        Lift(_boardRect);
        Lift(_skipTurnButtonRect);
        Lift(_highlightToggleRect);
    }

    void Lift(RectNode? rect)
    {
        if (rect != null)
            rect.AnchoredPosition += new Vector2(0, _offsetY);
    }
}

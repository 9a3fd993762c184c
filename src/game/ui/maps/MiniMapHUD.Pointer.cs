/*
 * Lets the mouse send the player, zoom the map and drag it. Zooming and dragging move the map's
 * object first and then call UpdateMinimapPos, which holds it over its window. _dragPos carries
 * the pointer's last place from one event to the next.
 */
using System.Numerics;

namespace Zelk;

public sealed partial class MiniMapHUD : IPointerDown, IWheel, IDrag
{
    const int LeftButton = 0;
    const int RightButton = 1;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == LeftButton && !IsVirtualWorldMapMode)
        {
            if (!_rect.TryGetLocalPoint(e.Position, out var point))
                return;
            MapPictures.Walk(point / _rect.Size);
        }
        _dragPos = e.Position;
    }

    public void OnWheel(PointerEvent e)
    {
        var old = Scale;
        // Steps the inverse of the scale within 1 to 3: from 0.5, a wheel of -1 gives 1 / 3.
        var scale = 1 / Math.Clamp((1 / old) - e.Wheel.Y, 1, 3);
        if (scale == old || !_rect.TryGetLocalPoint(e.Position, out var point))
            return;
        // What is under the pointer stays there.
        SceneObject.LocalPosition += new Vector3(point * (old - scale), 0);
        Scale = scale;
        UpdateMinimapPos();
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.Button != RightButton)
            return;
        // Measured in the parent, which does not move along with the map.
        if (_rect.Parent!.TryGetLocalPoint(e.Position, out var to) && _rect.Parent.TryGetLocalPoint(_dragPos, out var from))
            SceneObject.LocalPosition += new Vector3(to - from, 0);
        _dragPos = e.Position;
        UpdateMinimapPos();
    }
}

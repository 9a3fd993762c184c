/*
 * Setup overwrites name, text, position and size, so MapView can reuse a pooled view and nothing
 * of its last place remains.
 */
using System.Numerics;

namespace Zelk;

/// <summary>The name of a place on a map.</summary>
public sealed class MapPlaceView : Component
{
    LocText _name = null!;

    public void Setup(MiniMapProto.Place place)
    {
        SceneObject.Name = place.id;
        _name.SetKeyValues(place.localization);
        var rect = Get<RectNode>()!;
        rect.AnchoredPosition = new Vector2(place.x, place.y);
        rect.SizeDelta = new Vector2(place.w, place.h);
    }
}

/*
 * Keeps the dots in step with the pages: UpdateSlots calls ClearPins, then AddPin once for each
 * page, so a dot and its page share an index. Dots are switched off and reused through a pool.
 * ClearPins must come first, as it makes the pool that AddPin takes from.
 */
using Zelk.Common;

namespace Zelk;

// A dot for each page, and that of the page in view is lit.
public sealed partial class HorisontalSwitcher
{
    [NonSerialized]
    readonly List<Picture> _pins = [];

    Color _activeIndication = Color.White;
    Color _inactiveIndication = Color.White;
    Template _pinTemplate = null!;
    RectNode _pinContainer = null!;

    [NonSerialized]
    ObjectPool<Picture>? _pinPool;

    public Picture PinFactory() => _pinTemplate.Instantiate(_pinContainer.SceneObject).Get<Picture>()!;

    void ClearPins()
    {
        _pinPool ??= new ObjectPool<Picture>(PinFactory, -1);
        foreach (var pin in _pins)
        {
            pin.SceneObject.SetActive(false);
            _pinPool.Release(pin);
        }
        _pins.Clear();
    }

    void AddPin()
    {
        var pin = _pinPool!.Get()!;
        pin.SceneObject.SetActive(true);
        pin.Color = _inactiveIndication;
        // A reused dot still has its old place among the children, so it goes last to keep the row
        // in page order.
        pin.SceneObject.SiblingIndex = _pinContainer.SceneObject.Children.Count - 1;
        _pins.Add(pin);
    }
}

using System.Numerics;

namespace Zelk;

/// <summary>Shows one of several buttons and turns to the next that is available. For windows of add-ons.</summary>
public sealed class ButtonSwitcher : Component
{
    SceneObject[] _items = [];
    EventList<SceneObject> _changed = new();

    [NonSerialized]
    int _currentIdx;

    public void Next() => Turn(1);

    public void Prev() => Turn(-1);

    public void Invalidate(bool invokeChanged)
    {
        if (!Array.Exists(_items, x => x.Active))
            return;
        _currentIdx = ((_currentIdx % _items.Length) + _items.Length) % _items.Length;
        while (!_items[_currentIdx].Active)
            _currentIdx = (_currentIdx + 1) % _items.Length;
        // Hidden ones stay active, which says that they are available.
        for (var i = 0; i < _items.Length; i++)
            _items[i].LocalScale = i == _currentIdx ? Vector3.One : Vector3.Zero;
        if (invokeChanged)
            _changed.Raise(_items[_currentIdx]);
    }

    protected override void OnEnable()
    {
        _currentIdx = 0;
        Invalidate(false);
    }

    void Turn(int by)
    {
        _currentIdx += by;
        Invalidate(true);
    }
}

/*
 * Keeps quest views under a header and tells listeners whether the group is folded or open;
 * QuestsView fills it and asks IsEmpty when to drop it.
 */
using System.Numerics;

namespace Zelk;

/// <summary>Quests under one header, which folds them away.</summary>
public sealed class QuestGroupView : Component
{
    SceneObject _container = null!;
    LocText _header = null!;
    EventList<bool> _onOpen = new();
    bool _isOpen = true;

    public void AddQuest(QuestView view)
    {
        view.SceneObject.SetParent(_container, keepWorld: false);
        view.SceneObject.LocalScale = Vector3.One;
    }

    public void SetHeader(string text) => _header.SetTextValues(text);

    public string GetHeader() => _header.GetText();

    public void SetOpen(bool isOpen)
    {
        _isOpen = isOpen;
        _onOpen.Raise(isOpen);
    }

    /// <summary>
    /// Children whose layout item is marked Ignore do not count; a child without such an item does,
    /// so it keeps the group alive.
    /// </summary>
    public bool IsEmpty()
    {
        foreach (var child in _container.Children)
            if (!child.Get<LayoutItem>().Exists(out var item) || !item.Ignore)
                return false;
        return true;
    }

    protected override void OnEnable() => _onOpen.Raise(_isOpen);
}

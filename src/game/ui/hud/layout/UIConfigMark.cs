namespace Zelk;

/// <summary>
/// Shows on the instrument beside it that it can be arranged, that it is chosen, and that it will be hidden. The signs for
/// that are in a "UI/Hud/LayoutMark" below.
/// </summary>
public sealed class UIConfigMark : Component
{
    protected override void OnCreate()
    {
        var (item, mark) = (Get<UIConfigItem>()!, SceneObject.Find("Mark")!);
        var (chosen, hidden) = (mark.Find("Chosen")!, mark.Find("Hidden")!);
        Switch(mark, item.OnEnterEditing, item.OnExitEditing);
        Switch(chosen, item.OnSelect, item.OnDeselect);
        Switch(hidden, item.OnSwitchOff, item.OnSwitchOn);
        // What wakes up only to be arranged has missed the first of these.
        hidden.SetActive(!item.Enable);
    }

    void Switch(SceneObject sign, EventList on, EventList off)
    {
        on.Add(() => sign.SetActive(true), this);
        off.Add(() => sign.SetActive(false), this);
    }
}

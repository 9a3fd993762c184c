using System.Numerics;

namespace Zelk.SaveLoad;

/// <summary>Brings what deletes saves to the slot under the pointer.</summary>
public sealed class SaveMonitorHUD : Component, IPointerEnter, IPointerLeave
{
    /// <summary>One for all slots.</summary>
    public SaveRemoveHUD? menu;

    public void OnPointerEnter(PointerEvent e)
    {
        if (menu == null || menu.IsDragged || !SceneObject.GetInParents<SaveSlotHUD>().Exists(out var slot))
            return;
        menu.SceneObject.SetParent(SceneObject, keepWorld: false);
        menu.SceneObject.LocalPosition = Vector3.Zero;
        menu.Show(slot);
    }

    public void OnPointerLeave(PointerEvent e)
    {
        // A quick hand is ahead of the icon that it drags.
        if (menu != null && !menu.IsDragged)
            menu.Hide();
    }
}

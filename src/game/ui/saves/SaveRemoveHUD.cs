/*
 * Lets a save icon be dragged onto a bin and deletes the slot's save when it is dropped there.
 * Show ties the widget to a slot and notes where the icon rests; the triggers set up in OnStart
 * begin and end a drag, and OnStep moves the icon with the pointer or back to rest. While
 * IsDragged holds, SaveMonitorHUD neither moves nor hides the widget.
 */
using System.Numerics;

namespace Zelk.SaveLoad;

/// <summary>A save is deleted by dragging its icon onto the bin.</summary>
public sealed class SaveRemoveHUD : Component
{
    /// <summary>Units a second on each axis, back to where the icon was taken.</summary>
    const float ReturnSpeed = 100;

    const float DraggedScale = 1.1f;

    RectNode saveIcon = null!;
    RectNode trashIcon = null!;
    AudioClip? trashSound;

    [NonSerialized]
    bool _dragIcon;

    [NonSerialized]
    Vector3 _posIco;

    [NonSerialized]
    Vector2 _dragPos;

    [NonSerialized]
    SaveSlotHUD? _saveSlot;

    public bool IsDragged => _dragIcon;

    public bool CanDeleteSave => _saveSlot != null && RectOverlapRect(saveIcon, trashIcon);

    /// <summary>
    /// When no local point is found, the last one is used: the movement is then zero and the icon
    /// stays put.
    /// </summary>
    Vector2 Pointer => RectNode.Of(SceneObject)!.TryGetLocalPoint(Engine.Input.Pointer, out var point) ? point : _dragPos;

    /// <summary>Each as large as it is, around its place.</summary>
    public static bool RectOverlapRect(RectNode a, RectNode b)
    {
        // Both must share a parent, as local positions are compared. Widths of 40 and 60 reach 50:
        // 49 apart overlaps, 50 does not.
        var apart = Vector3.Abs(a.SceneObject.LocalPosition - b.SceneObject.LocalPosition);
        var reach = (a.Size + b.Size) / 2;
        return apart.X < reach.X && apart.Y < reach.Y;
    }

    public static void Remove(int slotID) => SaveGameLogic.RemoveSave(slotID);

    public void Show(SaveSlotHUD saveSlot)
    {
        // The icon may still be on its way back.
        if (SceneObject.Active)
            Hide();
        _saveSlot = saveSlot;
        _posIco = saveIcon.SceneObject.LocalPosition;
        SceneObject.SetActive(!saveSlot.IsEmpty);
    }

    public void Hide()
    {
        saveIcon.SceneObject.LocalPosition = _posIco;
        _dragIcon = false;
        SceneObject.SetActive(false);
    }

    public void OnSaveIcoPointerDown() => (_dragIcon, _dragPos) = (true, Pointer);

    public void OnSaveIcoPointerUp()
    {
        _dragIcon = false;
        // Dropped elsewhere, the icon glides home in OnStep.
        if (!CanDeleteSave)
            return;
        _saveSlot!.RemoveSave();
        Game.World.HUD.PlayUISound(trashSound);
        Hide();
    }

    protected override void OnStart()
    {
        var triggers = saveIcon.SceneObject.GetOrAdd<EventTriggers>();
        triggers.Add(UiEventKind.PointerDown, _ => OnSaveIcoPointerDown());
        triggers.Add(UiEventKind.PointerUp, _ => OnSaveIcoPointerUp());
        // Otherwise the list would scroll along.
        triggers.Add(UiEventKind.Drag, _ => { });
    }

    protected override void OnStep()
    {
        var icon = saveIcon.SceneObject;
        if (_dragIcon)
        {
            var now = Pointer;
            // Adding the movement keeps the spot by which the icon was taken under the pointer.
            icon.LocalPosition += new Vector3(now - _dragPos, 0);
            _dragPos = now;
        }
        else
        {
            var step = ReturnSpeed * Time.RealDelta;
            var (at, rest) = (icon.LocalPosition, _posIco);
            // The axes run separately: from 30 across and 100 up, the icon is in line after 0.3
            // seconds and home after 1.
            icon.LocalPosition = new Vector3(Maths.Toward(at.X, rest.X, step), Maths.Toward(at.Y, rest.Y, step), at.Z);
        }
        icon.LocalScale = new Vector3(new Vector2(_dragIcon ? DraggedScale : 1), 1);
    }
}

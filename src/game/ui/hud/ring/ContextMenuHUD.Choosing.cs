using System.Numerics;

namespace Zelk;

public sealed partial class ContextMenuHUD : IPointerDown, IDrag, IEndDrag
{
    /// <summary>Seconds after which an entry that was only passed over is no choice any more.</summary>
    const float SelectionTime = 2;

    /// <summary>How far a stick must be pushed to mean an entry.</summary>
    const float Pushed = 0.4f;

    /// <summary>Pixels that the pointer has to move before it means an entry that came to lie under it.</summary>
    const float Rest = 5;

    /// <summary>What closing would report now.</summary>
    [NonSerialized]
    MenuType selected;

    /// <summary>The obvious entry of the request.</summary>
    [NonSerialized]
    MenuType firstSelected;

    [NonSerialized]
    UMenuBtnHUD[]? _buttons;

    /// <summary>Highlighted by a stick or by keys.</summary>
    [NonSerialized]
    UMenuBtnHUD? _selectedButton;

    /// <summary>Lies under a pointer that has not moved since the ring was asked for: a ring at the edge of the screen makes way.</summary>
    [NonSerialized]
    UMenuBtnHUD? unmeant;

    [NonSerialized]
    Vector2 restedAt;

    /// <summary>Lies under the pointer.</summary>
    [NonSerialized]
    UMenuBtnHUD? pointedAt;

    [NonSerialized]
    Routine? lapse;

    /// <summary>Closing would report something.</summary>
    public bool HasChoice => selected is not (MenuType.None or MenuType.Stub);

    bool IsResting => Vector2.Distance(Engine.Input.Pointer, restedAt) < Rest;

    /// <summary>Letting go now takes the entry, however long the player has thought about it.</summary>
    bool IsHeldOnEntry => Engine.Input.Touches.Count > 0 && pointedAt.Exists(out var entry) && entry.menuType == selected;

    UMenuBtnHUD[] Buttons => _buttons ??= [.. SceneObject.GetAllInChildren<UMenuBtnHUD>(inactiveToo: true)];

    public void SetSelected(MenuType type, bool active)
    {
        if (!active)
        {
            if (selected == type)
                selected = MenuType.None;
            return;
        }
        selected = type;
        StopLapse();
        if (type != MenuType.None)
            lapse = StartRoutine(Lapse());
    }

    /// <summary>The pointer came to an entry, or the entry to the pointer.</summary>
    internal void Enter(UMenuBtnHUD entry)
    {
        pointedAt = entry;
        unmeant = IsResting ? entry : null;
        if (unmeant == null)
            SetSelected(entry.menuType, true);
    }

    internal void Leave(UMenuBtnHUD entry)
    {
        if (unmeant == entry)
            unmeant = null;
        if (pointedAt == entry)
            pointedAt = null;
        SetSelected(entry.menuType, false);
    }

    /// <summary>Writes on the entries for aimed shots how likely each is to hit.</summary>
    public void SetChanses(CharacterComponent character, CharacterComponent target)
    {
        foreach (var button in Buttons)
            if (AimMenuTypeBinding.TryGetValue(button.menuType, out var part) && button.Get<ContextText>().Exists(out var text))
                text.ShowChance(character, target, part);
    }

    /// <summary>The stick on the screen points at an entry.</summary>
    public void HandleJoystick(Vector2 direction)
    {
        if (Game.World.HUD.MoveJoystick.HaveActivity)
            PointAt(direction);
    }

    /// <summary>Forgets what a stick pointed at.</summary>
    public void ResetSelection()
    {
        if (_selectedButton != null)
            _selectedButton.SetActivated(false);
        _selectedButton = null;
    }

    /// <summary>The player wants none of it, nor the target.</summary>
    public void Dismiss()
    {
        var input = Game.World.HUD.GameInput;
        input.CancelMenu();
        input.SelectEntity(null);
        input.UpdateCellMarker();
        // A stick that rests points at something all the same.
        if (Game.World.HUD.MoveJoystick.IsActive)
            input.Move(Vector2.Zero);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!ShowOnClick)
            return;
        if (HasChoice)
            Hide();
        else
            Dismiss();
    }

    /// <summary>Taken, so that its end comes here too.</summary>
    public void OnDrag(PointerEvent e)
    {
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!ShowOnClick)
            Hide();
    }

    protected override void OnStep()
    {
        if (!_shown)
            return;
        WatchUnmeant();
        var way = Way();
        if (way.Length() > Pushed)
            PointAt(way);
        if (InputManager.GetKeyDown(InputManager.Action.Close))
            Dismiss();
        else if (selected != MenuType.None && InputManager.GetKeyDown(InputManager.Action.Confirm))
            Hide();
    }

    void WatchUnmeant()
    {
        if (!unmeant.Exists(out var entry))
            return;
        entry.SetActivated(!IsResting);
        if (IsResting)
            return;
        unmeant = null;
        SetSelected(entry.menuType, true);
    }

    /// <summary>Where the gamepad or the keys that move the camera point; the camera stands still meanwhile.</summary>
    static Vector2 Way()
    {
        var stick = new Vector2(InputManager.GetAxis(InputManager.GamepadAxis.LeftStickX), InputManager.GetAxis(InputManager.GamepadAxis.LeftStickY));
        return stick + new Vector2(
            Key(InputManager.Action.Camera_D, KeyCode.RightArrow) - Key(InputManager.Action.Camera_A, KeyCode.LeftArrow),
            Key(InputManager.Action.Camera_W, KeyCode.UpArrow) - Key(InputManager.Action.Camera_S, KeyCode.DownArrow));
    }

    static float Key(InputManager.Action action, KeyCode arrow) => InputManager.GetKey(action) || Engine.Input.Held(arrow) ? 1 : 0;

    /// <summary>Activates what is offered and counts it.</summary>
    int Offer(MenuType mask)
    {
        var count = 0;
        foreach (var button in Buttons)
        {
            var isOffered = (button.menuType & ~mask) == 0;
            button.SceneObject.SetActive(isOffered);
            count += isOffered ? 1 : 0;
        }
        return count;
    }

    void PointAt(Vector2 direction)
    {
        var (nearest, smallest) = ((UMenuBtnHUD?)null, float.MaxValue);
        foreach (var button in Buttons)
            if (button.SceneObject.Active && Maths.Angle(button.Direction, direction) is var angle && angle < smallest)
                (nearest, smallest) = (button, angle);
        if (nearest == _selectedButton)
            return;
        ResetSelection();
        _selectedButton = nearest;
        if (nearest == null)
            return;
        nearest.SetActivated(true);
        SetSelected(nearest.menuType, true);
    }

    void ClearHighlight()
    {
        // The next push may mean the same entry again.
        _selectedButton = null;
        foreach (var button in Buttons)
            button.SetActivated(false);
    }

    void StopLapse()
    {
        lapse?.Stop();
        lapse = null;
    }

    IEnumerator<Wait> Lapse()
    {
        yield return Wait.Seconds(SelectionTime);
        yield return Wait.Until(() => !IsHeldOnEntry);
        lapse = null;
        SetSelected(selected, false);
        ClearHighlight();
    }
}

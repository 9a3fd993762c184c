/*
 * Decides from a single press whether the goggles are switched or the cell takes the item.
 * OnPointerDown starts HoldTimeout; a long enough drag, the timeout or the release then settles
 * the matter, and _isIdle keeps a second decision from following the first. OnPointerUp resets the
 * press for the next one. The active state of _switchON is the switch itself: the setter of IsON
 * copies it to the character, OnDisable saves it under the PNV key and OnCreate loads it.
 */
using System.Numerics;

namespace Zelk;

/// <summary>
/// Switches the night-vision goggles in a cell on and off with a tap or a swipe to the side. A long press and any other
/// drag are meant for the cell.
/// </summary>
public sealed class InventoryItemSwitch : Component, IPointerDown, IPointerUp, IPotentialDrag, IDrag
{
    /// <summary>Pixels, squared.</summary>
    const float DISTANCE_THRESHOLD = 25;

    /// <summary>
    /// Compared with the sideways part of the direction: a drag of (6, 4) gives about 0.83 and
    /// toggles, one of (3, 6) gives about 0.45 and goes to the cell.
    /// </summary>
    const float COS_ANGLE_SWIPE_TOLERANCE = 0.6f;
    const float HOLD_TIMEOUT = 0.5f;

    /// <summary>How much of the goggles is seen while they are off.</summary>
    const float TRANSPARENT = 0.6f;

    /// <summary>On the player's entity. Without it they are on.</summary>
    const string PNV = "PNV_Switch";

    InventorySlot? _inventorySlot;
    SceneObject _switchON = null!;

    /// <summary>It is not decided yet what the press is going to be.</summary>
    [NonSerialized]
    bool _isIdle = true;

    [NonSerialized]
    bool _isPressed;

    [NonSerialized]
    Vector2 _pressedAt;

    public bool IsON
    {
        get => _switchON.Active;
        set
        {
            // Must come before SetImageTransparency, which reads IsON back from this object.
            _switchON.SetActive(value);
            SetImageTransparency();
            if (Game.World.PlayerCharacter.Exists(out var player))
                player.Character.IsPnvOn = value;
        }
    }

    public void Toggle()
    {
        IsON = !IsON;
        Game.World.HUD.Inventory.InvalidateInfo(false);
    }

    /// <summary>Also runs when a level has been entered.</summary>
    public void LoadSwitchState()
    {
        var player = Game.World.PlayerCharacter;
        // A missing player or key means on. A stored text that is not a readable bool means off,
        // just like "False".
        IsON = player == null || !player.Character.HasKey(PNV) || (bool.TryParse(player.Character.GetValue(PNV), out var on) && on);
    }

    public void SaveSwitchState()
    {
        if (Game.World.PlayerCharacter.Exists(out var player))
            player.Character.AddKeyValue(PNV, $"{IsON}");
    }

    public void SetSwitch(Item? item)
    {
        // Comes before the transparency, which depends on IsActive: a cell without such goggles
        // must not stay faded.
        SceneObject.SetActive(item is Uniform { Prototype: var proto } && proto != null && proto.HasPerk(UniformPerk.NightVision));
        SetImageTransparency();
    }

    public void SetImageTransparency()
    {
        if (_inventorySlot != null)
            _inventorySlot.Image.Color = _inventorySlot.Image.Color.WithAlpha(IsON || !IsActive ? 1 : TRANSPARENT);
    }

    public void Clear()
    {
        StopRoutines();
        (_isIdle, _isPressed) = (true, false);
    }

    /// <summary>
    /// Lets small movements arrive at OnDrag, which applies its own threshold.
    /// </summary>
    public void OnPotentialDrag(PointerEvent e) => e.UseDragThreshold = false;

    public void OnPointerDown(PointerEvent e)
    {
        (_isPressed, _pressedAt) = (true, e.Position);
        StartRoutine(HoldTimeout(e));
    }

    public void OnDrag(PointerEvent e)
    {
        var way = e.Position - _pressedAt;
        // The distance must exceed 5 pixels, since 25 is squared. This also keeps a zero vector
        // away from Normalize.
        if (!_isIdle || way.LengthSquared() <= DISTANCE_THRESHOLD)
            return;
        _isIdle = false;
        if (MathF.Abs(Vector2.Normalize(way).X) > COS_ANGLE_SWIPE_TOLERANCE)
            Toggle();
        else if (_inventorySlot != null)
            _inventorySlot.TakePress(e);
    }

    public void OnPointerUp(PointerEvent e)
    {
        // The cell hears of the release first, so that a drag or menu begun by TakePress ends
        // before the switch resets itself.
        if (_inventorySlot != null)
            _inventorySlot.OnPointerUp(e);
        // Neither a drag nor the timeout has claimed the press, so it was a tap.
        if (_isIdle)
            Toggle();
        Clear();
        // The release may have dropped the item elsewhere, so visibility is worked out again from
        // what the cell holds now.
        SetSwitch(_inventorySlot == null ? null : _inventorySlot.Item);
    }

    public IEnumerator<Wait> HoldTimeout(PointerEvent e)
    {
        yield return Wait.RealSeconds(HOLD_TIMEOUT);
        // When any of these conditions fails, _isIdle is left as it is, and a press that is still
        // undecided can yet become a swipe or a tap.
        if (!_isPressed || !_isIdle || Vector2.DistanceSquared(Engine.Input.Pointer, _pressedAt) >= DISTANCE_THRESHOLD || _inventorySlot == null)
            yield break;
        _isIdle = false;
        _inventorySlot.TakePress(e);
    }

    protected override void OnCreate()
    {
        if (_inventorySlot != null)
            _inventorySlot.OnItemChanged += SetSwitch;
        LoadSwitchState();
    }

    protected override void OnEnable()
    {
        // A press cut short by disabling must not count when the switch comes back.
        Clear();
        if (_inventorySlot != null)
            _inventorySlot.OnItemSet += SetImageTransparency;
    }

    protected override void OnDisable()
    {
        SaveSwitchState();
        if (_inventorySlot != null)
            _inventorySlot.OnItemSet -= SetImageTransparency;
    }

    protected override void OnDestroy()
    {
        if (_inventorySlot != null)
            _inventorySlot.OnItemChanged -= SetSwitch;
    }
}

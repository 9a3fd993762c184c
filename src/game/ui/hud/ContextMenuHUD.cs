using System.Numerics;

namespace Zelk;

/// <summary>What can be done with a target. Until its ring of entries is drawn, every request takes the obvious one.</summary>
public sealed class ContextMenuHUD : Component
{
    [NonSerialized]
    OnChoiceHandler? onChoiceHandler;

    [NonSerialized]
    MenuType selected;

    /// <summary>When the ring would appear.</summary>
    [NonSerialized]
    double showsAt;

    public delegate void OnChoiceHandler(MenuType type);

    [Flags]
    public enum MenuType
    {
        None = 0,
        Use = 1,
        Dialog = 1 << 1,
        Steal = 1 << 2,
        Info = 1 << 3,
        Lockpick = 1 << 4,
        Repair = 1 << 5,
        Swing = 1 << 6,
        Close = 1 << 7,
        TeamMateTactic_Aggressive = 1 << 8,
        TeamMateTactic_Avoiding = 1 << 9,
        TeamMateTactic_Defence = 1 << 10,
        TeamMateTactic_CapturePoint = 1 << 11,
        TeamMateTactic_BestTarget = 1 << 12,
        TeamMateTactic_CombatMode_Close = 1 << 13,
        TeamMateTactic_CombatMode_Range = 1 << 14,
        TeamMateHelp_Lockpick = 1 << 15,
        TeamMateTactic_SwitchWeapon = 1 << 16,
        Aim_Torso = 1 << 17,
        Aim_Eyes = 1 << 18,
        Aim_Head = 1 << 19,
        Aim_Hands = 1 << 20,
        Aim_Legs = 1 << 21,

        /// <summary>Holds a place in the ring and does nothing.</summary>
        Stub = 1 << 22,
    }

    public Dictionary<MenuType, CharacterComponent.Aim> AimMenuTypeBinding { get; } = new()
    {
        [MenuType.None] = CharacterComponent.Aim.None,
        [MenuType.Aim_Torso] = CharacterComponent.Aim.Torso,
        [MenuType.Aim_Eyes] = CharacterComponent.Aim.Eyes,
        [MenuType.Aim_Head] = CharacterComponent.Aim.Head,
        [MenuType.Aim_Hands] = CharacterComponent.Aim.Hands,
        [MenuType.Aim_Legs] = CharacterComponent.Aim.Legs,
    };

    public bool IsShown => false;

    public bool InContextMenu => IsShown;

    /// <summary>A request is open.</summary>
    [field: NonSerialized]
    public new bool IsActive { get; set; }

    [field: NonSerialized]
    public bool ShowOnClick { get; set; }

    /// <summary>Opens a request, unless there is nothing to choose between.</summary>
    public void Show(Params param, OnChoiceHandler handler, Vector2 position, float delay, bool showOnClick)
    {
        if (BitOperations.PopCount((uint)param.Mask) < 2)
            return;
        (onChoiceHandler, selected) = (handler, param.DefaultSelect);
        (IsActive, ShowOnClick, showsAt) = (true, showOnClick, Time.Now + delay);
    }

    /// <summary>Closes the request and tells the choice.</summary>
    public void Hide()
    {
        var (wasActive, choice) = (IsActive, selected);
        IsActive = ShowOnClick = false;
        if (wasActive && choice is not (MenuType.None or MenuType.Stub))
            onChoiceHandler?.Invoke(choice);
    }

    /// <summary>Nothing is chosen.</summary>
    public void Cancel() => selected = MenuType.None;

    public void SetSelected(MenuType type, bool active)
    {
        if (active)
            selected = type;
        else if (selected == type)
            selected = MenuType.None;
    }

    /// <summary>Writes on the entries for aimed shots how likely each is to hit.</summary>
    public void SetChanses(CharacterComponent character, CharacterComponent target)
    {
    }

    public void HandleJoystick(Vector2 direction)
    {
    }

    /// <summary>A ring that waits for a click would never get one; the others end with the touch that opened them.</summary>
    protected override void OnStep()
    {
        if (IsActive && ShowOnClick && Time.Now >= showsAt)
            Hide();
    }

    public struct Params
    {
        public MenuType Mask;

        /// <summary>What a quick tap does.</summary>
        public MenuType DefaultSelect;
    }
}

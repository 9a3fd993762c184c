/*
 * Defines what the ring can offer and how a request describes it. A Params value carries a mask of
 * MenuType flags, which Offer compares with each button's own type to decide what is active.
 * SetChanses uses AimMenuTypeBinding to turn an aiming entry into the part of the body whose
 * chance it writes.
 */
namespace Zelk;

public sealed partial class ContextMenuHUD
{
    public delegate void OnChoiceHandler(MenuType type);

    /// <summary>
    /// Each entry needs a bit of its own, as Offer tests bits: the mask Use | Steal is 5, which
    /// hides Dialog, 2.
    /// </summary>
    [Flags]
    public enum MenuType
    {
        /// <summary>
        /// Has no bits, so a button of this type passes every mask; as a selection it means no
        /// choice.
        /// </summary>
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

    /// <summary>
    /// Looked up by the exact value; SetChanses skips buttons whose type is missing here.
    /// </summary>
    public Dictionary<MenuType, CharacterComponent.Aim> AimMenuTypeBinding { get; } = new()
    {
        [MenuType.None] = CharacterComponent.Aim.None,
        [MenuType.Aim_Torso] = CharacterComponent.Aim.Torso,
        [MenuType.Aim_Eyes] = CharacterComponent.Aim.Eyes,
        [MenuType.Aim_Head] = CharacterComponent.Aim.Head,
        [MenuType.Aim_Hands] = CharacterComponent.Aim.Hands,
        [MenuType.Aim_Legs] = CharacterComponent.Aim.Legs,
    };

    public struct Params
    {
        /// <summary>The entries offered.</summary>
        public MenuType Mask;

        /// <summary>What a quick tap does.</summary>
        public MenuType DefaultSelect;

        /// <summary>Whom or what it is about, as it stands over the ring.</summary>
        public string? Title;
    }
}

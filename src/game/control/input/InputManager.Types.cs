namespace Zelk;

public static partial class InputManager
{
    /// <summary>What keys can be bound to. Stored by name.</summary>
    public enum Action
    {
        Camera_W,
        Camera_S,
        Camera_D,
        Camera_A,
        Camera_Q,
        Camera_E,
        Camera_F,
        Camera_V,
        Inventory,
        Map,
        Journal,
        Clock,
        ChangeWeapon,
        ReloadWeapon,
        SwitchWeaponMode,
        Chars,
        TakeAll,
        QuickSave,
        QuickLoad,
        Highlight,
        Cam2Player,
        CameraLock,
        DataTime,
        Close,
        Confirm,
        NextPage,
        PrevPage,
        SkipTurn,
        SelectTarget,
        MAX,
    }

    public enum GamepadAction
    {
        None,
        A,
        B,
        X,
        Y,
        Back,
        Menu,
        LStickClick,
        RStickClick,
        LB,
        RB,
    }

    public enum GamepadAxis
    {
        LeftStickX,
        LeftStickY,
        RightStickX,
        RightStickY,
        DPadX,
        DPadY,
        TriggerL,
        TriggerR,
        MAX,
    }

    /// <summary>The keys and the button of an action; the virtual code is a key by name.</summary>
    public record struct InputBind(KeyCode keyCode1, KeyCode keyCode2 = KeyCode.None, GamepadAction ga = GamepadAction.None, string? virtualCode = null);
}

/*
 * Holds the bind of each action in binds, which starts as a copy of presetBinds, together with the
 * input type. Init lays the stored values over both. The setters for codes change memory only, and
 * SaveCode then writes one action to Preferences; RemoveKeyCode and ResetBinds change both at
 * once. An action's value is its index in the arrays, and its name is part of its stored key.
 */
namespace Zelk;

/// <summary>Maps the game's actions to keys and buttons, and keeps what the player has bound anew.</summary>
public static partial class InputManager
{
    /// <summary>
    /// The space at the end belongs to the stored key: Map uses "InputManager Map", "InputManager
    /// Map Alt" and "InputManager Map Vt". Changing this text or an action's name leaves the stored
    /// binds unfound.
    /// </summary>
    const string Key = "InputManager ";
    const string TypeKey = "InputType";
    /// <summary>
    /// Remembers the gamepad while TypeKey says KeyMouse.
    /// </summary>
    const string PadKey = "GamepadType";

    /// <summary>
    /// One entry for each Action below MAX, in the order of the enum. A new action needs its entry
    /// at the same place, or all later actions get their neighbour's keys. Highlight, for instance,
    /// is 19 and finds both Alt keys and LB.
    /// </summary>
    static readonly InputBind[] presetBinds =
    [
        new(KeyCode.W),
        new(KeyCode.S),
        new(KeyCode.D),
        new(KeyCode.A),
        new(KeyCode.Q),
        new(KeyCode.E),
        new(KeyCode.F),
        new(KeyCode.V),
        new(KeyCode.I),
        new(KeyCode.M),
        new(KeyCode.J),
        new(KeyCode.T),
        new(KeyCode.B),
        new(KeyCode.R),
        new(KeyCode.N),
        new(KeyCode.C),
        new(KeyCode.X, ga: GamepadAction.Y),
        new(KeyCode.F5),
        new(KeyCode.F9),
        new(KeyCode.LeftAlt, KeyCode.RightAlt, GamepadAction.LB),
        new(KeyCode.Tab, ga: GamepadAction.LStickClick),
        new(KeyCode.L, ga: GamepadAction.LStickClick),
        new(KeyCode.Slash),
        new(KeyCode.Escape, ga: GamepadAction.B),
        new(KeyCode.Return, KeyCode.KeypadEnter, GamepadAction.A),
        new(KeyCode.PageUp, KeyCode.UpArrow),
        new(KeyCode.PageDown, KeyCode.DownArrow),
        new(KeyCode.Space),
        new(KeyCode.LeftControl, KeyCode.RightControl, GamepadAction.RStickClick),
    ];

    /// <summary>
    /// InputBind is a struct, so the copy has its own entries and rebinding leaves the presets
    /// untouched.
    /// </summary>
    static InputBind[] binds = [.. presetBinds];
    static InputType _inputType;

    public static InputType InputType => _inputType;

    /// <summary>The kind of gamepad that was chosen last.</summary>
    public static InputType LastPad
    {
        get
        {
            // The current type comes first and the remembered pad second: with KeyMouse under
            // TypeKey and PS4 under PadKey the answer is PS4. Numbers that InputType does not
            // define are passed over.
            foreach (var key in (string[])[TypeKey, PadKey])
                if ((InputType)Preferences.GetInt(key) is var pad && pad != InputType.KeyMouse && Enum.IsDefined(pad))
                    return pad;
            return InputType.Xbox;
        }
    }

    /// <summary>Reads what was stored; a name that no key has ends the reading, and the rest keep their presets.</summary>
    public static void Init()
    {
        _inputType = (InputType)Preferences.GetInt(TypeKey);
        // Has to come before LoadGamepadLayout, which goes by this value.
        if (!Enum.IsDefined(_inputType))
            _inputType = InputType.KeyMouse;
        LoadGamepadLayout();
        try
        {
            for (var action = Action.Camera_W; action < Action.MAX; action++)
            {
                // By reference, since a plain local would be a copy of the struct and the stored
                // keys would be lost with it.
                ref var bind = ref binds[(int)action];
                if (Preferences.Has(Key + action))
                    bind.keyCode1 = Engine.Input.Parse(Preferences.GetText(Key + action));
                if (Preferences.Has(Key + action + " Alt"))
                    bind.keyCode2 = Engine.Input.Parse(Preferences.GetText(Key + action + " Alt"));
                if (Preferences.Has(Key + action + " Vt"))
                    bind.virtualCode = Preferences.GetText(Key + action + " Vt");
            }
        }
        catch (FormatException e)
        {
            Log.Error("InputManager Init error: " + e.Message);
        }
    }

    public static void SetInputType(InputType type)
    {
        // Must come before TypeKey is overwritten, because LastPad reads TypeKey first. Going from
        // PS4 to KeyMouse thus stores PS4 under PadKey.
        if (type == InputType.KeyMouse)
            Preferences.Set(PadKey, (int)LastPad);
        Preferences.Set(TypeKey, (int)type);
        Use(type);
    }

    /// <summary>Until the next main menu, which goes by the settings again.</summary>
    public static void Use(InputType type)
    {
        // Set first, as LoadGamepadLayout chooses the layout by it.
        _inputType = type;
        LoadGamepadLayout();
    }

    public static KeyCode GetCode(Action action) => binds[(int)action].keyCode1;

    public static KeyCode GetAltCode(Action action) => binds[(int)action].keyCode2;

    public static string? GetVirtualCode(Action action) => binds[(int)action].virtualCode;

    public static void SetCode(Action action, KeyCode code) => binds[(int)action].keyCode1 = code;

    public static void SetAltCode(Action action, KeyCode code) => binds[(int)action].keyCode2 = code;

    public static void SetVirtualCode(Action action, string? code) => binds[(int)action].virtualCode = code;

    public static void SaveCode(Action action)
    {
        var bind = binds[(int)action];
        // Stored as the name of the key, which Init hands to Engine.Input.Parse.
        Preferences.Set(Key + action, bind.keyCode1.ToString());
        if (bind.keyCode2 != KeyCode.None)
            Preferences.Set(Key + action + " Alt", bind.keyCode2.ToString());
        if (!string.IsNullOrEmpty(bind.virtualCode))
            Preferences.Set(Key + action + " Vt", bind.virtualCode);
    }

    /// <summary>Frees a key, so that it can serve one other action.</summary>
    public static void RemoveKeyCode(KeyCode code)
    {
        // Goes through all actions instead of stopping at the first match, since several may share
        // the key. Virtual codes and gamepad buttons are left alone.
        for (var action = Action.Camera_W; action < Action.MAX; action++)
        {
            if (GetCode(action) == code)
            {
                SetCode(action, KeyCode.None);
                Forget(Key + action, presetBinds[(int)action].keyCode1);
            }
            if (GetAltCode(action) == code)
            {
                SetAltCode(action, KeyCode.None);
                Forget(Key + action + " Alt", presetBinds[(int)action].keyCode2);
            }
        }
    }

    public static void ResetBinds()
    {
        // A fresh copy also drops changes that were not saved. The input type stays.
        binds = [.. presetBinds];
        // With all three entries of an action gone, the next Init finds nothing to lay over the
        // presets.
        for (var action = Action.Camera_W; action < Action.MAX; action++)
            foreach (var ending in (string[])["", " Alt", " Vt"])
                Preferences.Delete(Key + action + ending);
    }

    /// <summary>With nothing stored the preset key would come back at the next start, and perhaps serve two actions.</summary>
    static void Forget(string stored, KeyCode preset)
    {
        // Tab is the preset of Cam2Player, so freeing it stores "None". The Alt slot of that
        // action has no preset, so freeing a key there just deletes the entry.
        if (preset == KeyCode.None)
            Preferences.Delete(stored);
        else
            Preferences.Set(stored, KeyCode.None.ToString());
    }
}

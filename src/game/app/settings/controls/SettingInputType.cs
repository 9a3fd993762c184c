/*
 * Changes to the keyboard take effect at once, while a gamepad must first give a sign through
 * SettingsWaitGamepad, which answers in GamepadChange. Both ways end in Do, which sets the type
 * and loads the interface anew.
 */
namespace Zelk;

/// <summary>Keyboard and mouse, or a gamepad. Only the main menu lets one change it, since all of play is laid out for it.</summary>
public sealed class SettingInputType : SettingChoice
{
    /// <summary>
    /// The places are cast to InputType and back, so the order must match that enum.
    /// </summary>
    static readonly string[] _type = ["keys", "xbox", "ps4", "steam", "ps4_wireless"];

    SettingsWaitGamepad xboxSelector = null!;

    /// <summary>Says why the list is closed in play.</summary>
    SceneObject? elsewhere;

    [NonSerialized]
    MainMenu? menu;

    public static IReadOnlyList<string> AvaibleInputType => _type;

    protected override int Chosen
    {
        get => (int)InputManager.InputType;
        set => Do((InputType)value);
    }

    public override void Apply()
    {
        if (List.Value == Chosen)
            return;
        if (List.Value == (int)InputType.KeyMouse)
        {
            Do(InputType.KeyMouse);
            return;
        }
        // Assigned, not added, so that repeated choices leave one listener. Until it answers, the
        // list shows the new type while the old one still holds.
        xboxSelector.changeEvent = GamepadChange;
        xboxSelector.SceneObject.SetActive(true);
    }

    public void GamepadChange(bool accept)
    {
        // A refusal puts the list back silently, so that Apply does not run again.
        if (accept)
            Do((InputType)List.Value);
        else
            List.SetSilently(Chosen);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        List.Interactable = Game.World.IsMainMenuMode;
        if (elsewhere != null)
            elsewhere.SetActive(!List.Interactable);
    }

    protected override IEnumerable<string> Options() => Localize("settings.input.", _type);

    void Do(InputType newType)
    {
        var world = Game.World;
        world.SetInputType(newType);
        if (menu == null && GameUtils.FindInLevel("Level").Exists(out var level))
            menu = level.Get<MainMenu>();
        // Loaded after SetInputType, so that the interface is built for the new type.
        world.LoadHUD();
        if (menu != null)
            menu.LoadHud();
        Dirty();
    }
}

/*
 * Ties each subject of a hint to the button and the locale text that present it. GetBind searches
 * helpBinds by type and falls back to the first entry, which is why FindFaults wants at least one.
 */
namespace Zelk;

public sealed partial class GamepadLayout
{
    /// <summary>What a hint on the screen can be about.</summary>
    public enum HelpType
    {
        Help,
        Nav_LV,
        Nav_RV,
        Select,
        Accept,
        Portrait,
        ChangeValue,
        Nav_L,
        Nav_V,
        Nav_LH,
        Nav_VH,
        Back,
        SwitchToPlayer,
        SwitchToCamera,
        CameraRotation,
        CameraZoom,
        SwitchCharacter,
        SwitchPage,
        Hint,
        Context,
        Ingredients,
        Time,
        Count,
        Use,
        Take,
        Unload,
        NextName,
        SwitchMap,
        Wear,
        Ring,
    }

    /// <summary>
    /// GetBind stops at the first entry of a type, so a second one is not reached.
    /// </summary>
    public sealed class HelpBind
    {
        public HelpType type;
        public ConsoleButton button;
        public string locale = "";
    }
}

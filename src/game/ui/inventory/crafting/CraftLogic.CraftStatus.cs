/*
 * Tells the listeners of OnCraftDone how an attempt at crafting ended.
 */
namespace Zelk;

public sealed partial class CraftLogic
{
    public enum CraftStatus
    {
        NONE,
        SUCCESS,
        FAILURE,
        NOT_ENOUGH_INGREDIENTS,
    }
}

/*
 * Gives each menu entry its own bit, so that one mask can offer several: Info with Unload is 3.
 */
namespace Zelk;

public sealed partial class ItemMenuHUD
{
    [Flags]
    public enum MenuType
    {
        None = 0,
        Info = 1,
        Unload = 2,
        Use = 4,
        Drop = 8,
    }
}

/*
 * Tests whether a number lies between two bounds, which count as inside if withBorders is true.
 */
namespace Zelk.UI.Utils;

public static class FloatExtension
{
    public static bool InRange(this float val, float min, float max, bool withBorders) =>
        withBorders ? min <= val && val <= max : min < val && val < max;
}

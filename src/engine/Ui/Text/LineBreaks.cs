/*
 * Tells, for two neighbouring character codes, whether a line may end between them; blanks are
 * left to the caller.
 */
namespace Zelk.Engine;

/// <summary>Where a line may end without a blank.</summary>
static class LineBreaks
{
    const string NeverFirst = "，。、；：？！）》」』】〉”’…,.;:?!)]}%";
    const string NeverLast = "（《「『【〈“‘([{";

    public static bool Allowed(int before, int after)
    {
        // Between two low codes only a hyphen or dash allows it: "a-b" may part after the hyphen,
        // "a-)" may not.
        if (before < 0x2E80 && after < 0x2E80)
            return before is '-' or 0x2013 or 0x2014 && after > ' ' && !NeverFirst.Contains((char)after);
        // A larger code must not reach the cast, which would cut it down to another character.
        if (after < 0x10000 && NeverFirst.Contains((char)after))
            return false;
        if (before < 0x10000 && NeverLast.Contains((char)before))
            return false;
        return IsIdeograph(before) || IsIdeograph(after);
    }

    static bool IsIdeograph(int code) => code is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;
}

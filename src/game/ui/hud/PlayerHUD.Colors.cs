/*
 * Holds the colours that the rules name for texts and targets, and lets ToneOf exchange the strong
 * ones for softer shades by comparing colours, not names.
 */
namespace Zelk;

public sealed partial class PlayerHUD
{
    public static readonly Color DefaultWhoopColor = new(1, 0.964f, 0.658f);
    public static readonly Color RedWhoopColor = new(1, 0, 0);
    public static readonly Color FrendlyFireWhoopColor = new(1, 0.6f, 0);
    public static readonly Color HealWhoopColor = new(0, 1, 0);
    public static readonly Color SuccessWhoopColor = new(0, 1, 0);
    public static readonly Color FailWhoopColor = new(1, 0, 0);
    public static readonly Color DefaultTargetInfoTeammateColor = new(0, 1, 0);
    public static readonly Color DefaultTargetInfoEnemyColor = new(1, 0, 0);

    /// <summary>
    /// ToneOf gives out these three: SuccessWhoopColor equals HealWhoopColor at (0, 1, 0), so it
    /// turns into Healing too, and a colour that matches none comes back unchanged.
    /// </summary>
    static readonly Color Harm = Color.Hex("#f0877a");
    static readonly Color Healing = Color.Hex("#a3cf7e");
    static readonly Color Warning = Color.Hex("#f0a83c");

    /// <summary>Rules name plain red and green; the screen shows the interface's own, which are calmer.</summary>
    public static Color ToneOf(Color named) =>
        named == RedWhoopColor ? Harm : named == HealWhoopColor ? Healing : named == FrendlyFireWhoopColor ? Warning : named;
}

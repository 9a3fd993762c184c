/*
 * Hands each request for the wording of items, effects and ranges straight to ItemTexts and keeps
 * no state of its own. The methods are static, so a caller needs no PlayerHUD instance.
 */
namespace Zelk;

// Doors to what there is to tell about items.
public sealed partial class PlayerHUD
{
    public static string GetItemDesc(Item item) => ItemTexts.GetItemDesc(item);

    public static void GetItemDesc(Item item, out string columnLeft, out string columnRight) => ItemTexts.GetItemDesc(item, out columnLeft, out columnRight);

    /// <summary>
    /// The caller's own variable travels on by reference, so whatever ItemTexts assigns to desc is
    /// what the caller sees afterwards.
    /// </summary>
    public static void GetModifiersDesc(IEnumerable<Modifier> modifiers, ref string desc) => ItemTexts.GetModifiersDesc(modifiers, ref desc);

    public static void GetEffectDesc(EffectProto e, ref string desc, bool itemMode) => ItemTexts.GetEffectDesc(e, ref desc, itemMode);

    public static string GetApplyerName(EffectApplyer.ApplyerType type) => ItemTexts.GetApplyerName(type);

    public static string GetRangeName(int value, int rangeShort, int rangeMid) => ItemTexts.GetRangeName(value, rangeShort, rangeMid);

    public static string GetDistanceName(int range, WeaponType wtype) => ItemTexts.GetDistanceName(range, wtype);

    public static void AddLine(ref string s, string next) => ItemTexts.AddLine(ref s, next);

    public static void AddNext(ref string s, string next) => ItemTexts.AddNext(ref s, next);
}

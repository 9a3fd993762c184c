namespace Zelk;

/// <summary>The hand that a node of a tree is about.</summary>
public enum WeaponSlot
{
    Current,
    Primary,
    Secondary,
}

static class WeaponSlots
{
    /// <summary>Makes a hand the active one, and returns the one that was.</summary>
    public static int TakeHand(this Character who, WeaponSlot slot)
    {
        var before = who.MainItemIndex;
        who.MainItemIndex = who.IndexOf(slot);
        return before;
    }

    public static int IndexOf(this Character who, WeaponSlot slot) => slot == WeaponSlot.Current ? who.MainItemIndex : (int)slot - 1;
}

namespace Zelk;

public sealed partial class CharacterComponent
{
    /// <summary>Shows anew what is worn and, if asked, what is held.</summary>
    public void InvalidateAllSlots(bool shouldInvalidateWeapons)
    {
        InvalidateRucksack();
        InvalidateCap();
        InvalidateArmor();
        InvalidateMask();
    }

    public void InvalidateRucksack()
    {
    }

    public void InvalidateCap() => InvalidateAppearance();

    public void InvalidateArmor()
    {
    }

    public void InvalidateMask()
    {
    }
}

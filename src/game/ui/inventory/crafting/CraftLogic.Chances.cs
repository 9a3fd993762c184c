namespace Zelk;

// How likely it is that something gets made.
public sealed partial class CraftLogic
{
    /// <summary>Above 100 nothing changes for the player, but the easier recipe still comes first.</summary>
    const int HighestChance = 199;

    public static int GetCraftChance(int difficult)
    {
        var player = Game.World.PlayerCharacter;
        return difficult == 0 || player == null || player.HasPerk(CharacterStats.Perk.SP_Craft)
            ? 100
            : Math.Clamp(player.Character.Stats.Crafting - difficult + 30, 1, HighestChance);
    }

    /// <summary>Sorts the easiest to the top, below the experiment.</summary>
    public static int CompareChances(CraftProto? a, CraftProto? b) => ChanceOf(b).CompareTo(ChanceOf(a));

    static int ChanceOf(CraftProto? craft) => craft == null ? int.MaxValue : GetCraftChance(craft.difficult);

    /// <summary>From 1 to 5, and 0 where nobody can know.</summary>
    static int GradeOf(CraftProto? craft) => craft == null ? 0 : Math.Clamp((GetCraftChance(craft.difficult) / 25) + 1, 1, 5);

    void ShowChance(CraftProto? craft)
    {
        if (_craftChance != null)
            _craftChance.Text = Localization.Localize("inventorymenu.chancecraft.title") + Localization.Localize($"inventorymenu.chancecraft.value.{GradeOf(craft)}");
    }

    sealed class CraftProtoChanceSorter : IComparer<CraftProto>
    {
        public int Compare(CraftProto? x, CraftProto? y) => CompareChances(x, y);
    }
}

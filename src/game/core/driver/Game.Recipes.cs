/*
 * Keeps learned recipes as notes in the notebook and teaches a recipe together with its unknown
 * dependencies. AddRecipe lets CollectUnknown gather them first, then notes them all.
 */
namespace Zelk;

public sealed partial class Game
{
    public bool HasRecipe(CraftProto recipe) => notebook.HasNote(NoteOf(recipe));

    /// <summary>Learns a recipe with all that it builds on.</summary>
    public void AddRecipe(CraftProto recipe, bool showMsg)
    {
        if (HasRecipe(recipe))
            return;
        var learned = new List<CraftProto>();
        CollectUnknown(recipe, recipe, learned);
        learned.Add(recipe);
        foreach (var known in learned)
        {
            notebook.AddNote(NoteOf(known));
            if (showMsg && known.result.Get().Exists(out var item))
                Msg(true, "craft.addrecipe", item.Caption);
        }
        HUD.Inventory.InvalidateRecipes();
        // Counts one per call, however many dependencies were learned along with the recipe.
        if (PlayerCharacter.Exists(out var player))
            player.Character.results.AddData(CharacterResults.Data.Recipes, 1);
    }

    public void OnCraftItem(Item item)
    {
        if (item.Prototype.Exists(out var proto) && proto.Name == "Moonshine")
            Services.ApplyAchievement("DISTILLER_1", 1);
    }

    /// <summary>
    /// Lookup and learning share this key, so both must keep using it.
    /// </summary>
    static string NoteOf(CraftProto recipe) => "__CRAFT_" + recipe.Name;

    /// <summary>Each once, also when recipes build on each other in a circle.</summary>
    void CollectUnknown(CraftProto recipe, CraftProto asked, List<CraftProto> learned)
    {
        foreach (var reference in recipe.dependencies)
        {
            var dependency = reference.Get();
            // Skips the recipe asked for, since AddRecipe appends it itself. With A needing B and
            // B needing A, asking for A collects B, skips A and ends.
            if (dependency == null || dependency == asked || HasRecipe(dependency) || learned.Contains(dependency))
                continue;
            learned.Add(dependency);
            CollectUnknown(dependency, asked, learned);
        }
    }
}

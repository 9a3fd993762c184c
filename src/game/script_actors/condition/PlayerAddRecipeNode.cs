/*
 * Hands the recipe read by RecipeNode to the world, along with the wish for a message; no recipe,
 * no effect.
 */
namespace Zelk;

/// <summary>The player learns how to make something.</summary>
public sealed class PlayerAddRecipeNode : RecipeNode
{
    bool showMsg = true;

    public override void Start()
    {
        if (recipe != null)
            Game.World.AddRecipe(recipe, showMsg);
    }

    protected override void Keys(NodeKeys keys)
    {
        base.Keys(keys);
        keys.Flag("showMsg", ref showMsg);
    }
}

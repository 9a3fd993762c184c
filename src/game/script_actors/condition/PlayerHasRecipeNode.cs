namespace Zelk;

/// <summary>Does the player know how to make it?</summary>
public sealed class PlayerHasRecipeNode : RecipeNode
{
    public override void Start() => Done(recipe != null && Game.World.HasRecipe(recipe));
}

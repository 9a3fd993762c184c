namespace Zelk;

/// <summary>A step about a recipe.</summary>
public abstract class RecipeNode : StateNode
{
    protected CraftProto? recipe;

    protected override void Keys(NodeKeys keys) => keys.Asset("recipe", "Entities/Craft/", ref recipe);
}

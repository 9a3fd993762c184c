/*
 * Gives the player items and recipes and lists the names of item prototypes, working directly on
 * the game world and on prototypes loaded by folder.
 */
namespace Zelk;

/// <summary>What the console gives away.</summary>
static class GoodsCommands
{
    public static string? AddItem(ConsoleCommand command)
    {
        if (command.args.Length == 0)
            return "Add item to inventory by name";
        if (Console.FindItem(command.args[0]) is not { } item)
            return "Cannt find ";
        // Without a second argument the item keeps the count that FindItem gave it.
        if (command.args.Length > 1)
            item.Count = command.GetIntValue(1);
        Game.World.PlayerCharacter!.Character.Inventory.Add(item, false);
        return "added " + item;
    }

    /// <summary>
    /// The names are joined one to a line; if no prototype is found the answer is empty, not null.
    /// </summary>
    public static string? Items(ConsoleCommand command) =>
        string.Concat(ResourceManager.LoadAll<ItemProto>("Entities/", ResourceManager.EXT_ASSET).Select(x => x.Name + "\n"));

    public static string? UnlockCraft(ConsoleCommand command)
    {
        foreach (var recipe in ResourceManager.LoadAll<CraftProto>("Entities/Craft", ResourceManager.EXT_ASSET))
            Game.World.AddRecipe(recipe, false);
        return null;
    }
}

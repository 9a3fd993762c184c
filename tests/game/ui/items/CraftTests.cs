/*
 * Plays the crafting page of the bag through the handlers and toggles behind it, then compares
 * short texts that describe the cells, the result, the pack and the list of recipes. The usual
 * path is to fill the bag, learn a recipe, open the page, choose a recipe or put ingredients in by
 * hand, and make the thing. The open bag is reached through static state, so the helpers work on
 * whatever bag the fixture of the current test has set up, and disposing the test disposes that
 * fixture. Some results appear only after frames have run, which is why those checks come after a
 * call that advances the game.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;
using static Zelk.Tests.OpenBag;

namespace Zelk.Tests;

/// <summary>Making things of others, from choosing a recipe to closing the bag in the middle of it.</summary>
public sealed class CraftTests : IDisposable
{
    readonly OpenBag bag = new();

    static CraftLogic Logic => Bag.CraftLogic;

    /// <summary>
    /// Cells keep their places and an empty one is a dash, so "- Water 2 - -" also says that the
    /// first ingredient is gone and the second is not. A single piece shows no number.
    /// </summary>
    static string InCells => string.Join(' ', Logic.GetCraftInventorySlots.Select(x => x.HasItem() ? Describe(x.Item) : "-"));

    static string Made => Describe(Bag.CraftItem.Cell!.Item);

    Character Me => bag.Player.Character;

    public void Dispose() => bag.Dispose();

    /// <summary>
    /// Three Water go into the cell but the recipe uses one, so two stay there until closing the
    /// bag brings them back to the pack. The Moonshine, given as the second argument of Fill, must
    /// not show up in the pack at any point.
    /// </summary>
    [Fact]
    public void A_recipe_takes_its_ingredients_and_gives_back_the_rest()
    {
        bag.Fill("Uniform/Scarf Consumable/Water 3 Item/Rope", "Consumable/Moonshine 5");
        Learn("Bandage");
        Bag.ShowCraft();
        Choose("Bandage");
        Assert.Equal("Scarf Water 3 - -", InCells);
        Bag.MakeCraft();
        Assert.Equal(("Bandage 3", "Rope"), (Made, bag.Packed));
        Assert.Equal("- Water 2 - -", InCells);
        Assert.Equal(3, Me.results.GetData(CharacterResults.Data.Craft));
        Bag.Close();
        Assert.Equal("Bandage 3 Rope Water 2", Sorted());
    }

    /// <summary>
    /// A fixed seed makes the 250 moves the same on every run, so a failure can be repeated. The
    /// total is taken once before the loop and compared after each move, so the first move that
    /// loses or doubles a piece is the one that fails.
    /// </summary>
    [Fact]
    public void Nothing_is_lost_or_doubled_however_it_is_cut_short()
    {
        bag.Fill("Item/Tape 5 Item/Gears 9 Consumable/Beetroot 4 Consumable/Moonshine 2 Consumable/Mushroom 6 Uniform/Scarf Item/Matches 2 Item/Wrench Weapon/Revolver Ammo/Ammo_9mm 20", "Consumable/Tin 3");
        foreach (var recipe in new[] { "Firebomb", "PipeBomb", "Lockpicks", "Moonshine", "Torch" })
            Learn(recipe);
        var all = Count();
        var random = new Random(3);
        for (var turn = 0; turn < 250; turn++)
        {
            // Earlier moves may have closed the bag or left the crafting page, so both are
            // restored before the next move is drawn.
            if (!Bag.IsShown)
                Bag.Show(bag.Player);
            if (!Bag.IsCraftMode)
                Bag.CraftTab.IsOn = true;
            // The cells are looked up anew on each turn because the last move may have emptied or
            // replaced them. Only filled ones qualify, as the drop handlers are given a cell that
            // holds an item.
            var cells = Bag.SceneObject.GetAllInChildren<InventorySlot>().FindAll(x => x.HasItem());
            var cell = cells[random.Next(cells.Count)];
            Action[] moves =
            [
                () => Choose(random.Next(Logic.GetCraftItemButtons.Count)), () => Choose(random.Next(Logic.GetCraftItemButtons.Count)), () => Choose(0),
                () => Bag.OnItemChanged(random.Next(4), random.Next(3)), () => Bag.OnDropIngredient1Item(cell), () => Bag.OnDropIngredient3Item(cell),
                () => Bag.OnDropBackpack(cell), () => Bag.OnDropGround(cell), () => Bag.SortCraft(random.Next(6)), () => Bag.PlyerTab.IsOn = true, Bag.Close, Bag.Deactivate,
                () => App.Current.RunFrames(1),
            ];
            moves[random.Next(moves.Length)]();
            // A move may leave the window for moving items open. It is finished here, so that the
            // count is taken after the transfer and not in the middle of it.
            if (Game.World.HUD.moveItem.IsShown)
                Game.World.HUD.moveItem.Done();
            Assert.Equal(all, Count());
        }
    }

    /// <summary>
    /// Rows without a recipe are experiments whose things are put in by hand; the last row chooses
    /// a known recipe with too few ingredients. In each case the cells must read the same before
    /// and after the attempt, and the reason appears in the label.
    /// </summary>
    [Theory]
    [InlineData("", "", "craft.empty")]
    [InlineData("Item/Rope", "", "craft.more")]
    [InlineData("Item/Rope Item/Notebook", "", "craft.nope")]
    [InlineData("Item/Gears", "Lockpicks", "craft.more")]
    public void What_is_not_enough_stays_as_it_is(string things, string recipe, string message)
    {
        bag.Fill(things);
        if (recipe.Length > 0)
            Learn(recipe);
        Bag.ShowCraft();
        if (recipe.Length > 0)
            Choose(recipe);
        else
            PutIn(things);
        var before = InCells;
        Bag.MakeCraft();
        Assert.Equal((before, ""), (InCells, Made));
        App.Current.RunFrames(1);
        var said = Bag.SceneObject.Find("Said")!.Get<Label>()!;
        Assert.Equal((true, Localization.Localize(message)), (said.Enabled, said.Text));
    }

    /// <summary>
    /// The rows fit 30 minus the extra difficulty, held between 1 and 199: 29 harder gives 1, 500
    /// harder still gives 1, 70 easier gives 100, and 500 easier stops at 199.
    /// </summary>
    [Theory]
    [InlineData(0, 30)]
    [InlineData(29, 1)]
    [InlineData(500, 1)]
    [InlineData(-70, 100)]
    [InlineData(-500, 199)]
    public void The_chance_follows_skill_and_difficulty(int harder, int chance)
    {
        Assert.Equal(chance, CraftLogic.GetCraftChance(Me.Stats.Crafting + harder));
        Assert.Equal(100, CraftLogic.GetCraftChance(0));
    }

    /// <summary>
    /// Four Gears and two Wrenches are six pieces, and five must be left after the failure. The
    /// high difficulty lowers the chance and the seed fixes the roll, so the outcome does not vary.
    /// The recipe is learned although nothing was made.
    /// </summary>
    [Fact]
    public void A_failed_experiment_teaches_and_costs_one_piece()
    {
        var craft = StockWorld.Load<CraftProto>("Entities/Craft/Lockpicks");
        craft.difficult = 500;
        bag.Fill("Item/Gears 4 Item/Wrench 2");
        Bag.ShowCraft();
        PutIn("Item/Gears Item/Wrench");
        Rand.Seed(1);
        Bag.MakeCraft();
        Assert.Equal(("", 5, true), (Made, Pieces(), Game.World.HasRecipe(craft)));
        Assert.Equal(["?", "Lockpicks"], Listed().Split(' '));
        Assert.NotEqual("- - - -", InCells);
    }

    /// <summary>
    /// A difficulty of 0 gives a chance of 100. Both Gears are used up, while the Wrench leaves its
    /// cell and returns to the pack.
    /// </summary>
    [Fact]
    public void Tools_are_not_used_up_and_a_made_weapon_is_empty()
    {
        var craft = StockWorld.Load<CraftProto>("Entities/Craft/Lockpicks");
        (craft.result, craft.difficult) = (new() { path = "Entities/Weapon/Revolver" }, 0);
        bag.Fill("Item/Gears 2 Item/Wrench");
        Bag.ShowCraft();
        PutIn("Item/Gears Item/Wrench");
        Bag.MakeCraft();
        Assert.Equal(("Revolver", 0), (Made, ((Weapon)Bag.CraftItem.Cell!.Item!).Ammo.Count));
        Assert.Equal(("- - - -", "Wrench"), (InCells, bag.Packed));
    }

    /// <summary>
    /// The first choice falls on the six Mushrooms rather than the two Beetroots. Scrolling the
    /// first ingredient to index 0 swaps in the Beetroot, and index 1 leaves that cell empty
    /// without touching the Water.
    /// </summary>
    [Fact]
    public void Another_variant_can_be_chosen_and_the_largest_stack_counts()
    {
        bag.Fill("Consumable/Beetroot 2 Consumable/Mushroom 6 Consumable/Water");
        Learn("Moonshine");
        Bag.ShowCraft();
        Choose("Moonshine");
        Assert.Equal("Mushroom 6 Water - -", InCells);
        Bag.CraftInfo.OnScrollValueChanged(0, 0);
        Assert.Equal("Beetroot 2 Water - -", InCells);
        Bag.CraftInfo.OnScrollValueChanged(0, 1);
        Assert.Equal("- Water - -", InCells);
    }

    /// <summary>
    /// Filters add up: Weapon alone leaves the knife, and Uniform on top of it brings in the mask
    /// as well. Asking for a kind a second time takes it off again, and with none left the full
    /// list is back. The entry without a recipe passes each filter.
    /// </summary>
    [Fact]
    public void Filters_show_the_kinds_that_were_asked_for()
    {
        foreach (var recipe in new[] { "Lockpicks", "GasMask", "Bandage", "ThrowingKnife" })
            Learn(recipe);
        Bag.ShowCraft();
        var all = Listed();
        Bag.SortCraft((int)Inventory.SortMode.Weapon);
        Assert.Equal("? ThrowingKnife", Listed());
        Bag.SortCraft((int)Inventory.SortMode.Uniform);
        Assert.Equal("? GasMask ThrowingKnife", Listed());
        Bag.SortCraft((int)Inventory.SortMode.Uniform);
        Bag.SortCraft((int)Inventory.SortMode.Weapon);
        Assert.Equal(all, Listed());
    }

    /// <summary>
    /// Leaving the page empties the cells, yet the choice is remembered and they are filled again
    /// within two frames of coming back.
    /// </summary>
    [Fact]
    public void A_chosen_recipe_is_ready_again_after_a_look_at_the_clothes()
    {
        bag.Fill("Uniform/Scarf Consumable/Water");
        Learn("Bandage");
        Bag.CraftTab.IsOn = true;
        Choose("Bandage");
        Bag.PlyerTab.IsOn = true;
        Assert.Equal("- - - -", InCells);
        Bag.CraftTab.IsOn = true;
        App.Current.RunFrames(2);
        Assert.Equal("Scarf Water - -", InCells);
    }

    /// <summary>
    /// With no recipe chosen, the obvious action on an item puts it into a cell. Once a recipe is
    /// chosen the same action leaves the cells alone, and the Machete goes into the hand.
    /// </summary>
    [Fact]
    public void A_double_click_fills_the_cells_of_an_experiment_only()
    {
        bag.Fill("Uniform/Scarf Consumable/Water Item/Rope Weapon/Machete");
        Learn("Bandage");
        Bag.CraftTab.IsOn = true;
        Click("Rope");
        Assert.Equal("Rope - - -", InCells);
        Choose("Bandage");
        Click("Machete");
        Assert.Equal(("Scarf Water - -", "Machete"), (InCells, bag.InHand));

        // What is learned on this page appears there, and the choice stays.
        Game.World.AddRecipe(StockWorld.Load<CraftProto>("Entities/Craft/Lockpicks"), false);
        App.Current.RunFrames(2);
        Assert.Equal("? Bandage Lockpicks", Listed());
        Assert.Equal("Scarf Water - -", InCells);

        void Click(string name)
        {
            Game.World.HUD.InHand.DoObviousAction(Cell(name));
            App.Current.RunFrames(2);
        }
    }

    /// <summary>
    /// Dropping the card only opens the memo, and the recipe is still unknown while it is being
    /// read. Closing it is what teaches, after which the bag is shown again.
    /// </summary>
    [Fact]
    public void A_card_from_a_kitchen_teaches_once_it_was_read()
    {
        bag.Fill("Memo/Memo_Recipe");
        Bag.OnDropConsumable(Cell("Memo_Recipe"));
        var moonshine = StockWorld.Load<CraftProto>("Entities/Craft/Moonshine");
        App.Current.RunFrames(2);
        Assert.Equal((true, false), (Game.World.HUD.Memo.IsShown, Game.World.HasRecipe(moonshine)));
        Game.World.HUD.Memo.Close();
        App.Current.RunFrames(3);
        Assert.Equal((true, true), (Bag.IsShown, Game.World.HasRecipe(moonshine)));
    }

    /// <summary>
    /// The second hint is awaited only after the first has been hidden, so the loop checks their
    /// order as well as their presence.
    /// </summary>
    [Fact]
    public void Newcomers_are_told_of_the_list_first_and_then_of_the_cells()
    {
        Preferences.Set("Disable tutorial", 0);
        Bag.CraftTab.IsOn = true;
        var overlay = Game.World.HUD.TutorialOverlay;
        foreach (var id in new[] { "craft_open", "craft_dragingr" })
        {
            Assert.True(App.Current.RunUntil(() => overlay.IsShown, 5));
            Assert.NotNull(overlay.SceneObject.Find("Popup/Items/item_" + id));
            overlay.Hide();
            App.Current.RunFrames(2);
        }
    }

    /// <summary>
    /// The ingredients lie in the cells when the view switches to the mate. They must go back to
    /// the pack they came from, so the mate's item count is taken beforehand and compared at the
    /// end.
    /// </summary>
    [Fact]
    public void A_look_at_a_team_mate_gives_them_nothing()
    {
        var mate = bag.AddMate();
        var had = mate.Character.Inventory.GetItems().Count;
        bag.Fill("Uniform/Scarf Consumable/Water");
        Learn("Bandage");
        Bag.CraftTab.IsOn = true;
        Choose("Bandage");
        Assert.Equal("Scarf Water - -", InCells);
        CharacterSelectorHUD.SetCharacter(mate);
        Bag.InvalidateCharacter();
        App.Current.RunFrames(2);
        Bag.Close();
        Assert.Equal(("Scarf Water", had), (Sorted(), mate.Character.Inventory.GetItems().Count));
    }

    static void Learn(string recipe) => Game.World.AddRecipe(StockWorld.Load<CraftProto>("Entities/Craft/" + recipe), false);

    /// <summary>
    /// The entry for experiments has no Proto, hence the null check. A recipe that is not listed
    /// gives -1, so it has to be learned first.
    /// </summary>
    static void Choose(string recipe) => Choose(Logic.GetCraftItemButtons.FindIndex(x => x.Proto != null && x.Proto.Name == recipe));

    /// <summary>
    /// The frame lets the list catch up with newly learned recipes before a button is looked up by
    /// its index.
    /// </summary>
    static void Choose(int button)
    {
        App.Current.RunFrames(1);
        Logic.GetCraftItemBtn(button).Get<Toggle>()!.IsOn = true;
    }

    /// <summary>
    /// Takes at most three things, each with its folder and without a count, since the part after
    /// the slash is the name to look for. What the pack lacks is skipped and uses up no cell, so
    /// the next thing found moves forward.
    /// </summary>
    static void PutIn(string things)
    {
        Action<InventorySlot>[] drops = [Bag.OnDropIngredient1Item, Bag.OnDropIngredient2Item, Bag.OnDropIngredient3Item];
        var at = 0;
        foreach (var thing in things.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (Bag.Backpack.GetSlotByName(thing.Split('/')[1]).Exists(out var cell))
                drops[at++](cell);
    }

    /// <summary>
    /// Hidden entries are left out, which is how filters become visible here. Ordinal order puts
    /// "?" before the letters, whatever the order on screen.
    /// </summary>
    static string Listed() => string.Join(' ', Bag.CraftContent.Children.Where(x => x.Active).Select(x => x.Get<CraftItemBtnHUD>()).Where(x => x != null)
        .Select(x => x!.Proto == null ? "?" : x.Proto.Name).Order(StringComparer.Ordinal));

    string Sorted() => string.Join(' ', bag.Pack.GetItems().Select(Describe).Order(StringComparer.Ordinal));

    int Pieces() => bag.Pack.GetItems().Sum(x => x.Count) + Logic.GetCraftInventorySlots.Sum(x => x.Item?.Count ?? 0);

    /// <summary>Every piece that would be there when the bag closes.</summary>
    string Count()
    {
        var cells = Logic.GetCraftInventorySlots.Select(x => x.Item).Append(Bag.CraftItem.Cell!.Item);
        var ground = Bag.IsShown ? Bag.Ground.GetAllSlots().Select(x => x.Item) : Game.World.Entities.GetEntities<ItemComponent>().Where(x => x.SceneObject.Active).Select(x => x.item);
        var all = bag.Pack.GetItems().Concat(Me.UpdateItems()).Concat(cells).Concat(ground).OfType<Item>().ToList();
        // Loaded rounds count as pieces too, as they may move between a weapon and the pack. The
        // array is needed because the list cannot grow while it is being enumerated.
        all.AddRange(all.OfType<Weapon>().Where(x => x.Ammo.Prototype != null).Select(x => x.Ammo).ToArray());
        return string.Join(' ', all.GroupBy(x => x.Prototype!.Name).Select(x => $"{x.Key} {x.Sum(y => y.Count)}").Where(x => !x.EndsWith(" 0", StringComparison.Ordinal)).Order(StringComparer.Ordinal));
    }
}

/*
 * Drives the inventory screen as a player would, by dropping cells on targets, choosing menu
 * entries and pressing keys, and compares what the screen shows with what characters and the level
 * really hold. Each case starts with the bag open; tests that need things lying about first close
 * it, drop them and open it again. Frames are run after such steps because windows and dropped
 * things settle over frames. Other tests cover windows that open above the bag, the action points
 * a look costs, and the figures beside the cells.
 */
using Xunit;
using Zelk.Engine;
using Zelk.UI.Utils;
using static Zelk.ItemMenuHUD;
using static Zelk.Tests.OpenBag;

namespace Zelk.Tests;

/// <summary>The screen of the party's goods, from opening to closing.</summary>
public sealed class BagTests : IDisposable
{
    readonly OpenBag bag = new();

    static PlayerHUD Hud => Game.World.HUD;

    Character Me => bag.Player.Character;

    public void Dispose() => bag.Dispose();

    [Fact]
    public void Whatever_is_done_nothing_is_lost_or_doubled()
    {
        // The mix has stacks, weapons that share cartridges or differ, clothing and things on the
        // ground, so that random moves meet merging, swapping and unloading.
        bag.Fill(
            "Item/Tape 5 Ammo/Ammo_9mm 20 Weapon/Machete Weapon/Revolver Item/Rope Uniform/Jacket Uniform/Helmet Uniform/Rucksack Item/Gears 3",
            "Item/Tape 2 Weapon/HuntingRifle Uniform/Scarf");
        var all = Count();
        // The fixed seed gives the same 300 turns in every run.
        var random = new Random(7);
        for (var turn = 0; turn < 300; turn++)
        {
            // About one turn in twelve closes and reopens the bag, which makes things pass between
            // cells on the ground and objects in the level; the total must hold in both states.
            if (random.Next(12) == 0)
            {
                Bag.Close();
                App.Current.RunFrames(2);
                Assert.Equal(all, Count());
                Bag.Show(bag.Player);
                App.Current.RunFrames(1);
            }
            // The cells are collected anew each turn, as the last move may have emptied, filled or
            // replaced them.
            var cells = Bag.SceneObject.GetAllInChildren<InventorySlot>().FindAll(x => x.HasItem());
            var cell = cells[random.Next(cells.Count)];
            // Many pairs of move and cell make no sense, such as a rope worn as a cap. Those must
            // be refused or handled without changing the total.
            Action<InventorySlot>[] moves =
            [
                Bag.OnDropMainItem, Bag.OnDropSecondItem, Bag.OnDropArmorItem, Bag.OnDropCapItem, Bag.OnDropRucksackItem, Bag.OnDropMaskItem,
                Bag.OnDropGround, Bag.OnDropBackpack, Bag.OnDropConsumable, x => Bag.EndItemMenu(MenuType.Unload, x), x => Bag.EndItemMenu(MenuType.Drop, x),
            ];
            moves[random.Next(moves.Length)](cell);
            if (Hud.moveItem.IsShown)
            {
                // Picks 1 to 8, which can be more than the stack holds, for example with the 2
                // tapes; nothing may be gained by that.
                Hud.moveItem.OnValueChanged(random.Next(1, 9));
                Hud.moveItem.Done();
            }
            Assert.Equal(all, Count());
        }
        Bag.Close();
        App.Current.RunFrames(2);
        Assert.Equal(all, Count());
    }

    [Fact]
    public void Who_leaves_with_the_bag_open_takes_along_what_is_theirs()
    {
        bag.Fill("Item/Rope", hand: "Weapon/Revolver");
        var mate = bag.AddMate();
        mate.Character.MainItem[0] = Make("Weapon/Machete")[0];
        Bag.Show(mate);
        // Losing all capabilities stands for the mate leaving while the bag shows their things.
        mate.Character.Caps.Set(Character.CharacterCaps.None);
        Bag.ApplySlots();
        App.Current.RunFrames(2);
        // Each keeps their own weapon, and the Revolver in the shown hand means that the screen
        // has turned back to the player.
        Assert.Equal(("Revolver", "Machete", "Revolver"), (Me.MainItem[0]!.Prototype!.Name, mate.Character.MainItem[0]!.Prototype!.Name, bag.InHand));
    }

    [Fact]
    public void What_lies_around_can_be_taken_and_what_is_laid_down_lies_there()
    {
        bag.Fill("Item/Rope Item/Gears 5");
        Bag.Close();
        foreach (var item in Make("Item/Tape 3 Weapon/Machete"))
            bag.Player.DropItem(item);
        App.Current.RunFrames(2);
        Bag.Show(bag.Player);
        // The order of the cells on the ground isn't relied on: the words are sorted with the
        // count taken out, and the 3 is put back at the end, next to Tape.
        Assert.Equal("Machete Tape 3", string.Join(' ', bag.OnGround.Split(' ').Chunk(1).Select(x => x[0]).Order().Where(x => x != "3")) + " 3");
        Bag.OnDropMainItem(Cell("Machete"));
        Bag.OnDropBackpack(Cell("Tape"));
        // A stack asks how many to move. Taking 1 of the 3 tapes leaves the "Tape 2" expected on
        // the ground.
        Hud.moveItem.OnValueChanged(1);
        Hud.moveItem.Done();
        Bag.OnDropGround(Cell("Rope"));
        Bag.Close();
        App.Current.RunFrames(2);
        Assert.Equal("Rope Tape 2", Lying());
        Assert.Equal(("Machete", "Gears 5 Tape"), (Describe(Me.MainItem[0]), string.Join(' ', bag.Pack.GetItems().Select(Describe))));
    }

    [Fact]
    public void What_was_taken_up_and_laid_back_is_still_saved()
    {
        Bag.Close();
        bag.Player.DropItem(Make("Weapon/Machete")[0]);
        App.Current.RunFrames(2);
        Bag.Show(bag.Player);
        // Taken up and laid back within the same opening of the bag, with a frame between, so the
        // level must get its object back.
        Bag.OnDropBackpack(Cell("Machete"));
        App.Current.RunFrames(1);
        Bag.OnDropGround(Cell("Machete"));
        Bag.Close();
        App.Current.RunFrames(2);
        Assert.Equal("Machete", Lying());
        // Lying there isn't enough: the thing must also be in what is written for the level.
        Assert.Contains("Machete", Game.SerializeItems(EntityComponent.SaveMask.Level).ToString());
    }

    [Fact]
    public void Two_don_t_take_the_same_thing()
    {
        Bag.Close();
        foreach (var item in Make("Weapon/Machete Item/Rope"))
            bag.Player.DropItem(item);
        App.Current.RunFrames(2);
        Bag.Show(bag.Player);
        var lying = Game.World.Entities.GetEntities<ItemComponent>().ToDictionary(x => x.item!.Prototype!.Name);
        var stranger = new Inventory(null);
        // The stranger takes the Machete while its cell is still on the player's screen, and the
        // object in the level is switched off as after any pickup.
        stranger.Add(lying["Machete"].item!, false);
        lying["Machete"].SceneObject.SetActive(false);
        Bag.OnDropBackpack(Cell("Rope"));
        App.Current.RunFrames(1);
        // Taking the rope must also clear the stale cell of the Machete, without giving it to the
        // player.
        Assert.Equal(("", "Rope"), (bag.OnGround, bag.Packed));
        Assert.False(lying["Rope"].SceneObject.Active);
        Bag.Close();
        App.Current.RunFrames(2);
        Assert.Equal("", Lying());
    }

    /// <summary>
    /// The remainder goes into the pack or the hand, wherever the water was. One of three leaves 2
    /// and a tape, the last one leaves only the tape, and 2 tapes already there become 3.
    /// </summary>
    [Theory]
    [InlineData("Consumable/Water 3", "", "Water 2 Tape")]
    [InlineData("Consumable/Water Item/Rope", "", "Tape Rope")]
    [InlineData("Consumable/Water Item/Tape 2 Item/Rope", "", "Tape 3 Rope")]
    [InlineData("Item/Rope", "Consumable/Water", "Rope")]
    public void What_is_used_up_leaves_what_remains_of_it(string pack, string hand, string left)
    {
        StockWorld.Load<ConsumableProto>("Entities/Consumable/Water").waste = new() { path = "Entities/Item/Tape" };
        bag.Fill(pack, hand: hand);
        Bag.EndItemMenu(MenuType.Use, Cell("Water"));
        Assert.Equal((left, hand.Length > 0 ? "Tape" : ""), (bag.Packed, bag.InHand));
        // The same result must hold in the inventory itself and not only in the cells on screen.
        Assert.Equal((bag.Packed, bag.InHand), (string.Join(' ', bag.Pack.GetItems().Select(Describe)), Describe(Me.MainItem[0])));
    }

    /// <summary>
    /// Lighting splits the stack: of 3, one armed piece gets a cell of its own and 2 stay unlit, in
    /// the place where the stack was.
    /// </summary>
    [Theory]
    [InlineData("Explosive/TNT 3", "", "TNT 2 TNT", "")]
    [InlineData("Explosive/TNT", "", "TNT", "")]
    [InlineData("", "Explosive/TNT 3", "", "TNT 2 TNT")]
    public void Of_a_stack_one_fuse_is_lit(string pack, string ground, string packed, string onGround)
    {
        bag.Fill(pack, ground);
        Bag.EndItemMenu(MenuType.Use, Cell("TNT"));
        Hud.m_BombTimer.Done();
        Assert.Equal((packed, onGround), (bag.Packed, bag.OnGround));
        // Exactly one piece is armed, and it has a count of 1, so the fuse wasn't set for the
        // whole stack.
        Assert.Equal(1, Bag.SceneObject.GetAllInChildren<InventorySlot>().Count(x => x.Item is Explosive { IsArmed: true, Count: 1 }));
    }

    [Fact]
    public void What_burns_down_in_the_hand_is_gone_from_its_cell()
    {
        bag.Fill("Item/Rope", hand: "Explosive/TNT");
        // Health is raised first because the charge goes off in the player's own hand.
        bag.Player.Character.HP = 900;
        ((Explosive)Me.MainItem[0]!).SetTimer(0);
        App.Current.RunFrames(8);
        // Rearranging after the blast must not bring the charge back from a cell that still
        // remembers it.
        Bag.OnDropSecondItem(Cell("Rope"));
        Assert.Equal((null, "Rope"), (Me.MainItem[0], Describe(Me.MainItem[1])));
    }

    [Fact]
    public void What_is_refused_in_a_fight_is_not_used_up()
    {
        StockWorld.Load<ConsumableProto>("Entities/Consumable/Water").canUseInBattle = false;
        bag.Fill("Consumable/Water Consumable/Bandage 2");
        Game.World.battle.ToBattle(bag.Player, true);
        Bag.Show(bag.Player);
        Bag.OnDropConsumable(Cell("Water"));
        Bag.OnDropConsumable(Cell("Bandage"));
        // The water is refused and stays; the bandage is allowed, and one of the two is used.
        Assert.Equal("Water Bandage", bag.Packed);
    }

    [Fact]
    public void Nobody_drinks_what_engines_drink()
    {
        bag.Fill("Consumable/Jerrycan 2");
        Bag.OnDropConsumable(Cell("Jerrycan"));
        Bag.EndItemMenu(MenuType.Use, Cell("Jerrycan"));
        Assert.Equal(("Jerrycan 2", "That is for engines, not for you."), (bag.Packed, Hud.Log.Lines[^1]));
        // Held in the hand and used on oneself, the can must be refused as well, costing neither a
        // can nor action points.
        Bag.OnDropMainItem(Cell("Jerrycan"));
        Bag.Close();
        var points = Me.AP;
        Game.World.Player!.ProcessTarget(bag.Player, false);
        Assert.Equal(("Jerrycan 2", points), (Describe(Me.MainItem[0]), Me.AP));
    }

    [Theory]
    [InlineData("Dam")]
    [InlineData("Listener")]
    [InlineData("Recipe")]
    [InlineData("Slip")]
    [InlineData("Wolves")]
    public void A_note_is_read_over_the_bag_and_put_back_first(string note)
    {
        bag.Fill("Memo/Memo_" + note);
        Bag.OnDropConsumable(Cell("Memo_" + note));
        App.Current.RunFrames(2);
        Assert.True(Hud.Memo.IsShown && Hud.Memo.PagesCount > 0);
        // One press closes one window: first the note, which returns to the pack, and then the
        // bag.
        Press(KeyCode.Escape);
        Assert.Equal((false, true, "Memo_" + note), (Hud.Memo.IsShown, Bag.IsShown, bag.Packed));
        Press(KeyCode.Escape);
        Assert.Equal((false, false), (Bag.IsShown, Hud.HasModal));
    }

    [Theory]
    [InlineData("Memo/Memo_Slip")]
    [InlineData("Explosive/PipeBomb")]
    [InlineData("Item/Rope 5")]
    public void What_lies_on_the_bag_is_closed_before_it(string thing)
    {
        bag.Fill(thing);
        // Only the first word is kept, so "Rope 5" gives the name Rope, by which the cell is found
        // again.
        var (before, name) = (bag.Everything, bag.Packed.Split(' ')[0]);
        Open();
        // This key must not reach the bag while another window covers it, so both stay open.
        Press(KeyCode.X);
        Assert.Equal((true, true), (IsCovered(), Bag.IsShown));
        Press(KeyCode.Escape);
        Assert.Equal((false, true), (IsCovered(), Bag.IsShown));
        Open();
        // Somebody begins to talk, for instance.
        Hud.DeactivateInventory();
        App.Current.RunFrames(2);
        Assert.Equal((false, false, false, before), (IsCovered(), Bag.IsShown, Hud.HasModal, bag.Everything));

        void Open()
        {
            // Each thing brings up its own window: a stack asks for a number when dropped, a note
            // opens and a bomb asks for its time.
            if (name == "Rope")
                Bag.OnDropGround(Cell(name));
            else
                Bag.OnDropConsumable(Cell(name));
            App.Current.RunFrames(2);
            Assert.True(IsCovered());
        }

        static bool IsCovered() => Hud.Memo.IsShown || Hud.m_BombTimer.IsShown || Hud.moveItem.IsShown;
    }

    [Fact]
    public void Escape_answers_a_question_over_the_bag_and_leaves_the_bag_open()
    {
        var answer = "";
        Hud.m_MsgBox.Show("Sure?", () => answer = "yes", () => answer = "no", Anchor.Top);
        Press(KeyCode.Escape);
        // Escape counts as the second answer, and it is used up by the question, so the bag stays
        // open.
        Assert.Equal(("no", false, true), (answer, Hud.m_MsgBox.IsShown, Bag.IsShown));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lock_that_asks_for_its_code_closes_what_was_opened_on_the_way(bool journal)
    {
        if (journal)
        {
            // Escape closes the bag first, so that in this case the journal is what the lock has
            // to close.
            Press(KeyCode.Escape);
            Hud.ShowQuests();
            App.Current.RunFrames(2);
            Assert.True(Hud.IsInQuestsPopup);
        }
        var answer = 0;
        Hud.pinMenu.Show(x => answer = x);
        App.Current.RunFrames(2);
        Assert.Equal((true, false, false), (Hud.pinMenu.IsShown && Hud.m_Canvas.Enabled, Bag.IsShown, Hud.IsInQuestsPopup));
        Press(KeyCode.Escape);
        // Leaving the lock by Escape still calls back, with -1, so whoever asked for the code
        // isn't left waiting.
        Assert.Equal((-1, false, false, false), (answer, Hud.pinMenu.IsShown, Hud.HasModal, Hud.m_Canvas.Enabled));
    }

    [Fact]
    public void A_code_is_typed_and_confirmed()
    {
        var answer = 0;
        Hud.pinMenu.Show(x => answer = x);
        App.Current.RunFrames(2);
        // Number row and keypad are mixed on purpose; the digits join in the order typed, 4, 7 and
        // 1 making 471.
        foreach (var key in new[] { KeyCode.Digit4, KeyCode.Keypad7, KeyCode.Digit1 })
            Press(key);
        Press(KeyCode.Return);
        Assert.Equal((471, false), (answer, Hud.pinMenu.IsShown));
    }

    [Fact]
    public void A_note_or_a_lock_does_not_outlast_its_level()
    {
        Press(KeyCode.Escape);
        // Both windows are tried in turn, each left open when the loading screen comes, and
        // neither may remain once the waiting is over.
        foreach (var open in new Action[] { Hud.Memo.Show, () => Hud.pinMenu.Show(_ => { }) })
        {
            open();
            App.Current.RunFrames(2);
            Hud.ShowLoadingSplash(false, false, true, true);
            Assert.True(App.Current.RunUntil(() => !Hud.HasWaitState, 5));
            Assert.Equal((false, false), (Hud.HasModal, Hud.m_Canvas.Enabled));
        }
    }

    static void Press(KeyCode key)
    {
        App.Current.Get<InputSource>().Play().Tap(key).Run();
        App.Current.RunFrames(2);
    }

    [Theory]
    [InlineData("Consumable/Bread", MenuType.Use | MenuType.Drop)]
    [InlineData("Memo/Memo_Dam", MenuType.Use | MenuType.Drop)]
    [InlineData("Item/Rope", MenuType.Drop)]
    [InlineData("Uniform/Helmet", MenuType.Drop)]
    public void The_menu_offers_what_makes_sense(string thing, MenuType offered)
    {
        bag.Fill(thing, thing);
        var menus = new[] { MenuType.None, MenuType.None };
        Bag.BeginItemMenu(ref menus[0], Bag.Backpack.GetAllSlots()[0]);
        Bag.BeginItemMenu(ref menus[1], Bag.Ground.GetAllSlots()[0]);
        // The same thing lies in the pack and on the ground; what is on the ground can't be
        // dropped again, so Rope offers nothing there.
        Assert.Equal([offered, offered & ~MenuType.Drop], menus);
    }

    [Theory]
    [InlineData(7, 3)]
    [InlineData(2, 0)]
    public void A_look_into_the_bag_takes_time(int points, int left)
    {
        Me.AP = points;
        Game.World.Player!.LockAP = 4;
        Bag.Close();
        // The second call must cost nothing, as the first has set the locked points to 0. With 7
        // points 3 are left, and with 2 the result stops at 0 instead of -2.
        Bag.Close();
        Assert.Equal((left, 0, false), (Me.AP, Game.World.Player.LockAP, Hud.IsBlurEnabled));
    }

    [Theory]
    [InlineData(7, true, 3)]
    [InlineData(4, true, 0)]
    [InlineData(3, false, 3)]
    public void In_a_fight_there_must_be_time_for_it(int points, bool opens, int left)
    {
        Bag.Close();
        var (battle, stranger) = (Game.World.battle, bag.AddStranger());
        stranger.Character.SetRelationship(-100);
        battle.ToBattle(bag.Player, false);
        battle.ToBattle(stranger, false);
        Assert.True(App.Current.RunUntil(() => bag.Player.InBattle && battle.IsOwnTurn(bag.Player) && Game.World.WaitInput(true), 10));
        // Points are set only once the player's turn is running, so that nothing that happened to
        // them while waiting matters.
        Me.AP = points;
        Hud.ShowInventory();
        App.Current.RunFrames(2);
        // The look costs 4, and exactly 4 are enough. They are only locked while the bag is open
        // and are taken off when it closes.
        Assert.Equal((opens, opens ? 4 : 0), (Bag.IsShown, Game.World.Player!.LockAP));
        Bag.Close();
        Assert.Equal((left, 0), (Me.AP, Game.World.Player.LockAP));
    }

    [Fact]
    public void Whoever_interrupts_leaves_the_play_screen_as_it_was()
    {
        bag.Fill("Item/Rope", "Item/Tape");
        Me.AP = 7;
        Hud.Dialog.Begin();
        App.Current.RunFrames(2);
        Hud.Dialog.End();
        App.Current.RunFrames(60);
        // A bag closed by a talk costs no points, and the tape shown on the ground is back in the
        // level.
        Assert.Equal((false, 7, "Tape"), (Bag.IsShown, Me.AP, Lying()));
        Assert.Equal((CanvasesSwitcher.CanvasKind.Game, false), (Hud.GetCanvasesStackedSwitcher.Top(), Hud.IsBlurEnabled));
    }

    [Fact]
    public void A_suit_gives_another_body_that_keeps_everything()
    {
        bag.Fill("Item/Tape 4 Uniform/SealedSuit", hand: "Weapon/Machete");
        var own = Me.creatureProto!.Name;
        Bag.OnDropMaskItem(Cell("SealedSuit"));
        App.Current.RunFrames(10);
        // The player is read anew, because changing the body replaces the character; the earlier
        // reference would be the old one.
        var now = Game.World.PlayerCharacter!;
        // The name of the former body is kept under this key, from which it can be restored when
        // the suit comes off.
        Assert.Equal(("Sealed_Woman", own, false), (now.Character.creatureProto!.Name, now.Character.GetValue("__CLOTHES"), Bag.IsShown));
        Assert.Equal("Machete SealedSuit Tape 4", $"{Describe(now.Character.MainItem[0])} {Describe(now.Character.Mask)} {string.Join(' ', now.Character.Inventory.GetItems().Select(Describe))}");
        Bag.Show(now);
        App.Current.RunFrames(2);
        Bag.OnDropBackpack(Bag.MaskItem.Cell!);
        App.Current.RunFrames(10);
        now = Game.World.PlayerCharacter!;
        // The key is gone with the suit, and a single character in the scene shows that no
        // replaced body was left behind.
        Assert.Equal((own, false, 1), (now.Character.creatureProto!.Name, now.Character.HasKey("__CLOTHES"), App.Current.Scene.FindAll<CharacterComponent>().Count()));
    }

    [Theory]
    [InlineData("Weapon/Revolver", 0, "Ammo_9mm 6")]
    [InlineData("Weapon/Burner", 12, "")]
    public void A_weapon_dropped_on_its_holder_is_emptied_if_it_can_be(string weapon, int left, string taken)
    {
        bag.Fill("", hand: weapon);
        var held = (Weapon)Bag.MainItem.Cell!.Item!;
        // The weapon is loaded by hand to its full capacity, so the numbers expected are those of
        // a full magazine.
        held.Ammo.Prototype = held.Prototype!.Ammo.Get();
        held.Ammo.Count = held.Prototype.AmmoCapacity;
        Bag.OnDropConsumable(Bag.MainItem.Cell);
        // The Revolver gives its 6 cartridges to the pack; the Burner can't be unloaded and keeps
        // all 12.
        Assert.Equal((left, taken), (held.Ammo.Count, bag.Packed));
    }

    /// <summary>
    /// Both limits belong to the higher band: below 150 there is no colour, from 150 to 749 the
    /// first one, and from 750 the second.
    /// </summary>
    [Theory]
    [InlineData(749, "<color=#EAD94EFF>749/1500</color>")]
    [InlineData(750, "<color=#bd250cff>750/1500</color>")]
    [InlineData(149, "149/1500")]
    [InlineData(150, "<color=#EAD94EFF>150/1500</color>")]
    public void Conditions_warn_by_their_colour(int value, string text) => Assert.Equal(text, InventoryHUD.GetStatusColorValue(value, 1500, 150, 750));

    [Fact]
    public void Figures_tell_what_equipment_and_burden_do()
    {
        bag.Fill("Uniform/Helmet");
        Assert.Contains("<b>Perception</b>: ", Bag.PlayerInfoL.Text);
        // Without this check, the coloured figure after putting on the helmet wouldn't prove that
        // the helmet caused it.
        Assert.DoesNotContain("<color", Bag.PlayerInfoL.Text + Bag.PlayerInfoB.Text);
        Bag.OnDropCapItem(Cell("Helmet"));
        Assert.Contains("<b>Perception</b>: <color=#ff0000ff>", Bag.PlayerInfoL.Text);
        Assert.Contains("<b>Steel helmet\n</b>", Bag.CapItemInfo!.Text);
        Assert.False(Bag.CapText!.Enabled);
        // Sixty cans are a burden heavy enough to mark the weight and cut the action points;
        // dropping them must clear the mark again.
        bag.Fill("Consumable/Jerrycan 60");
        Assert.Contains("<color=#bd250cff>", Bag.PlayerInfoB.Text);
        Assert.Contains("Action points\t<b><color=#ff0000ff>", Bag.PlayerInfoR.Text);
        Bag.DropToGround(Cell("Jerrycan"), true);
        Assert.DoesNotContain("Action points\t<b><color", Bag.PlayerInfoR.Text);
    }

    [Fact]
    public void Figures_follow_wounds_while_the_bag_is_open()
    {
        // Health is changed on the character without telling the bag, which has to notice by
        // itself within two frames.
        Me.HP -= 3;
        App.Current.RunFrames(2);
        Assert.Contains($"Hit points\t<b>{Me.HP} /", Bag.PlayerInfoR.Text);
    }

    static string Lying() =>
        string.Join(' ', Game.World.Entities.GetEntities<ItemComponent>().Where(x => x.SceneObject.Active).Select(x => Describe(x.item)).Order(StringComparer.Ordinal));

    /// <summary>Cartridges count wherever they are, and a thing that several places know counts in each that would keep it.</summary>
    string Count()
    {
        // Things on the ground are known both to the open bag's cells and to the level, so only
        // one side is counted: the cells while it is open, the active objects otherwise.
        var open = Bag.IsShown;
        var worldly = Game.World.Entities.GetEntities<ItemComponent>().Where(x => x.SceneObject.Active).Select(x => x.item);
        var ground = Bag.Ground.GetAllSlots().Select(x => x.Item);
        var all = bag.Pack.GetItems().Concat(Me.UpdateItems()).Concat(open ? ground : worldly).OfType<Item>().ToList();
        // Loaded cartridges join the list as things of their own, so unloading doesn't change the
        // sum. The array is needed because the list can't grow while a query is still reading it.
        all.AddRange(all.OfType<Weapon>().Where(x => x.Ammo.Prototype != null).Select(x => x.Ammo).ToArray());
        // Stacks are summed by name, so 5 tapes here and 2 there give "Tape 7" however they are
        // split. Empty magazines are left out by the ending " 0", which "20" doesn't match because
        // of the space.
        return string.Join(' ', all.GroupBy(x => x.Prototype!.Name).Select(x => $"{x.Key} {x.Sum(y => y.Count)}").Where(x => !x.EndsWith(" 0", StringComparison.Ordinal)).Order(StringComparer.Ordinal));
    }
}

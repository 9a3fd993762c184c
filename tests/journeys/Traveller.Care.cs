/*
 * Lends the player's character to an AIControl for a battle, and works on the inventories to heal,
 * eat and barter. Step calls Fight when a battle breaks out, and Do calls Rest after each part.
 * Apply uses up one item a call, so the loops around it end when the need or the stock does.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Journeys;

/// <summary>How the traveller fights, and what it does for itself afterwards.</summary>
public sealed partial class Traveller
{
    static readonly string[] Food = ["Bread", "Tin", "Fish", "Meat", "Beetroot"];

    static readonly string[] Medicine = ["Bandage", "Medkit"];

    /// <summary>
    /// True while Fight waits: its frames go through Step, which would otherwise start Fight again
    /// inside itself.
    /// </summary>
    bool fights;

    /// <summary>Fights as the computer lets its own people fight.</summary>
    public void Fight()
    {
        fights = true;
        var own = Player.Controller!;
        var computer = new AIControl();
        Player.Controller = computer;
        computer.Start(Player);
        try
        {
            Until(() => !World.battle.InBattle, 900, "a fight has no end");
        }
        finally
        {
            // Runs after a death or a timeout too, so that the borrowed control is given back
            // before the exception goes on; Tend is skipped then.
            if (World.PlayerCharacter.Exists(out var player))
                player.Controller = own;
            fights = false;
        }
        Tend();
    }

    /// <summary>Goes for somebody.</summary>
    public void Attack(string whom)
    {
        var enemy = Find(whom).Get<CharacterComponent>()!;
        if (enemy.IsDead)
            return;
        World.relationship.Set(Player, enemy, 0);
        Player.MoveTo(enemy.Position, 6, true);
        Until(() => World.battle.InBattle || !Player.HasPath, 60, "");
        if (!enemy.IsDead)
        {
            World.battle.ToBattle(Player, false);
            World.battle.ToBattle(enemy, false);
            // Unless a talk is open, the first Step in this wait sees the battle and plays all of
            // Fight, so Attack returns after it.
            Wait(0.2);
        }
    }

    /// <summary>Medicine against wounds, as long as there is any.</summary>
    static void Tend()
    {
        while (IsHurt && Apply(Medicine))
        {
        }
    }

    /// <summary>Eats, and sleeps when it is hurt.</summary>
    void Rest()
    {
        Eat();
        for (var nights = 0; nights < 3 && IsHurt && !World.battle.InBattle && Hunger < Hungry; nights++)
        {
            World.ScrollTime(8 * WorldTime.HourInMs, true);
            Eat();
        }
        Wait(0.2);
    }

    static bool IsHurt => Player.Character.HP < Player.Character.Stats.HitPoints / 2;

    void Eat()
    {
        // At 700 nothing is eaten; at 701 one piece after another, until hunger is down to 700 or
        // the food is gone.
        while (Hunger > Hungry && Apply(Food))
        {
        }
    }

    static bool Apply(string[] kinds)
    {
        if (Bag.GetItems().OfType<Consumable>().FirstOrDefault(x => kinds.Contains(x.Prototype!.Name)) is not { } item)
            return false;
        item.Apply(Player, Player);
        if (item.Count > 1)
            item.Count--;
        else
            Bag.Remove(item);
        return true;
    }

    /// <summary>Sells what is of no use, and buys food for two days and medicine for a fight, at the trader's prices.</summary>
    public void Trade(string with, params (string Thing, int Count)[] more)
    {
        var trader = Find(with).Get<CharacterComponent>()!;
        Walk(trader.Position);
        var (shop, data) = (trader.Character.Inventory, new BarterHUD.BarterData());
        // Loops over a copy, as Hand takes items out of the bag meanwhile. What the trader can't
        // pay for stays in the bag.
        foreach (var item in Bag.GetItems().Where(x => x is Weapon or Uniform or Explosive).ToArray())
            if (Pay(shop, Bag, BarterState.CalcCostItem(item, BarterState.GetSellDiscount(data), false, data)))
                Hand(item, Bag, shop);
        // The caller's wishes come before food and medicine. Count looks at the whole bag, so with
        // three fish and no other food, one more piece is enough to reach four.
        foreach (var (kinds, enough) in more.Select(x => ((string[])[x.Thing], x.Count)).Concat([(Food, 4), (Medicine, 4)]))
            foreach (var item in shop.GetItems().OfType<Consumable>().Where(x => kinds.Contains(x.Prototype!.Name)).ToArray())
                while (item.Count > 0 && shop.GetItems().Contains(item) && Count(kinds) < enough)
                {
                    var one = (Item)item.Clone()!;
                    one.Count = 1;
                    if (!Pay(Bag, shop, BarterState.CalcCostItem(one, BarterState.GetBuyDiscount(data), true, data)))
                        break;
                    shop.RemoveSame(one);
                    Bag.Add(one, true);
                }
    }

    static void Hand(Item item, Inventory from, Inventory to)
    {
        from.Remove(item);
        to.Add(item, true);
    }

    /// <summary>
    /// Nothing moves unless the payer has the full price; a price of zero or less is refused too,
    /// and the goods stay where they are.
    /// </summary>
    static bool Pay(Inventory from, Inventory to, int price)
    {
        var tokens = from.FindByName("Tokens");
        if (price <= 0 || tokens is null || tokens.Count < price)
            return false;
        var paid = (Item)tokens.Clone()!;
        paid.Count = price;
        from.RemoveSame(paid);
        to.Add(paid, true);
        return true;
    }
}

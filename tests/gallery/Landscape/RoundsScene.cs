/*
 * Checks four habits in one visit, one after another with the same player. The sentry has to leave
 * his post, the dog to come for the fish and go home without it, the trader's goods to change
 * after a day, and the ambush to join the battle when the locker is opened. The order counts:
 * Prepare puts the fish in the player's hand, Feed takes it away, and Spring needs the street,
 * which Check loads first.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Gallery;

/// <summary>What people do by themselves: a sentry's round, a dog that smells fish, a trader's new goods, and thieves who lie in wait.</summary>
public sealed class RoundsScene() : VisitScene(10, new Vector3(47, 0, 39))
{
    public override int PictureFrames => 900;

    public override void Check()
    {
        Arrive();
        var sentry = Find("Sentry");
        // A copy, as Vector3 is a value type, so it keeps the starting place while the sentry
        // walks on.
        var post = sentry.Position;
        Assert.True(App.Current.RunUntil(() => Vector3.Distance(sentry.Position, post) > 6, 60), "the sentry makes no round");
        Feed();
        Trade();
        Game.World.NextLevel("Street", "EnterPoint", false, false);
        App.Current.RunUntil(() => Game.World.LevelName == "Street" && !Game.World.IsLevelLoading, 30);
        Spring();
    }

    protected override void Prepare() => Hold("Fish");

    static void Feed()
    {
        var dog = Find("Dog");
        Player.Teleport(new Vector3(55, 0, 35), true, false);
        Assert.True(App.Current.RunUntil(() => Vector3.Distance(dog.Position, Player.Position) < 7, 30), "the dog doesn't care for fish");
        // Taken away only after the dog has come; otherwise a dog that hadn't set out could pass
        // for one that went home.
        Player.Character.RemoveMainItem();
        Assert.True(App.Current.RunUntil(() => Vector3.Distance(dog.Position, new Vector3(43, 0, 39)) < 1, 30), "the dog doesn't go home");
    }

    static void Trade()
    {
        var goods = Find("Wanderer").Character.Inventory;
        var before = Count(goods);
        Game.World.worldTime.ScrollTime(WorldTime.ToTime(24, WorldTime.TimeMode.Hour));
        Game.World.gameEvents.DoChangeDaytime();
        App.Current.RunFrames(5);
        Assert.NotEqual(before, Count(goods));
    }

    static void Spring()
    {
        Player.Teleport(new Vector3(59, 0, 43), true, false);
        App.Current.RunFrames(10);
        Game.World.gameEvents.OnLockInteract(GameUtils.FindHierarchicalObject("Loot")!.Get<ChestComponent>()!, GameEvents.LockInteractEventType.LockOpen);
        Assert.True(App.Current.RunUntil(() => Game.World.battle.InBattle, 10), "nobody minds that the locker is opened");
        // One fighter may be enough for InBattle, so both get 90 more frames to join the queue.
        App.Current.RunFrames(90);
        Assert.True(Game.World.battle.InBattleQueue(Find("Ambush_Left")) && Game.World.battle.InBattleQueue(Find("Ambush_Right")));
    }

    static void Hold(string food) =>
        Player.Character.MainItem[Player.Character.MainItemIndex] = (Item)App.Current.Assets.Load<ItemProto>("Entities/Consumable/" + food)!.CreateEntity()!;

    /// <summary>
    /// Joins count and name in the inventory's order, as in 3Rope 1Knife, so a change in number,
    /// kind or order makes a different text.
    /// </summary>
    static string Count(Inventory goods) => string.Join(" ", goods.GetItems().Select(x => x.Count + x.Prototype!.Name));

    static CharacterComponent Find(string name) => Game.World.FindCharacterByName(name)!;
}

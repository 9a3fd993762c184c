/*
 * Checks the life of entities between their JSON records, the scene components that show them and
 * the registry that finds them. Records are loaded, copied, cloned and saved; items change
 * holders; and components are looked up by class, by nearness to the player and by what can be
 * done with them. Each test works in its own TestWorld, whose error list is read where a faulty
 * record is meant to be reported.
 */
using System.Numerics;
using JSon;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

public sealed class EntityTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_record_whose_prototype_is_gone_keeps_its_name()
    {
        var item = Assert.IsType<Item>(Entity.LoadFromString("""{"class":"Item","count":"3","proto":"Lost","fraction":"wardens","keywords":{"__LOOTED":"1"}}""", null));
        // The item keeps the lost name, so that saving it below gives the same keys and values
        // back.
        Assert.Equal(("Lost", 3, true), (item.Prototype!.Name, item.Count, item.HasKey("__LOOTED")));
        Assert.Contains("Fallback Proto: Entities/Item/Lost", world.Test.Errors);
        Assert.Equal("""{"class":"Item", "count":"3", "proto":"Lost", "fraction":"wardens", "keywords":{"__LOOTED":"1"}}""", Entity.SaveToString(item));
        // The shared fallback prototype must not have taken on the name "Lost".
        Assert.Equal("Fallback", ResourceManager.Load<ItemProto>("Entities/Item/Fallback", ".asset")!.Name);
    }

    /// <summary>
    /// System.Object and Game are real classes but no entities, so a name that merely exists is not
    /// enough. A missing class and an empty record also give null, not an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"class":"System.Object"}""")]
    [InlineData("""{"class":"Game"}""")]
    [InlineData("""{"count":"1"}""")]
    [InlineData("")]
    public void Records_of_unknown_classes_give_nothing(string record) => Assert.Null(Entity.LoadFromString(record, null));

    [Fact]
    public void Keys_that_a_record_lacks_stay_as_they_were()
    {
        var item = world.Make<Item>("Item", "Fallback");
        item.AddKey("A");
        // The source has a count of 7 and no keywords: the count is taken over, while key A stays.
        Entity.Copy(world.Make<Item>("Item", "Fallback", 7), item);
        Assert.Equal((7, "1", "0", ""), (item.Count, item.GetValue("A"), item.GetValueOrZero("B"), item.GetValue("B")));
        // Keywords that are present replace the whole set, so A goes when B comes. The count of -4
        // ends up as 1.
        item.Deserialize(JNode.Parse("""{"count":"-4","keywords":{"B":"2"}}""")!);
        Assert.Equal((1, false, "2"), (item.Count, item.HasKey("A"), item.GetValue("B")));
        var clone = item.Clone()!;
        Assert.NotSame(item, clone);
        // The clone is a new object, but it shares the prototype.
        Assert.Equal(("2", item.Prototype), (clone.GetValue("B"), clone.Prototype));
    }

    [Fact]
    public void An_entity_that_moved_on_keeps_its_new_holder()
    {
        var lying = new SceneObject("Knife").Add<ItemComponent>();
        var item = world.Make<Item>("Item", "Fallback");
        lying.SetEntity(item);
        world.Player.Character.Inventory.Add(item, true);
        // The old component goes after the item has moved to the inventory, and its end must not
        // clear the new holder.
        lying.SceneObject.DestroyNow();
        Assert.Same(world.Player, item.EntityComponent);
        var chest = new Chest();
        var shown = new SceneObject("Chest").Add<ChestComponent>();
        shown.SetEntity(chest);
        chest.Inventory.Add(item, false);
        // The item is added to the chest before it is removed from the player. The late removal
        // must leave the chest as its holder.
        world.Player.Character.Inventory.Remove(item);
        Assert.Same(shown, item.EntityComponent);
    }

    [Fact]
    public void The_registry_answers_by_class_and_by_interface()
    {
        var door = new SceneObject("Door").Add<DoorComponent>();
        var chest = new SceneObject("Chest").Add<ChestComponent>();
        var second = new SceneObject("Chest").Add<ChestComponent>();
        // Switching it off and on registers the chest anew at the end, which is why the second one
        // comes first below.
        chest.SceneObject.SetActive(false);
        chest.SceneObject.SetActive(true);
        var entities = Game.World.Entities;
        Assert.Equal([second, chest], entities.GetEntities<ChestComponent>());
        Assert.Equal([door, second, chest], entities.GetEntities<LockerComponent>());
        Assert.Equal(4, entities.GetInterfaces<ITargetable>().Count);
        door.SceneObject.DestroyNow();
        Assert.Empty(entities.GetEntities<DoorComponent>());
    }

    [Fact]
    public void The_player_faces_what_is_near_and_ahead()
    {
        var player = world.Player;
        player.Position = new Vector3(20, 0, 20);
        Assert.True(EntityComponentUtils.GetEntityNearPlayer() == null);
        Place("Behind", new Vector3(20, 1, 17));
        var aside = Place("Aside", new Vector3(21, 1, 22));
        Assert.Same(aside, EntityComponentUtils.GetEntityNearPlayer());
        // This one is 4 away but straight ahead, while Aside is only about 2.2 away, one to the
        // side and two forward. Direction must outweigh nearness.
        var ahead = Place("Ahead", new Vector3(20, 1, 24));
        Assert.Same(ahead, EntityComponentUtils.GetEntityNearPlayer());
        // A collider may stand for an entity elsewhere.
        var proxy = new SceneObject("Proxy") { Position = new Vector3(20, 1, 21) };
        proxy.Add<BoxCollider>();
        proxy.Add<ProxyComponent>().link = aside;
        Assert.Same(aside, GameUtils.GetEntityFromObject(proxy));

        static EntityComponent Place(string name, Vector3 position)
        {
            var placed = new SceneObject(name) { Position = position };
            placed.Add<BoxCollider>();
            return placed.Add<ItemComponent>();
        }
    }

    [Fact]
    public void A_button_offers_what_can_be_done()
    {
        var other = TestWorld.Character("Other");
        other.Character.fraction = "raiders";
        Assert.Equal(UseButton.TargetType.Speak, EntityComponentUtils.GetTargetTypeForEntity(other));
        other.Character.SetRelationship(0);
        Assert.Equal(UseButton.TargetType.Attack, EntityComponentUtils.GetTargetTypeForEntity(other));
        // The relationship is still 0, yet with this much damage the answer must turn from Attack
        // to Use.
        other.Character.ReceivedDamage.Set(9999);
        Assert.Equal(UseButton.TargetType.Use, EntityComponentUtils.GetTargetTypeForEntity(other));
        Assert.Equal(UseButton.TargetType.Use, EntityComponentUtils.GetTargetTypeForEntity(new SceneObject("Door").Add<DoorComponent>()));
        Assert.Equal(UseButton.TargetType.None, EntityComponentUtils.GetTargetTypeForEntity(null));
    }

    [Fact]
    public void A_placed_record_is_built_when_asked_for_and_tried_once()
    {
        world.Test.Write("Things/Box.template", """{"name":"Box","ChestComponent":{"mEntityData":"{\"class\":\"Chest\",\"proto\":\"Fallback\",\"lockLevel\":\"7\"}"}}""");
        var template = world.Test.App.Assets.Load<Template>("Things/Box")!;
        // Two instances of one template must each build their own chest from the same record.
        var (one, two) = (template.Instantiate().Get<ChestComponent>()!, template.Instantiate().Get<ChestComponent>()!);
        Assert.Equal(7, one.chest!.lockLevel);
        Assert.NotSame(one.chest, two.chest);
        Assert.True(one.CanUse());
        world.Test.Write("Things/Bad.template", """{"name":"Bad","ChestComponent":{"mEntityData":"{\"class\":\"Nothing\"}"}}""");
        var bad = world.Test.App.Assets.Load<Template>("Things/Bad")!.Instantiate().Get<ChestComponent>()!;
        // Counted after the instance is made, so the single new error belongs to the first attempt
        // to build the record. Five frames and CanUse must not add another.
        var before = world.Test.Errors.Count;
        world.Test.App.RunFrames(5);
        Assert.False(bad.CanUse());
        Assert.Equal(before + 1, world.Test.Errors.Count);
    }
}

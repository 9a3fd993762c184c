/*
 * Checks how items lying in a level are written to a JSON list by Game.SerializeItems and made
 * again by LoadItems. The constructor sets up a small world with one Rope prototype, Drop puts
 * ropes into the scene, and Things reads back what lies there. Reload joins both halves: it saves,
 * empties the scene, loads the text and hands it back for comparison. Other tests feed LoadItems
 * hand-written records, some of them unusable, or a file whose text breaks off.
 */
using System.Numerics;
using JSon;
using Xunit;
using Zelk.Engine;
using static Zelk.EntityComponent;

namespace Zelk.Tests;

public sealed class EntityListTests : IDisposable
{
    readonly TestWorld world = new();

    public EntityListTests()
    {
        world.Proto("Item", "Rope", "ItemProto", "");
        // The template's scale of 2 differs from the default, so a test can tell a scale taken
        // from the template from one taken from a record.
        world.Test.Write("Entities/Item/Rope.template", """{ "name": "Rope", "scale": [2, 2, 2], "ItemComponent": {} }""");
        world.Test.Forget();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void What_lies_about_comes_back_as_it_was()
    {
        var first = Drop("Rope 7", new Vector3(1.5f, 0, -2));
        (first.SceneObject.Euler, first.SceneObject.LocalScale) = (new Vector3(0, 90, 0), new Vector3(3, 1, 1));
        // Quotes and a line break in the value show whether escaping holds in both directions.
        first.Entity!.AddKeyValue("NOTE", "a \"b\"\n");
        Drop("Rope 8", default).SceneObject.SetActive(false);
        // Numbers given out in another run of the game may be given out again.
        Drop("Rope 7", new Vector3(9, 0, 9));
        var saved = Reload();
        var things = Things();
        Assert.Equal(["Rope 7", "Rope 8"], things.Take(2).Select(x => x.Name));
        Assert.Equal((3, new Vector3(9, 0, 9)), (things.Count, things[2].Position));
        Assert.Equal((new Vector3(1.5f, 0, -2), new Vector3(3, 1, 1), "a \"b\"\n"), (things[0].Position, things[0].SceneObject.LocalScale, things[0].Entity!.GetValue("NOTE")));
        Assert.Equal((true, false), (things[0].SceneObject.Active, things[1].SceneObject.Active));
        Assert.Equal(90, things[0].SceneObject.Euler.Y, 3);
        // Reload returns the text written before loading, so this second call saves the reloaded
        // scene and compares that with the first save.
        Assert.Equal(saved, Reload());
        Assert.Empty(world.Test.Errors);
    }

    [Fact]
    public void What_is_picked_up_is_nowhere_else()
    {
        var rope = Drop("Rope 1", default);
        world.Player.Character.Inventory.Add(rope.item!, true);
        rope.SceneObject.SetActive(false);
        // No frame runs before the counts below, so the rope must be missing from the level's list
        // even while its delayed destruction is pending.
        rope.SceneObject.Destroy(0.1f);
        // This one joined the first in the pocket.
        var second = Drop("Rope 2", default);
        world.Player.Character.Inventory.Add(second.item!, true);
        second.SceneObject.Destroy();
        Assert.Equal(0, Game.SerializeItems(SaveMask.Level).Count);
        Assert.Equal(1, Game.SerializeItems(SaveMask.Player).Count);
    }

    [Fact]
    public void A_record_that_cannot_be_used_costs_no_other()
    {
        world.Test.Write("Entities/Item/Ghost.template", """{ "name": "Ghost" }""");
        world.Proto("Item", "Ghost", "ItemProto", "");
        world.Game.LoadItems("", """
            [ {"class":"Item","proto":"Rope","name":"A","transform":{"pos":["1.5","0","x"]}}, {"class":"Item","proto":"Rope","name":"A"}, {"class":"Nonsense","name":"B"},
              "text", {}, {"class":"Item","name":"C"}, {"class":"Item","proto":"Ghost","name":"D"}, {"class":"Item","proto":"Rope","name":"E","active":"false"} ]
            """);
        // Eight records go in and two items come out. The first A keeps its place although "x" is
        // no number: that coordinate becomes 0, and the missing scale comes from the template.
        Assert.Equal([("A", true), ("E", false)], Things().Select(x => (x.Name, x.SceneObject.Active)));
        Assert.Equal((new Vector3(1.5f, 0, 0), new Vector3(2)), (Things()[0].Position, Things()[0].SceneObject.LocalScale));
        Assert.Contains("D: eComp is null", world.Test.Errors);
        world.Game.LoadItems("", """[ {"class":"Item","proto":"Rope","name":"F","transform":{"pos":["1e30","0","0"],"scale":["1e38","1","1"]}} ]""");
        var far = Things().Single(x => x.Name == "F").SceneObject;
        // Extreme numbers are brought into range: 1e30 becomes a position of 10,000 and 1e38 a
        // scale of 100.
        Assert.Equal((10_000, 100), (far.Position.X, far.LocalScale.X));
        Assert.Throws<FormatException>(() => world.Game.LoadItems("", "[ {\"class\":\"Item"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[ ")]
    [InlineData("""[ {"class":"Item","proto":"Rope","name":"A"}, {"class":"Item","inventory":[]""")]
    public void A_stored_list_that_was_cut_short_is_damaged_and_leaves_what_is_there(string stored)
    {
        Drop("Rope 1", default);
        var path = Path.Combine(Files.DataFolder, "Camp.dat");
        File.WriteAllText(path, stored);
        Assert.Throws<FormatException>(() => world.Game.LoadItems(path, ""));
        // In the third case record A is complete before the text breaks off, yet it must not
        // appear beside the rope.
        Assert.Single(Things());
    }

    /// <summary>
    /// Inactive things count too, since Rope 8 and item E are switched off.
    /// </summary>
    static List<ItemComponent> Things() => App.Current.Scene.FindAll<ItemComponent>(inactiveToo: true);

    ItemComponent Drop(string name, Vector3 place)
    {
        var item = world.Make<Item>("Item", "Rope");
        var component = item.Prototype!.Template!.Instantiate(place, Quaternion.Identity).Get<ItemComponent>()!;
        component.Name = name;
        component.SetEntity(item);
        return component;
    }

    string Reload()
    {
        var saved = Game.SerializeItems(SaveMask.Level).ToString();
        // The old things must be gone at once, or Things would find them next to the loaded ones.
        foreach (var thing in Things())
            thing.SceneObject.DestroyNow();
        world.Game.LoadItems("", saved);
        return saved;
    }
}

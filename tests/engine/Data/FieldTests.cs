/*
 * Checks how the values in JSON files reach the fields of components and assets. One large
 * template sets a Keeper with numbers, enums, colours, curves, assets, links and collections, and
 * the same checks run over two instances and a copy of one. After that one instance is changed to
 * show that the other keeps its own data. A second test covers assets that begin with the values
 * of another.
 */
using System.Numerics;
using Xunit;

namespace Zelk.Engine.Tests;

public sealed class FieldTests : IDisposable
{
    readonly TestApp test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Templates_fill_every_kind_of_field_and_instances_have_their_own()
    {
        test.Write("Things/Gun.asset", """{ "type": "Ware", "price": 7 }""");
        var template = test.Template("""
            { "name": "Shop", "tag": "Trade", "layer": "Level", "Keeper": {
                "count": 3, "big": 9000000000, "ratio": 0.25, "exact": 1e-3, "title": "Ю\n\"x\"", "open": true, "day": "Sunday", "days": ["Monday", "Friday"],
                "tint": "#ff000080", "glow": [3, 0, 0], "at": [1, 2], "turn": [0, 90, 0], "fade": [[0, 0], [2, 1]], "maybe": 5,
                "ware": "Things/Gun", "wares": ["Things/Gun", { "price": 2 }], "links": ["#Door", "#Door/Lock"], "locks": ["#Lock"],
                "shelves": [ { "name": "top", "door": "#Door", "size": { "x": 1, "y": 2, "z": 3 } }, {} ], "prices": { "gun": 5, "rope": 1 }, "inner": { "name": "box" } },
              "children": [ { "name": "Door", "children": [ { "name": "Lock", "Probe": {} } ] } ] }
            """);
        Assert.Empty(test.Problems);
        var (a, b) = (template.Instantiate(), template.Instantiate());
        // The copy is taken here, before the changes further down, and its links have to lead to
        // its own door and not to that of the instance it came from.
        foreach (var shop in (SceneObject[])[a, b, a.Copy()])
        {
            var keeper = shop.Get<Keeper>()!;
            var door = shop.Find("Door")!;
            Assert.Equal(("Shop", "Trade", Layers.Find("Level")), (shop.Name, shop.Tag, shop.Layer));
            // The file writes big and ratio for _big and m_ratio, so prefixes don't count. Big is
            // beyond the range of an int, and exact replaces the 5 it starts with.
            Assert.Equal("3 9000000000 0.25 0.001 True Sunday Monday, Friday 5", keeper.Plain);
            // The last two digits of the tint, 80, are its alpha: 128 of 255. Glow keeps a red of
            // 3, so colours aren't cut off at 1.
            Assert.Equal(("Ю\n\"x\"", 128, 3f, new Vector2(1, 2)), (keeper.Title, (int)MathF.Round(keeper.Tint.A * 255), keeper.Glow.R, keeper.At));
            // A quarter turn about Y carries the Z axis onto X.
            Assert.Equal(1, Vector3.Transform(Vector3.UnitZ, keeper.Turn).X, 0.001f);
            // Between the keys (0, 0) and (2, 1) the middle is 0.5; outside them the curve holds
            // its end values.
            Assert.Equal((0f, 0.5f, 1f), (keeper.Fade.At(-1), keeper.Fade.At(1), keeper.Fade.At(9)));
            Assert.Same(test.App.Assets.Load<Ware>("Things/Gun"), keeper.Ware);
            // The first ware is the shared asset with price 7, the second is written in place with
            // price 2.
            Assert.Equal([7, 2], keeper.Wares.Select(x => x.Price));
            Assert.Equal([door, door.Find("Lock")!], keeper.Links);
            // "#Lock" finds the lock though it lies below the door, and gives its Probe because
            // the list holds probes and not scene objects.
            Assert.Same(door.Find("Lock")!.Get<Probe>(), Assert.Single(keeper.Locks));
            Assert.Same(door, keeper.Shelves[0].Door);
            // The empty {} still makes a second shelf, with the default values.
            Assert.Equal((2, "top", 3f, "box", 5), (keeper.Shelves.Count, keeper.Shelves[0].Name, keeper.Shelves[0].Size.Z, keeper.Inner.Name, keeper.Prices["gun"]));
        }
        a.Get<Keeper>()!.Shelves[0].Name = "changed";
        a.Get<Keeper>()!.Prices.Clear();
        Assert.Equal(("top", 2), (b.Get<Keeper>()!.Shelves[0].Name, b.Get<Keeper>()!.Prices.Count));
    }

    [Fact]
    public void An_asset_like_another_begins_with_what_that_says()
    {
        test.Write("Things/Gun.asset", """{ "type": "Ware", "price": 7, "tags": ["old", "loud"] }""");
        test.Write("Things/Rifle.asset", """{ "like": "Things/Gun", "price": 9 }""");
        // Being like itself has no beginning, so it must end in a problem and not in endless
        // loading.
        test.Write("Things/Snake.asset", """{ "like": "Things/Snake", "price": 1 }""");
        var (rifle, gun) = (test.App.Assets.Load<Ware>("Things/Rifle")!, test.App.Assets.Load<Ware>("Things/Gun")!);
        Assert.Equal(("Rifle", 9, "Gun", 7), (rifle.Name, rifle.Price, gun.Name, gun.Price));
        Assert.Equal(gun.Tags, rifle.Tags);
        // The tags are equal but in a list of their own; otherwise a change to the rifle would
        // reach the gun.
        Assert.NotSame(gun.Tags, rifle.Tags);
        Assert.Empty(test.Problems);
        test.App.Assets.Load<Ware>("Things/Snake");
        Assert.NotEmpty(test.Problems);
    }

    /// <summary>
    /// The list of names in "days" is joined into one value: Monday | Friday = 3, which prints as
    /// "Monday, Friday".
    /// </summary>
    [Flags]
    public enum Days
    {
        None = 0,
        Monday = 1,
        Friday = 2,
        Sunday = 4,
    }

    public sealed class Ware : DataAsset
    {
        public int Price { get; set; }

        public List<string> Tags { get; set; } = [];
    }

    public sealed class Shelf
    {
        public string Name { get; set; } = "";

        public SceneObject? Door { get; set; }

        public Vector3 Size { get; set; }
    }

    /// <summary>
    /// Mixes private fields, with and without prefixes, and public properties, since files may set
    /// either. Plain makes the private ones visible to the test.
    /// </summary>
    public sealed class Keeper : Component
    {
        int count;
        long _big;
        float m_ratio;
        double exact = 5;
        bool open;
        Days day;
        Days days;
        int? maybe;

        public string Plain => $"{count} {_big} {m_ratio} {exact} {open} {day} {days} {maybe}";

        public string Title { get; set; } = "";

        public Color Tint { get; set; }

        public Color Glow { get; set; }

        public Vector2 At { get; set; }

        public Quaternion Turn { get; set; }

        public Curve Fade { get; set; } = new();

        public Ware? Ware { get; set; }

        public Ware[] Wares { get; set; } = [];

        public SceneObject[] Links { get; set; } = [];

        public List<Probe> Locks { get; set; } = [];

        public List<Shelf> Shelves { get; set; } = [];

        public Dictionary<string, int> Prices { get; set; } = [];

        public Shelf Inner { get; set; } = new();
    }
}

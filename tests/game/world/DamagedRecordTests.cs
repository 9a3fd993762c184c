/*
 * Breaks saved records at random and checks that loading them throws nothing and spares their
 * neighbours. Damage alters a record's text, and Survive runs the loading and turns an exception
 * into a failure that shows the text. One test sends entity records through Use, which loads them
 * in an inventory and in a scene component; the other sends parts of the world through their own
 * Serialize and Deserialize. Both run on the project's real content.
 */
using JSon;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;

namespace Zelk.Tests;

/// <summary>Saves get cut, edited and carried between versions. Whatever is left of one loads.</summary>
public sealed class DamagedRecordTests : IDisposable
{
    /// <summary>
    /// Numbers at and beyond the limits of int and long, words where numbers belong, paths, and
    /// names of types and prototypes that may turn up in the wrong place.
    /// </summary>
    static readonly string[] OddValues =
    [
        "-1", "0", "99999999999999999999", "2147483647", "-2147483648", "9223372036854775807", "1e308", "NaN", "true", " ", "../../x", "/etc/passwd",
        "Item", "Chest", "Character", "System.Diagnostics.Process", "Fallback", "None", "Skin_2", "77", "a,b", "\0",
    ];

    readonly App app = new(new HeadlessHost(), ProjectFolder.Content);
    /// <summary>
    /// The fixed seed makes a failure repeatable. Any added or removed call to random changes all
    /// the damage that follows it.
    /// </summary>
    readonly Random random = new(7);

    public DamagedRecordTests()
    {
        Localization.Setup("en", true);
        // The game is added before the player, and the frames after that let both start before a
        // test uses Game.World.
        new SceneObject("Game").Add<Game>();
        new SceneObject("Player").Add<CharacterComponent>().LoadEntity("""{"class":"Character","proto":"Woman","character":"Player","caps":"Player"}""");
        app.RunFrames(2);
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_damaged_entity_costs_no_other_one()
    {
        // One record for each entity prototype in the content, so new content is covered without
        // touching this test.
        var records = ResourceManager.LoadAll<EntityProto>("Entities/", ResourceManager.EXT_ASSET).Select(x => Entity.SaveToString(x.CreateEntity())).ToList();
        // Fills fields that a newly created entity leaves empty, such as effects, results and
        // keywords. The twenty copies give it 200 rounds, where other records get 10.
        const string Person = """
            {"class":"Character","proto":"Woman","character":"Player","caps":"Player","item1":{"class":"Weapon","proto":"Revolver"},"armor":{"class":"Uniform","proto":"Jacket"},
            "inventory":[{"class":"Explosive","proto":"PipeBomb","timer":"-1"}],"effects":[{"proto":"food","timer":"5"}],"results_data":["1","2"],"keywords":{"A":"1"}}
            """;
        records.AddRange(Enumerable.Repeat(Entity.SaveToString(Entity.LoadFromString(Person, null)), 20));
        // The damaged record is put between two good ones, Rope and Tape, so that Use can tell
        // whether they survive it.
        foreach (var record in records.Where(x => x.Length > 0))
            for (var round = 0; round < 10; round++)
                Survive(Damage(record), text => Use($$"""[{"class":"Item","proto":"Rope"}, {{text}}, {"class":"Item","proto":"Tape"}]"""));
    }

    [Fact]
    public void A_damaged_record_of_the_world_loads()
    {
        var world = Game.World;
        // Each part gets some content first; an empty record would offer hardly anything to
        // damage.
        world.quest.StartQuest("a");
        world.notebook.AddNote("b");
        world.relationship.Set("wardens", "strays", 3);
        var results = new CharacterResults();
        results.Kill("wolf", 1);
        var stats = new CharacterProtoStats();
        stats.PerksObservable.Add(CharacterStats.Perk.Goon);
        var vehicle = new Game.VehicleData();
        vehicle.Inventory.Add(new Item { Prototype = ResourceManager.Load<ItemProto>("Entities/Item/Rope", ResourceManager.EXT_ASSET) }, false);
        (JNode Empty, Action<JNode> Save, Action<JNode> Load)[] parts =
        [
            (new JObject(), world.quest.Serialize, world.quest.Deserialize), (new JArray(), world.notebook.Serialize, world.notebook.Deserialize),
            (new JObject(), world.relationship.Serialize, world.relationship.Deserialize), (new JObject(), results.Serialize, results.Deserialize),
            (new JObject(), stats.Serialize, stats.Deserialize), (new JObject(), vehicle.Serialize, vehicle.Deserialize),
            (new JObject(), world.worldTime.Serialize, world.worldTime.Deserialize), (new JObject(), world.battle.Serialize, world.battle.Deserialize),
        ];
        foreach (var (saved, save, load) in parts)
        {
            // Saved once and damaged afresh from that text in each round. The object loaded into
            // is the same throughout, so it must also cope with what earlier rounds left in it.
            save(saved);
            // The extra level named "part" lets Damage drop or replace the whole record, not only
            // values inside it.
            for (var round = 0; round < 300; round++)
                Survive(Damage($$"""{"part":{{saved}}}"""), text =>
                {
                    load(JNode.Parse(text)!["part"]);
                    // What was loaded from a damaged record must also be fit to be saved. The
                    // notebook writes into an array, the others into an object.
                    save(saved is JArray ? new JArray() : new JObject());
                });
        }
        // The game must also run on with whatever the last rounds left in it.
        app.RunFrames(2);
    }

    /// <summary>
    /// Failed assertions pass through with their own message. Other exceptions are reported
    /// together with the record, which is what is needed to repeat the case.
    /// </summary>
    static void Survive(string text, Action<string> use)
    {
        try
        {
            use(text);
        }
        catch (Exception e) when (e is not Xunit.Sdk.XunitException)
        {
            Assert.Fail($"{text}\n{e}");
        }
    }

    void Use(string list)
    {
        var inventory = new Inventory(null);
        inventory.Deserialize(JNode.Parse(list));
        // First and last are compared, not fixed places, because the damaged entry between them
        // may or may not have become an item.
        Assert.Equal(("Rope", "Tape"), (inventory.GetItems()[0].Prototype!.Name, inventory.GetItems()[^1].Prototype!.Name));
        _ = inventory.TotalWeight + inventory.GetCost();
        var shown = new SceneObject("Cut").Add<CharacterComponent>();
        // Starts behind the opening bracket and stops before the closing one, so the text is cut
        // off at a random place.
        shown.LoadEntity(list[1..random.Next(2, list.Length)]);
        shown.LoadEntity(JNode.Parse(list)![1].ToString());
        // A broken record may yield no entity at all, and then there is nothing to compare.
        if (shown.Entity is { } entity)
        {
            // The first time drops what had no text.
            var saved = Entity.SaveToString(Entity.Clone(entity));
            saved = Entity.SaveToString(Entity.LoadFromString(saved, null));
            Assert.Equal(saved, Entity.SaveToString(Entity.LoadFromString(saved, null)));
        }
        if (shown.Entity is Character character)
        {
            // A small step and a very large one, so that odd timers and effects are both advanced
            // and run out.
            character.Tick(0.1f);
            character.Tick(90000);
        }
        // Keeps the many rounds from filling the scene with objects.
        shown.SceneObject.DestroyNow();
    }

    /// <summary>Changes or drops a few values somewhere in the record.</summary>
    string Damage(string record)
    {
        var root = JNode.Parse(record)!;
        // One to five changes, as the upper bound is exclusive. An emptied record ends the loop,
        // since there would be no place left to pick.
        for (var i = random.Next(1, 6); i > 0 && root.Count > 0; i--)
        {
            var node = root;
            var at = random.Next(node.Count);
            // While the chosen value has children, it goes deeper with a chance of three in four.
            // Whole branches are therefore hit as well as single values.
            while (node[at].Count > 0 && random.Next(4) > 0)
            {
                node = node[at];
                at = random.Next(node.Count);
            }
            var odd = OddValues[random.Next(OddValues.Length)];
            // Of five equally likely numbers, one removes the value, one puts a list there, one an
            // object, and the remaining two a plain odd value.
            switch (random.Next(5))
            {
                case 0:
                    node.Remove(at);
                    break;
                case 1:
                    // The odd value is pasted into JSON text here and parsed, while the default
                    // case assigns it directly.
                    node[at] = JNode.Parse($$"""["{{odd}}", {}, {"class":"Item"}]""");
                    break;
                case 2:
                    node[at] = JNode.Parse($$"""{"class":"Item", "{{odd}}":"1"}""");
                    break;
                default:
                    node[at] = odd;
                    break;
            }
        }
        return root.ToString();
    }
}

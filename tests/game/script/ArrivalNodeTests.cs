/*
 * Plays single script nodes that spawn, hide, remove, re-body, clear away or shoot characters and
 * things, using the game's stock content. Each test gets its own StockWorld with a settler and two
 * gates, and Dispose ends that world. Do wraps a node in a two-state script on the settler; the
 * second state notes "end" in ScriptWorld.Steps, which tells the shooting tests when the node has
 * let the script go on. The tests then run the world where a node needs time, and look at the
 * scene and at world.Errors.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>People and things that scripts bring, change, set on each other and take away, as the game ships them.</summary>
public sealed class ArrivalNodeTests : IDisposable
{
    /// <summary>
    /// Bare JSON members without outer braces, so the text can be pasted into a step beside other
    /// members. Steps that use it are raw strings with $$, where single braces stay JSON and only
    /// the double ones are filled in.
    /// </summary>
    const string Stray = """ "item": {"class": "Character", "proto": "Stray", "character": "Stray", "fraction": "strays", "inventory": [{"class": "Item", "proto": "Rope"}]} """;

    readonly StockWorld world = new();
    readonly CharacterComponent settler;

    public ArrivalNodeTests()
    {
        settler = world.Enter("Settler_Man", "Settler", new Vector3(15, 0, 15));
        settler.SceneObject.Name = "Settler";
        // No chance hit shall end the settler, and with it the script.
        var stats = settler.Character.GetProtoStats()!;
        stats._modifiers.Add(new Modifier(Modifier.ModifyType.HitPoints, 1000));
        // Has to come after the modifier is added, so that it sees the longer list.
        stats.OnAfterDeserialize();
        // Each gate hangs under a parent named after it with an "s", so "Gate" is the one child of
        // "Gates". The scale of 2 is what the crate must take over when a step asks for useScale.
        foreach (var (name, x) in new[] { ("Gate", 21), ("Gate_2", 25) })
            _ = new SceneObject(name, new SceneObject(name + "s")) { Position = new Vector3(x, 0, 15), LocalScale = new Vector3(2) };
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_crowd_comes_hides_shows_itself_and_goes()
    {
        for (var i = 0; i < 2; i++)
            Do($$""" "class": "SpawnCharacterNode", "spawnPoint": "~Gates", "randomName": "true", {{Stray}} """);
        world.Run(0.5);
        var crowd = Crowd();
        // Names must differ because one stray is removed by name further down, and exactly one
        // must then be left.
        Assert.Equal(2, crowd.Select(x => x.Name).Distinct().Count());
        Assert.NotSame(crowd[0].Character, crowd[1].Character);
        Assert.All(crowd, x => Assert.InRange(Vector3.Distance(x.Position, new Vector3(21, 0, 15)), 0, 4));
        // Without "active" the node switches the strays off, and FindAll then passes over them. An
        // empty crowd means hidden here, not gone: the next step brings both back.
        Do(""" "class": "CharactersActiveNode", "fraction": "strays" """);
        Assert.Empty(Crowd());
        Do(""" "class": "CharactersActiveNode", "fraction": "strays", "active": "true" """);
        Assert.Equal(2, Crowd().Count);
        Do($$""" "class": "CharacterRemoveNode", "objName": "{{crowd[0].Name}}" """);
        Assert.Single(Crowd());
        Do(""" "class": "CharactersRemoveNode", "fraction": "strays" """);
        world.Run(0.1);
        Assert.Empty(Crowd());
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void Things_appear_where_they_are_wanted_and_nowhere_else()
    {
        // The step's $WHERE$ is replaced by this value, so the crate stands at Gate and is named
        // after prototype and point, "Crate" + "Gate".
        settler.Character.AddKeyValue("WHERE", "Gate");
        Do(""" "class": "SpawnEntityNode", "spawnPoint": "$WHERE$", "useScale": "true", "item": {"class": "Chest", "proto": "Crate", "inventory": [{"class": "Item", "proto": "Rope"}]} """);
        var crate = App.Current.Scene.FindAll<ChestComponent>().Single();
        Assert.Equal(("CrateGate", 2, 1), (crate.Name, (int)crate.SceneObject.LocalScale.X, crate.chest!.Inventory.Count));
        Do(""" "class": "SpawnPrefabNode", "prefab": "Particles/Campfire_Smoke", "spawnPoint": "Gate", "asChild": "true" """);
        world.Run(0.5);
        Assert.Single(App.Current.Scene.Find("Gate")!.Children);
        // With no spawnPoint the effect appears where the settler stands and hangs under Level,
        // not under the settler.
        Do(""" "class": "SpawnPrefabNode", "prefab": "Particles/Campfire_Smoke" """);
        world.Run(0.5);
        Assert.Contains(App.Current.Scene.Find("Level")!.Children, x => x.Position == settler.Position);
        Assert.Empty(world.Errors);
        // Both steps must fail, one for lack of a spawn point, the other because its point does
        // not exist. Each leaves one error, and the only chest afterwards is the crate made
        // earlier.
        Do(""" "class": "SpawnEntityNode", "item": {"class": "Chest", "proto": "Crate"} """);
        Do($$""" "class": "SpawnCharacterNode", "spawnPoint": "Nowhere", {{Stray}} """);
        Assert.Equal(2, world.Errors.Count);
        Assert.Single(App.Current.Scene.FindAll<ChestComponent>());
    }

    [Fact]
    public void Another_body_keeps_who_lived_in_the_old_one()
    {
        settler.Character.Inventory.Add(StockWorld.Make<Item>("Rope"), false);
        settler.Character.AddKeyValue("MET", "1");
        Do(""" "class": "ResetCharacterCreatureNode", "protoName": "Woman" """);
        world.Run(0.5);
        // The node puts a new object in the old one's place, so the settler field no longer means
        // the living body. The new one is found by the name it has taken over.
        var now = App.Current.Scene.Find("Settler")!.Get<CharacterComponent>()!;
        Assert.Equal(("Woman", "Settler", "1", true), (now.Character.Prototype!.Name, now.Character.CharProto!.Name, now.Character.GetValue("MET"), now.Character.HasItemByName("Rope")));
        Assert.Null(App.Current.Scene.Find("___TO_DEL_Settler"));
        // Played on the new body directly, because Do would start the script on the old one. This
        // node replaces the character and not just the body: the fraction turns to strays and the
        // value of MET is lost.
        Game.World.PlayState(StateNode.LoadSequenceFromString($$"""{ "entry": "a", "states": { "a": { "class": "ResetCharacterNode", {{Stray}} } } }"""), now.SceneObject, false);
        Assert.Equal(("strays", ""), (now.Character.GetFraction(), now.Character.GetValue("MET")));
        Assert.Empty(world.Errors);
    }

    /// <summary>
    /// A corpse goes only if it is dead, empty and let through by the fraction filter. The first
    /// pass fails on the rope, the second on the filter "others", the third clears it by switching
    /// the object off. The living player must stay throughout.
    /// </summary>
    [Fact]
    public void Bodies_are_cleared_away_once_they_are_empty()
    {
        settler.Character.Inventory.Add(StockWorld.Make<Item>("Rope"), false);
        settler.Kill(CharacterComponent.regularKillMode);
        Do(""" "class": "CleanCorpsesNode" """);
        Assert.True(settler.SceneObject.Active);
        settler.Character.Inventory.Clear();
        Do(""" "class": "CleanCorpsesNode", "filterFractionName": "others" """);
        Assert.True(settler.SceneObject.Active);
        Do(""" "class": "CleanCorpsesNode" """);
        Assert.False(settler.SceneObject.Active);
        Assert.True(world.Player.SceneObject.Active);
    }

    /// <summary>
    /// The settler has 1000 extra hit points, so a plain shot hurts but does not kill, while
    /// CharacterKillHimNode must kill all the same. A shot at Gate must leave the settler unhurt.
    /// </summary>
    [Theory]
    [InlineData("CharacterShootHimNode", "Settler", true, false)]
    [InlineData("CharacterKillHimNode", "Settler", true, true)]
    [InlineData("CharacterShootToPointNode", "Gate", false, false)]
    public void A_shot_is_fired_before_the_script_goes_on(string step, string target, bool hurt, bool dead)
    {
        var gunman = world.Enter("Stray", "Stray", new Vector3(15, 0, 9), "Revolver");
        gunman.SceneObject.Name = "Gunman";
        var weapon = (Weapon)gunman.Character.MainItem[0]!;
        (weapon.Ammo.Prototype, weapon.Ammo.Count) = (StockWorld.Load<AmmoProto>("Entities/Ammo/Ammo_9mm"), 6);
        gunman.Character.AP = 99;
        // Where the game is made easier, enemies miss now and then.
        Game.World.SetGameDifficult(Game.GameDifficult.Expert);
        // The list is static and may still hold notes of an earlier script, which would end the
        // waiting loop at once.
        ScriptWorld.Steps.Clear();
        Do($$""" "class": "{{step}}", "objectName": "Gunman", "targetName": "{{target}}" """);
        Assert.Empty(ScriptWorld.Steps);
        // The node holds the script until the shot is done, so "end" comes late. The loop allows
        // 20 runs of 0.5 and stops at the first note; exactly one round may be spent, from 6 down
        // to 5.
        for (var i = 0; i < 20 && ScriptWorld.Steps.Count == 0; i++)
            world.Run(0.5);
        Assert.Equal(["end"], ScriptWorld.Steps);
        Assert.Equal((5, hurt, dead), (weapon.Ammo.Count, settler.HasHurt, settler.IsDead));
        Assert.False(gunman.HasPerk(CharacterStats.Perk.CutSceneAttack));
    }

    /// <summary>
    /// Breaks off a staged kill before the shot, either by destroying the gunman or by stopping the
    /// settler's script. In both cases the settler must live, and a gunman who is still there must
    /// lose the perk that the staging gave him.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_staged_shot_ends_with_its_shooter_or_script(bool removed)
    {
        var gunman = world.Enter("Stray", "Stray", new Vector3(15, 0, 9), "Revolver");
        gunman.SceneObject.Name = "Gunman";
        var weapon = (Weapon)gunman.Character.MainItem[0]!;
        (weapon.Ammo.Prototype, weapon.Ammo.Count) = (StockWorld.Load<AmmoProto>("Entities/Ammo/Ammo_9mm"), 6);
        gunman.Character.AP = 99;
        Do(""" "class": "CharacterKillHimNode", "objectName": "Gunman", "targetName": "Settler" """);
        Assert.True(gunman.HasPerk(CharacterStats.Perk.CutSceneAttack));
        if (removed)
            gunman.SceneObject.DestroyNow();
        else
            Game.World.StopState(settler.SceneObject);
        world.Run(5);
        Assert.False(settler.IsDead);
        // For a destroyed gunman the left side is false, so the perk is not asked for.
        Assert.False(!removed && gunman.HasPerk(CharacterStats.Perk.CutSceneAttack));
    }

    /// <summary>The settler's script.</summary>
    void Do(string step)
    {
        // Lets the loader find Note by its class name; it must be registered before the text below
        // is read.
        ClassCreator.Add(typeof(Note).Assembly);
        var text = $$"""{ "entry": "a", "states": { "a": { {{step}}, "child": ["b"] }, "b": { "class": "Note", "text": "end" } } }""";
        Game.World.PlayState(StateNode.LoadSequenceFromString(text), settler.SceneObject, false);
    }

    static List<CharacterComponent> Crowd() => App.Current.Scene.FindAll<CharacterComponent>().FindAll(x => x.Character.GetFraction() == "strays");
}

/*
 * Builds a small scene with people, goods and a chest, and offers three ways to work with it. Do
 * and Ask wrap one node in a script for ScriptWorld.Play and let its children report through
 * ScriptWorld.Steps; Read finds an object in the scene by name and turns one aspect of it into
 * text. The order in the constructor matters: prototypes are written before things are made from
 * them. Neither Do nor Ask clears Steps, so a caller that uses them in turn has to.
 */
using System.Numerics;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>
/// Scripts with people and goods: the owner, the player and a mate stand on free ground beside a box, and each has a knife
/// and 5 coins in the bag. What came of a script is read as text.
/// </summary>
public sealed class Stage : IDisposable
{
    public Stage()
    {
        // Has to happen before a script is played, as Do and Ask lead to Note steps, which are
        // found by name.
        ClassCreator.Add(typeof(Note).Assembly);
        var world = Script.World;
        world.Proto("Item", "Coin", "ItemProto", "\"Cost\": 1, \"Collectable\": true");
        world.Proto("Item", "Rope", "ItemProto", "\"Cost\": 20, \"Collectable\": true");
        world.Proto("Memo", "Letter", "MemoProto", "\"Cost\": 90");
        world.Proto("Weapon", "Knife", "WeaponProto", "\"Cost\": 60, \"weaponType\": \"MeleeWeapon\", \"Collectable\": false");
        world.Proto("Uniform", "Hat", "UniformProto", "\"UniformType\": \"Cap\", \"Collectable\": false");
        world.Proto("Uniform", "Vest", "UniformProto", "\"UniformType\": \"Armor\", \"Collectable\": false");
        world.Test.Write("Entities/Effect/joy.asset", """{ "type": "EffectProto" }""");
        world.Test.Write("Entities/Craft/Soup.asset", """{ "type": "CraftProto" }""");
        world.Game.m_MoneyProto = ResourceManager.Load<ItemProto>("Entities/Item/Coin", ResourceManager.EXT_ASSET);
        TestWorld.Level(20, walkable: true);
        Mate = TestWorld.Character("Mate");
        Mate.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        Box = new SceneObject("Box") { Position = new Vector3(15, 0, 5) }.Add<ChestComponent>();
        Box.SetEntity(new Chest());
        var x = 5;
        foreach (var who in new[] { Script.Owner, Script.Player, Mate })
        {
            // Counts up before use, so the three stand at x 7, 9 and 11, clear of the box at 15.
            who.Position = new Vector3(x += 2, 0, 5);
            who.Character.Inventory.Add(world.Make<Weapon>("Weapon", "Knife"), false);
            who.Character.Inventory.Add(world.Make<Item>("Item", "Coin", 5), false);
        }
        Script.Player.Character.SetFraction("player");
        // Steps aimed at the locals hit the owner and pass Mate by, who is given no fraction here.
        Script.Owner.Character.SetFraction("locals");
        Script.Run(2);
    }

    /// <summary>
    /// Made by its initializer and so before the constructor body, which needs its world.
    /// </summary>
    public ScriptWorld Script { get; } = new();

    public CharacterComponent Mate { get; }

    public ChestComponent Box { get; }

    public void Dispose() => Script.Dispose();

    /// <summary>Plays one step, written "Class, key value, ...".</summary>
    public void Do(string step)
    {
        var parts = step.Split(',', 2);
        // "HealNode, hp 2" becomes "do: HealNode end, hp 2; end: Note, text end". No frame is run,
        // so a step that waits leaves no "end" until the caller runs some.
        Script.Play($"do: {parts[0]} end{(parts.Length > 1 ? "," + parts[1] : "")}; end: Note, text end");
    }

    /// <summary>
    /// Needs an empty Steps, because the whole list is taken as the answer: a leftover, no answer
    /// or two answers lead to the exception, which shows the steps and the errors.
    /// </summary>
    public bool Ask(string question)
    {
        var parts = question.Split(',', 2);
        Script.Play($"ask: {parts[0]} yes no{(parts.Length > 1 ? "," + parts[1] : "")}; yes: Note, text yes; no: Note, text no");
        return ScriptWorld.Steps is ["yes"] ? true : ScriptWorld.Steps is ["no"] ? false : throw new InvalidOperationException(string.Join(" ", ScriptWorld.Steps.Concat(Script.Errors)));
    }

    /// <summary>"Mate.bag" and the like.</summary>
    public string Read(string what)
    {
        var words = what.Split('.');
        var shown = App.Current.Scene.Find(words[0]);
        // A name that isn't in the scene gives empty text and no exception.
        if (shown == null)
            return "";
        // For a chest the word after the dot makes no difference: its goods are listed.
        if (shown.Get<ChestComponent>() is { chest: { } chest })
            return List(chest.Inventory.GetItems());
        var who = shown.Get<CharacterComponent>()!;
        var own = who.Character;
        // Words without a case fall through to the keys that the person remembers, which is how
        // "Mate._ENTITY_STATE" works. "side" joins the fraction, the person's own relationship to
        // the player and the one in the world's table, so "locals 100 -2" shows that the table
        // changed and the person's own value did not.
        return words[1] switch
        {
            "bag" => List(own.Inventory.GetItems()),
            "hands" => List(own.MainItem),
            "worn" => List(own.Cap, own.Armor, own.Mask, own.Rucksack),
            "cell" => string.Join(",", Pathfinder.GetCell(who.Position)).Trim('(', ')').Replace(" ", "", StringComparison.Ordinal),
            "path" => who.HasPath ? "walks" : "stands",
            "role" => own.Caps.Value.ToString(),
            "side" => $"{own.GetFraction()} {own.GetRelationshipToPlayer} {Game.World.relationship.Get("player", own.GetFraction())}",
            "damage" => own.ReceivedDamage.Value.ToString(),
            "stun" => own.StunLeft.ToString(),
            "mode" => own.shotMode.ToString(),
            "temper" => who.AiBehavior.ToString(),
            "behavior" => own.BehaviorID ?? "",
            "dead" => who.IsDead.ToString(),
            "effects" => own.Effects.Count.ToString(),
            "experience" => own.GetProtoStats()!.ExperiencePointsObservable.Value.ToString(),
            "special" => own.GetProtoStats()!.FreeSpecPointsObservable.Value.ToString(),
            "strength" => own.GetProtoStats()!.GetPrimaryValue(CharacterStats.Primary.Strength).ToString(),
            "barter" => own.GetProtoStats()!.GetSkillBonus(CharacterStats.Skill.Barter).ToString(),
            "perks" => string.Join(" ", own.GetProtoStats()!.PerksObservable),
            "hand" => own.MainItemIndex.ToString(),
            "joined" => own.results.GetData(CharacterResults.Data.JoinTime).ToString(),
            "crafted" => own.results.GetData(CharacterResults.Data.Craft).ToString(),
            "ap" => own.AP.ToString(),
            "rolling" => own.Rolling!.Value.ToString(),
            "hunger" => own.HungerAddiction!.Value.ToString(),
            "speed" => who._moveMultiplier.ToString(),
            "followed" => who._canFollowThis.ToString(),
            _ => own.GetValue(words[1]),
        };
    }

    /// <summary>
    /// Empty slots are null and drop out through OfType. A count of 1 is left out, any other stands
    /// right before the name: a knife and 5 coins give "Knife 5Coin".
    /// </summary>
    static string List(params IEnumerable<Item?> items) =>
        string.Join(" ", items.OfType<Item>().Select(x => x.Count == 1 ? x.Prototype!.Name : x.Count + x.Prototype!.Name));
}

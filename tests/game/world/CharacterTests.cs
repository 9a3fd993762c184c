/*
 * Checks a character's saved records, derived stats, item handling and result counters against
 * small prototypes that the constructor writes into a TestWorld. Records go in through Deserialize
 * and come out through the Record helper, which serializes into a fresh object, so saving is
 * compared as exact text. Stats are read after UpdateModifiers where a test changes what they
 * depend on. xUnit builds a new instance for each test case, so changes to the world or clock in
 * one test do not reach the next, and Dispose ends that world.
 */
using JSon;
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk.Tests;

public sealed class CharacterTests : IDisposable
{
    readonly TestWorld world = new();

    /// <summary>
    /// Records refer to prototypes by name, so these must be written before anything is loaded.
    /// "Fallback" is what an unknown character name resolves to. The weights and costs (10 and 3,
    /// 100 and 7) are the terms of the sums checked below, and the clock starts at 0 because
    /// blindness is measured against it.
    /// </summary>
    public CharacterTests()
    {
        world.Proto("Character", "Fallback", "CharacterProto", "");
        world.Proto("Character", "Settler", "CharacterProto", "\"storeStats\": true, \"stats\": { \"level\": 3, \"endurance\": 6, \"perks\": [\"SP_HP\"] }");
        world.Proto("Creature", "Man", "CreatureProto", "");
        world.Proto("Item", "Charm", "ItemProto", "\"weight\": 10, \"cost\": 3");
        world.Proto("Uniform", "Coat", "UniformProto", "\"weight\": 100, \"cost\": 7");
        world.Game.worldTime.SetStartWorldTime(0);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_blank_character_saves_little_and_comes_back_whole()
    {
        // Key order and spacing count, since the comparison is textual. A new field that is
        // written even at its default value makes this fail.
        const string Blank = """{"damage":"0", "ap":"0", "bonusTurn":"false", "relationship":"100", "shotMode":"0", "inventory":[  ], "mainItemIndex":"0", "conditions":{"toxic":"0", "toxicTimer":"-1", "radiation":"0", "radiationTimer":"-1", "hunger":"0", "hungerDmg":"0", "rolling":"0"}, "effects":[  ]}""";
        Assert.Equal(Blank, Record(new Character()));
        // Serves as input and as expected output, so its keys must stand in the order in which
        // Serialize writes them. It stops after a comma so that the rest of the record can be
        // appended.
        const string Full = """{"proto":"Man", "character":"Settler", "inBattle":"true", "deadAnim":"Fall", "caps":"TeamMate", "damage":"5", "ap":"3", "bonusTurn":"true", "relationship":"40", "fraction":"settlers", "boneState":"x", "battleTargets":[ "Wolf" ], "damageFromPlayer":"1", "attacksFromPlayer":"2", "saveAP":"3", "panicLeft":"4", "stunLeft":"5", "blindLeft":"99999999999", "inDead":"true", "specialDeadMode":"true", "hotPursuit":"6", "shotMode":"2", """;
        var character = new Character();
        // The second half holds entries that do not all come back as given: an index out of range,
        // a plain item as armor and a beard name that does not exist. That is why only the first
        // half is compared as text.
        character.Deserialize(JNode.Parse(Full + """
            "stats":{"level":"4","perks":["SP_Doc"]}, "inventory":[{"class":"Item","proto":"Charm","count":"2"}], "mainItemIndex":"7", "item2":{"class":"Item","proto":"Charm"},
            "armor":{"class":"Item","proto":"Charm"}, "cap":{"class":"Uniform","proto":"Coat"}, "skin":"7", "hair":"Tail", "beard":"Nonsense", "results_data":["1"], "behavior":"Guard", "keywords":{"A":"1"}}
            """)!);
        Assert.StartsWith(Full, Record(character));
        // Index 7 ends up as 1. The weight is two charms in the bag (20), one in the second hand
        // (10) and the coat worn as cap (100). The cost adds up likewise as 6 + 3 + 7, and the
        // charm given as armor counts in neither.
        Assert.Equal((1, 20 + 10 + 100, 6 + 3 + 7), (character.MainItemIndex, character.TotalWeight, character.GetItemsCost()));
        // Skin is given by number and hair by name, while an unknown beard name turns into Random.
        // The first entry of results_data is JoinTime.
        Assert.Equal(((Character.Skin)7, Character.Hair.Tail, Character.Beard.Random, 1L, "Guard"), (
            character._skin, character._hair, character._beard, character.results.GetData(CharacterResults.Data.JoinTime), character.BehaviorID));
        // An item of class Item is not accepted in the armor slot and is dropped.
        Assert.Null(character.Armor);
        var again = new Character();
        again.Deserialize(JNode.Parse(Record(character))!);
        // Whatever loading corrected must be stable: a second trip through the text changes
        // nothing more.
        Assert.Equal(Record(character), Record(again));
    }

    [Fact]
    public void Records_of_older_form_load()
    {
        var character = new Character();
        // Without "caps", "ai":"false" makes the character a player. The unknown name is kept on
        // the prototype although its content comes from Fallback, and the error names the missing
        // asset.
        character.Deserialize(JNode.Parse("""{"character":"Nobody","ai":"false"}""")!);
        Assert.Equal((true, "Nobody", -1), (character.IsPlayer, character.CharProto!.Name, character.FractionIdx));
        Assert.Contains("Fallback Entities/Character/Nobody", world.Test.Errors);
        // When both are present, "caps" decides and "ai" no longer makes him a player.
        character.Deserialize(JNode.Parse("""{"character":"Settler","ai":"false","caps":"TeamMate"}""")!);
        Assert.Equal((true, 8), (character.IsTeammate, character.AP));
        // Here "caps" is a number, loaded over the same character, and he must still be a
        // teammate.
        character.Deserialize(JNode.Parse("""{"caps":"9"}""")!);
        Assert.True(character.IsTeammate);
    }

    [Fact]
    public void Whoever_learns_keeps_it_to_himself()
    {
        // Both load from one prototype with stored stats. If they shared its perk list or primary
        // values, the changes made to the first would show up in the second.
        var (one, other) = (new Character(), new Character());
        one.Deserialize(JNode.Parse("""{"character":"Settler"}""")!);
        other.Deserialize(JNode.Parse("""{"character":"Settler"}""")!);
        Assert.Equal(51, other.Stats.HitPoints);
        one.GetProtoStats()!.PerksObservable.Clear();
        one.GetProtoStats()!.SetPrimaryValue(Primary.Endurance, 1);
        Assert.Contains(Perk.SP_HP, (IEnumerable<Perk>)other.GetProtoStats()!.PerksObservable);
        Assert.Equal(6, other.Stats.Endurance);
    }

    [Fact]
    public void State_and_perks_change_how_well_somebody_defends_himself()
    {
        var character = TestWorld.Character("Fighter").Character;
        var perks = character.GetProtoStats()!.PerksObservable;
        // Recalculates before each read, so the number takes in the perks and states changed since
        // the last one.
        int ArmorClass()
        {
            character.UpdateModifiers();
            return character.Stats.ArmorClass;
        }
        character.SaveAP = 3;
        Assert.Equal(8, ArmorClass());
        perks.Add(Perk.SP_MeleeAC);
        // The perk adds 7 - 3 = 4 to the earlier 8, which gives 12.
        Assert.Equal(5 + 3 + (7 - 3), ArmorClass());
        character.StunLeft = 1;
        Assert.Equal(-15, ArmorClass());
        perks.Add(Perk.SP_DOG_Defence);
        perks.Add(Perk.SP_MeleeArmor);
        perks.Add(Perk.SP_MistAC);
        // Three perks and 9 points of damage are added before one check, so it covers their joint
        // effect: armor class climbs from -15 to -10 while the stun lasts.
        character.ReceivedDamage.Set(9);
        Assert.Equal((-10, 6, 1), (ArmorClass(), character.Stats.DamageResistance, character.Stats.DamageThresholdHead));
        // Blindness ends at a point on the world clock. With 13 hours to go perception is 1;
        // moving the clock on by one hour leaves 12, and it rises to 3 without BlindLeft being
        // touched.
        character.BlindLeft.Set(13 * WorldTime.HourInMs);
        character.UpdateModifiers();
        Assert.Equal(1, character.Stats.Perception);
        world.Game.worldTime.SetStartWorldTime(WorldTime.HourInMs);
        character.UpdateModifiers();
        Assert.Equal(3, character.Stats.Perception);
    }

    [Fact]
    public void Pieces_are_taken_from_the_hand_that_has_enough()
    {
        var character = world.Player.Character;
        character.MainItem[0] = world.Make<Item>("Item", "Charm", 3);
        character.MainItem[1] = world.Make<Item>("Item", "Charm", 7);
        // The argument is a new item that only states kind and count. The first hand holds 3, too
        // few for 5, so the second gives them and keeps 7 - 5 = 2.
        Assert.True(character.RemoveItem(world.Make<Item>("Item", "Charm", 5)));
        Assert.Equal((3, 2), (character.MainItem[0]!.Count, character.MainItem[1]!.Count));
        // Taking exactly what a hand holds empties the slot instead of leaving an item with count
        // 0.
        Assert.True(character.RemoveItem(world.Make<Item>("Item", "Charm", 3)));
        Assert.Null(character.MainItem[0]);
        // Nine are more than the two left, so the call fails and the charms stay where they are.
        Assert.False(character.RemoveItem(world.Make<Item>("Item", "Charm", 9)));
        Assert.True(character.HasItemByName("Charm"));
    }

    [Fact]
    public void Bare_hands_fight_with_what_the_body_has_mastered()
    {
        world.Proto("Weapon", "Fist", "WeaponProto", "");
        world.Proto("Weapon", "Hook", "WeaponProto", "\"requirements\": [{ \"type\": \"Strength\", \"value\": 6 }]");
        world.Proto("Weapon", "Claw", "WeaponProto", "\"requirements\": [{ \"type\": \"Strength\", \"value\": 9 }]");
        // The three differ in the strength they ask for: none, 6 and 9. The starting strength
        // allows Fist only; at 7 Hook is chosen and Claw is still out of reach.
        world.Proto("Creature", "Boxer", "CreatureProto", "\"unarmed1\": [\"Entities/Weapon/Fist\", \"Entities/Weapon/Hook\", \"Entities/Weapon/Claw\"]");
        var character = world.Player.Character;
        character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Boxer", ResourceManager.EXT_ASSET);
        var fist = character.Weapon;
        Assert.Equal("Fist", fist!.Prototype!.Name);
        // A second read returns the same object, so the weapon is not made anew each time.
        Assert.Same(fist, character.Weapon);
        character.GetProtoStats()!.SetPrimaryValue(Primary.Strength, 7);
        Assert.Equal("Hook", character.Weapon!.Prototype!.Name);
    }

    [Fact]
    public void What_was_done_is_counted_and_kept()
    {
        var results = new CharacterResults();
        results.AddDataMax(CharacterResults.Data.DamageMax, 15);
        results.AddDataMax(CharacterResults.Data.DamageMax, 12);
        Assert.Null(results.GetBestWeapon());
        foreach (var weapon in new[] { "Knife", "Axe", "Axe", "Knife", "Bow" })
            results.Attack(weapon, 1);
        // Knife and Axe both have two attacks. Axe wins the tie, and must win it again after
        // loading, when only the totals are known.
        Assert.Equal("Axe", results.GetBestWeapon());
        world.Proto("Ammo", "Round", "AmmoProto", "");
        world.Proto("Item", "Coins", "ItemProto", "");
        // Coins are recognized by this prototype, so it has to be set before CheckMoney sees them.
        world.Game.m_MoneyProto = ResourceManager.Load<ItemProto>("Entities/Item/Coins", ResourceManager.EXT_ASSET);
        results.CheckMoney(world.Make<Ammo>("Ammo", "Round", 5));
        results.CheckMoney(world.Make<Item>("Item", "Coins", 120));
        results.CheckMoney(world.Make<Item>("Item", "Charm", 2));
        var record = new JObject();
        results.Serialize(record);
        // The place in results_data is the number of the Data member, so inserting a member in the
        // middle would shift the meaning of older saves.
        Assert.Equal("""{"results_weapons":{"Knife":"2", "Axe":"2", "Bow":"1"}, "results_data":[ "0", "120", "0", "0", "0", "0", "15", "0", "0", "2", "0", "0", "0", "0", "0", "0", "0", "0", "0", "0", "0", "0", "0", "0", "5" ]}""", record.ToString());
        var loaded = new CharacterResults();
        loaded.Deserialize(record);
        Assert.Equal((15L, 5L, "Axe"), (loaded.GetData(CharacterResults.Data.DamageMax), loaded.GetData(CharacterResults.Data.CollectAmmo), loaded.GetBestWeapon()));
        // Loading replaces and does not merge: entries beyond the end of a short list become 0,
        // and the weapons counted before are gone.
        loaded.Deserialize(JNode.Parse("""{"results_data":["7","8"]}""")!);
        Assert.Equal((8L, 0L, 0), (loaded.GetData(CharacterResults.Data.CollectMoney), loaded.GetData(CharacterResults.Data.Items), loaded.Weapons.Count));
    }

    static string Record(Character character)
    {
        var node = new JObject();
        character.Serialize(node);
        return node.ToString();
    }
}

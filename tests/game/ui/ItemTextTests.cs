/*
 * Checks the texts that PlayerHUD builds for items and effects. The first class takes real
 * entities from the shipped content and looks for telling fragments, because the full texts are
 * long. The second writes its own short phrases and effects into a TestWorld, so that whole
 * results can be compared, including the switch from minutes to hours. Both read the language
 * through static Localization, so the texts must be in place before a description is asked for.
 */
using Xunit;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk.Tests;

/// <summary>What the screens tell about items and effects.</summary>
public sealed class ItemTextTests : IDisposable
{
    /// <summary>
    /// The tag that opens a requirement the reader does not meet.
    /// </summary>
    const string Red = "<color=#ff0000ff>";

    readonly StockWorld world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The limits 10 and 24 still belong to the nearer name, so 10 is short and 11 is mid; a range
    /// of 1 is melee.
    /// </summary>
    [Theory]
    [InlineData(1, "melee")]
    [InlineData(2, "short")]
    [InlineData(10, "short")]
    [InlineData(11, "mid")]
    [InlineData(24, "mid")]
    [InlineData(25, "long")]
    public void Distances_have_names(int range, string name) => Assert.Equal(name, PlayerHUD.GetRangeName(range, 10, 24));

    [Theory]
    [InlineData("Weapon/Revolver", "Skill: <b>Small guns</b>", "9 mm cartridges: <b>6/6</b>", "Action points: <b>4/5/")]
    [InlineData("Weapon/Rattler", "Skill: <b>Automatic weapons</b>", "Shots in a burst: <b>", "Spread: <b>")]
    [InlineData("Weapon/Rattler", "Range: <b>medium</b>", "", "")]
    [InlineData("Weapon/Machete", "Special:\n - Skins what it kills\n - Critical hits: +4%", "Range: <b>close</b>", "Damage: <b>")]
    [InlineData("Uniform/Jacket", "Armour class <b>+4</b>", "Worn on: <b>the body</b>", "Damage resistance <b>+10%</b>")]
    [InlineData("Uniform/Rucksack", "Carry weight <b>+12.0 kg</b>", "Worn on: <b>the back</b>", "")]
    [InlineData("Explosive/PipeBomb", "Damage: <b>", "Reach in paces: <b>", "")]
    [InlineData("Ammo/Ammo_9mm", "Piercing: <b>50%</b>", "", "")]
    [InlineData("Consumable/Bandage", "Effect:\n Health <b>4-10</b>", "", "")]
    [InlineData("Consumable/Moonshine", "Lasts 3 h\n Strength <b>+1</b>", "Side effect: <b>Needs a drink</b>", "Toxins <b>+8</b>")]
    [InlineData("Consumable/GanjaCiggy", "Hunger <b>after 60 min: +120</b>", "Side effect: <b>Craving</b>", "")]
    public void Every_kind_tells_what_matters_of_it(string kind, string first, string second, string third)
    {
        var text = PlayerHUD.GetItemDesc(Make(kind));
        // Every text contains the empty string, so rows with fewer than three fragments leave the
        // rest blank.
        Assert.All([first, second, third], part => Assert.Contains(part, text));
        // A key left in the text would mean a missing phrase, and a brace a placeholder that was
        // never filled.
        Assert.DoesNotContain("playerinfo", text);
        Assert.DoesNotContain("{", text);
    }

    [Fact]
    public void Junk_has_only_its_description()
    {
        var item = Make("Item/Rope");
        // Even without any facts to tell, the closing size and colour tags are added, so the whole
        // text is compared here.
        Assert.Equal(item.Prototype!.Description + "\n<size=4>\n</size></color>", PlayerHUD.GetItemDesc(item));
    }

    [Fact]
    public void What_the_reader_lacks_is_red_unless_a_perk_makes_up_for_it()
    {
        var weapon = (Weapon)Make("Weapon/Wrench_Heavy");
        // The requirements are replaced on the prototype: strength 99 is out of reach and luck 1
        // is met, so that only the first may turn red.
        weapon.Prototype!.Requirements = [new() { _type = ModifyType.Strength, _value = 99 }, new() { _type = ModifyType.Luck, _value = 1 }];
        Assert.Contains($"Strength <b>{Red}99</color></b>\n Luck <b>1</b>", PlayerHUD.GetItemDesc(weapon));
        // The perk lifts the strength requirement for its owner. The red disappears although the
        // item and the strength are the same as before.
        world.Player.Character.GetProtoStats()!.PerksObservable.Add(Perk.SP_NoST);
        Assert.DoesNotContain(Red, PlayerHUD.GetItemDesc(weapon));
    }

    /// <summary>
    /// Makes an entity from the prototype of that path, which begins with the folder of its kind.
    /// </summary>
    static Item Make(string kind) => (Item)StockWorld.Load<ItemProto>("Entities/" + kind).CreateEntity()!;
}

/// <summary>How long effects last, of every kind there may be.</summary>
public sealed class EffectTextTests : IDisposable
{
    readonly TestWorld world = new();

    public EffectTextTests()
    {
        // The phrases are written before Setup loads them. They are kept short and leave the names
        // of stats out, so keys such as stats.luck appear as they are in the expected texts.
        world.Test.Write("Texts/en/strings/playerinfo.json", """
            {
              "modifier": "{1} {0}", "applyer": "{1} {0}", "value": "{0}", "delay": "in {0} ", "delay_h": "in {0} h ", "applyers": "does{0}",
              "effect_delay": "after {0} min, ", "effect_delay_h": "after {0} h, ", "effect_time": "{0} min{1}", "effect_time_h": "{0} h{1}",
              "effect_chance": "{0}%, {1} min{2}", "effect_chance_h": "{0}%, {1} h{2}"
            }
            """);
        Localization.Setup("en", true);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// A delay is told in hours only above 60 minutes, a duration from 60 on. Hours are cut to
    /// whole ones, so 61 minutes are 1 h and 200 are 3 h. A chance of 0 is not mentioned.
    /// </summary>
    [Theory]
    [InlineData(60, 59, 0, "after 60 min, 59 min")]
    [InlineData(61, 60, 0, "after 1 h, 1 h")]
    [InlineData(0, 200, 30, "30%, 3 h")]
    [InlineData(0, 20, 5, "5%, 20 min")]
    public void Times_are_told_in_minutes_or_hours(int delay, int duration, int chance, string expected)
    {
        var (changes, text) = ("\n stats.luck -1", "");
        var effect = Effect("Luck", $$"""
            "chance": {{chance}}, "modifiers": [{ "type": "Luck", "value": -1, "delay": {{delay}}, "duration": {{duration}} }]
            """);
        // With true the times come before the changes; with false only the changes are told,
        // followed by a line break. The text is passed by reference and emptied in between, so the
        // second result stands alone.
        PlayerHUD.GetEffectDesc(effect, ref text, true);
        Assert.Equal(expected + changes, text);
        text = "";
        PlayerHUD.GetEffectDesc(effect, ref text, false);
        Assert.Equal(changes + "\n", text);
    }

    /// <summary>
    /// One value is told alone and two as a range. The delay goes in front, 480 minutes as 8 h, and
    /// a delay of 0 leaves no trace.
    /// </summary>
    [Theory]
    [InlineData("[8]", 0, "8")]
    [InlineData("[4, 10]", 0, "4-10")]
    [InlineData("[4, 10]", 5, "in 5 4-10")]
    [InlineData("[4, 10]", 480, "in 8 h 4-10")]
    public void Amounts_are_told_as_a_range(string values, int delay, string expected)
    {
        var text = "";
        PlayerHUD.GetEffectDesc(Effect("Health", $$"""
            "applyers": [{ "type": "Health", "valueType": "Number", "value": {{values}}, "delay": {{delay}} }]
            """), ref text, true);
        Assert.Equal($"does\n params.health {expected}", text);
        Assert.Equal("Hangover", PlayerHUD.GetApplyerName(EffectApplyer.ApplyerType.Hangover));
    }

    EffectProto Effect(string name, string fields)
    {
        // The file has to exist before it is loaded by the same name. With two dollar signs only
        // doubled braces are filled in, so the single ones stay as part of the JSON.
        world.Test.Write($"Entities/Effect/{name}.asset", $$"""{ "type": "EffectProto", {{fields}} }""");
        return ResourceManager.Load<EffectProto>("Entities/Effect/" + name, ResourceManager.EXT_ASSET)!;
    }
}

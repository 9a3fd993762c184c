/*
 * Follows single items through their use: worn for modifiers, picked up, saved, eaten and read,
 * and also checks how text tokens are filled in. Each test writes the prototypes it needs into a
 * fresh TestWorld, lets the player or a second character act on the item, and reads the result
 * from the character, the log or the saved record. Picking up takes two calls: Use names the
 * target and DoAction carries it out. Weather, battle state and player name live in Game.World and
 * are set before the call that depends on them.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;
using static Zelk.Modifier;

namespace Zelk.Tests;

public sealed class ItemTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_uniform_gives_what_its_wearer_and_the_hour_allow()
    {
        world.Proto("Uniform", "Helmet", "UniformProto", """
            "uniformType": "Cap", "rules": [{ "modifierType": "Strength", "condtion": "Greater", "value": 5 }], "rulesEx": "OnlyInDark",
            "modifiers": [{ "type": "ArmorClass", "value": 2 }, { "type": "Agility", "value": -1 }]
            """);
        var helmet = world.Make<Uniform>("Uniform", "Helmet");
        var wearer = world.Player.Character;
        var stats = wearer.GetProtoStats()!;
        // The helmet works only in the dark, so night is set up first. Strength is then the one
        // thing that decides, until the last step turns on the day and the same wearer gets
        // nothing.
        Game.World.Weather.SunEnabled(true);
        Game.World.Weather.UpdateDay(false);
        stats.SetPrimaryValue(Primary.Strength, 4);
        Assert.Equal((0, 0), Collect());
        // The Greater rule lets an equal value through: strength 4 gives nothing, but 5 meets the
        // rule's 5.
        stats.SetPrimaryValue(Primary.Strength, 5);
        Assert.Equal((2, -1), Collect());
        // This perk drops the uniform's penalty and keeps its bonus, so agility goes from -1 to 0
        // while armor class stays at 2.
        stats.PerksObservable.Add(Perk.SP_Praetorian);
        Assert.Equal((2, 0), Collect());
        Game.World.Weather.UpdateDay(true);
        Assert.Equal((0, 0), Collect());

        (int, int) Collect()
        {
            // A new set for each reading, so that no earlier result is carried over.
            var m = new Modifiers();
            helmet.CollectModifiersByRule(m, wearer);
            return (m[ModifyType.ArmorClass], m[ModifyType.Agility]);
        }
    }

    [Fact]
    public void Two_who_reach_for_one_item_share_nothing()
    {
        var (quick, slow) = (world.Player, TestWorld.Character("Slow"));
        var lying = new SceneObject("Stone").Add<ItemComponent>();
        lying.SetEntity(world.Make<Item>("Item", "Fallback", 5));
        lying.item!.fraction = "wardens";
        quick.Character.AP = slow.Character.AP = 5;
        lying.Use(quick);
        // Both reach for the stone before either acts, so the second still has an action waiting
        // for an item that is already gone. It must end with nothing, not with a copy.
        lying.Use(slow);
        quick.DoAction();
        slow.DoAction();
        var taken = Assert.Single(quick.Character.Inventory.GetItems());
        // Picking up costs 2 of the 5 action points and clears the owner's fraction, while the
        // count stays whole.
        Assert.Equal((5, "", 3), (taken.Count, taken.fraction, quick.Character.AP));
        Assert.True(slow.Character.Inventory.IsEmpty);
        // The object on the ground is gone only after some frames. The item lives on and now names
        // its new holder as its component.
        world.Test.App.RunFrames(20);
        Assert.True(lying == null);
        Assert.Same(quick, taken.EntityComponent);
    }

    /// <summary>
    /// A known name or a number survives the round trip. An unknown name is read as 0, and 0 is not
    /// written at all, which is why the check looks for a missing field before it reads the value.
    /// </summary>
    [Theory]
    [InlineData("Unique1", -1, "Unique1")]
    [InlineData("4", 4, "4")]
    [InlineData("Nothing", 0, null)]
    public void Looks_are_stored_by_name(string stored, int skin, string? written)
    {
        var uniform = (Uniform)Entity.LoadFromString($$"""{"class":"Uniform","proto":"Fallback","skin":"{{stored}}"}""", null)!;
        Assert.Equal(skin, (int)uniform.skin);
        Assert.Equal(written, Entity.Save(uniform)!["skin"] == null ? null : Entity.Save(uniform)!["skin"].Value);
    }

    [Fact]
    public void Food_works_at_its_time_and_counts_once()
    {
        foreach (var (name, addiction) in new[] { ("None", "None"), ("Pill", "Drug"), ("Beer", "Alcoholic") })
            world.Test.Write($"Entities/Effect/{name}.asset", $$"""{ "type": "EffectProto", "addiction": "{{addiction}}" }""");
        world.Proto("Consumable", "Cocktail", "ConsumableProto", "\"canUseInBattle\": false, \"effects\": [\"Entities/Effect/None\", \"Entities/Effect/Pill\", \"Entities/Effect/Beer\"]");
        var cocktail = world.Make<Consumable>("Consumable", "Cocktail");
        // Makes sure the three effects and the prototype loaded cleanly, so that the counts below
        // are not the result of a bad file.
        Assert.Empty(world.Test.Problems);
        var results = world.Player.Character.results;
        Game.World.battle.InBattle = true;
        // Refused in battle: Apply returns false, adds one line to the log and counts nothing,
        // since the drug count is just 1 after the later, accepted call.
        Assert.False(cocktail.Apply(world.Player, null));
        Assert.Equal("notification.consumable.cantuse.inbattle", Assert.Single(Game.World.HUD.Log.Lines));
        Game.World.battle.InBattle = false;
        Assert.True(cocktail.Apply(world.Player, null));
        // One helping counts once, though it has both a drug and an alcohol effect. Pill stands
        // before Beer in the list, and it is the drug that is counted.
        Assert.Equal((1, 0), (results.GetData(CharacterResults.Data.Drugs), results.GetData(CharacterResults.Data.Alcohol)));
    }

    [Fact]
    public void A_memo_once_read_is_known_in_every_copy()
    {
        world.Proto("Memo", "Memo_Dam", "MemoProto", "");
        var (one, other) = (world.Make<Memo>("Memo", "Memo_Dam"), world.Make<Memo>("Memo", "Memo_Dam"));
        // Asked before marking, so that the second answer can only come from the mark set through
        // the other copy.
        Assert.False(other.HasMarkReadOrUse());
        one.AddMarkReadOrUse();
        Assert.True(other.HasMarkReadOrUse());
    }

    [Fact]
    public void Typed_names_are_put_in_as_they_are()
    {
        var player = world.Player;
        // The name looks like a token itself. It has to come out as typed, without being filled in
        // again.
        Game.World.PlayerName = "$PLAYER.NAME$ $5";
        player.Character.AddKeyValue("LOOP", "again $LOOP$");
        // Stored values, unlike the player's name, are filled in again: $WHO$ becomes $SELF$ and
        // then Player. A value that names itself repeats for a while but still comes to an end, as
        // the LOOP check shows.
        player.Character.AddKeyValue("WHO", "$SELF$");
        (string Text, string Result)[] cases =
        [
            ("Hi $PLAYER.NAME$, $CHARACTER.NAME$!", "Hi $PLAYER.NAME$ $5, $PLAYER.NAME$ $5!"),
            ("A $TEAM$ and $TEAM$", "A __PLAYER_AND_TEAM and __PLAYER_AND_TEAM"),
            ("$TEAM$ costs 5$", "__PLAYER_AND_TEAM costs 5$"), ("$WHO$", "Player"), ("$NONE$", ""), ("none", "none"),
        ];
        // A lone dollar sign stays as it is, and an unknown token turns into empty text.
        foreach (var (text, result) in cases)
            Assert.Equal(result, GameUtils.ParseValue(player, text));
        Assert.StartsWith("again again", GameUtils.ParseValue(player, "$LOOP$"));
        Assert.Equal("<b><color=#ff0000ff>[Knife]</color></b>", GameUtils.ToStyleText("[f]Knife[/f]"));
    }
}

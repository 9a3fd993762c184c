/*
 * Tests how factions are numbered and how they feel about each other. Relationship gives each name
 * an index, the player having 0, and keeps one value for a pair whichever way round it is asked.
 * Reset loads the relations of a new game from the settings asset, and Deserialize lays saved ones
 * over them, so Reset has to come first. The last test uses the relationship of Game.World,
 * because characters look up their faction there.
 */
using JSon;
using Xunit;

namespace Zelk.Tests;

public sealed class RelationTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Relationship relations = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The keys fit s(s+1)/2 plus the larger index, where s is the sum of both. For 1 and 2 that is
    /// 6 + 2 = 8, in either order.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 1, 2)]
    [InlineData(1, 1, 4)]
    [InlineData(0, 2, 5)]
    [InlineData(1, 2, 8)]
    public void A_pair_has_one_key(int a, int b, int key) => Assert.Equal((key, key), (Relationship.FractionsHash(a, b), Relationship.FractionsHash(b, a)));

    [Fact]
    public void A_pair_is_friendly_until_it_is_set()
    {
        Assert.Equal(100, relations.Get(0, 5));
        relations.Set(5, 0, -20);
        // An index of -1 and an empty name are both ignored, so these pairs still answer with the
        // default of 100.
        relations.Set(-1, 0, -20);
        relations.Set("", "wolves", -20);
        Assert.Equal((-20, -20, 100, 100), (relations.Get(0, 5), relations.Get(5, 0), relations.Get(-1, 0), relations.Get("", "wolves")));
        Assert.Equal(100, relations.Get("camp", "wolves"));
        // Names are numbered as they are first met. Wolves is 2, after camp, so the earlier calls
        // with an empty name gave it no index.
        Assert.Equal((0, 1, 2, -1), (relations.GetFractionIndex("player"), relations.GetFractionIndex("camp"), relations.GetFractionIndex("wolves"), relations.GetFractionIndex(null)));
    }

    [Fact]
    public void Saved_relations_lie_over_those_of_a_new_game()
    {
        world.Test.Write("RelationshipEditorSettings.asset", """
            { "type": "RelationshipSettings", "relationMap": [{ "fractionA": "wolves", "fractionB": "camp", "relation": -50 }, { "fractionA": "player", "fractionB": "wolves", "relation": 0 }] }
            """);
        relations.Reset();
        // The indices follow the order of names in the asset, where wolves comes before camp.
        Assert.Equal((1, 2, -50, 0), (relations.GetFractionIndex("wolves"), relations.GetFractionIndex("camp"), relations.Get("camp", "wolves"), relations.Get(0, 1)));
        relations.Set("traders", "wolves", 30);
        relations.Set("camp", "wolves", 5);
        var node = new JObject();
        relations.Serialize(node);
        var read = new Relationship();
        // The reader first meets a name the writer never had, so the result must hold even if the
        // two number their factions differently.
        read.GetFractionIndex("strangers");
        read.Reset();
        read.Deserialize(JParser.Parse(node.ToString()));
        Assert.Equal((30, 5, 0), (read.Get("wolves", "traders"), read.Get("wolves", "camp"), read.Get("wolves", "player")));
    }

    [Fact]
    public void Those_who_were_there_before_a_new_game_keep_their_faction()
    {
        var current = Game.World.relationship;
        var wolf = new Character { fraction = "wolves" };
        current.Reset();
        // Camp is named before wolves here, so numbering afresh could give wolves another index
        // than the one it had when the wolf was made.
        current.Set("camp", "player", 100);
        current.Set("wolves", "player", 0);
        // A relation of 0 already counts as enmity.
        Assert.Equal((current.GetFractionIndex("wolves"), true), (wolf.FractionIdx, wolf.IsEnemy(Relationship.PlayerFractionIdx)));
    }
}

/*
 * Checks the order of turns in a battle, what a turn gives or takes, and how a battle ends or is
 * taken up after loading. ToBattle enters fighters one at a time, and the first to enter has the
 * first turn. NextTurn ends a turn by hand; an enemy made by Enemy has a Bystander controller that
 * skips its turn at the next frame, so RunFrames moves the battle on as well.
 */
using Xunit;
using Zelk.Engine;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

public sealed class BattleTests : IDisposable
{
    readonly TestWorld world = new();
    readonly CharacterComponent player;
    /// <summary>
    /// Has to stand below world: field initialisers run from top to bottom, and above it this would
    /// read Game.World before the test's own world is made.
    /// </summary>
    readonly Battle battle = Game.World.battle;

    public BattleTests() => player = world.Player;

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_initiator_begins_and_the_quicker_follow()
    {
        var (slow, quick) = (Enemy("Slow", 3), Enemy("Quick", 9));
        battle.ToBattle(player, false);
        battle.ToBattle(slow, false);
        battle.ToBattle(quick, false);
        var time = Game.World.worldTime.Time;
        Assert.Equal((true, 7, 0), (battle.IsPlayerOwnTurn.Value, player.Character.AP, quick.Character.AP));
        world.Test.App.RunFrames(5);
        Assert.True(battle.IsOwnTurn(player));
        battle.NextTurn();
        Assert.True(battle.IsOwnTurn(quick));
        world.Test.App.RunFrames(1);
        Assert.True(battle.IsOwnTurn(slow));
        world.Test.App.RunFrames(1);
        // The full round adds 15000 to the world time and gives the player 7 AP again.
        Assert.Equal((true, 7, time + 15000), (battle.IsPlayerOwnTurn.Value, player.Character.AP, Game.World.worldTime.Time));
    }

    [Fact]
    public void Errands_end_with_the_peace_and_with_each_turn()
    {
        var enemy = Enemy("Rat", 3);
        // The target is far off and the range is 0, so the errand is still open when the battle
        // cuts it short.
        player.SetAction(new CharacterAction { _activationPoint = new(99, 0, 99), _activationRange = 0 });
        battle.ToBattle(player, false);
        Assert.False(player.HasAction);
        battle.ToBattle(enemy, false);
        player.SetAction(new CharacterAction());
        battle.NextTurn();
        battle.NextTurn();
        Assert.False(player.HasAction);
    }

    [Fact]
    public void A_quick_mind_acts_twice()
    {
        player.Character.GetProtoStats()!.PerksObservable.Add(Perk.SP_Sequence);
        var enemy = Enemy("Rat", 3);
        battle.ToBattle(player, false);
        battle.ToBattle(enemy, false);
        battle.NextTurn();
        // The second turn comes straight after the first, with 3 AP in place of 7.
        Assert.Equal((true, 3), (battle.IsOwnTurn(player), player.Character.AP));
        battle.NextTurn();
        Assert.True(battle.IsOwnTurn(enemy));
    }

    [Fact]
    public void Who_dies_while_its_turn_passes_takes_nobody_elses()
    {
        var (first, second) = (Enemy("A", 5), Enemy("B", 4));
        foreach (var fighter in new[] { first, second, player })
            battle.ToBattle(fighter, false);
        // The timer falls due in the time that passes during NextTurn, so A dies while its turn is
        // being handed on. The player is next and must not be passed over for B.
        Game.World.worldTime.AddTimer(Game.World.worldTime.Time + 1000, () => first.Dead(null, CharacterComponent.regularKillMode));
        battle.NextTurn();
        Assert.True(battle.IsOwnTurn(player));
    }

    [Fact]
    public void It_ends_with_the_last_enemy()
    {
        var ends = 0;
        Game.World.gameEvents.onBattleEnd += () => ends++;
        var (first, second) = (Enemy("A", 5), Enemy("B", 4));
        battle.ToBattle(first, false);
        battle.ToBattle(player, false);
        battle.ToBattle(second, false);
        // A entered first and dies in its own turn, which has to go on to the player.
        first.Dead(player, CharacterComponent.regularKillMode);
        Assert.True(battle.IsOwnTurn(player));
        second.Dead(player, CharacterComponent.regularKillMode);
        Assert.Equal((false, false, 1, null), (battle.InBattle, player.Character._inBattle, ends, battle.GetCurrentCharacter));
        world.Test.App.RunFrames(2);
        Assert.Equal(7, player.Character.AP);
    }

    [Fact]
    public void A_saved_battle_goes_on_with_the_player()
    {
        // The text holds no more than the fact of a battle. The enemy gets into the queue during
        // the frames below through its _inBattle flag, and both fighters keep the AP they had
        // instead of starting afresh.
        battle.Deserialize(JSon.JParser.Parse("""{"inbattle":"true"}""")!);
        player.Character.AP = 4;
        var enemy = TestWorld.Character("Rat");
        (enemy.Character._inBattle, enemy.Character.AP) = (true, 2);
        world.Test.App.RunFrames(3);
        Assert.Equal((true, true, 4, 2), (battle.IsOwnTurn(player), battle.InBattleQueue(enemy), player.Character.AP, enemy.Character.AP));
    }

    [Fact]
    public void The_stunned_lose_their_turns()
    {
        var enemy = Enemy("Rat", 3);
        player.Character.StunLeft = 2;
        battle.ToBattle(player, false);
        battle.ToBattle(enemy, false);
        // The stun counts down as the player's turn comes: from 2 to 1 with no AP, then to 0 with
        // 5 of the usual 7.
        Assert.Equal((1, 0), (player.Character.StunLeft, player.Character.AP));
        battle.NextTurn();
        battle.NextTurn();
        Assert.Equal((0, 5), (player.Character.StunLeft, player.Character.AP));
    }

    [Fact]
    public void A_place_may_have_battle_music_of_its_own()
    {
        var sounds = Game.World.HUD.m_Sounds;
        var usual = sounds.m_Battle;
        var place = new SceneObject("Tavern").Add<BattleMusicChanger>();
        // Adding the component is enough to change the music; switching its object off must bring
        // the old one back.
        Assert.Same(place.newMusic, sounds.m_Battle);
        place.SceneObject.SetActive(false);
        Assert.Same(usual, sounds.m_Battle);
    }

    CharacterComponent Enemy(string name, int agility)
    {
        var enemy = TestWorld.Character(name);
        enemy.Character.fraction = "beasts";
        // The order of turns behind the first fighter goes by this value, the higher first.
        enemy.Character.GetProtoStats()!.SetPrimaryValue(Primary.Agility, agility);
        world.Test.App.RunFrames(1);
        enemy.Controller = new Bystander();
        enemy.Controller.Start(enemy);
        return enemy;
    }

    /// <summary>Has no plans of its own for its turns.</summary>
    sealed class Bystander : CharacterControl
    {
        public override void OnTurnUpdate() => SkipTurn(true);
    }
}

/*
 * Checks which menu entries GameInputActivityHelpers offers for a character or a chest, and what
 * choosing one of them does. The entries are flags, so an offer is compared as one mask, together
 * with the entry preselected as the obvious one. Enter creates characters with a given body,
 * MakeHostile turns one against the player, and Fight starts a battle with a wolf, so that the
 * character under test is not a fighter itself.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Input;
using static Zelk.ContextMenuHUD;
using static Zelk.ContextMenuHUD.MenuType;

namespace Zelk.Tests;

/// <summary>What can be done with people and locks, and what comes of it.</summary>
public sealed class TargetMenuTests : IDisposable
{
    const MenuType Tactics = TeamMateTactic_Aggressive | TeamMateTactic_Avoiding | TeamMateTactic_Defence;

    readonly TestWorld world = new();
    readonly CharacterComponent other;

    public TargetMenuTests()
    {
        TestWorld.Level(12, walkable: true);
        world.Proto("Creature", "Dog", "CreatureProto", "\"creatureType\": \"SmallCreature\"");
        other = Enter("Other", "Fallback");
        world.Player.Character.creatureProto = other.Character.creatureProto;
        world.Test.App.RunFrames(1);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// State is a list of words that add up. A small creature loses Steal, and as a mate
    /// SwitchWeapon. A mate gets the tactics during battle, and the direct orders as well when it
    /// is the player's turn, but a coward is left with Avoiding. For mates Dialog stays the obvious
    /// choice even where the mask does not offer it.
    /// </summary>
    [Theory]
    [InlineData("", Dialog | Info | Steal, Dialog)]
    [InlineData("shiftable", Dialog | Info | Steal | Swing, Dialog)]
    [InlineData("dog", Dialog | Info, Dialog)]
    [InlineData("stunned", None, Stub)]
    [InlineData("hostile", None, Stub)]
    [InlineData("dead hostile", Use | Info, Use)]
    [InlineData("battle", None, Stub)]
    [InlineData("dead battle", Use | Info, Stub)]
    [InlineData("mate", Dialog | Info | Swing | TeamMateTactic_SwitchWeapon, Dialog)]
    [InlineData("mate dog", Dialog | Info | Swing, Dialog)]
    [InlineData("mate battle", Tactics, Dialog)]
    [InlineData("mate battle turn", Tactics | TeamMateTactic_CapturePoint | TeamMateTactic_BestTarget | TeamMateTactic_SwitchWeapon, Dialog)]
    [InlineData("mate battle turn dog", Tactics | TeamMateTactic_CapturePoint | TeamMateTactic_BestTarget, Dialog)]
    [InlineData("mate battle turn coward", TeamMateTactic_Avoiding, Dialog)]
    public void People_are_offered_what_suits_them(string state, MenuType offered, MenuType obvious)
    {
        // Splitting gives whole words to compare; an empty state becomes one empty word that
        // matches no condition.
        var (is_, character) = (state.Split(' '), other.Character);
        character.CharProto!.Shiftable = is_.Contains("shiftable");
        if (is_.Contains("dog"))
            character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/Dog", ResourceManager.EXT_ASSET);
        if (is_.Contains("mate"))
            character.Caps.Set(Character.CharacterCaps.TeamMate);
        if (is_.Contains("coward"))
            character.CharProto.aiBehavior = CharacterProto.AIBehavior.Avoiding;
        if (is_.Contains("battle"))
            Fight(playerFirst: is_.Contains("turn"));
        if (is_.Contains("hostile"))
            MakeHostile(other);
        if (is_.Contains("stunned"))
            character.StunLeft = 2;
        if (is_.Contains("dead"))
            character.HP = 0;
        var menu = GameInputActivityHelpers.GetEntityMenuParams(other);
        Assert.Equal((offered, obvious), (menu.Mask, menu.DefaultSelect));
    }

    /// <summary>
    /// Choosing Defence stores the behaviour as 4 and wipes the best target and the capture point,
    /// which reads -1 when there is none. BestTarget starts a wait for the player to point somebody
    /// out, and picking Aggressive after that leaves the stored 4 as it is.
    /// </summary>
    [Fact]
    public void Orders_to_a_mate_replace_the_ones_before()
    {
        other.Character.Caps.Set(Character.CharacterCaps.TeamMate);
        other.SetAICapturePoint(7);
        other.SetAIBestTarget("Wolf");
        GameInputActivityHelpers.HanleEntityMenuChoise(TeamMateTactic_Defence, other);
        Assert.Equal(("4", "", -1), (other.Character.GetValue("__AI_BEHAVIOR"), other.AiBestTarget, other.AiCapturePointID));
        GameInputActivityHelpers.HanleEntityMenuChoise(TeamMateTactic_BestTarget, other);
        Assert.True(Game.World.HUD.HasWaitStateTeamMateBestTarget);
        GameInputActivityHelpers.HanleEntityMenuChoise(TeamMateTactic_Aggressive, other);
        Assert.Equal("4", other.Character.GetValue("__AI_BEHAVIOR"));
    }

    /// <summary>
    /// Help is offered once the party has mates. Their bonuses are 0, 10 and 20, but the hound with
    /// 20 is a small creature and is passed over, so Better with 10 gets the order and the others
    /// stay free.
    /// </summary>
    [Fact]
    public void The_best_lockpick_of_the_party_is_sent()
    {
        var chest = new SceneObject("Chest") { Position = new Vector3(15, 0, 15) }.Add<ChestComponent>();
        chest.SetEntity(new Chest { Prototype = ResourceManager.Load<ChestProto>("Entities/Chest/Fallback", ResourceManager.EXT_ASSET), lockLevel = 3 });
        Assert.Equal(Use | Info | Lockpick, GameInputActivityHelpers.GetEntityMenuParams(chest).Mask);
        var mates = new[] { other, Enter("Better", "Fallback"), Enter("Hound", "Dog") };
        for (var i = 0; i < mates.Length; i++)
        {
            mates[i].Character.Caps.Set(Character.CharacterCaps.TeamMate);
            mates[i].Position = new Vector3(3 + (i * 2), 0, 3);
            mates[i].Cell();
            mates[i].Character.GetProtoStats()!.AddSkilBonus(CharacterStats.Skill.Lockpick, i * 10);
        }
        // A frame passes between setting the skills and comparing them in the menu.
        world.Test.App.RunFrames(1);
        Assert.Equal(Use | Info | Lockpick | TeamMateHelp_Lockpick, GameInputActivityHelpers.GetEntityMenuParams(chest).Mask);
        Assert.True(GameInputActivityHelpers.AskHelpToTeamMateWithLockpick(chest));
        Assert.Equal([false, true, false], mates.Select(x => x.IsSpecialOrderActive));
    }

    /// <summary>
    /// The body is the name of a creature prototype: Fallback for a person, or the Dog that the
    /// constructor registers.
    /// </summary>
    CharacterComponent Enter(string name, string body)
    {
        var made = TestWorld.Character(name);
        made.Character.creatureProto = ResourceManager.Load<CreatureProto>("Entities/Creature/" + body, ResourceManager.EXT_ASSET);
        return made;
    }

    static void MakeHostile(CharacterComponent who)
    {
        who.Character.fraction = "strays";
        who.Character.SetRelationship(0);
    }

    void Fight(bool playerFirst)
    {
        var wolf = Enter("Wolf", "Dog");
        MakeHostile(wolf);
        // Whoever joins first has the turn, which is how the cases with the word turn differ from
        // the other battles.
        foreach (var fighter in playerFirst ? new[] { world.Player, wolf } : [wolf, world.Player])
            Game.World.battle.ToBattle(fighter, false);
    }
}

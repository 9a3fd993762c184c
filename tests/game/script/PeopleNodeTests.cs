/*
 * Checks the nodes that change or question people by playing one-step scripts on a Stage. xUnit
 * makes a new instance of the class for every row, so a row starts with its own Stage and sees
 * nothing of the others. The tests that compare a changed or asked state first call Prepare, whose
 * numbers the expected values rest on; change one there and rows far above it fail. Stage.Do plays
 * a step, Stage.Read turns a person's state into text, and Stage.Ask tells which of two branches a
 * question took. The remaining tests start from the bare Stage.
 */
using Xunit;
using Zelk.Engine;

namespace Zelk.Tests;

/// <summary>What scripts change in people, and what they ask about them.</summary>
public sealed class PeopleNodeTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The columns are the step, what Stage.Read looks at afterwards, and the text it must give.
    /// Many numbers start in Prepare: Mate's experience of 1234 plus 6 gives 1240, and the player's
    /// damage of 4 healed by 2 leaves 2. Some rows expect the old value and so guard against a step
    /// that does too much: Mate's damage stays 4 unless withTeammate is set, and resetting
    /// WeightPenalty must leave hunger at 50.
    /// </summary>
    [Theory]
    [InlineData("HandSetItemNode, item 1 x Weapon Knife", "Owner.hands", "Knife")]
    [InlineData("CharacterSetItemNode, item 1 x Uniform Hat, modeType Cap", "Owner.worn", "Hat")]
    [InlineData("CharacterSetItemNode, item 1 x Uniform Vest, modeType Armor", "Owner.worn", "Vest")]
    [InlineData("CharacterSetItemNode, item 1 x Uniform Hat, modeType Mask", "Owner.worn", "Hat")]
    [InlineData("CharacterSetItemNode, objectName Mate, item 1 x Item Rope, modeType Cap", "Mate.worn", "")]
    [InlineData("CharacterSetItemNode, item 1 x Item Rope", "Owner.hands", "Rope")]
    [InlineData("CharacterRegimentEquipNode, objectName Mate", "Mate.worn", "Hat")]
    [InlineData("CharacterRegimentEquipNode, objectName Mate, cap false, weapon false", "Mate.worn", "")]
    [InlineData("CharacterSwitchWeaponNode, objectName Mate, force true", "Mate.hand", "1")]
    [InlineData("CharacterSwitchWeaponNode, objectName Mate", "Mate.hand", "1")]
    [InlineData("CharacterSwitchShotModeNode, shotmode Aimed", "Owner.mode", "Aimed")]
    [InlineData("CharacterInvalidateAllSlotsNode", "Owner.hands", "")]
    [InlineData("CharacterCapsNode, caps TeamMate", "Owner.role", "TeamMate")]
    [InlineData("CharacterCapsNode, caps TeamMate", "Owner.joined", "1000")]
    [InlineData("CharacterCapsNode, objectName Mate, caps None", "Mate.role", "None")]
    [InlineData("CharacterSetRelationshipNode, objectName Mate, fraction rebels, value -1", "Mate.side", "rebels -1 -1")]
    [InlineData("CharacterSetRelationshipNode, objectName Mate, fraction rebels, value -1", "Mate.experience", "123")]
    [InlineData("CharacterSetRelationshipNode, objectName Nobody, fraction locals, value -2", "Owner.side", "locals 100 -2")]
    [InlineData("FractionSetRelationshipNode, fraction locals, value 7", "Owner.side", "locals 100 7")]
    [InlineData("SetRelationShipBetweenFractionsNode, fraction1 locals, fraction2 player, value 8", "Owner.side", "locals 100 8")]
    [InlineData("CharacterDamageNode, damage 3", "Owner.damage", "3")]
    [InlineData("CharacterKillNode", "Owner.dead", "True")]
    [InlineData("CharactersKillAllNode, fraction locals", "Owner.dead", "True")]
    [InlineData("CharactersKillAllNode, fraction locals", "Mate.dead", "False")]
    [InlineData("CharacterSetAsDeadNode", "Owner.dead", "True")]
    [InlineData("CharacterStunNode, stunMode ApplyUnlimStun", "Owner.stun", "99999")]
    [InlineData("CharacterStunNode, stunMode MoveToUnlimStun", "Owner.stun", "99999")]
    [InlineData("CharacterStunNode, objectName Mate, stunMode Wakeup", "Mate.stun", "0")]
    [InlineData("CharacterSetAIBehaviorNode, aibehavior Avoiding", "Owner.temper", "Avoiding")]
    [InlineData("PlayBehaviorNode, behavior Entities/Behavior/Walk", "Owner.behavior", "Walk")]
    [InlineData("CharacterNeedUpdateNode", "Owner.behavior", "")]
    [InlineData("CharacterSetStateNode, objectName Mate, stateName BOOM", "Mate._ENTITY_STATE", "BOOM")]
    [InlineData("CharacterAddEffectNode, objectName $TEAM$, proto joy", "Mate.effects", "2")]
    [InlineData("CharacterRemoveEffectNode, objectName Mate, proto joy", "Mate.effects", "0")]
    [InlineData("CharacterClearEffectsNode, objectName Mate", "Mate.effects", "0")]
    [InlineData("CharacterHealNode, objectName Mate", "Mate.damage", "0")]
    [InlineData("HealNode, hp 2", "Player.damage", "2")]
    [InlineData("HealNode, hp 2", "Mate.damage", "4")]
    [InlineData("HealNode, withTeammate true", "Mate.damage", "0")]
    [InlineData("PlayerAddPerkNode, perk Jaeger", "Player.perks", "Jaeger")]
    [InlineData("PlayerRemovePerkNode, perk Jaeger", "Player.perks", "")]
    [InlineData("CharacterAddPerkNode, objectName Mate, perk Jaeger, showMsg true", "Mate.perks", "Jaeger")]
    [InlineData("PlayerAddStatNode, stat Strength, value 2", "Player.strength", "7")]
    [InlineData("AddSkillNode, skill Barter, value 3", "Player.barter", "3")]
    [InlineData("BookSkillNode, skill Barter, value 3", "Player.barter", "3")]
    [InlineData("CharacterAddSpecPointsNode, objectName Mate, value 2", "Mate.special", "4")]
    [InlineData("CharacterAddExpNode, objectName Mate, value 6", "Mate.experience", "1240")]
    [InlineData("AddExpNode, exp 50", "Player.experience", "52")]
    [InlineData("AddExpNode, exp 50, ignoreIntellect true", "Player.experience", "50")]
    [InlineData("CharacterAddResultsNode, data Craft", "Owner.crafted", "1")]
    [InlineData("PlayerResetConditionNode, conditionType HungerAddiction", "Player.hunger", "0")]
    [InlineData("PlayerResetConditionNode, conditionType WeightPenalty", "Player.hunger", "50")]
    [InlineData("PlayerResetHungerNode", "Player.hunger", "0")]
    [InlineData("PlayerRollingNode, roll 5", "Player.rolling", "5")]
    [InlineData("PlayerSkipTurnNode", "Player.ap", "0")]
    [InlineData("PlayerOverlapNode, overlap true", "Player.ap", "9")]
    public void People_change(string step, string what, string expected)
    {
        Prepare();
        stage.Do(step);
        Assert.Equal(expected, stage.Read(what));
        // A single "end" shows that the step went on to its child, once, and did so within the
        // call, as no frame is run here.
        Assert.Equal(["end"], ScriptWorld.Steps);
        // Passes on an empty list too, so a row may log nothing, but what it does log must name
        // 'Nobody'. That lets the row with the missing person through: it may complain, yet still
        // has to set the relationship of the fraction, read as "locals 100 -2".
        Assert.All(stage.Script.Errors, x => Assert.Contains("'Nobody'", x, StringComparison.Ordinal));
    }

    /// <summary>
    /// Rows with nearly the same question mark the border of an answer: Strength 5 is enough for
    /// value 5 and too little for 6. Who is meant matters as well: without an objectName,
    /// CharacterHasHurtNode looks at the unhurt owner and says no, while Mate was given damage in
    /// Prepare. Things that can't be found count as a plain no, such as the recipe Nothing, and a
    /// fraction without members does not pass as "all dead". The box exists, but is no character.
    /// </summary>
    [Theory]
    [InlineData("HandItemNode, item 1 x Weapon Knife", true)]
    [InlineData("HandItemNode", false)]
    [InlineData("HandHasWeaponNode", true)]
    [InlineData("HandWeaponHasAmmoNode", false)]
    [InlineData("HandWeaponTypeNode, weaponType MeleeWeapon", true)]
    [InlineData("HandWeaponTypeNode", false)]
    [InlineData("CharacterHandHasWeaponNode", false)]
    [InlineData("CharacterHandHasWeaponNode, objectName Player", true)]
    [InlineData("CharacterHandHasWeaponNode, objectName Player, readyToFire true", false)]
    [InlineData("CharacterHasEquipTypeNode, objectName Player, equipType MainItem", true)]
    [InlineData("CharacterHasEquipTypeNode, objectName Player, equipType SecondItem", false)]
    [InlineData("PlayerHasClothesNode", false)]
    [InlineData("CharacterIsEnemyNode, fraction locals", false)]
    [InlineData("CharacterIsEnemyNode, fraction foes", true)]
    [InlineData("FractionIsEnemyRelationshipNode, fractionA locals, fractionB foes", true)]
    [InlineData("FractionIsEnemyRelationshipNode, fractionA $SIDE$, fractionB player", false)]
    [InlineData("HasEnemyAroundNode", false)]
    [InlineData("HasTeamMateNode, teammate Mate", true)]
    [InlineData("HasTeamMateNode, teammate Owner", false)]
    [InlineData("PlayerHasEnemyNode", false)]
    [InlineData("AreAllAroundDeadNode", false)]
    [InlineData("AreAllAroundDeadNode, filterFractionName nobody", false)]
    [InlineData("CharacterExistsNode, fullCheck true", true)]
    [InlineData("CharacterExistsNode, objectName Box", false)]
    [InlineData("CharacterIsDeadNode", false)]
    [InlineData("CharacterInBattleNode", false)]
    [InlineData("CharacterInIdleNode", true)]
    [InlineData("CharacterHasHurtNode, objectName Mate", true)]
    [InlineData("CharacterHasHurtNode", false)]
    [InlineData("HasHurtNode", true)]
    [InlineData("CharacterIsFemaleNode", true)]
    [InlineData("IsFemaleNode", true)]
    [InlineData("CharacterIsInStateNode, stateName calm", true)]
    [InlineData("CharacterIsInStateNode", false)]
    [InlineData("CharacterHasEffectNode, objectName $TEAM$, proto joy", true)]
    [InlineData("CharacterHasEffectNode, proto joy", false)]
    [InlineData("HasPlayerPerkNode, perk SP_Bookman", false)]
    [InlineData("CharacterHasPerkNode, objectName Player, perk Jaeger", false)]
    [InlineData("PlayerHasWeaponPerkNode", false)]
    [InlineData("HasStatNode, stat Strength, value 5", true)]
    [InlineData("HasStatNode, stat Strength, value 6", false)]
    [InlineData("HasSkillNode, skill Barter, value 301", false)]
    [InlineData("HasModifierNode, modifier Strength, value 5", true)]
    [InlineData("PlayerHasConditionNode, conditionType HungerAddiction", false)]
    [InlineData("PlayerHasConditionNode, conditionType Radiation", false)]
    [InlineData("PlayerHasHallucinationsNode", false)]
    [InlineData("PlayerHasZooManNode", false)]
    [InlineData("PlayerHasRecipeNode, recipe Soup", false)]
    [InlineData("PlayerHasRecipeNode, recipe Nothing", false)]
    [InlineData("PlayerIsVisibleNode", true)]
    [InlineData("PlayerIsVisibleNode, objectName Nobody", false)]
    public void People_are_asked_about(string question, bool answer)
    {
        Prepare();
        // Ask throws unless the script took exactly one of its two branches, so a question that
        // stays unanswered fails too and can't pass as false.
        Assert.Equal(answer, stage.Ask(question));
    }

    /// <summary>
    /// Links a step to a question about the same state: the answer has to turn from no to yes
    /// through the step. This covers states that Stage.Read has no case for, such as known recipes
    /// or being in battle.
    /// </summary>
    [Theory]
    [InlineData("PlayerAddRecipeNode, recipe Soup", "PlayerHasRecipeNode, recipe Soup")]
    [InlineData("PlayerAddPerkNode, perk Jaeger, showMsg false", "PlayerHasWeaponPerkNode")]
    [InlineData("CharactersKillAllNode, fraction locals", "AreAllAroundDeadNode, filterFractionName locals")]
    [InlineData("FractionSetRelationshipNode, fraction locals, value 0", "HasEnemyAroundNode")]
    [InlineData("CharacterAttackNode, objectName Player, targetName Owner", "CharacterInBattleNode")]
    public void What_a_script_did_is_so(string step, string question)
    {
        Prepare();
        // Asked beforehand, because a question that said yes from the start would prove nothing
        // about the step.
        Assert.False(stage.Ask(question));
        ScriptWorld.Steps.Clear();
        stage.Do(step);
        // Do leaves "end" in Steps, and Ask takes nothing but a lone "yes" or "no" there.
        ScriptWorld.Steps.Clear();
        Assert.True(stage.Ask(question));
    }

    /// <summary>
    /// The payout halves with each play and is rounded down: 100, 50, 25, then 12 for 12.5, 6, 3, 1
    /// and at last 0.
    /// </summary>
    [Fact]
    public void The_same_table_pays_half_as_much_each_time()
    {
        var experience = stage.Script.Player.Character.GetProtoStats()!.ExperiencePointsObservable;
        var paid = new List<int>();
        for (var game = 0; game < 8; game++)
        {
            // The points add up in one running total, so a single payout shows as the difference
            // around one play.
            var before = experience.Value;
            stage.Do("AddExpGamblingNode, exp 100");
            paid.Add(experience.Value - before);
        }
        Assert.Equal([100, 50, 25, 12, 6, 3, 1, 0], paid);
        // Sets a far higher step than eight plays reach. The payout must still be 0, so the total
        // stays at 100 + 50 + 25 + 12 + 6 + 3 + 1 = 197, which also shows that experience began at
        // 0.
        stage.Script.Owner.Character.AddKeyValue("_GAMBLING_STEP", "40");
        stage.Do("AddExpGamblingNode, exp 100");
        Assert.Equal(197, experience.Value);
    }

    /// <summary>
    /// Three waiting scripts run side by side on the owner and would write the same "end", so the
    /// count tells how many got through. None goes on during Play. Two frames later the wait for
    /// "calm" is over, as the owner is in that state, while "angry" is never set. Stunning the
    /// player then releases the third script, which makes two.
    /// </summary>
    [Fact]
    public void A_script_waits_for_a_state_or_a_blow()
    {
        stage.Script.Owner.Character.AddKeyValue("_ENTITY_STATE", "calm");
        stage.Do("CharacterStateNode, stateName angry");
        stage.Do("CharacterStateNode, stateName calm");
        stage.Do("PlayerWaitStunNode");
        Assert.Empty(ScriptWorld.Steps);
        stage.Script.Run(2);
        Assert.Single(ScriptWorld.Steps);
        // The wait ends on the stun counter, so no real hit is needed.
        stage.Script.Player.Character.StunLeft = 1;
        stage.Script.Run(2);
        Assert.Equal(2, ScriptWorld.Steps.Count);
    }

    /// <summary>
    /// Without a usable choice the step neither falls back on a default nor goes on: "end" is
    /// missing from Steps and exactly one error is logged. "Never" is the case of a value that is
    /// given but not accepted.
    /// </summary>
    [Theory]
    [InlineData("CharacterStunNode")]
    [InlineData("CharacterStunNode, stunMode Never")]
    [InlineData("CharacterCapsNode")]
    public void A_step_that_needs_a_choice_is_refused_without_one(string step)
    {
        stage.Do(step);
        Assert.Empty(ScriptWorld.Steps);
        Assert.Single(stage.Script.Errors);
    }

    /// <summary>
    /// Lays down the values that the expected results start from. It needs a finished Stage,
    /// because it makes goods from the prototypes and loads the effect asset written there.
    /// </summary>
    void Prepare()
    {
        var world = stage.Script.World;
        var (owner, player, mate) = (stage.Script.Owner.Character, stage.Script.Player.Character, stage.Mate.Character);
        // The clock has to stand at a known time, since the owner's JoinTime is read back as 1000
        // after CharacterCapsNode makes a TeamMate of him.
        Game.World.worldTime.SetStartWorldTime(1000);
        // A relationship of 0 counts as enmity: the rows on foes and locals expect yes, and a
        // later step that sets the locals to 0 puts an enemy around the player.
        Game.World.relationship.Set("foes", "locals", 0);
        // Read back through $SIDE$, in a row that fills a field from what the owner remembers.
        owner.AddKeyValue("SIDE", "locals");
        owner.AddKeyValue("_ENTITY_STATE", "calm");
        // Put straight into the slot, so the knife in the hand is a second one beside the knife
        // that Stage put in the bag.
        player.MainItem[0] = world.Make<Weapon>("Weapon", "Knife");
        player.HungerAddiction!.Value = 50;
        player.ReceivedDamage.Set(4);
        // Not zero, so that PlayerSkipTurnNode can be seen to bring it to 0 while
        // PlayerOverlapNode leaves the 9.
        player.AP = 9;
        // Lies in the bag and isn't worn yet, so that CharacterRegimentEquipNode has a cap to put
        // on, or to leave alone with cap false.
        mate.Inventory.Add(world.Make<Uniform>("Uniform", "Hat"), false);
        mate.ReceivedDamage.Set(4);
        mate.creatureProto = new CreatureProto { Name = "Man" };
        mate.StunLeft = 3;
        mate.CharProto!.StoreStats = true;
        // Not divisible by ten, so the row that moves Mate to the rebels shows both the cut to a
        // tenth and the rounding down: 1234 becomes 123.
        mate.GetProtoStats()!.ExperiencePointsObservable.Set(1234);
        var joy = ResourceManager.Load<EffectProto>("Entities/Effect/joy", ResourceManager.EXT_ASSET);
        // One joy to begin with: adding another through $TEAM$ makes 2, and removing or clearing
        // makes 0.
        mate.Effects.Add(new Effect(joy!));
    }
}

/*
 * Sends the player down a street held by four strays and checks whether a talk, a free way or a
 * fight follows. Come prepares the player, with or without Lidia, and enters the street; Walk
 * moves until something happens; AssertAllFight checks who has joined the battle. Walk does not
 * say why it stopped, so callers look at the dialog, the battle or the position afterwards. One
 * test leaves the street for another level and lets two people shoot at the same moment.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>Whoever goes down the street is spoken to before anybody shoots, and may come to an agreement or a fight.</summary>
public sealed class StreetTests : WholeGame
{
    const int Slot = 6;

    static readonly Vector3 end = new(77, 0, 41);
    static readonly Vector3 begin = new(17, 0, 41);
    static readonly string[] strays = ["Stray_Crates", "Stray_Road", "Stray_Barrier", "Stray_Barrels"];

    /// <summary>
    /// Runs before each test and each row of data, so they all begin with a new game at noon.
    /// </summary>
    public StreetTests()
    {
        World.NewGame(true);
        World.worldTime.SetStartWorldTime(WorldTime.ToTime(12, WorldTime.TimeMode.Hour));
    }

    [Theory]
    [InlineData("let_lidia")]
    [InlineData("say_proud")]
    [InlineData("pay")]
    public void An_agreement_frees_the_way(string answer)
    {
        Come(answer == "let_lidia");
        if (answer == "say_proud")
            Player.Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.Speech, 60);
        // Exactly the 25 tokens that the payment uses up, so that none may be left below. The
        // other answers begin and end with none.
        if (answer == "pay")
            Give("Item/Tokens", 25);
        Walk(end);
        Assert.True(Dialog.InDialog, $"nobody speaks up until {Player.Position}");
        Say("street.toll", answer, "thanks");
        Walk(end);
        Assert.False(World.battle.InBattle || Dialog.InDialog);
        Assert.InRange(Vector3.Distance(Player.Position, end), 0, 3);
        Assert.Equal(0, Count("Tokens"));

        // The agreement does not cover the chest: opening its lock brings the four strays and two
        // more into battle.
        World.gameEvents.OnLockInteract(app.Scene.Find("Loot")!.Get<ChestComponent>()!, GameEvents.LockInteractEventType.LockOpen);
        AssertAllFight([.. strays, "Ambush_Left", "Ambush_Right"]);
    }

    [Fact]
    public void Whoever_turns_back_is_asked_again_and_whoever_walks_on_has_a_fight()
    {
        Come(true);
        // The first round ends with a retreat and the second beside the strays, from where the
        // player walks on after loading.
        for (var times = 0; times < 2; times++)
        {
            Walk(end);
            Assert.True(Dialog.InDialog && !World.battle.InBattle);
            Say("street.toll", "leave");
            app.RunFrames(120);
            Assert.False(Dialog.InDialog || World.battle.InBattle);
            if (times > 0)
                continue;
            Player.Use(Person("Stray_Crates"));
            // The wait ends with a talk or with shots, and the second half of the condition
            // accepts only the talk.
            Assert.True(app.RunUntil(() => Dialog.InDialog || World.battle.InBattle, 15) && Dialog.InDialog, "whoever comes to pay after all is shot");
            Say("street.toll", "leave");
            Walk(begin);
        }
        Assert.True(SaveGameLogic.SaveGame(World, Slot, false));
        Assert.True(LoadGameLogic.LoadGame(World, Slot));
        app.RunFrames(5);
        Arrive("Street");
        app.RunFrames(120);
        // Right after loading, the player still stands where the talk was broken off. Silence here
        // means that the warning was saved with the game.
        Assert.False(Dialog.InDialog || World.battle.InBattle, "the save has forgotten what was said");
        Walk(end);
        AssertAllFight(strays);
    }

    [Fact]
    public void Nobody_gets_past_them_through_the_fields_once_they_have_named_their_price()
    {
        Come(false);
        Walk(end);
        Say("street.toll", "leave");
        // Both places lie at z = 15, well off the road at z = 41, and are still reached in peace.
        foreach (var place in (Vector3[])[new(29, 0, 15), new(71, 0, 15)])
        {
            Walk(place);
            Assert.False(World.battle.InBattle);
        }
        // Coming up to the last stray after the detour is what starts the fight; only this one is
        // required to take part.
        Walk(Person("Stray_Barrels").Position);
        AssertAllFight("Stray_Barrels");
    }

    [Theory]
    [InlineData("fight")]
    [InlineData("")]
    public void Whoever_wants_a_fight_has_all_four(string answer)
    {
        Come(true);
        if (answer.Length > 0)
        {
            Walk(end);
            Say("street.toll", answer);
        }
        else
        {
            // An empty answer stands for an attack without a word.
            Give("Weapon/Stone");
            Player.Teleport(new Vector3(61, 0, 39), true, false);
            World.Player!.Attack(Person("Stray_Barrier"), CharacterComponent.Aim.Torso);
        }
        AssertAllFight(strays);
    }

    /// <summary>Each shot waits until its target has done what it is doing.</summary>
    [Fact]
    public void Two_who_shoot_at_each_other_at_once_both_get_to_it()
    {
        Go("Way_Wreck");
        var foe = Person("Lookout");
        var revolver = (Weapon)Make("Weapon/Revolver");
        revolver.Ammo.Count = 6;
        Player.Character.MainItem[0] = revolver;
        Player.Teleport(foe.Position + new Vector3(4, 0, 0), true, false);
        // No frame passes between the two attacks, so both are under way before either shot can
        // fall.
        Player.Attack(foe, CharacterComponent.Aim.Torso);
        foe.Attack(Player, CharacterComponent.Aim.Torso);
        Assert.True(Player.InWaitAnimation && foe.InWaitAnimation);
        // Over when the revolver has fired and the foe is dead or free again. If each waited for
        // the other, neither would happen.
        Assert.True(app.RunUntil(() => SkipLesson() && revolver.Ammo.Count < 6 && (foe.IsDead || !foe.InWaitAnimation), 10), "each waits for the other");
    }

    /// <summary>
    /// The first name matters: Lidia, if she is on the level, must be an enemy of that person.
    /// </summary>
    void AssertAllFight(params string[] who)
    {
        bool Fights(string name) => World.FindCharacterByName(name).Exists(out var stray) && World.battle.InBattleQueue(stray);
        // The result is dropped on purpose, since the check below names whoever is missing.
        app.RunUntil(() => SkipLesson() && who.All(Fights), 10);
        Assert.All(who, x => Assert.True(Fights(x), $"{x} stands by"));
        if (World.FindCharacterByName("Lidia").Exists(out var lidia))
            Assert.True(app.RunUntil(() => lidia.IsEnemy(Person(who[0])), 1), "Lidia stands by");
    }

    void Come(bool withLidia)
    {
        if (withLidia)
        {
            // Lidia is found in the camp, so the notes and her place in the team are set there,
            // before the street is entered.
            Go("Camp");
            World.notebook.AddNote("bowl_shared");
            World.notebook.AddNote("lidia_joined");
            Person("Lidia").Character.Caps.Set(Character.CharacterCaps.TeamMate);
        }
        Go("Street");
    }

    void Walk(Vector3 place)
    {
        Assert.True(app.RunUntil(() => !Dialog.InDialog, 5), "the talk has no end");
        World.Player!.MoveTo(place, 1, true);
        // The path needs a moment to exist. Without these frames its absence would be taken for
        // arrival at once.
        app.RunFrames(10);
        app.RunUntil(() => SkipLesson() && (Dialog.InDialog || World.battle.InBattle || !Player.HasPath), 60);
    }
}

/*
 * Plays stretches of the real game with the companions: each test travels with Go, takes somebody
 * along with Join, and runs frames until something has happened or the time is up. People are
 * looked up again with Person after a journey or a load, because the level around them has
 * changed. Helpers such as EndTurnsOfOthers act inside the condition of RunUntil and return true,
 * so they run every frame before the question behind them is asked.
 */
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>The three who come along: what they carry, learn and did lasts over levels and saves, and ends with them.</summary>
public sealed class CompanionTests : WholeGame
{
    const int Slot = 5;

    /// <summary>
    /// The test class is made anew for each case, so every case begins with a new game.
    /// </summary>
    public CompanionTests() => World.NewGame(true);

    [Theory]
    [InlineData("Lidia", "Camp")]
    [InlineData("Havel", "LastWater")]
    [InlineData("Dog", "Camp")]
    public void A_companion_keeps_what_was_given_and_learned_until_death(string name, string home)
    {
        Go(home);
        Join(name);
        Assert.True(Person(name).Character.CharProto!.SpecTreeView.IsValid(), "has nothing to learn");
        // Three kinds of things to keep: an item, a skill bonus and a count of battles. All three
        // are looked for after the load.
        Person(name).Character.Inventory.Add(Make("Item/Gears"), false);
        Person(name).Character.GetProtoStats()!.SetSkillBonus(CharacterStats.Skill.FirstAid, 17);
        Person(name).Character.results.AddData(CharacterResults.Data.Battles, 3);

        // The bag is reached as a player would reach it, through the talk and its trade button.
        World.PlayerCharacter!.DoDialog(Person(name).SceneObject, null);
        Assert.True(app.RunUntil(() => Hud.Dialog.InDialog, 5));
        app.RunFrames(30);
        Hud.TutorialOverlay.Hide();
        Assert.True(Hud.Dialog.SceneObject.FindDeep("Trade")!.ActiveInHierarchy, "there is no way to the bag");
        Hud.Dialog.OnBarterClick();
        app.RunFrames(30);
        Assert.True(Hud.Inventory.IsActive);
        // The inventory has to open on the companion, not on the player.
        Assert.Equal(name, CharacterSelectorHUD.GetCurrent().Name);
        Hud.TutorialOverlay.Hide();
        Hud.DeactivateInventory();
        app.RunFrames(10);

        Go("Landing");
        Assert.True(SaveGameLogic.SaveGame(World, Slot, false));
        // Emptied after saving, so the gears found later must have come from the saved game.
        Person(name).Character.Inventory.Clear();
        Assert.True(LoadGameLogic.LoadGame(World, Slot));
        app.RunFrames(5);
        // The level goes on loading over several frames after LoadGame returns, so the test waits
        // for the player to be ready.
        Assert.True(app.RunUntil(() => !World.IsLevelLoading && World.PlayerCharacter is { IsInited: true }, 20));
        app.RunFrames(30);
        var who = Person(name);
        Assert.True(who.IsTeamMate);
        Assert.Contains(who.Character.Inventory.GetItems(), x => x.Prototype!.Name == "Gears");
        Assert.Equal((17, 3), (who.Character.GetProtoStats()!.GetSkillBonus(CharacterStats.Skill.FirstAid), (int)who.Character.results.GetData(CharacterResults.Data.Battles)));

        // Death has to undo the companionship: the loss stands in the log, the team and the
        // notebook forget the name, and the belongings can still be taken from the body.
        who.Kill(CharacterComponent.KillMode.Log | CharacterComponent.KillMode.ScriptEvent);
        app.RunFrames(30);
        Assert.True(who.CanLoot);
        Assert.Contains(Localization.Translate($"#camp.losses.{name.ToLowerInvariant()}"), Hud.Log.Lines);
        Assert.DoesNotContain(World.GetAllTeamMates(), x => x.Name == name);
        Assert.False(World.notebook.HasNote("with_" + name), "the road still thinks that they come along");
        Assert.Contains(who.Character.Inventory.GetItems(), x => x.Prototype!.Name == "Gears");
    }

    [Theory]
    [InlineData("Lidia", "Camp")]
    [InlineData("Havel", "LastWater")]
    public void Who_is_left_by_the_road_is_found_at_home(string name, string home)
    {
        Go(home);
        Join(name);
        Go("Way_Halt");
        Assert.True(Person(name).IsTeamMate);
        // Leaves the companion behind at the halt. From there they must vanish from the scene
        // within the time limit, and stand at home without being in the party.
        Person(name).Character.Caps.Set(Character.CharacterCaps.None);
        Assert.True(app.RunUntil(() => HasPeace() && app.Scene.Find(name) == null, 15), "waits where nobody comes back to");
        Go(home);
        Assert.False(Person(name).IsTeamMate);

        // Sometimes a wolf comes. Nobody goes home in the middle of a fight, which would wait for the player.
        static bool HasPeace()
        {
            // Copied first, since a kill may change the list of fighters.
            foreach (var wolf in World.battle.Fighters.Where(x => x.Name == "Halt_Guard").ToArray())
                wolf.Kill(CharacterComponent.KillMode.Log);
            return true;
        }
    }

    [Fact]
    public void Who_stands_before_a_locker_makes_room()
    {
        Go("Camp");
        Join("Lidia");
        var locker = app.Scene.Find("Dial_Locker")!;
        // Lidia is put on the first of the points from which the locker is used, and the player
        // some way off. The lock can open just if she gives up the place.
        var place = locker.GetAllInChildren<PlacePoints>()[0].GetPoints(false)[0].Position;
        Player.Teleport(new(33, 0, 29), true, false);
        Person("Lidia").Teleport(place, true, false);
        app.RunFrames(2);
        locker.Get<LockerComponent>()!.Use(Player);
        Assert.True(app.RunUntil(() => Hud.pinMenu.IsShown, 15), "nobody gets to the lock");
    }

    /// <summary>The party arrives behind the player. The foes stay where they are, since nobody can shoot at who hides.</summary>
    [Fact]
    public void Whose_line_of_fire_the_player_blocks_finds_another_one()
    {
        Go("Camp");
        Join("Lidia");
        Go("Way_Wreck", "AttackPoint_1");
        // Seeded after the journey, so that the fight takes the same course each time.
        Rand.Seed(1);
        Assert.True(app.RunUntil(() => SkipLesson() && World.battle.InBattle, 20), "nobody attacks");
        var lidia = Person("Lidia");
        // Once whom she knows of are shot, she has no more turns.
        for (var turn = 1; turn <= 3 && (turn == 1 || lidia.InBattle); turn++)
        {
            Assert.True(app.RunUntil(() => SkipLesson() && EndTurnsOfOthers() && World.battle.IsOwnTurn(lidia), 60), "her turn doesn't come");
            // Filled up to 5 before each turn, so any lower number afterwards means that she
            // fired.
            lidia.Character.Weapon!.Ammo.Count = 5;
            // Remembered as numbers, to be compared once she may have moved.
            var cell = (lidia._cell.X, lidia._cell.Y);
            Assert.True(app.RunUntil(() => SkipLesson() && !World.battle.IsOwnTurn(lidia), 60), "her turn doesn't end");
            // A shot or a step is enough. A turn with neither means that she stood behind the
            // player and let it pass.
            Assert.True(lidia.Character.Weapon!.Ammo.Count < 5 || (lidia._cell.X, lidia._cell.Y) != cell, $"she does nothing in turn {turn}");
        }

        bool EndTurnsOfOthers()
        {
            // Takes the points from whoever else has the turn, so that it soon comes to Lidia.
            if (World.battle.GetCurrentCharacter is { } holder && holder != lidia)
                holder.Character.AP = 0;
            return true;
        }
    }

    /// <summary>Nobody tells those to get up who left the place where they sat.</summary>
    [Theory]
    [InlineData("Lidia")]
    [InlineData("Dog")]
    public void A_fight_does_not_wait_for_who_still_sits(string name)
    {
        Go("Camp");
        Join(name);
        app.RunFrames(60);
        // She or the dog starts to sit just before the journey, and nothing at the new place ends
        // it.
        Person(name).PlayAnim("Sit");
        Go("Way_Wreck", "AttackPoint_1");
        var who = Person(name);
        Assert.True(app.RunUntil(() => SkipLesson() && EndPlayersTurn() && World.battle.IsOwnTurn(who), 60), "the turn doesn't come");
        Assert.True(app.RunUntil(() => SkipLesson() && !World.battle.IsOwnTurn(who), 60), "sits for ever");

        static bool EndPlayersTurn()
        {
            if (World.battle.IsOwnTurn(Player))
                Player.Character.AP = 0;
            return true;
        }
    }

    /// <summary>Lidia and Havel are of one faction. Only who stays outside the party may hold the deed against the player.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_along_is_no_enemy_after_another_companion_was_aimed_at(bool along)
    {
        Go("Camp");
        Join("Lidia");
        app.RunFrames(60);
        Go("LastWater");
        var havel = Person("Havel");
        if (along)
            Join("Havel");
        // The player aims at Lidia, which throws her out of the party and makes her an enemy. What
        // this does to Havel depends on whether he came along.
        Person("Lidia").OnAimed(Player);
        Assert.Equal((false, true), (Person("Lidia").IsTeamMate, Person("Lidia").IsEnemy(Player)));
        Assert.Equal(!along, havel.IsEnemy(Player));
        // The same with a war that others began.
        World.relationship.Set("player", "guests", 0);
        // Asked both ways, since each of the two could see the other as an enemy alone.
        Assert.Equal((!along, !along), (havel.IsEnemy(Player), Player.IsEnemy(havel)));
    }

    /// <summary>
    /// Brings somebody into the party without playing the story for it. The notes of both people
    /// are written whatever the name, and "with_" plus the name is the one that must be gone after
    /// a death. The companion also counts as fed at the present time.
    /// </summary>
    void Join(string name)
    {
        foreach (var note in (string[])["bowl_shared", "lidia_joined", "havel_joined", "with_" + name])
            World.notebook.AddNote(note);
        Person(name).Entity!.AddKeyValue("FED", $"{World.worldTime.Time}");
        Person(name).Character.Caps.Set(Character.CharacterCaps.TeamMate);
    }
}

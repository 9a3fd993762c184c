/*
 * Follows the dog through her time as a companion and her return to her place in the camp. The
 * first test feeds her, takes her to another level, saves and loads there, then moves the clock
 * past her patience and looks for her back in the camp. The second moves her away, waits until she
 * has walked back, and then watches the log for errors while a video is shown.
 */
using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>The camp's dog on the road: fed she stays, also over a save; unfed she is back at the fire.</summary>
public sealed class DogTests : WholeGame
{
    public DogTests() => Go("Camp");

    CharacterComponent Dog => Person("Dog");

    [Fact]
    public void Who_feeds_her_has_company_until_she_goes_hungry()
    {
        Player.Character.Inventory.Add(Make("Consumable/Fish"), false);
        Talk("Dog", "talks.dog", "give_fish", "come", "good");
        Assert.True(Dog.IsTeamMate);
        Assert.Equal("Comma", Dog.GetShortName());
        // Given to her on the road, this perk must still be there at the end, after the save, the
        // load and her return.
        Dog.Character.GetProtoStats()!.PerksObservable.Add(CharacterStats.Perk.SP_DOG_Damage);

        Go("Landing");
        Assert.True(Dog.IsTeamMate);
        Player.Teleport(app.Scene.Find("Lost_Luggage")!.Position + new Vector3(2, 0, -2), true, false);
        Assert.True(app.RunUntil(() => SkipLesson() && Dog.Character.HasKey("SMELT_LANDING"), 5), "she smells nothing");
        Assert.True(SaveGameLogic.SaveGame(World, 7, false));
        LoadGameLogic.LoadGame(World, 7);
        Assert.True(app.RunUntil(() => !World.IsLevelLoading && World.LevelName == "Landing" && Player.IsInited, 10));
        app.RunFrames(30);
        Assert.True(Dog.IsTeamMate, "she is lost with the save");
        // 47 hours must keep her and 2 more must lose her, so the limit is held between 47 and 49
        // hours.
        World.worldTime.ScrollTime(47 * WorldTime.HourInMs);
        app.RunFrames(60);
        Assert.True(Dog.IsTeamMate, "she leaves too soon");
        World.worldTime.ScrollTime(2 * WorldTime.HourInMs);
        Assert.True(app.RunUntil(() => SkipLesson() && app.Scene.Find("Dog") == null, 10), "she stays unfed");
        Go("Camp");
        Assert.False(Dog.IsTeamMate);
        Assert.InRange(Vector3.Distance(Dog.Position, new Vector3(43, 0, 39)), 0, 3);
        Assert.True(Dog.HasPerk(CharacterStats.Perk.SP_DOG_Damage), "she has forgotten what she learned");
    }

    [Fact]
    public void She_returns_to_her_place_and_misses_nothing_while_a_film_hides_it()
    {
        Dog.Teleport(new Vector3(49, 0, 37), true, true);
        Assert.True(app.RunUntil(() => SkipLesson() && Vector3.Distance(Dog.Position, app.Scene.Find("Dog.place")!.Position) < 1, 10), "she stays away");
        var errors = new List<string>();
        // The handler is kept in a variable so that the very same delegate can be removed from the
        // log afterwards.
        Action<LogEntry> hear = entry => errors.AddRange(entry.Kind >= LogKind.Error ? [entry.Message] : []);
        Hud.ShowVideo("DemoIntro", "", "", false, false);
        app.RunFrames(1);
        // Makes sure that her place really cannot be found during the film, otherwise the silent
        // log would prove nothing.
        Assert.Null(app.Scene.Find("Dog.place"));
        Log.Written += hear;
        app.RunFrames(240);
        Log.Written -= hear;
        Assert.Empty(errors);
    }
}

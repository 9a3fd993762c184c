using System.Numerics;
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Content.Tests;

/// <summary>The camp's dog on the road: fed she stays, also over a save; unfed she is back at the fire.</summary>
public sealed class DogTests : IDisposable
{
    readonly App app;

    public DogTests()
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
        Go("Camp");
    }

    static Game World => Game.World;

    static CharacterComponent Player => World.PlayerCharacter!;

    CharacterComponent Dog => app.Scene.Find("Dog")!.Get<CharacterComponent>()!;

    public void Dispose() => app.Dispose();

    [Fact]
    public void Who_feeds_her_has_company_until_she_goes_hungry()
    {
        Player.Character.Inventory.Add(Make("Consumable", "Fish"), false);
        Player.DoDialog(Dog.SceneObject, null);
        Say("give_fish", "come", "good");
        Assert.True(Dog.IsTeamMate);
        Assert.Equal("Comma", Dog.GetShortName());
        Dog.Character.GetProtoStats()!.PerksObservable.Add(CharacterStats.Perk.SP_DOG_Damage);

        Go("Landing");
        Assert.True(Dog.IsTeamMate);
        Player.Teleport(app.Scene.Find("Lost_Luggage")!.Position + new Vector3(2, 0, -2), true, false);
        Assert.True(app.RunUntil(() => NoLesson() && Dog.Character.HasKey("SMELT_LANDING"), 5), "she smells nothing");
        Assert.True(SaveGameLogic.SaveGame(World, 7, false));
        LoadGameLogic.LoadGame(World, 7);
        Assert.True(app.RunUntil(() => !World.IsLevelLoading && World.LevelName == "Landing" && Player.IsInited, 10));
        app.RunFrames(30);
        Assert.True(Dog.IsTeamMate, "she is lost with the save");
        World.worldTime.ScrollTime(47 * WorldTime.HourInMs);
        app.RunFrames(60);
        Assert.True(Dog.IsTeamMate, "she leaves too soon");
        World.worldTime.ScrollTime(2 * WorldTime.HourInMs);
        Assert.True(app.RunUntil(() => NoLesson() && app.Scene.Find("Dog") == null, 10), "she stays unfed");
        Go("Camp");
        Assert.False(Dog.IsTeamMate);
        Assert.InRange(Vector3.Distance(Dog.Position, new Vector3(43, 0, 39)), 0, 3);
        Assert.True(Dog.HasPerk(CharacterStats.Perk.SP_DOG_Damage), "she has forgotten what she learned");
    }

    static bool NoLesson()
    {
        World.HUD.TutorialOverlay.Hide();
        return true;
    }

    static Item Make(string kind, string name) => (Item)ResourceManager.Load<ItemProto>($"Entities/{kind}/{name}", ResourceManager.EXT_ASSET)!.CreateEntity()!;

    void Say(params string[] answers)
    {
        foreach (var answer in answers)
        {
            Assert.True(app.RunUntil(() => World.HUD.Dialog.InDialog, 5));
            app.RunFrames(20);
            var text = Localization.Translate("#talks.dog." + answer);
            World.HUD.Dialog.Choose(Enumerable.Range(0, World.HUD.Dialog.AnswersCount).First(i => text.EndsWith(World.HUD.Dialog.SceneObject.Find(DialogHUD.GetAnswerItemPath(i + 1))!.Find("Text")!.Get<Label>()!.Text, StringComparison.Ordinal)));
            app.RunFrames(20);
        }
    }

    void Go(string level)
    {
        World.NextLevel(level, "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => World.LevelName == level && !World.IsLevelLoading, 10));
        app.RunFrames(30);
    }
}

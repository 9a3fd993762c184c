using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.Tests;

namespace Zelk.Content.Tests;

/// <summary>The game as players have it, without a window, from the main menu to wherever a test goes.</summary>
public abstract class WholeGame : IDisposable
{
    protected WholeGame(bool phone = false)
    {
        DataTypes.Add(typeof(Game).Assembly);
        DeviceMetrics.PretendsPhone = phone;
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
    }

    protected readonly App app;

    protected static Game World => Game.World;

    protected static CharacterComponent Player => World.PlayerCharacter!;

    protected static PlayerHUD Hud => World.HUD;

    protected static DialogHUD Dialog => Hud.Dialog;

    public virtual void Dispose()
    {
        app.Dispose();
        DeviceMetrics.PretendsPhone = false;
    }

    protected void Go(string level, string entrance = "EnterPoint")
    {
        World.NextLevel(level, entrance, false, false);
        Arrive(level);
    }

    protected virtual void Arrive(string level)
    {
        Assert.True(app.RunUntil(() => World is { IsLevelLoading: false, PlayerCharacter.IsInited: true } && World.LevelName == level, 30), $"nobody gets to {level}");
        // A new game begins with a look around.
        if (World.IsTutorialMode || World.IsPrologueMode)
            Assert.True(app.RunUntil(() => SkipLesson() && World.WaitInput(false), 10), "nobody may play");
        app.RunFrames(30);
        Hud.TutorialOverlay.Hide();
    }

    protected CharacterComponent Person(string name) => app.Scene.Find(name)!.Get<CharacterComponent>()!;

    /// <param name="thing">Folder and name: Item/Rope.</param>
    protected static Item Make(string thing, int count = 1)
    {
        var item = (Item)App.Current.Assets.Load<ItemProto>("Entities/" + thing)!.CreateEntity()!;
        if (item.Collectable)
            item.Count = count;
        return item;
    }

    protected static void Give(string thing, int count = 1) => Player.Character.Inventory.Add(Make(thing, count), false);

    protected static int Count(string name) => Player.Character.Inventory.GetItems().Where(x => x.Prototype!.Name == name).Sum(x => x.Count);

    /// <summary>True always: for waits during which lessons may come, which stop the world.</summary>
    protected static bool SkipLesson()
    {
        Hud.TutorialOverlay.Hide();
        return true;
    }

    protected void Greet(string whom)
    {
        Assert.True(app.RunUntil(() => !Dialog.InDialog, 5), "the last talk has no end");
        Player.DoDialog(Person(whom).SceneObject, null);
        Assert.True(app.RunUntil(() => Dialog.InDialog, 5), $"{whom} says nothing");
    }

    /// <summary>Holds a talk to its end, by the keys of the answers in a file of texts, or in another one after a "#".</summary>
    protected void Talk(string with, string file, params string[] answers)
    {
        Greet(with);
        Say(file, answers);
        Assert.True(app.RunUntil(() => !Dialog.InDialog, 5), "the talk has no end");
    }

    protected void Say(string file, params string[] answers)
    {
        foreach (var answer in answers)
        {
            app.RunFrames(20);
            Assert.True(Dialog.InDialog, $"the talk is over before '{answer}'");
            Answers.Choose(Localization.Translate(answer.StartsWith('#') ? answer : $"#{file}.{answer}"));
        }
        app.RunFrames(5);
    }
}

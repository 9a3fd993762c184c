/*
 * Opens the shipped project without a display and checks starting a player, leaving the menu
 * scene, fighting and beginning a new game. The constructor registers the game's types, builds the
 * app, loads the MainMenu scene and runs it until the player character is initialised, so a test
 * may use World.PlayerCharacter at once. World is a shortcut to the static Game.World, which the
 * tests share with the running app, and Dispose closes that app.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;
using static Zelk.CharacterStats;

namespace Zelk.Tests;

/// <summary>The game's own scene, as the program opens it.</summary>
public sealed class NewGameTests : IDisposable
{
    readonly App app;

    public NewGameTests()
    {
        DataTypes.Add(typeof(Game).Assembly);
        app = new App(new HeadlessHost(), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Assert.True(app.RunUntil(() => Game.World is { PlayerCharacter.IsInited: true }, 5));
    }

    static Game World => Game.World;

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(0, Perk.None, "BaseMale11")]
    [InlineData(1, Perk.None, "BaseFemale6")]
    [InlineData(0, Perk.Special_Spec, "BaseMale11_Spec")]
    [InlineData(3, Perk.Special_Stalker, "BaseFemale6_Stalker")]
    public void Players_get_the_body_of_their_face_and_past(int ava, Perk past, string body)
    {
        var before = World.PlayerCharacter!.Character;
        // Adding and then removing the perk leaves Special_Op absent, so the body depends on the
        // perk given in the row.
        before.GetProtoStats()!.PerksObservable.Add(Perk.Special_Op);
        before.GetProtoStats()!.PerksObservable.Remove(Perk.Special_Op);
        if (past != Perk.None)
            before.GetProtoStats()!.PerksObservable.Add(past);
        (before._hair, World.PlayerAva) = (Character.Hair.Tail, ava);
        // The reference in before is taken ahead of this call because PlayerCharacter is read
        // afresh afterwards. Hair and prototype must carry over, and exactly one character may
        // count as the player.
        World.LoadNewPlayer();
        app.RunFrames(3);
        var player = World.PlayerCharacter!;
        Assert.Equal((body, "Player", Character.Hair.Tail, true), (player.Character.creatureProto!.Name, player.Name, player.Character._hair, player.IsPlayer));
        Assert.Same(before.CharProto, player.Character.CharProto);
        Assert.Single(World.GetAllCharacters(), x => x.IsPlayer);
    }

    [Fact]
    public void Who_sits_gets_up_for_a_fight()
    {
        World.NextLevel("Camp", "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => World.FindCharacterByName("Guard") is { Animation: not null } guard && guard.Animation.CurrentState().Name == "Sit_Guard", 10));
        foreach (var name in new[] { "Guard", "Dog", "Stray_1", "Player" })
            World.battle.ToBattle(World.FindCharacterByName(name)!, false);
        // The turn has to pass through the others and reach the player within the limit; if it
        // does not, the message names whoever holds it.
        Assert.True(app.RunUntil(() => World.battle.IsOwnTurn(World.PlayerCharacter!), 60), $"{World.battle.GetCurrentCharacter?.Name} holds everybody up");
    }

    [Fact]
    public void A_new_game_forgets_the_old_one_and_begins_in_a_level()
    {
        // Leaves a Camp.dat in the progress folder. The exact list of names asserted below would
        // show it if the new game kept it.
        SaveGameLogic.SaveItems(SaveGameLogic.GetProgressPath("Camp.dat"), EntityComponent.SaveMask.Level, true);
        World.NewGame(true);
        World.NextLevel("Camp", "EnterPoint", false, false);
        Assert.True(app.RunUntil(() => World.LevelName == "Camp" && !World.IsLevelLoading, 5));
        app.RunFrames(30);
        // Names are sorted because GetFiles promises no order.
        Assert.Equal(["old.dat", "old.fog"], Directory.GetFiles(SaveGameLogic.ProgressPath).Select(Path.GetFileName).Order());
        Assert.Contains(World.GetAllCharacters(), x => x.Name == "Cook");
        Assert.Equal(App.Current.Scene.Find("EnterPoint")!.Position.X, World.PlayerCharacter!.Position.X, 1f);

        // Whoever sees a window or waits for others gives no orders to the world.
        Assert.True(app.RunUntil(() => World.WaitInput(true), 5));
        World.battle.ToBattle(World.FindCharacterByName("Stray_1")!, false);
        World.battle.ToBattle(World.PlayerCharacter, false);
        // In a battle the two arguments give different answers; with the console open, as below,
        // even WaitInput(false) refuses.
        Assert.Equal((false, true), (World.WaitInput(true), World.WaitInput(false)));
        World.ToggleConsole();
        Assert.Equal((false, true), (World.WaitInput(false), World.Player!.LockInput));
    }
}

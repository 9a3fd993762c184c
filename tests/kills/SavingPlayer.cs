/*
 * Starts the game without a window on a given folder, goes on from the save in slot 1 or enters
 * the first level, then saves up to 200 times and prints a line after each. The running number
 * travels inside the save, as a key on the player's character, so a later run counts on from what
 * it loaded.
 */
using Zelk.Engine;
using Zelk.Engine.Tests;
using Zelk.SaveLoad;

namespace Zelk.Kills;

/// <summary>Goes on with the last save and then saves again and again, telling of each.</summary>
static class SavingPlayer
{
    const int Slot = 1;

    /// <summary>More than fit into its life, unless nobody is left to kill it.</summary>
    const int MostSaves = 200;

    const string Counter = "SAVES_MADE";

    static Game World => Game.World;

    public static void Play(string folder)
    {
        System.Console.SetError(TextWriter.Null);
        DataTypes.Add(typeof(Game).Assembly);
        using var app = new App(new HeadlessHost(folder: folder), ProjectFolder.Content);
        Scenes.Load("MainMenu");
        Wait(app, () => World is { PlayerCharacter.IsInited: true } && World.MainMenuStorage != null);
        if (SaveGameLogic.SaveExist(Slot))
        {
            if (!LoadGameLogic.LoadGame(World, Slot))
                throw new InvalidDataException("The save is refused.");
        }
        else
            FirstLevel.Enter(skipLessons: true);
        // Loading must be seen to begin before its end is awaited. The menu already has a player
        // who is ready, so the next wait alone could pass at once and hand over the wrong one.
        Wait(app, () => World.IsLevelLoading);
        Wait(app, () => !World.IsLevelLoading && World.PlayerCharacter is { IsInited: true });
        var player = World.PlayerCharacter!.Character;
        var made = player.HasKey(Counter) ? int.Parse(player.GetValue(Counter)) : 0;
        Tell("loaded", made);
        // With 7 loaded, end is 207 and the numbers saved are 8 to 207.
        for (var end = made + MostSaves; made < end;)
        {
            // The number goes in before the save, so that the save holds the one told right after
            // it.
            player.AddKeyValue(Counter, (++made).ToString());
            if (!SaveGameLogic.SaveGame(World, Slot, false))
                throw new IOException("Nothing was saved.");
            Tell("saved", made);
            app.RunFrames(1);
        }
    }

    static void Wait(App app, Func<bool> ready)
    {
        for (var frame = 0; !ready(); frame++)
        {
            if (frame > 3000)
                throw new TimeoutException("The game doesn't come up.");
            app.RunFrames(1);
        }
    }

    static void Tell(string what, int number)
    {
        System.Console.WriteLine($"{what} {number} {Game.GetAllEntities().Length}");
        System.Console.Out.Flush();
    }
}

/*
 * Checks the header of a save, the part that holds the level, the clock, the player and the like.
 * One test loads a hand-written header over a changed game and looks at which level files remain
 * in the work folder. The other pins the names and order of the keys, and the text form of
 * transforms, on which reading older saves depends.
 */
using JSon;
using Xunit;
using Zelk.Engine;
using Zelk.SaveLoad;

namespace Zelk.Tests;

public sealed class HeaderTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("", "Camp")]
    [InlineData(", \"save_version\":\"6\"", "Camp")]
    [InlineData(", \"save_version\":\"7\"", "Camp,Lost_DownBus_2,Lost_Zil_1")]
    [InlineData(", \"save_version\":\"8\"", "Camp,Lost_DownBus_2,Lost_Zil_1,Z_EvilChristmas")]
    public void Levels_made_anew_are_forgotten_by_saves_from_before(string version, string kept)
    {
        // Each level gets a .dat and a .fog file, so the test can see that both go or stay
        // together.
        foreach (var level in new[] { "Lost_Zil_1", "Lost_DownBus_2", "Z_EvilChristmas", "Camp" })
        {
            Files.WriteText($"Progress/{level}.dat", "[]");
            SaveGameLogic.SaveFogOfWar(level, new byte[4096]);
        }
        // These values differ from the expected ones, and the header below has no keys for them,
        // so loading has to reset them.
        var game = world.Game;
        (game.Vehicle, game.PlayerAva) = (new Game.VehicleData(), 3);
        game.SetGameDifficult(Game.GameDifficult.Expert);
        Files.WriteText("Progress/save.dat", $$"""{ "level":"Camp", "worldTime":"99999999999", "freeSkill":"4", "player_name":"Ann"{{version}} }""");
        LoadGameLogic.LoadHeader(game, SaveGameLogic.GetProgressPath("save.dat"));
        // The time exceeds what an int can hold, so it must be read as a long.
        Assert.Equal((99999999999, "Ann", 0, Game.GameDifficult.Normal, 4, true), (game.worldTime.Time, game.PlayerName, game.PlayerAva, game.GetGameDifficult, game._071_FIX_freeSkillPonts, game.Vehicle is null));
        var files = Directory.GetFiles(SaveGameLogic.ProgressPath).Select(Path.GetFileNameWithoutExtension).Where(x => x != "save").ToList();
        // Without a version, or with 6, just Camp stays. Version 7 also keeps the two Lost levels,
        // and version 8 keeps Z_EvilChristmas as well.
        Assert.Equal(kept, string.Join(",", files.Distinct().Order(StringComparer.Ordinal)));
        Assert.Equal(kept.Split(',').Length * 2, files.Count);
    }

    [Fact]
    public void The_keys_are_those_of_all_saves_ever_written()
    {
        var game = world.Game;
        game.AddVehicle("Car");
        TestWorld.Character("Dog").Character.Caps.Set(Character.CharacterCaps.TeamMate);
        var keys = new List<string>();
        foreach (var (key, _) in game.SerializeHeader())
            keys.Add(key);
        // The order counts as well as the names, so a key that is added, renamed or moved fails
        // here.
        Assert.Equal("level relationship worldTime notebook quest worldmap battleExp player_ava player_name player_bio worldmap_id worldPos_x worldPos_y battle difficult vehicle save_version stats teamMates", string.Join(" ", keys));
        Assert.Equal("""{"pos":[ "0", "0", "0" ], "rot":[ "0", "0", "0" ], "scale":[ "1", "1", "1" ]}""", Game.SerializeTransform(world.Game.SceneObject).ToString());
        // A coordinate that is no number reads as 0 and leaves its neighbours intact.
        Assert.Equal(new System.Numerics.Vector3(1.5f, 0, -2), Game.DeserializeVector3(JNode.Parse("""["1.5", "nothing", "-2"]""")!));
    }
}

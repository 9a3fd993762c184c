/*
 * Checks the text tools of the game: tokens between dollar signs that are filled in from the
 * player, the speaker and the world clock, numbers wrapped in colour tags, a language chosen on
 * the command line, and callbacks that may outlive their object. The tests run in a TestWorld,
 * which brings a game and a player. Command line and localization settings are static, so Dispose
 * puts them back before it ends the world.
 */
using Xunit;
using Zelk.Engine;
using Zelk.Utils;

namespace Zelk.Tests;

public sealed class TextToolTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose()
    {
        Application.CommandLine = [];
        Localization.CustomDirectory = "";
        Localization.EnableOverride(false);
        world.Dispose();
    }

    [Fact]
    public void Tokens_tell_how_the_player_and_the_speaker_are()
    {
        var (player, speaker) = (world.Player, TestWorld.Character("Anna"));
        // The clock stands at exactly two days, 2 × 86,400,000 = 172,800,000 ms. TIME and
        // DAYSTOTIME are therefore equal, and NEXTDAYTOTIME is one day more, 259,200,000.
        Game.World.worldTime.SetStartWorldTime(2 * WorldTime.DayInMs);
        var most = speaker.Character.Stats.HitPoints;
        // Damage is counted apart from the maximum, so CHARACTER.HP is expected as most - 4 and
        // CHARACTER.MAXHP still as most.
        speaker.Character.ReceivedDamage.Set(4);
        speaker.Character.AddKeyValue(GameConstants.KEY_COMMUNICATION_OBJ, "Radio");
        // MOOD is no built-in token. It is found among the player's own values, although the
        // speaker is the one passed to ParseValue.
        player.Character.AddKeyValue("MOOD", "calm");
        (string Token, object Value)[] cases =
        [
            ("TIME", 172800000), ("WEEK", 1), ("DAYSTOTIME", 172800000), ("NEXTDAYTOTIME", 259200000), ("VEHICLE.FUEL", "0.0"),
            ("PLAYER.HP", player.Character.HP), ("PLAYER.RAD", 0), ("PLAYER.MAXRAD", Radiation.MaxRadiation), ("PLAYER.MAXHUNGER", HungerAddiction.CriticalThreshold),
            ("SELF", "Anna"), ("CHARACTER.HP", most - 4), ("CHARACTER.MAXHP", most), ("CHARACTER.HIGHHP", (int)(most * 0.8f)), ("CHARACTER.LOWHP", (int)(most * 0.2f)),
            ("CHARACTER.EXPLEVEL", Game.CalcUpLevelXP(speaker.Character.Stats.Level, false)), ("COMMUNICATION.NAME", "Radio"), ("MOOD", "calm"), ("", ""),
        ];
        // Both sides carry the token, so a failure names the case it belongs to.
        foreach (var (token, value) in cases)
            Assert.Equal($"{token}: {value}", $"{token}: {GameUtils.ParseValue(speaker, $"${token}$")}");
        // Without a speaker these tokens become empty text and do not fail.
        Assert.Equal("", GameUtils.ParseValue(null, "$CHARACTER.HP$$COMMUNICATION.NAME$$SELF$"));
        // The value holds itself 20,000 times. One round gives 20,000 × 6 = 120,000 characters, a
        // second full one would give 2.4 billion, so the expansion has to stop early.
        player.Character.AddKeyValue("BOMB", string.Concat(Enumerable.Repeat("$BOMB$", 20000)));
        Assert.True(GameUtils.ParseValue(player, "$BOMB$").Length < 1_000_000);
    }

    [Fact]
    public void Numbers_are_coloured_by_what_they_mean()
    {
        Assert.Equal("<color=#ff0000ff>-3</color>", GameUtils.GetColorModifier(-3, "00ff00ff", "ff0000ff"));
        Assert.Equal("<color=#00ff00ff>+4</color>", GameUtils.GetColorModifier(4, "00ff00ff", "ff0000ff"));
        // Equal numbers stay plain, while 5 against 4 gets the first colour.
        Assert.Equal(("5", "<color=#g>5</color>"), (GameUtils.GetColorValue(5, 5, "g", "r"), GameUtils.GetColorValue(5, 4, "g", "r")));
        // Half of 7 is 3.5 and is cut towards zero. Rounding down would give -4 for the negative
        // one.
        Assert.Equal((3, -3), (GameUtils.IntPercent(7, 50), GameUtils.IntPercent(-7, 50)));
        // 33 in hex is 51, and 51 / 255 = 0.2. The last two digits are the alpha, and both cases
        // of letters are read.
        Assert.Equal(new Color(1, 0, 0.2f), GameUtils.HexToColor("FF0033ff"));
        Assert.ThrowsAny<Exception>(() => GameUtils.HexToColor("red"));
    }

    [Fact]
    public void The_command_line_chooses_language_and_texts()
    {
        world.Test.Write("own/ui_ru.json", """{ "greeting": "Привет" }""");
        // The last -lang has no value behind it. It must neither read past the end of the array
        // nor undo the ru chosen before, and the unknown -x is passed over.
        Application.CommandLine = ["-x", "-ldir", Path.Combine(world.Test.Folder, "own"), "-lang", "ru", "-lang"];
        // The command line is taken up when a Game starts, so a new one is added and given a frame
        // before the strings are loaded.
        new SceneObject("Next").Add<Game>();
        world.Test.App.RunFrames(1);
        Localization.LoadStrings("ui_");
        Assert.Equal(("ru", "Привет"), (Localization.Language, Localization.Localize("greeting")));
    }

    [Fact]
    public void Callbacks_of_destroyed_objects_stay_silent()
    {
        var (switched, heard) = (new SceneObject("Switched"), 0);
        Assert.True(CallbackHelper.InvokeSafe(switched.SetActive, false));
        Assert.False(switched.Active);
        switched.DestroyNow();
        // The delegate carries its object as target, so InvokeSafe can tell that it is destroyed.
        // It returns false when nothing was called, for a null callback as well.
        Assert.False(CallbackHelper.InvokeSafe(switched.SetActive, true));
        Assert.False(CallbackHelper.InvokeSafe(null, 1));
        Assert.True(CallbackHelper.InvokeSafe(x => heard += x, 2));
        Assert.Equal(2, heard);
    }
}

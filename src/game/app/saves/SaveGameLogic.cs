using System.Text;
using Zelk.Utils;

namespace Zelk.SaveLoad;

public static partial class SaveGameLogic
{
    /// <summary>
    /// Saves the running game into a slot. What the slot held before stays whole until the new archive is complete. False
    /// when nothing was saved: the log, and on wish a message, says why.
    /// </summary>
    public static bool SaveGame(Game game, int slotId, bool showMsg)
    {
        var player = game.PlayerCharacter;
        if (player == null || player.IsDead)
            return false;
        game.LevelChange.NoticeLostLevels();
        var path = GetSaveGamePath(slotId);
        var (archive, unfinished) = (path + ArchiveExtension, path + UnfinishedExtension);
        var failure = Attempt(() => WriteProgress(game), "notification.save_error_1")
            ?? Attempt(() => Files.Delete(unfinished), "notification.save_error_2")
            ?? Attempt(() => Pack(unfinished), "notification.save_error_4")
            ?? Attempt(() => KeptSaves.MakeRoom(slotId), "notification.save_error_3")
            ?? Attempt(() => ReplaceSave(unfinished, archive), "notification.save_error_3");
        // Only now is the slot's folder of an old version no longer the player's only copy.
        if (failure is null)
            Attempt(() => FileUtils.DeleteDirectoryRecursive(path), "");
        if (showMsg)
            game.Msg(true, failure ?? "notification.saved");
        return failure is null;
    }

    public static void SaveHeader(Game game, string path) => game.SerializeHeader().SaveToFileText(path, true);

    public static void SaveItems(string path, EntityComponent.SaveMask saveMask, bool optimizeJson)
    {
        if (!optimizeJson)
        {
            Game.SerializeItems(saveMask).SaveToFileText(path, false);
            return;
        }
        // Without a tree of all records, saving a large level takes half the time.
        var text = new StringBuilder("[ ");
        foreach (var record in Game.Records(saveMask))
        {
            if (text.Length > 2)
                text.Append(", ");
            record.SaveToString(text);
        }
        Write(path, Encoding.UTF8.GetBytes(text.Append(" ]").ToString()));
    }

    public static void SaveFogOfWar(string level, byte[] fogOfWar) => Write(GetProgressPath(level + ".fog"), fogOfWar);

    /// <summary>What the camera of the game sees, without the interface, a fifth as wide and high as the screen.</summary>
    public static bool SaveScreenshot(string path)
    {
        var camera = Camera.Main;
        if (camera == null)
            return false;
        var screen = App.Current.Host.ScreenSize;
        var picture = new RenderTarget((int)screen.X / 5, (int)screen.Y / 5, depth: false);
        // People are a few pixels high here: drawn twice as large and shrunk, they can be told apart.
        var drawn = new RenderTarget(picture.Width * 2, picture.Height * 2);
        try
        {
            // Behind a menu the camera shows no world, and clears to nothing.
            if (!camera.Repeat(drawn))
                DrawWorld(camera, drawn);
            Graphics.Copy(drawn, picture);
            Write(path, picture.EncodePng());
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
        finally
        {
            picture.Destroy();
            drawn.Destroy();
        }
    }

    static void DrawWorld(Camera camera, RenderTarget into)
    {
        using (camera.Borrow())
        {
            (camera.Target, camera.ClearMode) = (into, ClearMode.Sky);
            camera.LayerMask = Layers.Mask("Default", "Level", "Character", "Water", "Terrain");
            camera.Render();
        }
    }

    /// <summary>Puts a finished archive in the place of another in one step.</summary>
    public static void ReplaceSave(string saveSrc, string saveDst)
    {
        if (File.Exists(saveDst))
            Attempt(() => Files.SetReadOnly(saveDst, false), "");
        Files.Replace(saveSrc, saveDst);
    }

    /// <summary>Brings the work folder up to date.</summary>
    internal static void WriteProgress(Game game)
    {
        if (game.IsLevelLoading || game.LevelName is not { Length: > 0 } level || level == Game.BeforeFirstLevel)
            throw new InvalidOperationException("While a level loads there is no whole game to save.");
        SaveHeader(game, GetProgressPath(WorkFolder.HeaderFile));
        SaveItems(GetProgressPath(WorkFolder.PlayerFile), EntityComponent.SaveMask.Player, true);
        SaveItems(GetProgressPath(level + ".dat"), EntityComponent.SaveMask.Level, true);
        SaveFogOfWar(level, game.FogOfWar);
    }

    static void Pack(string archive)
    {
        SaveScreenshot(GetProgressPath(ScreenshotFile));
        if (!ZIPHelper.CompressDirectory(ProgressPath, archive))
            throw new IOException($"'{archive}' could not be written.");
        Attempt(() => MakeNewest(archive), "");
    }

    /// <summary>Whoever goes on with the last game gets this one, also when the clock was set back since the others.</summary>
    static void MakeNewest(string archive)
    {
        // No disk counts time in longer steps.
        var step = TimeSpan.FromSeconds(2);
        var others = Directory.GetFiles(Files.DataFolder, SAVE_WILDCARD)
            .Concat(Directory.GetDirectories(Files.DataFolder, "Save_*").Select(x => Path.Combine(x, WorkFolder.HeaderFile)));
        var newest = others.Select(Files.LastWrite).DefaultIfEmpty().Max();
        if (Files.LastWrite(archive) <= newest)
            Files.SetLastWrite(archive, newest + step);
    }

    /// <summary>A file of the work folder, which the next start of the game empties.</summary>
    static void Write(string path, byte[] bytes)
    {
        if (!Files.WriteBytes(path, bytes, lasting: false))
            throw new IOException($"'{path}' could not be written.");
    }

    /// <summary>The message for a step that failed, none for one that did not.</summary>
    static string? Attempt(Action step, string failure)
    {
        try
        {
            step();
            return null;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return failure;
        }
    }
}

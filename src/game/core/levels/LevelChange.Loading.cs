using System.Diagnostics;
using System.Text;
using Zelk.SaveLoad;
using Zelk.UI.Utils;
using static Zelk.EntityComponent;

namespace Zelk;

/// <summary>The second half of a change of level, spread over frames.</summary>
sealed partial class LevelChange
{
    /// <summary>The name of a level's root.</summary>
    public const string LevelObject = "Level";

    /// <summary>Where the party was, and where before. They outlive the game: whoever died or loaded another one left those places too.</summary>
    static (string Last, string Before) been = ("", "");

    Template? _levelProto;

    SceneObject? _levelGeometry;

    public void ReleaseLevel()
    {
        var level = GameUtils.FindInLevel(LevelObject);
        if (level != null)
            level.DestroyNow();
        ReleaseLevelResources();
    }

    public void ReleaseLevelResources()
    {
        if (_levelGeometry != null)
            _levelGeometry.DestroyNow();
        ResourceManager.Release(_levelProto, isAddressable: true);
        (_levelGeometry, _levelProto) = (null, null);
    }

    IEnumerator<Wait> LoadLevel(string level, string entrance, string left)
    {
        try
        {
            var steps = OpenLevel(level, entrance, left);
            while (steps.MoveNext())
                yield return steps.Current;
        }
        finally
        {
            // Whatever failed, the player can go on, and leave.
            IsLoading = false;
        }
        Log.Detail($"###Level loaded in: {Stopwatch.GetElapsedTime(_levelLoadStartTime).TotalSeconds:0.00}");
    }

    IEnumerator<Wait> OpenLevel(string level, string entrance, string left)
    {
        Log.Detail("<color=green>LoadLevelDelayed</color>");
        yield return Wait.FrameEnd;
        MakeRoom(level);
        LoadIcons();
        Log.Detail("<color=green>LoadLevelStep0</color>");
        var modelsDone = false;
        var stored = WorkFolder.FileAt(level + ".dat");
        Layout.DecodeAhead("Levels/" + level, Shown(level, stored), () => modelsDone = true);
        var place = new Arrival<Template>($"Levels/{level}/Level", ResourceManager.EXT_TEMPLATE);
        yield return Wait.Until(() => place.Done && modelsDone);
        Log.Detail("<color=green>LoadLevelStep1</color>");
        var stage = App.Current.Get<Stage>();
        stage.Veil();
        Build(level, place.Asset);
        game.HUD.GetLoadingWaitState?.SetShouldUpdate(true);
        var visited = File.Exists(stored) && Populate(stored, "");
        Log.Detail($"<color=green>LoadLevelStep1 {(visited ? 0 : 1)}</color>");
        if (!visited)
        {
            var list = new Arrival<TextAsset>($"Levels/{level}/Entities", ResourceManager.EXT_SCRIPT);
            yield return Wait.Until(() => list.Done);
            stage.Veil();
            if (list.Asset != null && list.Asset.Text.Length > 0)
                Populate(stored, list.Asset.Text);
        }
        if (game.HUD.Inventory.PNVSwitch.Exists(out var goggles))
            goggles.LoadSwitchState();
        if (visited)
            game.Fog.Load(level);
        else
            game.Fog.Reset();
        entrance = Enter(entrance, left);
        CountPlace(level);
        // Before the event, with which a new game asks for its first save.
        game.CircleSavesController.Reset();
        GlobalEvents.PerformEvent(new LevelLoaded(level, entrance));
        game.HUD.GetCanvasesSwitcher.SetCanvasesEnabled(CanvasesSwitcher.CanvasKind.UI, false);
        game.StartRoutine(Tidy());
    }

    /// <summary>The templates of whoever and whatever is in a level: any word of its list that is the name of one counts.</summary>
    static IEnumerable<string> Shown(string level, string stored)
    {
        var assets = App.Current.Assets;
        var list = File.Exists(stored) ? File.ReadAllBytes(stored) : assets.ReadFile($"Levels/{level}/Entities.json") ?? [];
        HashSet<string> words = [.. Encoding.UTF8.GetString(list).Split('"')];
        foreach (var path in assets.PathsOf(typeof(Template), "Entities"))
            if (words.Contains(Path.GetFileName(path)))
                yield return path + ResourceManager.EXT_TEMPLATE;
    }

    /// <summary>Other threads decode the pictures of all that the party carries, so that a full bag opens at once.</summary>
    void LoadIcons()
    {
        var party = game.GetAllTeamMates().Append(game.PlayerCharacter).OfType<CharacterComponent>();
        var kinds = party.SelectMany(x => x.Character.Inventory.GetItems()).Select(x => x.Prototype).OfType<ItemProto>();
        foreach (var icon in kinds.Select(x => x.Icon).Where(x => x.IsValid()).DistinctBy(x => x.path))
            App.Current.Assets.LoadInBackground<Texture>(icon.path, _ => icon.Get());
    }

    /// <summary>What the level was read from takes as much room again. The frame that built it has done enough.</summary>
    static IEnumerator<Wait> Tidy()
    {
        yield return Wait.RealSeconds(0.3);
        App.Current.Assets.DropUnused();
    }

    /// <summary>People go to and fro: the place that the party comes from is kept, and where it is going when that was the one before.</summary>
    static void MakeRoom(string level)
    {
        var isBack = level == been.Last || level == been.Before;
        been = level == been.Last ? been : (level, been.Last);
        App.Current.Assets.GrowOld(isBack ? 2 : 1);
        if (!isBack)
            App.Current.Assets.DropUnused();
    }

    /// <summary>False when the list is damaged. A level that was stored so is then met as on the first day.</summary>
    bool Populate(string path, string source)
    {
        Log.Detail($"<color=green>LoadLevel {path} name: {(source.Length > 0 ? "Entities" : "")} </color>");
        try
        {
            game.LoadItems(path, source);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            ClearItems(SaveMask.Level);
            if (source.Length == 0)
                game.Msg(true, "notification.level_lost");
            return false;
        }
    }

    /// <summary>A level that cannot be read is an empty one, which the player can leave again through a save.</summary>
    void Build(string name, Template? template)
    {
        if (template == null)
            Log.Error($"There is no level '{name}'.");
        _levelProto = template;
        _levelGeometry = template == null ? new SceneObject(LevelObject) : template.Instantiate();
    }

    /// <summary>An asset on its way.</summary>
    sealed class Arrival<T> where T : EngineObject
    {
        public Arrival(string path, string ext) => ResourceManager.LoadAsync<T>(path, ext, asset => (Asset, Done) = (asset, true));

        public T? Asset { get; private set; }

        public bool Done { get; private set; }
    }
}

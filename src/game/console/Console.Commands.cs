/*
 * Ties the words of the console to their handlers and makes items from prototypes by path or by
 * name. ShowConsole calls RegisterTestConsoleCommands once in a run, when the window is first
 * shown, and RegisterHandler puts each pair of the table into the static CommandDelegate, from
 * which Answer takes them when a line is entered. Words are stored in lower case, so the spelling
 * in the table matters neither for typing nor for finding them. A handler returns its answer, or
 * null when the echoed line is enough, as "AddLocation" does.
 */
namespace Zelk;

public sealed partial class Console
{
    /// <summary>Where things lie that "AddItem" finds by their name, in the order in which it looks.</summary>
    static readonly string[] ItemFolders = ["Weapon", "Ammo", "Consumable", "Explosive", "Item", "Memo", "Uniform"];

    /// <summary>All that can be typed, in the order in which "Help" lists it.</summary>
    static readonly (string Word, ConsoleCommandHandler Handler)[] Commands =
    [
        ("Radiation", PlayerCommands.Radiation), ("Hunger", PlayerCommands.Hunger), ("AP", PlayerCommands.AP), ("Toxic", PlayerCommands.Toxic),
        ("AddEffect", PeopleCommands.AddEffect), ("Panic", PeopleCommands.Panic), ("KillAll", PeopleCommands.KillAll),
        ("AddXP", PlayerCommands.AddXP), ("AddBattleXP", PlayerCommands.AddBattleXP),
        ("AddLocation", _ => null), ("AddLevel", PlayerCommands.AddLevel),
        ("ChangeLocation", PlaceCommands.ChangeLocation), ("ResetLocation", PlaceCommands.ResetLocation),
        ("ResetCreature", PeopleCommands.ResetCreature), ("SpawnCharacter", PeopleCommands.SpawnCharacter), ("ResetCharacter", PeopleCommands.ResetCharacter),
        ("StunCharacter", PeopleCommands.StunCharacter), ("Stun", PeopleCommands.Stun), ("doll", PeopleCommands.Doll), ("Kill", PeopleCommands.Kill),
        ("ReCall", PeopleCommands.ReCall),
        ("Teleport", PlaceCommands.Teleport), ("Explosion", PlaceCommands.Explosion), ("MainMenu", PlaceCommands.MainMenu),
        ("SetPlayerCharacter", PlayerCommands.SetPlayerCharacter),
        ("AddNote", StoryCommands.AddNote), ("RemoveNote", StoryCommands.RemoveNote), ("HasNote", StoryCommands.HasNote),
        ("StatusQuest", StoryCommands.StatusQuest), ("DoneQuest", StoryCommands.DoneQuest), ("AddQuest", StoryCommands.AddQuest),
        ("AddPerk", PlayerCommands.AddPerk), ("RemovePerk", PlayerCommands.RemovePerk),
        ("Help", ProgramCommands.Help),
        ("Encounter", PlaceCommands.Encounter), ("SetEncounter", PlaceCommands.SetEncounter),
        ("SetFractionRelationship", StoryCommands.SetFractionRelationship),
        ("timescale", TimeCommands.TimeScale), ("ScrollTime", TimeCommands.ScrollTime), ("WorldTimeScale", TimeCommands.WorldTimeScale),
        ("UnlockCraft", GoodsCommands.UnlockCraft), ("UnlockMap", PlaceCommands.UnlockMap), ("Bug", ProgramCommands.Bug),
        ("Pobeda", PlaceCommands.Pobeda), ("Hero", PlayerCommands.Hero), ("Rolling", PlayerCommands.Rolling), ("Blind", PlayerCommands.Blind),
        ("StopStates", StoryCommands.StopStates), ("Fog", PlaceCommands.Fog), ("FPS", DeviceCommands.FrameRate), ("CameraDistance", DeviceCommands.CameraDistance),
        ("SaveGame", ProgramCommands.SaveGame), ("LoadGame", ProgramCommands.LoadGame),
        ("AddItem", GoodsCommands.AddItem), ("Items", GoodsCommands.Items), ("MusicOff", DeviceCommands.MusicOff),
        ("KnowAllNames", PeopleCommands.KnowAllNames), ("PlayDialog", StoryCommands.PlayDialog),
        ("addFuel", PlaceCommands.AddFuel), ("timescale", TimeCommands.TimeScaleOfTwo), ("Swap", PeopleCommands.Swap),

        ("inputType", DeviceCommands.InputType),
        ("toggle_veg", DrawingCommands.Vegetation), ("toggle_particles", DrawingCommands.Particles), ("toggle_skinnned", DrawingCommands.Skinned),
        ("toggle_atest", DrawingCommands.CutOut), ("toggle_ablend", DrawingCommands.Blended), ("toggle_lights", DrawingCommands.Lights),
        ("toggle_terrain", DrawingCommands.Terrains), ("toggle_trees", DrawingCommands.Trees), ("toggle_water", DrawingCommands.Water),
        ("set_shadows", DeviceCommands.Shadows), ("set_autosave_timeout", ProgramCommands.AutosaveTimeout), ("set_joysticks_accel", DeviceCommands.JoysticksAccel),
        ("copy_saves", ProgramCommands.CopySaves), ("toggle_fps", DrawingCommands.FrameRateText),
        ("gLOD", DeviceCommands.ShaderDetail), ("gTier", DeviceCommands.Tier), ("set_texture_limit", DeviceCommands.TextureLimit),
        ("toggle_ui", DrawingCommands.Interface), ("hide_ui", DrawingCommands.HideInterface), ("print_stats", DeviceCommands.Stats),
        ("set_quality", DeviceCommands.Quality), ("UI_Style", DeviceCommands.InterfaceStyle), ("shadow_dist", DeviceCommands.ShadowDistance),
        ("clear_cache", DeviceCommands.ClearCache), ("toggle_isometric", DrawingCommands.Isometric),
    ];

    /// <summary>A new item of the prototype at a path; none when there is no such thing.</summary>
    public static Item? CreateItem(string path)
    {
        // A path that ends in a slash has no name in it. FindItem makes such a path from an empty
        // name, "Entities/Weapon/" for instance, and it must not reach the loader.
        var proto = path.EndsWith('/') ? null : ResourceManager.Load<ItemProto>(path, ResourceManager.EXT_ASSET);
        // The prototype may create an entity that is no Item. The cast then gives null, so callers
        // see the same result as for a missing prototype.
        return proto == null ? null : proto.CreateEntity() as Item;
    }

    /// <summary>
    /// Call this once only. RegisterHandler adds to what a word already has, so a second call would
    /// make each command run twice for one line; the static _initied in ShowConsole prevents that
    /// even when the window is made anew.
    /// </summary>
    public void RegisterTestConsoleCommands()
    {
        // The order of the table counts where a word occurs twice. "timescale" is registered first
        // with TimeScale and later with TimeScaleOfTwo, so TimeScaleOfTwo runs first, TimeScale
        // runs after it, and the answer shown is that of TimeScale. If the first one throws, the
        // second does not run. The word keeps its first place in the list.
        foreach (var (word, handler) in Commands)
            RegisterHandler(word, handler);
    }

    /// <summary>
    /// The query is lazy, and that matters because CreateItem makes a real item. The search stops
    /// at the first folder that yields one: for a name found in both "Ammo" and "Item", only the
    /// one from "Ammo" is created. Collecting the results first would create an item for every
    /// match. Null comes back when no folder has the name.
    /// </summary>
    internal static Item? FindItem(string name) => ItemFolders.Select(x => CreateItem($"Entities/{x}/{name}")).FirstOrDefault(x => x is not null);
}
